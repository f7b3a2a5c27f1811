import type { VatsimSectorResult, VatsimSectorStatus } from '../../feeds/vatsimSectors';
import { event, request, type } from '../rows';

export const vatsimSectorAPI = {
  getData: request('vatsim-sectors:getData', type<() => VatsimSectorResult>),
  getStatus: request('vatsim-sectors:getStatus', type<() => VatsimSectorStatus>),
  refresh: request('vatsim-sectors:refresh', type<() => VatsimSectorResult>),
  clearCache: request('vatsim-sectors:clearCache', type<() => { success: true }>),
  onUpdated: event('vatsim-sectors:updated', type<undefined>),
};
