/**
 * Holds the German texts for installing add-ons, from dropping files through password, review and
 * progress to the result, plus warnings and errors keyed by code. Placeholders must keep their
 * names, since i18next fills them by name. Two kinds of plural occur: `wrong_one` and
 * `wrong_other` are chosen by i18next from `count`, so 1 gives "Noch 1 Versuch", while pairs such
 * as `detectedOne` and `detectedMany` are separate keys between which the caller has to choose.
 * EACCES, EPERM, ENOSPC, EBUSY and ENAMETOOLONG are system error codes and must stay spelled that
 * way; the first two share one text.
 */
export const installer = {
  dropZone: {
    title: 'Dateien zum Installieren hier ablegen',
    subtitle: 'ZIP-, 7z- oder RAR-Archive oder ein Ordner',
    browse: 'oder Dateien auswählen',
    ariaLabel: 'Add-on-Archive ablegen oder zum Auswählen klicken',
  },
  analyzing: 'Dateien werden geprüft',
  analyzingHint: 'Art und Inhalt der Add-ons werden erkannt',
  analysisFailed: 'Die Dateien konnten nicht geprüft werden',
  noAddonFound:
    'In diesem Archiv steckt kein X-Plane-Add-on. Entpack es: Vielleicht enthält es ein Installationsprogramm, ein weiteres Archiv oder Dateien, die in ein vorhandenes Add-on gehören.',
  password: {
    title: 'Passwort nötig',
    description: '{{name}} ist geschützt. Gib das Passwort ein, um fortzufahren.',
    label: 'Passwort',
    unlock: 'Entsperren',
    cancel: 'Abbrechen',
    wrong_one: 'Falsches Passwort. Noch {{count}} Versuch.',
    wrong_other: 'Falsches Passwort. Noch {{count}} Versuche.',
    tooMany:
      'Zu viele falsche Passwörter. Sieh auf der Download-Seite des Add-ons nach und versuch es erneut.',
  },
  detectedOne: '1 Add-on erkannt',
  detectedMany: '{{count}} Add-ons erkannt',
  clear: 'Alle entfernen',
  version: 'Version {{version}}',
  forAircraft: 'Für {{aircraft}}',
  review: {
    alreadyInstalled: 'Schon installiert',
    installedVersion: 'Installiert: {{version}}',
    newVersion: 'Neu: {{version}}',
    installedCycle: 'Installierter Zyklus: {{cycle}}',
    newCycle: 'Neuer Zyklus: {{cycle}}',
    overwrite: 'Überschreiben',
    overwriteHint:
      'Behält Dateien, die die neue Version nicht ersetzt, und eine Kopie der ersetzten Einstellungen.',
    clean: 'Sauber neu installieren',
    cleanHint:
      'Verschiebt den alten Ordner zuerst in eine Sicherung. Bemalungen, Einstellungen und Skripte kommen zurück, der Rest bleibt in der Sicherung.',
    locked:
      'Gesperrt. Um es zu ersetzen, entsperre es unter „Add-ons“ und leg die Datei noch einmal ab.',
    installedIn: 'in {{folder}}',
    noneSelected: 'Wähle mindestens ein Add-on zum Installieren',
    backedUp: 'Frühere Dateien gesichert in {{path}}',
  },
  backups: {
    title: 'Durch Installationen ersetzt',
    hint: 'Es bleibt, bis du es wegwirfst.',
    throwAway: 'Wegwerfen',
    confirm: 'Wegwerfen, was von „{{name}}“ ersetzt wurde? Das lässt sich nicht rückgängig machen.',
  },
  variant: {
    label: 'Variante',
    asShipped: 'Wie geliefert',
  },
  warnings: {
    LARGE_ADDON: 'Großes Add-on: {{gb}} GB',
    FLYWITHLUA_MISSING: 'FlyWithLua ist nicht installiert; erst damit läuft das Skript.',
    AIRCRAFT_NOT_FOUND:
      'Kein installiertes Flugzeug passt zu {{aircraft}}. Die Bemalung kommt nach Aircraft/Unknown; verschieb sie in den Ordner „liveries“ des Flugzeugs.',
    UNKNOWN_NAVDATA_PROVIDER:
      'Unbekannter Anbieter von Navigationsdaten: „{{name}}“. Sie werden in Custom Data installiert.',
    NESTED_ARCHIVE: 'In {{name}} gefunden',
    LINKS_LEFT_OUT: 'Verknüpfungen ohne Ziel wurden weggelassen: {{names}}',
    OTHERS_LEFT_OUT: 'Außerdem gefunden, aber nicht installiert: {{names}}',
    MISSING_LIBRARIES:
      'Braucht Bibliotheken, die nicht installiert sind: {{libraries}}. Installiere sie, sonst bleiben Teile der Szenerie leer.',
  },
  installOne: 'Add-on installieren',
  installMany: '{{count}} Add-ons installieren',
  installing: 'Wird installiert …',
  progress: '{{current}} von {{total}} wird installiert',
  successOne: 'Installation abgeschlossen!',
  successMany: '{{count}} Add-ons installiert!',
  partialSuccess: '{{success}} von {{total}} Add-ons installiert',
  installFailed: 'Installation fehlgeschlagen',
  successHint: 'Deine Add-ons sind bereit',
  successSceneryHint:
    'Starte X-Plane einmal, damit es die neue Szenerie in scenery_packs.ini einträgt. Corvane ändert diese Datei nur, wenn du es ausdrücklich verlangst.',
  installMore: 'Weitere Add-ons installieren',
  errors: {
    NOT_ARCHIVE: 'Das ist weder ein .zip-, .7z- oder .rar-Archiv noch ein Ordner.',
    SOURCE_NOT_FOUND: 'Das Archiv ist nicht mehr am selben Ort. Leg es noch einmal hier ab.',
    UNSUPPORTED_FORMAT:
      'Dieses Archivformat wird nicht unterstützt. Geteilte ZIPs (.z01) musst du zuerst zu einer .zip-Datei zusammenfügen.',
    PASSWORD_REQUIRED: 'Dieses Archiv braucht ein Passwort.',
    INVALID_PASSWORD: 'Falsches Passwort für dieses Archiv.',
    EXTRACTION_FAILED:
      'Das Archiv ist nicht lesbar. Vielleicht ist es unvollständig oder beschädigt; lade es noch einmal herunter.',
    MISSING_VOLUME:
      'Teil {{missing}} dieses geteilten Archivs fehlt. Leg alle Teile in denselben Ordner.',
    VERIFY_MARKERS:
      'Der entpackte Ordner ist kein vollständiges Add-on, daher wurde nichts geändert.',
    VERIFY_FAILED:
      'Nach der Installation fehlen Dateien am Ziel: {{files}}. Installiere es noch einmal.',
    PATH_TRAVERSAL: 'Das Archiv enthält unsichere Dateipfade und wurde abgelehnt.',
    SIZE_EXCEEDED: 'Das Archiv ist zu groß zum Installieren.',
    SUSPICIOUS_RATIO: 'Das Archiv sieht nach einer ZIP-Bombe aus und wurde abgelehnt.',
    DISK_SPACE: 'Nicht genug freier Speicherplatz.',
    INSTALL_FAILED: 'Die Installation ist fehlgeschlagen.',
    LOCKED: 'Du hast es gesperrt. Entsperre es zuerst unter „Add-ons“.',
    HOLDS_AIRCRAFT:
      'In seinem Ordner liegen auch andere Flugzeuge: {{files}}. Verschieb sie zuerst oder wähle „Überschreiben“.',
    TARGET_AWAY:
      'Sein Ordner liegt auf einem Laufwerk, das nicht angeschlossen ist. Es wurde nichts geändert; schließ das Laufwerk an und installiere noch einmal.',
    NOT_FOUND: 'Es ist kein X-Plane-Ordner festgelegt.',
    EACCES: 'Corvane darf nicht in den X-Plane-Ordner schreiben. Prüfe die Rechte des Ordners.',
    EPERM: 'Corvane darf nicht in den X-Plane-Ordner schreiben. Prüfe die Rechte des Ordners.',
    ENOSPC: 'Das Laufwerk ist voll.',
    EBUSY: 'Eine Datei ist in Benutzung. Schließ X-Plane und versuch es erneut.',
    ENAMETOOLONG: 'Ein Dateipfad ist zu lang für dieses System.',
    UNKNOWN: 'Bei der Installation ist etwas schiefgegangen.',
  },
};
