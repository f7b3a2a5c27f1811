import { request, type } from '../rows';

export const simbriefAPI = {
  fetchLatest: request('simbrief:fetchLatest', type<(argument1: unknown) => unknown>),
  downloadFmsFile: request('simbrief:downloadFmsFile', type<(argument1: unknown) => unknown>),
};
