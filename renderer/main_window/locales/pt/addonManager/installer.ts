/**
 * Portuguese texts for installing add-ons, from dropping files through analysis, passwords and
 * review to the result. Wrong passwords use the _one and _other plural suffixes with count, but
 * detectedOne and detectedMany, like the install and success pairs, are ordinary keys that the
 * caller must choose between. Overwriting keeps files the new version does not replace; a clean
 * install first moves the old folder to a backup and puts back liveries, settings and scripts. The
 * errors mix the installer's own codes with Node file system codes such as EBUSY and ENOSPC, so
 * those keys must match exactly.
 */
export const installer = {
  dropZone: {
    title: 'Solte arquivos para instalar',
    subtitle: 'Arquivos ZIP, 7z ou RAR, ou uma pasta',
    browse: 'ou escolha arquivos',
    ariaLabel: 'Solte arquivos compactados de add-ons ou clique para escolhê-los',
  },
  analyzing: 'Analisando arquivos',
  analyzingHint: 'Detectando tipos de add-on e conteúdo',
  analysisFailed: 'Não foi possível analisar os arquivos',
  noAddonFound:
    'Nenhum add-on do X-Plane neste arquivo. Extraia-o: ele pode conter um instalador, outro arquivo compactado ou arquivos para copiar para um add-on que você já tem.',
  password: {
    title: 'Senha necessária',
    description: '{{name}} está protegido. Digite a senha para continuar.',
    label: 'Senha',
    unlock: 'Desbloquear',
    cancel: 'Cancelar',
    wrong_one: 'Senha incorreta. Resta {{count}} tentativa.',
    wrong_other: 'Senha incorreta. Restam {{count}} tentativas.',
    tooMany:
      'Senhas incorretas demais. Confira a senha na página de download do add-on e tente de novo.',
  },
  detectedOne: '1 add-on detectado',
  detectedMany: '{{count}} add-ons detectados',
  clear: 'Limpar tudo',
  version: 'Versão {{version}}',
  forAircraft: 'Para {{aircraft}}',
  review: {
    alreadyInstalled: 'Já instalado',
    installedVersion: 'Instalada: {{version}}',
    newVersion: 'Nova: {{version}}',
    installedCycle: 'Ciclo instalado: {{cycle}}',
    newCycle: 'Ciclo novo: {{cycle}}',
    overwrite: 'Sobrescrever',
    overwriteHint:
      'Mantém os arquivos que a versão nova não substitui e uma cópia das configurações que ela substitui.',
    clean: 'Instalação limpa',
    cleanHint:
      'Antes move a pasta antiga para um backup. Pinturas, configurações e scripts são recolocados; o resto fica no backup.',
    locked: 'Travado. Para substituí-lo, destrave-o em Add-ons e solte o arquivo de novo.',
    installedIn: 'em {{folder}}',
    noneSelected: 'Escolha pelo menos um add-on para instalar',
    backedUp: 'Backup dos arquivos anteriores em {{path}}',
  },
  backups: {
    title: 'Substituídos por instalações',
    hint: 'Fica guardado até você descartar.',
    throwAway: 'Descartar',
    confirm: 'Descartar o que foi substituído de “{{name}}”? Isso não pode ser desfeito.',
  },
  variant: {
    label: 'Variante',
    asShipped: 'Como veio',
  },
  warnings: {
    LARGE_ADDON: 'Add-on grande: {{gb}} GB',
    FLYWITHLUA_MISSING:
      'O FlyWithLua não está instalado, então o script não funciona até que esteja.',
    AIRCRAFT_NOT_FOUND:
      'Nenhum avião instalado corresponde a {{aircraft}}. A pintura vai para Aircraft/Unknown; mova-a para a pasta liveries do avião.',
    UNKNOWN_NAVDATA_PROVIDER:
      'Provedor de dados de navegação desconhecido: “{{name}}”. A instalação vai para Custom Data.',
    NESTED_ARCHIVE: 'Encontrado dentro de {{name}}',
    LINKS_LEFT_OUT: 'Links que não levam a lugar nenhum ficaram de fora: {{names}}',
    OTHERS_LEFT_OUT: 'Também encontrado, mas não instalado: {{names}}',
    MISSING_LIBRARIES:
      'Precisa de bibliotecas que não estão instaladas: {{libraries}}. Instale-as, ou partes do cenário ficam vazias.',
  },
  installOne: 'Instalar add-on',
  installMany: 'Instalar {{count}} add-ons',
  installing: 'Instalando…',
  progress: 'Instalando {{current}} de {{total}}',
  successOne: 'Instalação concluída!',
  successMany: '{{count}} add-ons instalados!',
  partialSuccess: 'Add-ons instalados: {{success}} de {{total}}',
  installFailed: 'Falha na instalação',
  successHint: 'Seus add-ons estão prontos para usar',
  successSceneryHint:
    'Inicie o X-Plane uma vez para que ele adicione o novo cenário ao scenery_packs.ini. O Corvane só muda esse arquivo quando você pede expressamente.',
  installMore: 'Instalar mais add-ons',
  errors: {
    NOT_ARCHIVE: 'Não é um arquivo .zip, .7z ou .rar, nem uma pasta.',
    SOURCE_NOT_FOUND: 'O arquivo não está mais onde estava. Solte-o de novo.',
    UNSUPPORTED_FORMAT:
      'Este formato de arquivo não é compatível. Zips divididos em .z01 precisam antes ser unidos em um só .zip.',
    PASSWORD_REQUIRED: 'Este arquivo precisa de uma senha.',
    INVALID_PASSWORD: 'Senha incorreta para este arquivo.',
    EXTRACTION_FAILED:
      'Não foi possível ler o arquivo. Ele pode estar incompleto ou danificado; baixe-o de novo.',
    MISSING_VOLUME:
      'Falta a parte {{missing}} deste arquivo dividido. Coloque todas as partes na mesma pasta.',
    VERIFY_MARKERS: 'A pasta extraída não é um add-on completo, então nada foi mudado.',
    VERIFY_FAILED:
      'Alguns arquivos não ficaram no lugar após a instalação: {{files}}. Instale de novo.',
    PATH_TRAVERSAL: 'O arquivo contém caminhos não seguros e foi recusado.',
    SIZE_EXCEEDED: 'O arquivo é grande demais para instalar.',
    SUSPICIOUS_RATIO: 'O arquivo parece uma bomba zip e foi recusado.',
    DISK_SPACE: 'Não há espaço livre suficiente no disco.',
    INSTALL_FAILED: 'A instalação falhou.',
    LOCKED: 'Você o travou. Destrave-o antes em Add-ons.',
    HOLDS_AIRCRAFT:
      'A pasta também contém outros aviões: {{files}}. Tire-os de lá antes ou escolha “Sobrescrever”.',
    TARGET_AWAY:
      'A pasta está em uma unidade que não está conectada. Nada foi mudado; conecte a unidade e instale de novo.',
    NOT_FOUND: 'A pasta do X-Plane não está configurada.',
    EACCES: 'O Corvane não consegue gravar na pasta do X-Plane. Verifique as permissões da pasta.',
    EPERM: 'O Corvane não consegue gravar na pasta do X-Plane. Verifique as permissões da pasta.',
    ENOSPC: 'A unidade está cheia.',
    EBUSY: 'Há um arquivo em uso. Feche o X-Plane e tente de novo.',
    ENAMETOOLONG: 'Um caminho de arquivo é longo demais para este sistema.',
    UNKNOWN: 'Algo deu errado durante a instalação.',
  },
};
