/**
 * Provides the French texts for choosing the X-Plane folder and for explaining why a folder does
 * not serve. `stillMissing` says "toujours pas", so it makes sense only after `missing` has been
 * shown. A folder can lack a subfolder or a file, and each case has its own text with the missing
 * path. Paths appear as typed because escaping is off in i18n.ts; otherwise the slash in "/X-Plane
 * 12" would show as "&#x2F;".
 */
export const setup = {
  title: 'Corvane',
  subtitle: 'Choisissez votre installation de X-Plane pour commencer',
  onComputer: 'Choisissez le dossier X-Plane dans Corvane, sur votre ordinateur.',
  missing: 'X-Plane n’est plus à sa place. Son disque est-il branché ?',
  stillMissing: 'Il n’y est toujours pas. Branchez son disque ou choisissez un autre dossier.',
  wrongFolder:
    '{{path}} n’est pas un dossier X-Plane. Choisissez celui qui contient le simulateur lui-même, souvent nommé X-Plane 12.',
  selectFolder: 'Choisir le dossier X-Plane',
  changeFolder: 'Changer de dossier',
  failedToBrowse: 'Impossible d’ouvrir le choix du dossier',
  failedToSave: 'Échec de l’enregistrement',
  folderGone: 'Le dossier n’existe pas',
  folderLacksFolder: 'Dossier manquant : {{path}}',
  folderLacksFile: 'Fichier manquant : {{path}}',
};
