/*
 * Declares the rows for choosing an X-Plane folder and managing installations, with the result
 * types that some of them answer with. The `remote` flag divides them: remote clients may read the
 * path and the installations and write a taxi route, while the rows that check, detect, browse for
 * or change a folder or an installation keep the default of no remote access.
 */
import type { Installation, PathValidation } from '../../xplane/installation';
import { request, type } from '../rows';

/** The outcome of storing a folder; `errors` says why it was refused. */
export interface PathChangeResult {
  success: boolean;
  errors: string[];
}

/**
 * `success` tells the cases apart: `installation` can be read only once it is known to be true.
 */
export type AddInstallationResult =
  { success: true; installation: Installation } | { success: false; errors: string[] };

export type WriteTaxiRouteResult =
  { success: true; path: string } | { success: false; error: string };

/**
 * The table's types are keyed by the operation name, not by the key here, so `writeTaxiRoute` can
 * go by `taxi:writeRoute`.
 */
export const xplaneAPI = {
  getPath: request('xplane:getPath', type<() => string | null>, { remote: true }),
  setPath: request('xplane:setPath', type<(folder: string) => PathChangeResult>),
  changePath: request('xplane:changePath', type<(folder: string) => PathChangeResult>),
  validatePath: request('xplane:validatePath', type<(folder: string) => PathValidation>),
  detectInstallations: request('xplane:detectInstallations', type<() => string[]>),
  browseForPath: request(
    'xplane:browseForPath',
    type<() => ({ path: string } & PathValidation) | null>,
  ),
  getInstallations: request('xplane:getInstallations', type<() => Installation[]>, {
    remote: true,
  }),
  getActiveInstallation: request('xplane:getActiveInstallation', type<() => Installation | null>, {
    remote: true,
  }),
  addInstallation: request(
    'xplane:addInstallation',
    type<(name: string, folder: string) => AddInstallationResult>,
  ),
  removeInstallation: request('xplane:removeInstallation', type<(id: string) => boolean>),
  renameInstallation: request(
    'xplane:renameInstallation',
    type<(id: string, name: string) => boolean>,
  ),
  switchInstallation: request('xplane:switchInstallation', type<(id: string) => boolean>),
  /** Leaves the airport panel's taxi route where programs inside the simulator read it. */
  writeTaxiRoute: request('taxi:writeRoute', type<(document: string) => WriteTaxiRouteResult>, {
    remote: true,
  }),
};
