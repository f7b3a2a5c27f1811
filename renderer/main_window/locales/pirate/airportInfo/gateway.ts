/**
 * Words installing, updating and removing Gateway scenery in pirate English. The conflict question
 * comes before installation because X-Plane uses the first enabled pack for a port, so another
 * pack in front can leave the new one without effect. `restartHint` asks for one start of X-Plane,
 * which is when it notices the pack.
 */
export const gateway = {
  updateAvailable: 'Gateway has a newer release',
  installedFrom: 'Installed from the Gateway, submission {{id}}',
  credit: 'by {{artist}}, {{date}}',
  install: 'Install',
  update: 'Update',
  installing: "Haulin' it aboard…",
  remove: 'Remove',
  viewOnGateway: 'View on Gateway',
  installed: '{{icao}} installed from the Gateway',
  restartHint: 'Start X-Plane once so it spots the new chest.',
  removed: '{{icao}} Gateway scenery removed',
  conflictTitle: 'Another chest already covers {{icao}}',
  conflictBody:
    '{{pack}} declares this port. X-Plane uses the first enabled pack, so installing from the Gateway may change nothing until ye disable it. Install anyway?',
  installAnyway: 'Install anyway',
  errors: {
    DOWNLOAD_FAILED: 'The Gateway did not answer the hail. Check the connection and try again.',
    BAD_PACKAGE: 'The Gateway sent something that be no scenery pack.',
    INSTALL_FAILED: 'The pack could not be installed.',
    NOT_INSTALLED: 'No Gateway pack be installed for this port.',
    INVALID_INPUT: "Set the X-Plane folder first, cap'n.",
  },
};
