import { event, request, type } from '../rows';

export const vatsimSectorAPI = {
  getData: request('vatsim-sectors:getData', type<() => unknown>),
  getStatus: request('vatsim-sectors:getStatus', type<() => unknown>),
  refresh: request('vatsim-sectors:refresh', type<() => unknown>),
  clearCache: request('vatsim-sectors:clearCache', type<() => unknown>),
  onUpdated: event('vatsim-sectors:updated', type<undefined>),
};
