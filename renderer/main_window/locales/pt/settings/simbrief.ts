/**
 * Settings text for the SimBrief account and for saving its plans into aircraft folders.
 * testSuccessFull wraps another message, so testSuccess with SBGR, SBRJ and A320 reads "Plano de
 * voo encontrado: SBGR → SBRJ (A320)". Pilot ID and Account Settings stay in English so that they
 * match the labels on the website, and the placeholder path keeps real folder names.
 */
export const simbrief = {
  description: 'Importe planos de voo do SimBrief.',
  pilotId: 'Pilot ID ou usuário',
  pilotIdHelp: 'Seu usuário do SimBrief (alias do Navigraph) ou Pilot ID numérico.',
  pilotIdPlaceholder: 'usuário ou 1234567',
  pilotIdNote: 'Encontre seu Pilot ID em simbrief.com, em Account Settings.',
  testSuccess: 'Plano de voo encontrado',
  testSuccessFull: '{{message}}: {{origin}} → {{destination}} ({{aircraft}})',
  needAccount: 'Não tem uma conta no SimBrief?',
  freeService: 'O SimBrief é um serviço gratuito de planejamento de voo.',
  linkLabel: 'simbrief.com',
  fmsExportTargets: {
    heading: 'Destinos de exportação para o FMS',
    description: 'Salve o plano de voo do SimBrief na pasta de planos do seu avião.',
    empty:
      'Ainda não há destinos. Adicione um para enviar os planos do SimBrief direto para a pasta de um add-on.',
    add: 'Adicionar destino',
    addTitle: 'Adicionar destino de exportação',
    editTitle: 'Editar destino de exportação',
    dialogDescription:
      'Escolha o formato do SimBrief que o seu avião espera e a pasta de onde ele lê.',
    format: 'Formato',
    label: 'Rótulo',
    folder: 'Pasta de destino',
    folderPlaceholder: '/X-Plane 12/Output/FMS plans',
    pickFolderTitle: 'Escolher pasta de exportação',
    deleteTitle: 'Excluir este destino de exportação?',
  },
};
