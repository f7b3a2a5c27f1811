/**
 * Texts for the loading screen, from first check to finished database. The `faults` entries are
 * lower-case fragments without a full stop because they fit the `{{reason}}` slot of `ignoredFile`
 * and `unusableFile`: `missing` gives "<path> can't be used: it be not there." Those two differ in
 * outcome, since the first falls back to X-Plane's own data and the second leaves that data out.
 * `steps` holds short names, while `messages` holds progress lines, mostly in pairs of start and
 * done. "Lookin' fer changes...", the up-to-date line and "Loadin' failed" each appear both at the
 * top level and in `messages`, so rewording one means rewording its twin. The `hints` vary by
 * operating system, apart from `fileBusy`, which concerns a locked file.
 */
export const loading = {
  title: 'Corvane',
  badge: "Loadin' the hold",
  failed: "Loadin' failed",
  initializing: "Wakin' the crew...",
  pathNotConfigured: 'X-Plane path not configured',
  configurationRequired: 'Configuration be required',
  configureXPlanePath: 'Show us the path to X-Plane',
  verifying: "Lookin' fer changes...",
  upToDate: "All be shipshape an' up to date",
  stillWorking: "Still rowin', {{seconds}} s since the last update",
  ignoredFile: "{{path}} can't be used: {{reason}}. X-Plane's own data stand watch fer it.",
  unusableFile:
    "{{path}} can't be used: {{reason}}. Ye sail without its data until the file be replaced.",
  faults: {
    missing: 'it be not there',
    unreadable: "it can't be read",
    noNavData: 'it holds no navigation data',
    oldFormat: "it has the format o' an older X-Plane",
    cutOff: 'it be cut off',
  },
  steps: {
    airports: 'Ports',
    navaids: 'Navaids',
    waypoints: 'Waypoints',
    airspaces: 'Airspaces',
    airways: 'Sky lanes',
  },
  messages: {
    checking: "Lookin' fer changes...",
    upToDate: "All be shipshape an' up to date",
    firstLaunch: "Maiden voyage: buildin' the database...",
    sceneryChanged: "The lands have changed: rebuildin' the database...",
    globalAirports: "Readin' Global Airports...",
    customScenery: "Scoutin' Custom Scenery {{current}}/{{total}}",
    savingDatabase: "Stowin' it in the database...",
    airportsDone: 'Ports loaded',
    airportList: "Loadin' the list o' ports...",
    navaids: "Loadin' the navaids...",
    navaidsDone: 'Navaids loaded',
    waypoints: "Loadin' the waypoints...",
    waypointsDone: 'Waypoints loaded',
    airspaces: "Loadin' the airspaces...",
    airspacesDone: 'Airspaces loaded',
    airways: "Loadin' the sky lanes...",
    airwaysDone: 'Sky lanes loaded',
    complete: 'All data be aboard',
    failed: "Loadin' failed",
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'macOS be blocking file access. Go to System Settings > Privacy & Security > Files and Folders and allow Corvane, then restart the app.',
    permissionWindows:
      'Windows be blocking file access. Right-click Corvane and select "Run as administrator", or check the folder permissions in Properties > Security.',
    permissionLinux:
      "Permission denied, cap'n. Check that your user has read access to the X-Plane folder, or run chmod +r on the file.",
    fileBusy:
      "Another program has locked the file. Close X-Plane an' any scenery or add-on tools, then retry.",
  },
};
