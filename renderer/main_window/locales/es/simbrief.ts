/**
 * Spanish text for fetching the user's latest SimBrief flight plan, reading its briefing and
 * exporting it. The flow runs from notConfigured through fetching to ready or fetchError, with
 * errors giving the specific cause. The keys under errors are snake_case codes, so they must match
 * the codes exactly and stay untranslated. The wording separates input that cannot be a user or
 * Pilot ID (invalid_user) from one SimBrief does not know (unknown_user), and an unreadable answer
 * from no connection. Placeholder names in double braces must stay as they are. With ok 2 and
 * total 3, bulkSummary reads "Enviados: 2 de 3", a form that needs no plural variants.
 */
export const simbrief = {
  title: 'Importar de SimBrief',
  description: 'Obtén tu último plan de vuelo de SimBrief',
  notConfigured: 'SimBrief sin configurar',
  configurePilotId: 'Añade tu usuario o Pilot ID de SimBrief en Ajustes > SimBrief',
  fetching: 'Obteniendo el plan de vuelo…',
  fetchError: 'No se pudo obtener el plan de vuelo',
  ready: 'Todo listo',
  clickToFetch: 'Obtén tu último plan de vuelo de SimBrief',
  fetchLatest: 'Obtener el último',
  refetch: 'Actualizar',
  openFullBriefing: 'Abrir el briefing completo',
  errors: {
    invalid_user: 'Eso no parece un usuario ni un Pilot ID de SimBrief.',
    unknown_user: 'SimBrief no conoce este usuario o Pilot ID.',
    no_plan: 'No hay ningún plan de vuelo. Genera antes uno en la web de SimBrief.',
    refused: 'SimBrief no tiene un plan de vuelo para ti: {{reason}}',
    bad_response:
      'SimBrief envió una respuesta que la aplicación no pudo leer. Inténtalo de nuevo en un momento.',
    out_of_service: 'SimBrief está fuera de servicio. Vuelve a intentarlo en unos minutos.',
    network: 'No se pudo acceder a la web de SimBrief. Revisa tu conexión y vuelve a intentarlo.',
  },
  briefing: {
    sigmetsTitle: 'SIGMET activos ({{count}})',
    sigmetsDesc:
      'Avisos de meteorología significativa en tu ruta: turbulencia, engelamiento, tormentas, etc.',
    noSigmets: 'Sin avisos de meteorología significativa en la ruta',
    firTitle: 'FIR de la ruta',
    firDesc: 'Regiones de control de tránsito aéreo que atraviesa tu vuelo',
    notamsTitle: 'NOTAM',
    notamsDesc: 'Avisos operativos: cierres de aeropuertos, cambios de pista y otras alertas',
    noNotams: 'No hay NOTAM',
    transAltTitle: 'Altitudes de transición',
    transAltDesc:
      'Altitud en la que cambias entre el reglaje local (QNH) y la presión estándar (STD): ajusta el altímetro en consecuencia',
  },
  export: {
    success: '{{filename}} guardado en {{label}}',
    failure: 'No se pudo exportar a {{label}}: {{reason}}',
    bulkSummary: 'Enviados: {{ok}} de {{total}}',
  },
};
