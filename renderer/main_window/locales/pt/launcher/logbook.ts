/**
 * Text for the list of recent flights. The limit of 10 is written into emptyHint, so it does not
 * follow a changed list size. The copied JSON is meant for pasting into a problem report.
 */
export const logbook = {
  clearAll: 'Limpar tudo',
  empty: 'Nenhum voo recente',
  emptyHint: 'Seus últimos 10 voos aparecem aqui depois de iniciados',
  shareHint:
    'Teve problema com um voo? Clique no ícone de copiar para compartilhar os detalhes com o desenvolvedor no Discord.',
  timeLive: 'Ao vivo',
  coldAndDark: 'Cold & dark',
  ready: 'Pronto para voar',
  copyJson: 'Copiar JSON do início',
  copyJsonToast: 'JSON do início copiado. Cole-o no Discord se você teve problema com este voo.',
  restore: 'Carregar esta configuração',
};
