/**
 * Texts for the launch settings: web API port, launch behaviour and environment variables.
 * `webApiPortRestart` embeds `{{port}}` in a literal command-line flag, which must stay
 * untranslated to work. `envInvalidName` states the naming rule: `MY_VAR1` fits, `1VAR` does not.
 */
export const launcher = {
  description: "How Corvane wakes X-Plane an' talks to it.",
  connection: 'Connection',
  webApiPort: 'X-Plane web API port',
  webApiPortDesc: 'Change it only if another program uses it.',
  webApiPortInvalid: 'Enter a number between {{min}} and {{max}}.',
  webApiPortReset: 'Reset to {{port}}',
  webApiPortRestart:
    'Restart X-Plane after changing the port. An X-Plane ye start by hand must be launched with --web_server_port={{port}}.',
  behavior: "When settin' sail",
  env: 'Environment variables',
  envDescription: "Passed to X-Plane on every cold start, except via Steam on macOS an' Linux.",
  envNamePlaceholder: 'NAME',
  envValuePlaceholder: 'value',
  envInvalidName: "A name be letters, digits an' underscores, an' does not start with a digit.",
};
