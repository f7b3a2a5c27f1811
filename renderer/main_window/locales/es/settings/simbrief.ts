/**
 * Spanish wording for linking a SimBrief account and choosing folders that receive exported flight
 * plans. The detailed test result takes a message as its opening words, which testSuccess fits:
 * origin LEMD, destination LEBL and aircraft A320 then give "Plan de vuelo encontrado: LEMD → LEBL
 * (A320)". An export target pairs a SimBrief format with the folder the aircraft reads, so the
 * dialog asks for both.
 */
export const simbrief = {
  description: 'Importa planes de vuelo de SimBrief.',
  pilotId: 'Pilot ID o usuario',
  pilotIdHelp: 'Tu usuario de SimBrief (alias de Navigraph) o tu Pilot ID numérico.',
  pilotIdPlaceholder: 'usuario o 1234567',
  pilotIdNote: 'Encontrarás tu Pilot ID en simbrief.com, en Account Settings.',
  testSuccess: 'Plan de vuelo encontrado',
  testSuccessFull: '{{message}}: {{origin}} → {{destination}} ({{aircraft}})',
  needAccount: '¿No tienes cuenta de SimBrief?',
  freeService: 'SimBrief es un servicio gratuito de planificación de vuelos.',
  linkLabel: 'simbrief.com',
  fmsExportTargets: {
    heading: 'Destinos de exportación al FMS',
    description: 'Guarda el plan de vuelo de SimBrief en la carpeta de planes de tu avión.',
    empty:
      'Aún no hay destinos. Añade uno para enviar los planes de SimBrief directamente a la carpeta de un complemento.',
    add: 'Añadir destino',
    addTitle: 'Añadir destino de exportación',
    editTitle: 'Editar destino de exportación',
    dialogDescription:
      'Elige el formato de SimBrief que espera tu avión y la carpeta de la que lee.',
    format: 'Formato',
    label: 'Etiqueta',
    folder: 'Carpeta de destino',
    folderPlaceholder: '/X-Plane 12/Output/FMS plans',
    pickFolderTitle: 'Elegir carpeta de exportación',
    deleteTitle: '¿Eliminar este destino de exportación?',
  },
};
