/**
 * Portuguese wording for installing, updating and removing a Gateway scenery pack at one airport.
 * Keys under errors are codes, not display text, so they stay untranslated and must match what the
 * caller looks up. The conflict text explains that X-Plane uses the first enabled pack, so an
 * install may show no change until the other pack is disabled; it ends in a question that
 * installAnyway answers.
 */
export const gateway = {
  updateAvailable: 'O Gateway tem uma versão mais recente',
  installedFrom: 'Instalado do Gateway, envio {{id}}',
  credit: 'por {{artist}}, {{date}}',
  install: 'Instalar',
  update: 'Atualizar',
  installing: 'Instalando…',
  remove: 'Remover',
  viewOnGateway: 'Ver no Gateway',
  installed: '{{icao}} instalado do Gateway',
  restartHint: 'Inicie o X-Plane uma vez para que ele reconheça o novo pacote.',
  removed: 'Cenário do Gateway de {{icao}} removido',
  conflictTitle: 'Outro pacote já cobre {{icao}}',
  conflictBody:
    '{{pack}} já inclui este aeroporto. O X-Plane usa o primeiro pacote ativado, então instalar do Gateway pode não mudar nada até você desativá-lo. Instalar mesmo assim?',
  installAnyway: 'Instalar mesmo assim',
  errors: {
    DOWNLOAD_FAILED: 'O Gateway não respondeu. Verifique a conexão e tente de novo.',
    BAD_PACKAGE: 'O Gateway enviou algo que não é um pacote de cenário.',
    INSTALL_FAILED: 'Não foi possível instalar o pacote.',
    NOT_INSTALLED: 'Nenhum pacote do Gateway está instalado para este aeroporto.',
    INVALID_INPUT: 'Defina antes a pasta do X-Plane.',
  },
};
