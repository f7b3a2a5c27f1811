/**
 * Texts for locating the X-Plane folder at first start or after it has gone. `missing` asks about
 * the drive, and `stillMissing` follows a repeated check. `wrongFolder` and the `folderLacks...`
 * texts are for a folder that exists but lacks what is needed.
 */
export const setup = {
  title: 'Corvane',
  subtitle: "Show us yer X-Plane installation, cap'n, an' we set sail",
  onComputer: 'Choose the X-Plane folder in Corvane on your computer.',
  missing: 'X-Plane be not where it was. Is its drive connected?',
  stillMissing: "Still nary a sign o' it. Connect its drive, or choose another folder.",
  wrongFolder:
    '{{path}} be no X-Plane folder. Choose the one that the simulator itself is in, often named X-Plane 12.',
  selectFolder: 'Select X-Plane Folder',
  changeFolder: 'Change Folder',
  failedToBrowse: "Couldn't open the folder picker",
  failedToSave: "Couldn't save it",
  folderGone: 'Path does not exist',
  folderLacksFolder: 'Missing required directory: {{path}}',
  folderLacksFile: 'Missing data file: {{path}}',
};
