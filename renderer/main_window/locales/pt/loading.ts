/**
 * Progress and failure text for loading navigation data at startup. ignoredFile and unusableFile
 * differ in outcome: the first falls back to X-Plane's own data, the second leaves the user
 * without that data until the file is replaced. Both take a lower-case faults fragment as the
 * reason, so cutOff gives "… não pode ser usado: está incompleto." and the fragment must not bring
 * its own full stop. Custom scenery reports a running count, such as 3 of 12 as "Custom Scenery
 * 3/12"; folder names stay in English to match the disk. The permission hints are split by system
 * because each has its own settings path, while fileBusy covers locked files.
 */
export const loading = {
  title: 'Corvane',
  badge: 'Carregando dados',
  failed: 'Falha ao carregar',
  initializing: 'Iniciando…',
  pathNotConfigured: 'Pasta do X-Plane não configurada',
  configurationRequired: 'Falta a configuração',
  configureXPlanePath: 'Configurar a pasta do X-Plane',
  verifying: 'Procurando mudanças…',
  upToDate: 'Tudo está atualizado',
  stillWorking: 'Ainda trabalhando, {{seconds}} s desde o último avanço',
  ignoredFile:
    '{{path}} não pode ser usado: {{reason}}. Os dados do próprio X-Plane entram no lugar.',
  unusableFile:
    '{{path}} não pode ser usado: {{reason}}. Você fica sem esses dados até o arquivo ser substituído.',
  faults: {
    missing: 'não está lá',
    unreadable: 'não pode ser lido',
    noNavData: 'não contém dados de navegação',
    oldFormat: 'está no formato de um X-Plane mais antigo',
    cutOff: 'está incompleto',
  },
  steps: {
    airports: 'Aeroportos',
    navaids: 'Auxílios-rádio',
    waypoints: 'Waypoints',
    airspaces: 'Espaços aéreos',
    airways: 'Aerovias',
  },
  messages: {
    checking: 'Procurando mudanças…',
    upToDate: 'Tudo está atualizado',
    firstLaunch: 'Primeira abertura: preparando o banco de dados…',
    sceneryChanged: 'O cenário mudou: refazendo o banco de dados…',
    globalAirports: 'Lendo Global Airports…',
    customScenery: 'Lendo Custom Scenery {{current}}/{{total}}',
    savingDatabase: 'Salvando no banco de dados…',
    airportsDone: 'Aeroportos carregados',
    airportList: 'Carregando a lista de aeroportos…',
    navaids: 'Carregando os auxílios-rádio…',
    navaidsDone: 'Auxílios-rádio carregados',
    waypoints: 'Carregando os waypoints…',
    waypointsDone: 'Waypoints carregados',
    airspaces: 'Carregando os espaços aéreos…',
    airspacesDone: 'Espaços aéreos carregados',
    airways: 'Carregando as aerovias…',
    airwaysDone: 'Aerovias carregadas',
    complete: 'Todos os dados carregados',
    failed: 'Falha ao carregar',
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'O macOS está bloqueando o acesso aos arquivos. Vá em Ajustes do Sistema > Privacidade e Segurança > Arquivos e Pastas, autorize o Corvane e reinicie o aplicativo.',
    permissionWindows:
      'O Windows está bloqueando o acesso aos arquivos. Clique com o botão direito no Corvane e escolha “Executar como administrador”, ou verifique as permissões da pasta em Propriedades > Segurança.',
    permissionLinux:
      'Permissão negada. Verifique se o seu usuário pode ler a pasta do X-Plane, ou execute chmod +r no arquivo.',
    fileBusy:
      'O arquivo está bloqueado por outro programa. Feche o X-Plane e as ferramentas de cenários ou add-ons e tente de novo.',
  },
};
