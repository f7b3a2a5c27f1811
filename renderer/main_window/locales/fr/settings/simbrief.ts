/**
 * Supplies the French texts for the SimBrief account settings and, under `fmsExportTargets`, for
 * the list of folders that plans are saved to. The account texts speak of a user name or a numeric
 * Pilot ID throughout, since either one identifies the user. `testSuccessFull` puts a message
 * before the route: with "Plan de vol trouvé", LFPG, KJFK and B738 it reads "Plan de vol trouvé :
 * LFPG → KJFK (B738)". The export dialog has separate titles for adding and editing but one shared
 * description.
 */
export const simbrief = {
  description: 'Importez vos plans de vol de SimBrief.',
  pilotId: 'Pilot ID ou nom d’utilisateur',
  pilotIdHelp: 'Votre nom d’utilisateur SimBrief (alias Navigraph) ou votre Pilot ID en chiffres.',
  pilotIdPlaceholder: 'nom d’utilisateur ou 1234567',
  pilotIdNote: 'Votre Pilot ID se trouve sur simbrief.com, sous « Account Settings ».',
  testSuccess: 'Plan de vol trouvé',
  testSuccessFull: '{{message}} : {{origin}} → {{destination}} ({{aircraft}})',
  needAccount: 'Pas de compte SimBrief ?',
  freeService: 'SimBrief est un service gratuit de préparation des vols.',
  linkLabel: 'simbrief.com',
  fmsExportTargets: {
    heading: 'Cibles d’export FMS',
    description: 'Enregistre le plan de vol SimBrief dans le dossier des plans de votre avion.',
    empty:
      'Pas encore de cible. Ajoutez-en une pour envoyer les plans SimBrief droit dans le dossier d’un add-on.',
    add: 'Ajouter une cible',
    addTitle: 'Ajouter une cible d’export',
    editTitle: 'Modifier la cible d’export',
    dialogDescription:
      'Choisissez le format SimBrief attendu par votre avion et le dossier où il lit ses plans.',
    format: 'Format',
    label: 'Nom',
    folder: 'Dossier cible',
    folderPlaceholder: '/X-Plane 12/Output/FMS plans',
    pickFolderTitle: 'Choisir le dossier d’export',
    deleteTitle: 'Supprimer cette cible d’export ?',
  },
};
