/*
 * Declares the rows for sector data: remote clients may read and refresh it but not clear its
 * cache. The update event carries no payload, so the new data comes from `getData`.
 */
import type { VatsimSectorResult, VatsimSectorStatus } from '../../feeds/vatsimSectors';
import { event, request, type } from '../rows';

export const vatsimSectorAPI = {
  getData: request('vatsim-sectors:getData', type<() => VatsimSectorResult>, { remote: true }),
  getStatus: request('vatsim-sectors:getStatus', type<() => VatsimSectorStatus>, { remote: true }),
  refresh: request('vatsim-sectors:refresh', type<() => VatsimSectorResult>, { remote: true }),
  clearCache: request('vatsim-sectors:clearCache', type<() => { success: true }>),
  onUpdated: event('vatsim-sectors:updated', type<undefined>),
};
