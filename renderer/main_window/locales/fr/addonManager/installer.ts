/**
 * French text for installing add-ons, from drop zone and analysis through password and review to
 * progress and result. The detected, install and success texts use separate One and Many keys, so
 * the caller picks between them; wrong_one and wrong_other are plural forms driven by the tries
 * left. In review, overwrite keeps files the new version does not replace, while clean moves the
 * old folder to a backup first; the hints promise this, so they must follow the installer's
 * behaviour. Warnings are worded as notes, errors as failures. EACCES and EPERM are separate
 * system codes sharing one sentence, so edit both together.
 */
export const installer = {
  dropZone: {
    title: 'Déposez ici les fichiers à installer',
    subtitle: 'Archives ZIP, 7z ou RAR, ou un dossier',
    browse: 'ou choisissez des fichiers',
    ariaLabel: 'Déposer ou cliquer pour choisir des archives d’add-ons',
  },
  analyzing: 'Analyse des fichiers',
  analyzingHint: 'Détection du type et du contenu des add-ons',
  analysisFailed: 'Impossible d’analyser les fichiers',
  noAddonFound:
    'Aucun add-on X-Plane dans cette archive. Extrayez-la : elle contient peut-être un installateur, une autre archive ou des fichiers à copier dans un add-on que vous avez déjà.',
  password: {
    title: 'Mot de passe nécessaire',
    description: '{{name}} est protégé. Saisissez son mot de passe pour continuer.',
    label: 'Mot de passe',
    unlock: 'Déverrouiller',
    cancel: 'Annuler',
    wrong_one: 'Mot de passe incorrect. Encore {{count}} essai.',
    wrong_other: 'Mot de passe incorrect. Encore {{count}} essais.',
    tooMany:
      'Trop de mots de passe incorrects. Vérifiez-le sur la page de téléchargement de l’add-on et réessayez.',
  },
  detectedOne: '1 add-on détecté',
  detectedMany: '{{count}} add-ons détectés',
  clear: 'Tout retirer',
  version: 'Version {{version}}',
  forAircraft: 'Pour {{aircraft}}',
  review: {
    alreadyInstalled: 'Déjà installé',
    installedVersion: 'Installé : {{version}}',
    newVersion: 'Nouveau : {{version}}',
    installedCycle: 'Cycle installé : {{cycle}}',
    newCycle: 'Nouveau cycle : {{cycle}}',
    overwrite: 'Écraser',
    overwriteHint:
      'Garde les fichiers que la nouvelle version ne remplace pas, et une copie des réglages qu’elle remplace.',
    clean: 'Installation propre',
    cleanHint:
      'Déplace d’abord l’ancien dossier dans une sauvegarde. Livrées, réglages et scripts sont remis en place, le reste demeure dans la sauvegarde.',
    locked:
      'Verrouillé. Pour le remplacer, déverrouillez-le sous « Add-ons » et déposez à nouveau le fichier.',
    installedIn: 'dans {{folder}}',
    noneSelected: 'Choisissez au moins un add-on à installer',
    backedUp: 'Fichiers précédents sauvegardés dans {{path}}',
  },
  backups: {
    title: 'Remplacé par des installations',
    hint: 'Cela reste là jusqu’à ce que vous le jetiez.',
    throwAway: 'Jeter',
    confirm: 'Jeter ce qui a été remplacé de « {{name}} » ? C’est irréversible.',
  },
  variant: {
    label: 'Variante',
    asShipped: 'D’origine',
  },
  warnings: {
    LARGE_ADDON: 'Add-on volumineux : {{gb}} Go',
    FLYWITHLUA_MISSING: 'FlyWithLua n’est pas installé ; le script ne marchera qu’avec lui.',
    AIRCRAFT_NOT_FOUND:
      'Aucun avion installé ne correspond à {{aircraft}}. La livrée ira dans Aircraft/Unknown ; déplacez-la dans le dossier « liveries » de l’avion.',
    UNKNOWN_NAVDATA_PROVIDER:
      'Fournisseur de données de navigation inconnu : « {{name}} ». Elles seront installées dans Custom Data.',
    NESTED_ARCHIVE: 'Trouvé dans {{name}}',
    LINKS_LEFT_OUT: 'Les liens qui ne mènent nulle part ont été laissés de côté : {{names}}',
    OTHERS_LEFT_OUT: 'Également trouvé, mais pas installé : {{names}}',
    MISSING_LIBRARIES:
      'Demande des bibliothèques qui ne sont pas installées : {{libraries}}. Installez-les, sinon des parties de la scène resteront vides.',
  },
  installOne: 'Installer l’add-on',
  installMany: 'Installer {{count}} add-ons',
  installing: 'Installation…',
  progress: 'Installation de {{current}} sur {{total}}',
  successOne: 'Installation terminée !',
  successMany: '{{count}} add-ons installés !',
  partialSuccess: '{{success}} add-ons installés sur {{total}}',
  installFailed: 'Échec de l’installation',
  successHint: 'Vos add-ons sont prêts',
  successSceneryHint:
    'Lancez X-Plane une fois pour qu’il ajoute la nouvelle scène à scenery_packs.ini. Corvane ne modifie ce fichier que si vous le demandez expressément.',
  installMore: 'Installer d’autres add-ons',
  errors: {
    NOT_ARCHIVE: 'Ce n’est ni une archive .zip, .7z ou .rar, ni un dossier.',
    SOURCE_NOT_FOUND: 'L’archive n’est plus à sa place. Déposez-la à nouveau.',
    UNSUPPORTED_FORMAT:
      'Ce format d’archive n’est pas pris en charge. Les ZIP en plusieurs parties (.z01) doivent d’abord être réunis en un seul .zip.',
    PASSWORD_REQUIRED: 'Cette archive demande un mot de passe.',
    INVALID_PASSWORD: 'Mot de passe incorrect pour cette archive.',
    EXTRACTION_FAILED:
      'L’archive est illisible. Elle est peut-être incomplète ou abîmée ; téléchargez-la à nouveau.',
    MISSING_VOLUME:
      'La partie {{missing}} de cette archive manque. Mettez toutes les parties dans le même dossier.',
    VERIFY_MARKERS: 'Le dossier extrait n’est pas un add-on complet, rien n’a donc été changé.',
    VERIFY_FAILED: 'Des fichiers manquent après l’installation : {{files}}. Installez à nouveau.',
    PATH_TRAVERSAL: 'L’archive contient des chemins dangereux et a été refusée.',
    SIZE_EXCEEDED: 'L’archive est trop grande pour être installée.',
    SUSPICIOUS_RATIO: 'L’archive ressemble à une bombe ZIP et a été refusée.',
    DISK_SPACE: 'Espace disque insuffisant.',
    INSTALL_FAILED: 'L’installation a échoué.',
    LOCKED: 'Vous l’avez verrouillé. Déverrouillez-le d’abord sous « Add-ons ».',
    HOLDS_AIRCRAFT:
      'Son dossier contient aussi d’autres avions : {{files}}. Déplacez-les d’abord, ou choisissez « Écraser ».',
    TARGET_AWAY:
      'Son dossier est sur un disque qui n’est pas branché. Rien n’a été changé ; branchez le disque et installez à nouveau.',
    NOT_FOUND: 'Le dossier X-Plane n’est pas défini.',
    EACCES: 'Corvane ne peut pas écrire dans le dossier X-Plane. Vérifiez les droits du dossier.',
    EPERM: 'Corvane ne peut pas écrire dans le dossier X-Plane. Vérifiez les droits du dossier.',
    ENOSPC: 'Le disque est plein.',
    EBUSY: 'Un fichier est en cours d’utilisation. Fermez X-Plane et réessayez.',
    ENAMETOOLONG: 'Un chemin de fichier est trop long pour ce système.',
    UNKNOWN: 'Un problème est survenu pendant l’installation.',
  },
};
