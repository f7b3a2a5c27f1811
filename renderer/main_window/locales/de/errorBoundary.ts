/**
 * German texts for the fallback shown after an unexpected error. A missing WebGL context gets its
 * own longer text, since restarting the app or the PC may help there, while a failed section is
 * named and offers a retry.
 */
export const errorBoundary = {
  description: 'Ein unerwarteter Fehler ist aufgetreten. Versuch es erneut oder lade die App neu.',
  errorDetails: 'Einzelheiten zum Fehler',
  reloadApp: 'App neu laden',
  noWebgl:
    'Die Karte braucht die Grafikkarte und bekam keinen Zugriff. Meist liegt das an einer Remotedesktop-Sitzung, an abgeschalteter Hardwarebeschleunigung für Corvane oder an einem Grafiktreiber, der nicht gestartet ist. Starte Corvane neu; hilft das nicht, starte den PC neu.',
  sectionFailed: '{{name}} konnte nicht geladen werden',
  retry: 'Erneut versuchen',
};
