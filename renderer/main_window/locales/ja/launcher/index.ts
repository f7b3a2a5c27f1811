/*
 * Gathers the Japanese texts for setting up and launching a flight, joining four tables from
 * neighbouring modules with the texts written here. The imported names become keys through
 * shorthand properties, so renaming an export also changes the key path, as in
 * `launcher.logbook.empty`. The texts follow a launch from choosing aircraft and departure,
 * through the waits before and during X-Plane's start, to success, giving up or a specific
 * failure. Names inside double braces are i18next slots and must keep their spelling, or the value
 * won't appear.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * Some keys recur at two depths with different shapes: `config.startState` and `config.conditions`
 * are single labels, while `startState` and `conditions` here are groups. The API errors tell the
 * user to restart X-Plane because, as they explain, it won't accept connections until then. After
 * a lost connection the flight may still have loaded, so that text asks for a check instead of
 * reporting failure. Countdowns take hours and minutes separately: 95 minutes passed as h=1 and
 * m=35 reads `日没まで 1h 35m`. Texts that point to `設定 > X-Planeログ` must follow the tab label in the
 * settings table.
 */
export const launcher = {
  title: 'フライト設定',
  launch: 'X-Planeを起動',
  launching: '起動中…',
  changeFlight: 'フライトを変更',
  changingFlight: '変更中…',
  waiting: {
    companion: '{{name}}を起動中',
    delay: 'X-Planeの前に{{names}}を{{seconds}}秒待っています',
    start: 'X-Planeの起動を待っています',
    flight: 'X-Planeがフライトを読み込むのを待っています。数分かかることがあります。',
  },
  givenUp: '起動を中止しました',
  givenUpLate: 'CorvaneはX-Planeを待つのをやめました。フライトはそのまま始まる場合があります。',
  xplaneRunning: 'X-Planeは起動しています。フライトはAPI経由で変更されます。',
  selectDeparture: '地図で出発地を選択してください',
  selectAircraft: '機体を選択してください',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'X-Plane {{version}}用に保存',
  weightFuelLabel: '重量と燃料',
  spawnErrorMissing:
    '設定された場所にX-Planeの実行ファイルがありません。設定でX-Planeの場所を確認してください。',
  spawnErrorGeneric:
    'X-Planeを起動できませんでした。詳しくはログを確認してください（設定 > X-Planeログ）。',
  spawnErrorNeedsAdmin:
    'WindowsがX-Planeの起動を拒否しました。管理者権限が必要か、ウイルス対策ソフトがブロックしている可能性があります。Corvaneを管理者として実行してみてください。',
  spawnErrorAccessBlocked:
    'Corvaneは管理者として実行中ですが、WindowsがX-Planeの起動を拒否しました。権限の問題ではありません。ウイルス対策ソフトか「コントロールされたフォルダーアクセス」がブロックしている可能性が高いです。X-Planeのフォルダーを許可して、もう一度お試しください。',
  spawnErrorNotAllowed:
    'システムがX-Planeの起動を拒否しました。X-Planeフォルダー内のプログラムの実行権限を確認してください。',
  spawnErrorStarting:
    'X-Planeは起動処理中です。読み込みが終わってから、ここでフライトを変更してください。',
  spawnErrorMaybeLoading: 'X-Planeが読み込み中なら、終わるまでお待ちください。そうでない場合：',
  spawnErrorApiUnreachable:
    'X-Planeは起動していますが、ポート{{port}}で接続できません。X-Planeの起動時に別のプログラムがこのポートを使っていたため、X-Planeは再起動するまで接続を受け付けません。そのプログラムを閉じてから、X-Planeを再起動してください。',
  spawnErrorApiHeldBy:
    'X-Planeは起動していますが、ポート{{port}}で接続できません。{{name}}がこのポートを使っているため、X-PlaneはWeb APIなしで起動し、再起動するまで接続を受け付けません。{{name}}を閉じてから、X-Planeを再起動してください。',
  spawnErrorApiHeldByXPlane:
    'X-Planeは起動していますが、ポート{{port}}で接続できません。別のX-Planeプロセスがこのポートを使っているか、X-Planeが受信接続を拒否する設定です。余分なX-Planeプロセスを終了し、X-Planeの「設定」→「ネットワーク」を確認してから、X-Planeを再起動してください。',
  spawnErrorXPlaneTooOld: 'CorvaneにはX-Plane 12.4以降が必要です。',
  spawnErrorPathNotConfigured:
    'X-Planeの場所が設定されていません。設定 > X-Planeで指定してください。',
  spawnErrorInvalidConfig:
    'フライトの設定が不完全です。機体と出発地を選択して、もう一度お試しください。',
  changeFlightRejected: 'X-Planeがフライトを受け付けませんでした：{{message}}',
  changeFlightConnectionLost:
    'フライトの読み込み中にX-Planeとの接続が切れました（{{reason}}）。フライトは読み込まれている可能性があるため、X-Planeを確認してください。',
  aircraft,
  liveries: {
    title: '塗装',
    default: '標準',
    previousLivery: '前の塗装',
    nextLivery: '次の塗装',
    thumbnailSize: 'サムネイルのサイズ',
  },
  specs: {
    emptyWeight: '空虚重量',
  },
  config: {
    takeoffWeight: '離陸重量',
    ofMtow: '/ 最大{{max}}',
    maxHint: '最大離陸重量（MTOW）：離陸時に許される機体の最大重量',
    overweight: '最大値を{{amount}}超過',
    spare: 'あと{{amount}}',
    emptyHint: '燃料、人、貨物を含まない機体だけの重量',
    payloadHint: 'パイロット、乗客、貨物',
    fuel: '燃料',
    fuelHint: 'エンジン始動時にタンクにある燃料',
    startState: '開始時の状態',
    startStateInFlight:
      '空中ではエンジンが動いています。コールド＆ダークは地上から開始する場合に使われます。',
    loadedByXPlane:
      'この機体の燃料はX-Plane任せになります。燃料がどのタンクに入るか、機体のファイルに記載がありません。',
    livery: '塗装',
    departure: '出発',
    conditions: '気象と時刻',
  },
  startState: {
    ready: '飛行準備完了',
    cold: 'コールド＆ダーク',
  },
  conditions: {
    untilSunset: '日没まで {{h}}h {{m}}m',
    untilSunrise: '日の出まで {{h}}h {{m}}m',
  },
  time: {
    live: '現在',
    set: '時刻を選択',
    custom: 'カスタム',
  },
  timePresets: {
    sunrise: '日の出',
    sunset: '日没',
  },
  weather,
  weatherModal: {
    customTitle: 'カスタム天気',
    customHint: '雲、風、視程を層ごとに設定',
  },
  weatherDialog,
  logbook,
};
