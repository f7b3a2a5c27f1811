/**
 * English text for installing, updating and removing an airport's scenery from the Gateway. The
 * conflict text asks before installing over an airport that another pack declares, because X-Plane
 * uses the first enabled pack. The keys under errors are codes, and the wording for INVALID_INPUT
 * tells the user to set the X-Plane folder.
 */
export const gateway = {
  updateAvailable: 'Gateway has a newer release',
  installedFrom: 'Installed from the Gateway, submission {{id}}',
  credit: 'by {{artist}}, {{date}}',
  install: 'Install',
  update: 'Update',
  installing: 'Installing…',
  remove: 'Remove',
  viewOnGateway: 'View on Gateway',
  installed: '{{icao}} installed from the Gateway',
  restartHint: 'Start X-Plane once so it picks up the new pack.',
  removed: '{{icao}} Gateway scenery removed',
  conflictTitle: 'Another pack already covers {{icao}}',
  conflictBody:
    '{{pack}} declares this airport. X-Plane uses the first enabled pack, so installing from the Gateway may change nothing until you disable it. Install anyway?',
  installAnyway: 'Install anyway',
  errors: {
    DOWNLOAD_FAILED: 'The Gateway did not answer. Check the connection and try again.',
    BAD_PACKAGE: 'The Gateway sent something that is not a scenery pack.',
    INSTALL_FAILED: 'The pack could not be installed.',
    NOT_INSTALLED: 'No Gateway pack is installed for this airport.',
    INVALID_INPUT: 'Set the X-Plane folder first.',
  },
} as const;
