import { DEFAULT_DESKTOP_SETTINGS, type DesktopSettings } from '@common/app/desktopSettings';
import type { ExportFormat } from '@common/plan/exportTargets';
import type { ClockMode, FontSize } from '@common/settings/appearance';
import { DEFAULT_MAP_STYLE_URL } from '@common/settings/mapStyles';
import type {
  AltitudeUnit,
  CoordinateFormat,
  CourseMode,
  DistanceUnit,
  LengthUnit,
  SpeedUnit,
  VerticalSpeedUnit,
  WeightUnit,
} from '@common/settings/units';
import { DEFAULT_WEB_API_PORT } from '@common/settings/webApiPort';
import type { LaunchEnvVar } from '@common/sim/launcher';
import {
  DEFAULT_STRIP_FIELDS,
  FLIGHT_STRIP_READOUTS,
  type FlightStripFields,
  type FlightStripReadout,
} from '../settings/flightStripReadouts';
import {
  DEFAULT_OWNSHIP_LOOK,
  type OwnshipColor,
  type OwnshipSize,
} from '../settings/ownshipStyle';
import { DEFAULT_REFERENCE_LABELS, type ReferenceLabelSettings } from '../settings/referenceLabels';

/** Every preference of the front end. */
export interface AppSettings {
  map: MapSettings;
  simbrief: SimbriefSettings;
  appearance: AppearanceSettings;
  graphics: GraphicsSettings;
  launcher: LauncherSettings;
  flights: FlightsSettings;
  planner: PlannerSettings;
  support: SupportSettings;
  airports: AirportsSettings;
  desktop: DesktopSettings;
  flightStrip: FlightStripSettings;
}

export interface UnitSettings {
  distance: DistanceUnit;
  altitude: AltitudeUnit;
  /** Of runways and stands, and for short distances. */
  length: LengthUnit;
  speed: SpeedUnit;
  verticalSpeed: VerticalSpeedUnit;
  weight: WeightUnit;
  coordinates: CoordinateFormat;
  course: CourseMode;
}

export interface UserMapStyle {
  id: string;
  name?: string;
  url: string;
}

export interface MapSettings {
  navDataRadiusNm: number;
  /** Seconds. */
  vatsimRefreshInterval: number;
  mapStyleUrl: string;
  userMapStyles: UserMapStyle[];
  idleOrbitEnabled: boolean;
  referenceLabels: ReferenceLabelSettings;
  units: UnitSettings;
}

export interface FmsExportTarget {
  id: string;
  /** The SimBrief format of the file. */
  formatKey: string;
  label: string;
  folderPath: string;
}

export interface SimbriefSettings {
  pilotId: string;
  fmsExportTargets: FmsExportTarget[];
}

export interface AppearanceSettings {
  fontSize: FontSize;
  zoomLevel: number;
  debugOverlay: boolean;
  clockMode: ClockMode;
}

export interface GraphicsSettings {
  approachLightAnimation: boolean;
  dynamicSky: boolean;
  cityLights: boolean;
  followSimTime: boolean;
  groundWeather: boolean;
  airfieldLights: 'auto' | 'on' | 'off';
  ownshipSize: OwnshipSize;
  ownshipColor: OwnshipColor;
  ownshipAltitudeCues: boolean;
  networkTrafficColor: 'network' | 'green' | 'blue';
}

export interface LauncherSettings {
  closeOnLaunch: boolean;
  customLaunchArgs: string[];
  webApiPort: number;
  launchEnv: LaunchEnvVar[];
}

export interface FlightsSettings {
  recording: boolean;
  landingReport: boolean;
  landingFlyTo: boolean;
  landingNotification: boolean;
}

export interface PlannerSettings {
  exportFormat: ExportFormat;
  askFileName: boolean;
  airways: 'cruise' | 'high' | 'low';
  directLegs: boolean;
  reserveMinutes: number;
  contingencyPercent: number;
  taxiMinutes: number;
  windsAloft: boolean;
  suggestProcedures: boolean;
  suggestAlternate: boolean;
  windRunwayHint: boolean;
  autoRouteNewPlan: boolean;
  maxCruiseAltitudeFt: number | null;
  alternateMaxNm: number;
  approachPreference: 'precision' | 'rnav';
  restrictedAirspace: 'cross' | 'avoid';
}

export interface SupportSettings {
  promptDismissed: boolean;
}

export interface AirportsSettings {
  /** Upper case, in the order in which they were starred. */
  favoriteIcaos: string[];
  homeIcao: string | null;
  autoNavigateHomeOnStart: boolean;
}

export interface FlightStripSettings {
  scale: number;
  opacity: number;
  taxiMapOpacity: number;
  flightMapOnTakeoff: boolean;
  locked: boolean;
  alwaysOnTop: boolean;
  autoOpen: boolean;
  fields: FlightStripFields;
  order: FlightStripReadout[];
  wheelAdjust: boolean;
}

/** X-Plane's own flight plans. */
export const DEFAULT_EXPORT_TARGET_ID: ExportFormat = 'xplane';

export const DEFAULT_UNITS: UnitSettings = {
  distance: 'nm',
  altitude: 'ft',
  length: 'ft',
  speed: 'kts',
  verticalSpeed: 'fpm',
  weight: 'lbs',
  coordinates: 'decimal',
  course: 'magnetic',
};

export const DEFAULT_SETTINGS: AppSettings = {
  map: {
    navDataRadiusNm: 100,
    vatsimRefreshInterval: 15,
    mapStyleUrl: DEFAULT_MAP_STYLE_URL,
    userMapStyles: [],
    idleOrbitEnabled: false,
    referenceLabels: DEFAULT_REFERENCE_LABELS,
    units: DEFAULT_UNITS,
  },
  simbrief: { pilotId: '', fmsExportTargets: [] },
  appearance: { fontSize: 'medium', zoomLevel: 1, debugOverlay: false, clockMode: 'zulu' },
  graphics: {
    approachLightAnimation: true,
    dynamicSky: true,
    cityLights: true,
    followSimTime: true,
    groundWeather: true,
    airfieldLights: 'on',
    ownshipSize: DEFAULT_OWNSHIP_LOOK.size,
    ownshipColor: DEFAULT_OWNSHIP_LOOK.color,
    ownshipAltitudeCues: DEFAULT_OWNSHIP_LOOK.altitudeCues,
    networkTrafficColor: 'network',
  },
  launcher: {
    closeOnLaunch: false,
    customLaunchArgs: [],
    webApiPort: DEFAULT_WEB_API_PORT,
    launchEnv: [],
  },
  flights: {
    recording: true,
    landingReport: true,
    landingFlyTo: true,
    landingNotification: true,
  },
  planner: {
    exportFormat: DEFAULT_EXPORT_TARGET_ID,
    askFileName: false,
    airways: 'cruise',
    directLegs: true,
    reserveMinutes: 45,
    contingencyPercent: 5,
    taxiMinutes: 10,
    windsAloft: true,
    suggestProcedures: true,
    suggestAlternate: true,
    windRunwayHint: true,
    autoRouteNewPlan: true,
    maxCruiseAltitudeFt: null,
    alternateMaxNm: 150,
    approachPreference: 'precision',
    restrictedAirspace: 'cross',
  },
  support: { promptDismissed: false },
  airports: { favoriteIcaos: [], homeIcao: null, autoNavigateHomeOnStart: true },
  desktop: DEFAULT_DESKTOP_SETTINGS,
  flightStrip: {
    scale: 1,
    opacity: 1,
    taxiMapOpacity: 1,
    flightMapOnTakeoff: false,
    locked: false,
    alwaysOnTop: true,
    autoOpen: false,
    fields: DEFAULT_STRIP_FIELDS,
    order: [...FLIGHT_STRIP_READOUTS],
    wheelAdjust: true,
  },
};
