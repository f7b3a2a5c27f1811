/**
 * English text for choosing the X-Plane folder. It tells apart a known folder that has gone,
 * perhaps with its drive, a folder that isn't X-Plane, and one that lacks a required directory or
 * file, named through {{path}}.
 */
export const setup = {
  title: 'Corvane',
  subtitle: 'Select your X-Plane installation to get started',
  onComputer: 'Choose the X-Plane folder in Corvane on your computer.',
  missing: "X-Plane isn't where it was. Is its drive connected?",
  stillMissing: "It still isn't there. Connect its drive, or choose another folder.",
  wrongFolder:
    "{{path}} isn't an X-Plane folder. Choose the one that the simulator itself is in, often named X-Plane 12.",
  selectFolder: 'Select X-Plane Folder',
  changeFolder: 'Change Folder',
  failedToBrowse: 'Failed to open folder picker',
  failedToSave: 'Failed to save',
  folderGone: 'Path does not exist',
  folderLacksFolder: 'Missing required directory: {{path}}',
  folderLacksFile: 'Missing data file: {{path}}',
} as const;
