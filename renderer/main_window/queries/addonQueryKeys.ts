/** Marking a key stale marks every key stale that begins with it. */
export const addonQueryKeys = {
  all: ['addon'],
  scenery: ['addon', 'scenery'],
  sceneryList: ['addon', 'scenery', 'list'],
  sceneryBackups: ['addon', 'scenery', 'backups'],
  aircraft: ['addon', 'aircraft'],
  aircraftIcon: (path: string | null) => ['addon', 'aircraftIcon', path ?? ''],
  plugins: ['addon', 'plugins'],
  liveries: (aircraftFolder: string | null) => ['addon', 'liveries', aircraftFolder],
  luaScripts: ['addon', 'luaScripts'],
  backups: ['addon', 'backups'],
};
