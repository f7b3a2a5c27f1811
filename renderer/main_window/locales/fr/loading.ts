/**
 * French text for loading navigation and scenery data, including progress, file faults and
 * permission hints. ignoredFile and unusableFile differ in outcome: in the first X-Plane's own
 * data takes over, in the second the data stays missing until the file is replaced. The faults are
 * lower-case fragments that fit the brackets of those sentences, as in "est inutilisable (fichier
 * tronqué)". Most messages pair a running text ending in an ellipsis with a finished one.
 * customScenery shows a position, so 3 and 40 read "3/40". The permission hints are split by
 * operating system because the remedy differs on each.
 */
export const loading = {
  title: 'Corvane',
  badge: 'Chargement des données',
  failed: 'Échec du chargement',
  initializing: 'Préparation…',
  pathNotConfigured: 'Dossier X-Plane non défini',
  configurationRequired: 'Configuration nécessaire',
  configureXPlanePath: 'Définir le dossier X-Plane',
  verifying: 'Recherche de changements…',
  upToDate: 'Tout est à jour',
  stillWorking: 'Toujours en cours, dernière nouvelle il y a {{seconds}} s',
  ignoredFile: '{{path}} est inutilisable ({{reason}}). Les données de X-Plane prennent le relais.',
  unusableFile:
    '{{path}} est inutilisable ({{reason}}). Ses données manqueront jusqu’au remplacement du fichier.',
  faults: {
    missing: 'fichier absent',
    unreadable: 'fichier illisible',
    noNavData: 'aucune donnée de navigation',
    oldFormat: 'format d’un ancien X-Plane',
    cutOff: 'fichier tronqué',
  },
  steps: {
    airports: 'Aéroports',
    navaids: 'Aides radio',
    waypoints: 'Points de cheminement',
    airspaces: 'Espaces aériens',
    airways: 'Voies aériennes',
  },
  messages: {
    checking: 'Recherche de changements…',
    upToDate: 'Tout est à jour',
    firstLaunch: 'Premier lancement : création de la base de données…',
    sceneryChanged: 'Scènes modifiées : reconstruction de la base de données…',
    globalAirports: 'Lecture de Global Airports…',
    customScenery: 'Lecture de Custom Scenery : {{current}}/{{total}}',
    savingDatabase: 'Enregistrement de la base de données…',
    airportsDone: 'Aéroports chargés',
    airportList: 'Chargement de la liste des aéroports…',
    navaids: 'Chargement des aides radio…',
    navaidsDone: 'Aides radio chargées',
    waypoints: 'Chargement des points de cheminement…',
    waypointsDone: 'Points de cheminement chargés',
    airspaces: 'Chargement des espaces aériens…',
    airspacesDone: 'Espaces aériens chargés',
    airways: 'Chargement des voies aériennes…',
    airwaysDone: 'Voies aériennes chargées',
    complete: 'Toutes les données sont chargées',
    failed: 'Échec du chargement',
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'macOS bloque l’accès aux fichiers. Autorisez Corvane dans Réglages Système > Confidentialité et sécurité > Fichiers et dossiers, puis relancez l’app.',
    permissionWindows:
      'Windows bloque l’accès aux fichiers. Faites un clic droit sur Corvane et choisissez « Exécuter en tant qu’administrateur », ou vérifiez les droits du dossier dans Propriétés > Sécurité.',
    permissionLinux:
      'Accès refusé. Vérifiez que votre utilisateur peut lire le dossier X-Plane, ou exécutez chmod +r sur le fichier.',
    fileBusy:
      'Un autre programme verrouille ce fichier. Fermez X-Plane et les outils de scènes ou d’add-ons, puis réessayez.',
  },
};
