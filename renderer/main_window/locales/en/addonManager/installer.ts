/**
 * English text for installing add-ons, from dropping files through analysis, password, review and
 * progress to the result. Plurals work in two ways: wrong_one and wrong_other share a base key and
 * differ by plural suffix, so a count of 1 gives "1 attempt left", while pairs such as detectedOne
 * and detectedMany are separate keys that the calling code must choose between. Keys in capitals
 * under warnings and errors are codes, and EACCES, EPERM, ENOSPC, EBUSY and ENAMETOOLONG are
 * spelled as Node's system errors, so they can't be renamed on their own. EACCES and EPERM share
 * one wording; change both together.
 */
export const installer = {
  dropZone: {
    title: 'Drop files to install',
    subtitle: 'ZIP, 7z or RAR archives, or a folder',
    browse: 'or browse files',
    ariaLabel: 'Drop or click to select add-on archive files',
  },
  analyzing: 'Analyzing files',
  analyzingHint: 'Detecting add-on types and contents',
  analysisFailed: 'Failed to analyze files',
  noAddonFound:
    'No X-Plane add-on found in this archive. Extract it: it may hold an installer, another archive, or files to copy into an add-on that you have.',
  password: {
    title: 'Password required',
    description: '{{name}} is protected. Enter its password to continue.',
    label: 'Password',
    unlock: 'Unlock',
    cancel: 'Cancel',
    wrong_one: 'Wrong password. {{count}} attempt left.',
    wrong_other: 'Wrong password. {{count}} attempts left.',
    tooMany:
      "Too many wrong passwords. Check the password on the add-on's download page and try again.",
  },
  detectedOne: 'Detected 1 add-on',
  detectedMany: 'Detected {{count}} add-ons',
  clear: 'Clear all',
  version: 'Version {{version}}',
  forAircraft: 'For {{aircraft}}',
  review: {
    alreadyInstalled: 'Already installed',
    installedVersion: 'Installed {{version}}',
    newVersion: 'New {{version}}',
    installedCycle: 'Installed cycle {{cycle}}',
    newCycle: 'New cycle {{cycle}}',
    overwrite: 'Overwrite',
    overwriteHint: "Keeps files the new version doesn't replace, and a copy of settings it does.",
    clean: 'Clean install',
    cleanHint:
      'Moves the old folder into a backup first. Liveries, settings and scripts are put back, the rest stays in the backup.',
    locked: 'Locked. To replace it, unlock it under Add-ons and drop the file again.',
    installedIn: 'in {{folder}}',
    noneSelected: 'Select at least one add-on to install',
    backedUp: 'Previous files backed up to {{path}}',
  },
  backups: {
    title: 'Replaced by installations',
    hint: 'It stays until you throw it away.',
    throwAway: 'Throw away',
    confirm: 'Throw away what was replaced of "{{name}}"? This cannot be undone.',
  },
  variant: {
    label: 'Variant',
    asShipped: 'As shipped',
  },
  warnings: {
    LARGE_ADDON: 'Large add-on: {{gb}} GB',
    FLYWITHLUA_MISSING: "FlyWithLua isn't installed, so the script won't run until it is.",
    AIRCRAFT_NOT_FOUND:
      "No installed aircraft matches {{aircraft}}. The livery goes under Aircraft/Unknown; move it into the aircraft's liveries folder.",
    UNKNOWN_NAVDATA_PROVIDER:
      'Unknown navdata provider "{{name}}". It is installed into Custom Data.',
    NESTED_ARCHIVE: 'Found inside {{name}}',
    LINKS_LEFT_OUT: 'Links that lead nowhere were left out: {{names}}',
    OTHERS_LEFT_OUT: 'Also found, but not installed: {{names}}',
    MISSING_LIBRARIES:
      "Needs libraries that aren't installed: {{libraries}}. Install them or parts of the scenery stay empty.",
  },
  installOne: 'Install add-on',
  installMany: 'Install {{count}} add-ons',
  installing: 'Installing...',
  progress: 'Installing {{current}} of {{total}}',
  successOne: 'Installation complete!',
  successMany: '{{count}} add-ons installed!',
  partialSuccess: 'Installed {{success}} of {{total}} add-ons',
  installFailed: 'Installation failed',
  successHint: 'Your add-ons are ready to use',
  successSceneryHint:
    'Start X-Plane once so it adds the new scenery to scenery_packs.ini. Corvane only changes that file when you explicitly ask it to.',
  installMore: 'Install more add-ons',
  errors: {
    NOT_ARCHIVE: "This isn't a .zip, .7z or .rar archive, or a folder.",
    SOURCE_NOT_FOUND: 'The archive is no longer where it was. Drop it again.',
    UNSUPPORTED_FORMAT:
      "This archive format isn't supported. Spanned .z01 zips must be joined into one .zip first.",
    PASSWORD_REQUIRED: 'This archive needs a password.',
    INVALID_PASSWORD: 'Wrong password for this archive.',
    EXTRACTION_FAILED:
      "The archive couldn't be read. It may be incomplete or damaged; download it again.",
    MISSING_VOLUME:
      'Part {{missing}} of this split archive is missing. Put all parts in the same folder.',
    VERIFY_MARKERS: 'The extracted folder is not a complete add-on, so nothing was changed.',
    VERIFY_FAILED:
      'Some files did not land in place after the install: {{files}}. Install it again.',
    PATH_TRAVERSAL: 'The archive contains unsafe file paths and was refused.',
    SIZE_EXCEEDED: 'The archive is too large to install.',
    SUSPICIOUS_RATIO: 'The archive looks like a zip bomb and was refused.',
    DISK_SPACE: 'Not enough free disk space.',
    INSTALL_FAILED: 'The installation failed.',
    LOCKED: 'You have locked it. Unlock it under Add-ons first.',
    HOLDS_AIRCRAFT:
      'Its folder holds other aircraft too: {{files}}. Move them out first, or choose "Overwrite".',
    TARGET_AWAY:
      "Its folder is on a drive that isn't connected. Nothing was changed; connect the drive and install again.",
    NOT_FOUND: "The X-Plane folder isn't set.",
    EACCES: "Corvane can't write to the X-Plane folder. Check the folder's permissions.",
    EPERM: "Corvane can't write to the X-Plane folder. Check the folder's permissions.",
    ENOSPC: 'The drive is full.',
    EBUSY: 'A file is in use. Close X-Plane and try again.',
    ENAMETOOLONG: 'A file path is too long for this system.',
    UNKNOWN: 'Something went wrong during the installation.',
  },
} as const;
