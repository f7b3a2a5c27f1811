/*
 * Builds the Portuguese text for setting up a flight and starting X-Plane, or changing the flight
 * in a running one. Four sections come from sibling modules and the rest is written in place. The
 * imported names double as keys through shorthand properties, so renaming an export here also
 * moves its lookup path. The waiting texts follow the start in order: companion programs, the
 * pause before X-Plane, X-Plane opening, then the flight loading. The spawnError texts separate
 * causes by what the user has to do next, so similar ones should not be merged.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * NeedsAdmin suggests running elevated, while AccessBlocked is for when the app already is and
 * points at antivirus instead. The three port messages differ in what is known about the program
 * holding the port, but all ask for an X-Plane restart because it does not retry the port.
 * spawnErrorMaybeLoading ends in a colon and needs another message after it. givenUpLate and
 * changeFlightConnectionLost stay tentative, since the flight may still load. Hours and minutes
 * are passed apart: 95 minutes is h 1 and m 35, giving "1h 35m até o pôr do sol". Weights arrive
 * already formatted with their unit.
 */
export const launcher = {
  title: 'Configuração do voo',
  launch: 'Iniciar X-Plane',
  launching: 'Iniciando…',
  changeFlight: 'Mudar voo',
  changingFlight: 'Mudando…',
  waiting: {
    companion: 'Iniciando {{name}}',
    delay: 'Dando {{seconds}} s a {{names}} antes do X-Plane',
    start: 'Esperando o X-Plane abrir',
    flight: 'Esperando o X-Plane carregar o voo. Isso pode levar alguns minutos.',
  },
  givenUp: 'Início cancelado',
  givenUpLate: 'O Corvane não espera mais pelo X-Plane. Mesmo assim, o voo pode começar.',
  xplaneRunning: 'O X-Plane está aberto. O voo será mudado pela API.',
  selectDeparture: 'Escolha uma partida no mapa',
  selectAircraft: 'Escolha um avião',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'Salvo para o X-Plane {{version}}',
  weightFuelLabel: 'Peso e combustível',
  spawnErrorMissing:
    'Executável do X-Plane não encontrado na pasta configurada. Verifique-a em Configurações > X-Plane.',
  spawnErrorGeneric:
    'Não foi possível iniciar o X-Plane. Veja os detalhes no log (Configurações > Logs do X-Plane).',
  spawnErrorNeedsAdmin:
    'O Windows não permitiu iniciar o X-Plane. Ele pode precisar de direitos de administrador, ou o antivírus pode estar bloqueando. Tente executar o Corvane como administrador.',
  spawnErrorAccessBlocked:
    'O Windows não permitiu iniciar o X-Plane, embora o Corvane já esteja sendo executado como administrador, então não é um problema de permissões. Provavelmente o antivírus ou o Acesso a pastas controladas está bloqueando. Autorize a pasta do X-Plane e tente de novo.',
  spawnErrorNotAllowed:
    'O sistema não permitiu iniciar o X-Plane. Verifique se você pode executar o programa na pasta do X-Plane.',
  spawnErrorStarting:
    'O X-Plane ainda está abrindo. Espere terminar de carregar e mude o voo aqui.',
  spawnErrorMaybeLoading: 'Se o X-Plane ainda estiver carregando, espere terminar. Se não:',
  spawnErrorApiUnreachable:
    'O X-Plane está aberto, mas o Corvane não consegue se conectar a ele na porta {{port}}. Outro programa ocupou essa porta quando o X-Plane abriu, e o X-Plane não tentará de novo até ser reiniciado. Feche esse programa e reinicie o X-Plane.',
  spawnErrorApiHeldBy:
    'O X-Plane está aberto, mas o Corvane não consegue se conectar a ele na porta {{port}}. {{name}} está usando essa porta, então o X-Plane abriu sem a API web e não tentará de novo até ser reiniciado. Feche {{name}} e reinicie o X-Plane.',
  spawnErrorApiHeldByXPlane:
    'O X-Plane está aberto, mas o Corvane não consegue se conectar a ele na porta {{port}}. Outro processo do X-Plane está ocupando essa porta, ou o X-Plane está configurado para recusar o tráfego de entrada. Encerre os processos extras do X-Plane, verifique Settings → Network no X-Plane e reinicie-o.',
  spawnErrorXPlaneTooOld: 'O Corvane precisa do X-Plane 12.4 ou mais recente.',
  spawnErrorPathNotConfigured:
    'Nenhuma pasta do X-Plane está configurada. Defina-a em Configurações > X-Plane.',
  spawnErrorInvalidConfig:
    'A configuração do voo está incompleta. Escolha um avião e uma partida e tente de novo.',
  changeFlightRejected: 'O X-Plane não aceitou o voo: {{message}}',
  changeFlightConnectionLost:
    'A conexão com o X-Plane caiu enquanto ele carregava o voo ({{reason}}). Veja no X-Plane: o voo pode ter sido carregado mesmo assim.',
  aircraft,
  liveries: {
    title: 'Pinturas',
    default: 'Padrão',
    previousLivery: 'Pintura anterior',
    nextLivery: 'Próxima pintura',
    thumbnailSize: 'Tamanho das miniaturas',
  },
  specs: {
    emptyWeight: 'Vazio',
  },
  config: {
    takeoffWeight: 'Peso de decolagem',
    ofMtow: 'de {{max}} máx.',
    maxHint: 'Peso máximo de decolagem (MTOW): o máximo que o avião pode pesar ao decolar',
    overweight: '{{amount}} acima do máximo',
    spare: '{{amount}} de folga',
    emptyHint: 'O próprio avião, sem combustível, pessoas ou carga',
    payloadHint: 'Piloto, passageiros e carga',
    fuel: 'Combustível',
    fuelHint: 'Combustível nos tanques na partida dos motores',
    startState: 'Estado inicial',
    startStateInFlight: 'No ar, os motores estão ligados. Cold & dark vale para inícios no solo.',
    loadedByXPlane:
      'O X-Plane carrega este avião por conta própria: o arquivo dele não diz em quais tanques fica o combustível.',
    livery: 'Pintura',
    departure: 'Partida',
    conditions: 'Condições',
  },
  startState: {
    ready: 'Pronto para voar',
    cold: 'Cold & dark',
  },
  conditions: {
    untilSunset: '{{h}}h {{m}}m até o pôr do sol',
    untilSunrise: '{{h}}h {{m}}m até o nascer do sol',
  },
  time: {
    live: 'Ao vivo',
    set: 'Escolher hora',
    custom: 'Personalizada',
  },
  timePresets: {
    sunrise: 'Nascer do sol',
    sunset: 'Pôr do sol',
  },
  weather,
  weatherModal: {
    customTitle: 'Meteorologia personalizada',
    customHint: 'Nuvens, vento e visibilidade em camadas',
  },
  weatherDialog,
  logbook,
};
