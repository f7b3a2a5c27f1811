export const analytics = {
  consent: {
    title: 'Hilf mit, Corvane besser zu machen',
    description:
      'Teile anonyme Nutzungsdaten, damit wir sehen, welche Funktionen genutzt werden und wo sich Arbeit lohnt. Das bleibt aus, bis du es einschaltest, und du kannst es jederzeit unter Einstellungen > Support ändern.',
    collectedTitle: 'Was geteilt wird',
    collected:
      'Welche Funktionen, Einstellungen und Flugoptionen du nutzt, wie die App läuft (Startdauer, Fenstergröße, Fehler), dazu die Versionen von App und X\u2011Plane, Betriebssystem und Region.',
    notCollectedTitle: 'Was nie geteilt wird',
    notCollected:
      'Deine IP-Adresse, Dateipfade, Namen von Begleit-Apps, SimBrief-ID und alles, was du eintippst.',
    privacyLink: 'Datenschutzerklärung',
    accept: 'Nutzungsdaten teilen',
    decline: 'Nein danke',
  },
};
