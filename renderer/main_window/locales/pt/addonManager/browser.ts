/**
 * Portuguese texts for listing, switching and deleting add-ons. The count selects the singular or
 * plural form, while the other two numbers follow colons and need no agreement: 5, 3 and 2 give "5
 * add-ons (ativados: 3, desativados: 2)". The version templates add the v themselves. The
 * capitalised error keys are codes, so they must stay as they are while the sentences may change.
 */
export const browser = {
  tabStats_one: '{{count}} add-on (ativados: {{enabled}}, desativados: {{disabled}})',
  tabStats_other: '{{count}} add-ons (ativados: {{enabled}}, desativados: {{disabled}})',
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: 'Excluir “{{name}}”? Isso não pode ser desfeito.',
  errors: {
    NOT_FOUND: 'Não encontrado: {{path}}',
    SCAN_FAILED: 'Falha na verificação: {{reason}}',
    TOGGLE_FAILED: 'Não foi possível mudar: {{reason}}',
    DELETE_FAILED: 'Não foi possível excluir: {{reason}}',
    HOLDS_AIRCRAFT:
      'A pasta também contém outros aviões: {{files}}. Tire-os de lá antes de excluir.',
    PLUGIN_IN_USE: 'O X-Plane está usando este plugin. Feche o X-Plane e tente de novo.',
    FILE_IN_USE: '{{fileName}} está aberto em outro programa. Feche-o e tente de novo.',
    PERMISSION_DENIED:
      'Permissão negada. A pasta do X-Plane está em um local protegido. Execute o Corvane como administrador.',
    PATH_TRAVERSAL: 'Caminho não seguro recusado: {{path}}',
    INVALID_INPUT: 'Dado inválido: {{field}}',
  },
};
