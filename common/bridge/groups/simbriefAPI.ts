/*
 * Declares two SimBrief requests: remote clients may fetch the latest briefing, while the
 * download, which takes a target folder, keeps the default of no remote access.
 */
import type {
  SimbriefFmsDownloadRequest,
  SimbriefFmsDownloadResult,
  SimbriefOfpResult,
} from '../../feeds/simbrief';
import { request, type } from '../rows';

export const simbriefAPI = {
  /** Of a pilot identifier or user name. */
  fetchLatest: request('simbrief:fetchLatest', type<(user: string) => SimbriefOfpResult>, {
    remote: true,
  }),
  downloadFmsFile: request(
    'simbrief:downloadFmsFile',
    type<(request: SimbriefFmsDownloadRequest) => SimbriefFmsDownloadResult>,
  ),
};
