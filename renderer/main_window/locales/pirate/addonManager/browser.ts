/**
 * Words the list of installed add-ons in pirate English. i18next picks the `_one` or `_other` form
 * of `tabStats` from `count`, so that slot name must stay. The upper-case keys under `errors` are
 * codes rather than wording, and translating them would break a lookup by code. Deletion is
 * described as final.
 */
export const browser = {
  tabStats_one: "{{count}} bit o' booty, {{enabled}} on, {{disabled}} off",
  tabStats_other: "{{count}} bits o' booty, {{enabled}} on, {{disabled}} off",
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: 'Delete "{{name}}" an\' feed it to the sharks? This cannot be undone.',
  errors: {
    NOT_FOUND: 'Not found: {{path}}',
    SCAN_FAILED: 'Scan failed: {{reason}}',
    TOGGLE_FAILED: "Couldn't switch it: {{reason}}",
    DELETE_FAILED: "Couldn't delete it: {{reason}}",
    HOLDS_AIRCRAFT:
      'Its folder holds other aircraft too: {{files}}. Move them out before ye delete it.',
    PLUGIN_IN_USE: 'X-Plane be using this plugin. Close X-Plane and try again.',
    FILE_IN_USE: '{{fileName}} be open in another program. Close it and try again.',
    PERMISSION_DENIED:
      "Permission denied, cap'n. The X-Plane folder is in a protected location. Run Corvane as administrator.",
    PATH_TRAVERSAL: 'Unsafe path refused: {{path}}',
    INVALID_INPUT: 'Invalid input: {{field}}',
  },
};
