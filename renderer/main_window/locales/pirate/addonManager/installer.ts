/**
 * Words add-on installation in pirate English, from drop and analysis through password and review
 * to the result. `wrong_one` and `wrong_other` are i18next plural forms chosen by `count`, but
 * pairs such as `detectedOne` and `detectedMany` have no plural suffix, so the caller must choose.
 * Overwriting keeps files the new version doesn't replace; a clean install first moves the old
 * folder to a backup. Partial success takes both numbers: success=2 and total=5 give "Installed 2
 * of 5 bits o' booty". Keys under `errors` mix the app's codes with system ones such as `ENOSPC`;
 * `EACCES` and `EPERM` share one wording.
 */
export const installer = {
  dropZone: {
    title: 'Drop yer booty here to install',
    subtitle: 'ZIP, 7z or RAR archives, or a folder',
    browse: 'or browse files',
    ariaLabel: "Drop or click to select archives o' booty",
  },
  analyzing: "Inspectin' the booty",
  analyzingHint: "Findin' out what be in the chest",
  analysisFailed: "Couldn't analyze the files",
  noAddonFound:
    'No X-Plane add-on found in this chest. Extract it: it may hold an installer, another archive, or files to stow in an add-on ye have.',
  password: {
    title: 'Password required',
    description: '{{name}} be locked tight. Enter its password to continue.',
    label: 'Password',
    unlock: 'Unlock',
    cancel: 'Cancel',
    wrong_one: 'Wrong password, this chest stays shut. {{count}} attempt left.',
    wrong_other: 'Wrong password, this chest stays shut. {{count}} attempts left.',
    tooMany:
      "Too many wrong passwords. Check the password on the add-on's download page an' try again.",
  },
  detectedOne: "Spied 1 bit o' booty",
  detectedMany: "Spied {{count}} bits o' booty",
  clear: 'Clear all',
  version: 'Version {{version}}',
  forAircraft: 'Fer {{aircraft}}',
  review: {
    alreadyInstalled: 'Already aboard',
    installedVersion: 'Installed {{version}}',
    newVersion: 'New {{version}}',
    installedCycle: 'Installed cycle {{cycle}}',
    newCycle: 'New cycle {{cycle}}',
    overwrite: 'Overwrite',
    overwriteHint: "Keeps files the new version doesn't replace, an' a copy of settings it does.",
    clean: 'Clean install',
    cleanHint:
      "Moves the old folder into a backup first. Colours, settings an' scripts are put back, the rest stays in the backup.",
    locked: "Locked. To replace it, unlock it under Booty an' drop the file again.",
    installedIn: 'in {{folder}}',
    noneSelected: "Select at least one bit o' booty to install",
    backedUp: 'Previous files backed up to {{path}}',
  },
  backups: {
    title: 'Replaced by new booty',
    hint: 'It stays until ye throw it overboard.',
    throwAway: 'Throw overboard',
    confirm:
      'Throw away what was replaced of "{{name}}"? The sharks won\'t give it back: this cannot be undone.',
  },
  variant: {
    label: 'Variant',
    asShipped: 'As shipped',
  },
  warnings: {
    LARGE_ADDON: 'A whale of an add-on: {{gb}} GB',
    FLYWITHLUA_MISSING: "FlyWithLua isn't installed, so the script won't run until it be.",
    AIRCRAFT_NOT_FOUND:
      "No installed aircraft matches {{aircraft}}. The livery goes under Aircraft/Unknown; move it into the aircraft's liveries folder.",
    UNKNOWN_NAVDATA_PROVIDER:
      'Unknown navdata provider "{{name}}". It be installed into Custom Data.',
    NESTED_ARCHIVE: 'Found inside {{name}}',
    LINKS_LEFT_OUT: 'Links that lead nowhere were left ashore: {{names}}',
    OTHERS_LEFT_OUT: 'Also found, but left ashore: {{names}}',
    MISSING_LIBRARIES:
      "Needs libraries that aren't installed: {{libraries}}. Install them or parts o' the lands stay empty.",
  },
  installOne: 'Install booty',
  installMany: "Install {{count}} bits o' booty",
  installing: "Haulin' it aboard...",
  progress: "Installin' {{current}} of {{total}}",
  successOne: 'The booty be installed!',
  successMany: "{{count}} bits o' booty installed!",
  partialSuccess: "Installed {{success}} of {{total}} bits o' booty",
  installFailed: 'Installation failed',
  successHint: 'Yer booty be ready to use',
  successSceneryHint:
    'Start X-Plane once so it adds the new lands to scenery_packs.ini. Corvane only changes that file when ye explicitly ask it to.',
  installMore: 'Install more booty',
  errors: {
    NOT_ARCHIVE: 'This be no .zip, .7z or .rar archive, nor a folder.',
    SOURCE_NOT_FOUND: 'The archive is no longer where it was. Drop it again.',
    UNSUPPORTED_FORMAT:
      "This archive format isn't supported. Spanned .z01 zips must be joined into one .zip first.",
    PASSWORD_REQUIRED: 'This chest needs a password.',
    INVALID_PASSWORD: 'Wrong password for this archive, the chest stays shut.',
    EXTRACTION_FAILED:
      "The archive couldn't be read. It may be incomplete or damaged; download it again.",
    MISSING_VOLUME:
      'Part {{missing}} of this split archive be missing. Put all parts in the same folder.',
    VERIFY_MARKERS: 'The extracted folder be no complete add-on, so nothing was changed.',
    VERIFY_FAILED:
      'Some files did not land in place after the install: {{files}}. Install it again.',
    PATH_TRAVERSAL: 'The archive contains unsafe file paths and was refused.',
    SIZE_EXCEEDED: 'The archive be too large to install.',
    SUSPICIOUS_RATIO: 'The archive looks like a zip bomb and was thrown overboard: refused.',
    DISK_SPACE: 'The hold be full: not enough free disk space.',
    INSTALL_FAILED: 'The installation failed.',
    LOCKED: 'Ye have locked it. Unlock it under Booty first.',
    HOLDS_AIRCRAFT:
      'Its folder holds other aircraft too: {{files}}. Move them out first, or choose "Overwrite".',
    TARGET_AWAY:
      "Its folder be on a drive that isn't connected. Nothing was changed; connect the drive and install again.",
    NOT_FOUND: "The X-Plane folder isn't set.",
    EACCES: "Corvane can't write to the X-Plane folder. Check the folder's permissions, cap'n.",
    EPERM: "Corvane can't write to the X-Plane folder. Check the folder's permissions, cap'n.",
    ENOSPC: 'The hold be full: no space left on the drive.',
    EBUSY: 'A file be in use. Close X-Plane and try again.',
    ENAMETOOLONG: 'A file path be too long for this system.',
    UNKNOWN: 'Something went wrong during the installation.',
  },
};
