import { request, type } from '../rows';

export const debugAPI = {
  dbTables: request('debug:dbTables', type<() => unknown>),
  dbQuery: request(
    'debug:dbQuery',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  dbExec: request('debug:dbExec', type<(argument1: unknown) => unknown>),
};
