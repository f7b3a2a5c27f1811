/*
 * Declares the members of BridgeApi as global constants, so that page code can call, say,
 * assistantAPI.sendResult without an import. These are types only: the values must be on the
 * global object before any code reads them.
 */
import type { BridgeApi } from '@common/bridge/createBridgeApi';

/** The bridge's members stand as globals on every page, whichever transport carries them. */
declare global {
  // Each type is looked up in BridgeApi, so a changed signature there reaches the pages by itself,
  // but a new member needs its own line here.
  const versions: BridgeApi['versions'];
  const airportAPI: BridgeApi['airportAPI'];
  const vatsimSectorAPI: BridgeApi['vatsimSectorAPI'];
  const appAPI: BridgeApi['appAPI'];
  const xplaneAPI: BridgeApi['xplaneAPI'];
  const navAPI: BridgeApi['navAPI'];
  const launcherAPI: BridgeApi['launcherAPI'];
  const flightPlanAPI: BridgeApi['flightPlanAPI'];
  const simbriefAPI: BridgeApi['simbriefAPI'];
  const xplaneServiceAPI: BridgeApi['xplaneServiceAPI'];
  const addonManagerAPI: BridgeApi['addonManagerAPI'];
  const debugAPI: BridgeApi['debugAPI'];
  const analyticsAPI: BridgeApi['analyticsAPI'];
  const companionAppsAPI: BridgeApi['companionAppsAPI'];
  const flightsAPI: BridgeApi['flightsAPI'];
  const xpLogAPI: BridgeApi['xpLogAPI'];
  const remoteAccessAPI: BridgeApi['remoteAccessAPI'];
  const assistantAPI: BridgeApi['assistantAPI'];
}
