/**
 * Holds the French texts for starting X-Plane and reaching its web API. The port texts take their
 * numbers as values, and `port`, `min` and `max` are not among the counts that i18n.ts groups, so
 * 8087 gives `--web_server_port=8087` without a separator. That option is typed by the user as it
 * stands and must not be translated. The name rule in `envInvalidName` accepts MY_VAR2 and rules
 * out 2VAR.
 */
export const launcher = {
  description: 'Comment Corvane lance X-Plane et communique avec lui.',
  connection: 'Connexion',
  webApiPort: 'Port de l’API web de X-Plane',
  webApiPortDesc: 'À changer seulement si un autre programme l’utilise.',
  webApiPortInvalid: 'Saisissez un nombre entre {{min}} et {{max}}.',
  webApiPortReset: 'Revenir à {{port}}',
  webApiPortRestart:
    'Relancez X-Plane après avoir changé le port. Si vous lancez X-Plane vous-même, ajoutez --web_server_port={{port}}.',
  behavior: 'Comportement au lancement',
  env: 'Variables d’environnement',
  envDescription: 'Transmises à X-Plane à son lancement, sauf par Steam sur macOS et Linux.',
  envNamePlaceholder: 'NOM',
  envValuePlaceholder: 'valeur',
  envInvalidName:
    'Un nom se compose de lettres, de chiffres et de tirets bas, et ne commence pas par un chiffre.',
};
