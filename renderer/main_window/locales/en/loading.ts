/**
 * English text for loading navigation and scenery data at startup. The faults are lower-case
 * clauses without a full stop, made to follow the colon in ignoredFile and unusableFile: "a.dat
 * can't be used: it isn't there." Those two differ in the outcome, as in the first X-Plane's own
 * data stand in, and in the second the data are absent until the file is replaced. Some wordings,
 * such as those for checking, up to date and failed, appear both at the top level and under
 * messages, so edit both. The permission hints are split by operating system because the remedy
 * differs.
 */
export const loading = {
  title: 'Corvane',
  badge: 'Loading data',
  failed: 'Loading failed',
  initializing: 'Initializing...',
  pathNotConfigured: 'X-Plane path not configured',
  configurationRequired: 'Configuration required',
  configureXPlanePath: 'Configure X-Plane path',
  verifying: 'Checking for changes...',
  upToDate: 'Everything is up to date',
  stillWorking: 'Still working, {{seconds}} s since the last update',
  ignoredFile: "{{path}} can't be used: {{reason}}. X-Plane's own data stand in for it.",
  unusableFile:
    "{{path}} can't be used: {{reason}}. You go without its data until the file is replaced.",
  faults: {
    missing: "it isn't there",
    unreadable: 'it can not be read',
    noNavData: 'it holds no navigation data',
    oldFormat: 'it has the format of an older X-Plane',
    cutOff: 'it is cut off',
  },
  steps: {
    airports: 'Airports',
    navaids: 'Navaids',
    waypoints: 'Waypoints',
    airspaces: 'Airspaces',
    airways: 'Airways',
  },
  messages: {
    checking: 'Checking for changes...',
    upToDate: 'Everything is up to date',
    firstLaunch: 'First launch: setting up the database...',
    sceneryChanged: 'Scenery changes detected: rebuilding the database...',
    globalAirports: 'Parsing Global Airports...',
    customScenery: 'Scanning Custom Scenery {{current}}/{{total}}',
    savingDatabase: 'Saving to the database...',
    airportsDone: 'Airports loaded',
    airportList: 'Loading the airport list...',
    navaids: 'Loading navigation aids...',
    navaidsDone: 'Navaids loaded',
    waypoints: 'Loading waypoints...',
    waypointsDone: 'Waypoints loaded',
    airspaces: 'Loading airspaces...',
    airspacesDone: 'Airspaces loaded',
    airways: 'Loading airways...',
    airwaysDone: 'Airways loaded',
    complete: 'All data loaded',
    failed: 'Loading failed',
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'macOS is blocking file access. Go to System Settings > Privacy & Security > Files and Folders and allow Corvane, then restart the app.',
    permissionWindows:
      'Windows is blocking file access. Right-click Corvane and select "Run as administrator", or check the folder permissions in Properties > Security.',
    permissionLinux:
      'Permission denied. Check that your user has read access to the X-Plane folder, or run chmod +r on the file.',
    fileBusy:
      'The file is locked by another program. Close X-Plane and any scenery or add-on tools, then retry.',
  },
} as const;
