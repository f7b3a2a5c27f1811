/**
 * Text for fetching the latest SimBrief plan, reading its briefing and exporting it. The errors
 * keys are snake_case codes that must match the caller's, and they separate what the user can fix,
 * such as a wrong ID or a plan not yet generated, from an outage that only needs waiting. refused
 * passes on SimBrief's own reason, which may be in another language. sigmetsTitle keeps its count
 * in brackets, so one wording fits any number. A batch export reports partial success: 2 saved out
 * of 3 gives "Enviados: 2 de 3", while failure names the single target and why it failed.
 */
export const simbrief = {
  title: 'Importar do SimBrief',
  description: 'Busque seu último plano de voo no SimBrief',
  notConfigured: 'SimBrief não configurado',
  configurePilotId: 'Adicione seu usuário ou Pilot ID do SimBrief em Configurações > SimBrief',
  fetching: 'Buscando o plano de voo…',
  fetchError: 'Não foi possível buscar o plano de voo',
  ready: 'Tudo pronto',
  clickToFetch: 'Busque seu último plano de voo no SimBrief',
  fetchLatest: 'Buscar o último',
  refetch: 'Atualizar',
  openFullBriefing: 'Abrir briefing completo',
  errors: {
    invalid_user: 'Isso não parece um usuário nem um Pilot ID do SimBrief.',
    unknown_user: 'O SimBrief não conhece este usuário ou Pilot ID.',
    no_plan: 'Nenhum plano de voo encontrado. Gere um antes no site do SimBrief.',
    refused: 'O SimBrief não tem um plano de voo para você: {{reason}}',
    bad_response:
      'O SimBrief enviou uma resposta que o aplicativo não conseguiu ler. Tente de novo daqui a pouco.',
    out_of_service: 'O SimBrief está fora do ar. Tente de novo em alguns minutos.',
    network: 'Não foi possível acessar o site do SimBrief. Verifique sua conexão e tente de novo.',
  },
  briefing: {
    sigmetsTitle: 'SIGMETs ativos ({{count}})',
    sigmetsDesc:
      'Avisos de meteorologia significativa na sua rota: turbulência, formação de gelo, trovoadas etc.',
    noSigmets: 'Nenhum aviso de meteorologia significativa na rota',
    firTitle: 'FIRs da rota',
    firDesc: 'Regiões de controle de tráfego aéreo por onde seu voo passa',
    notamsTitle: 'NOTAMs',
    notamsDesc: 'Avisos operacionais: aeroportos fechados, mudanças de pista e outros alertas',
    noNotams: 'Nenhum NOTAM disponível',
    transAltTitle: 'Altitudes de transição',
    transAltDesc:
      'Altitude em que você troca o ajuste local (QNH) pela pressão padrão (STD): ajuste o altímetro de acordo',
  },
  export: {
    success: '{{filename}} salvo em {{label}}',
    failure: 'Não foi possível exportar para {{label}}: {{reason}}',
    bulkSummary: 'Enviados: {{ok}} de {{total}}',
  },
};
