/**
 * English text for the settings that govern starting X-Plane and reaching its web API. The port's
 * limits and default are placeholders, so the numbers stay in code. envInvalidName spells out the
 * rule for names: SIM_1 fits, 1SIM does not.
 */
export const launcher = {
  description: 'How Corvane starts X-Plane and talks to it.',
  connection: 'Connection',
  webApiPort: 'X-Plane web API port',
  webApiPortDesc: 'Change it only if another program uses it.',
  webApiPortInvalid: 'Enter a number between {{min}} and {{max}}.',
  webApiPortReset: 'Reset to {{port}}',
  webApiPortRestart:
    'Restart X-Plane after changing the port. An X-Plane you start by hand must be launched with --web_server_port={{port}}.',
  behavior: 'Launch behaviour',
  env: 'Environment variables',
  envDescription: 'Passed to X-Plane on every cold start, except via Steam on macOS and Linux.',
  envNamePlaceholder: 'NAME',
  envValuePlaceholder: 'value',
  envInvalidName: 'A name is letters, digits and underscores, and does not start with a digit.',
} as const;
