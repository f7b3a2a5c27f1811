export const setup = {
  title: 'Corvane',
  subtitle: 'Select your X-Plane installation to get started',
  selectFolder: 'Select X-Plane Folder',
  changeFolder: 'Change Folder',
  failedToBrowse: 'Failed to open folder picker',
  failedToSave: 'Failed to save',
} as const;
