/**
 * Reports the loading of X-Plane's data in Japanese, from the check for changes to completion or
 * failure. An ignored file is replaced by X-Plane's standard data, whereas an unusable one leaves
 * its data out until the user replaces it. The phrases in `faults` have no full stop because they
 * suit the `{{reason}}` slot, after which the sentence adds its own. Scanning shows progress as a
 * pair, so current=3 and total=120 end in `3/120`. Permission hints differ by system, since the
 * remedy on macOS, Windows and Linux differs.
 */
export const loading = {
  title: 'Corvane',
  badge: 'データの読み込み中',
  failed: '読み込みに失敗しました',
  initializing: '準備中…',
  pathNotConfigured: 'X-Planeの場所が設定されていません',
  configurationRequired: '設定が必要です',
  configureXPlanePath: 'X-Planeの場所を設定',
  verifying: '変更を確認中…',
  upToDate: 'すべて最新です',
  stillWorking: '処理を続けています。最後の更新から{{seconds}}秒',
  ignoredFile: '{{path}}は使用できません：{{reason}}。代わりにX-Plane標準のデータを使います。',
  unusableFile:
    '{{path}}は使用できません：{{reason}}。ファイルを置き換えるまで、このデータなしで動作します。',
  faults: {
    missing: 'ファイルがありません',
    unreadable: '読み取れません',
    noNavData: '航法データが含まれていません',
    oldFormat: '古いX-Planeの形式です',
    cutOff: '途中で切れています',
  },
  steps: {
    airports: '空港',
    navaids: '航法援助施設',
    waypoints: 'ウェイポイント',
    airspaces: '空域',
    airways: '航空路',
  },
  messages: {
    checking: '変更を確認中…',
    upToDate: 'すべて最新です',
    firstLaunch: '初回起動：データベースを作成しています…',
    sceneryChanged: 'シーナリーの変更を検出：データベースを再構築しています…',
    globalAirports: 'Global Airportsを解析中…',
    customScenery: 'Custom Sceneryをスキャン中 {{current}}/{{total}}',
    savingDatabase: 'データベースに保存中…',
    airportsDone: '空港を読み込みました',
    airportList: '空港一覧を読み込み中…',
    navaids: '航法援助施設を読み込み中…',
    navaidsDone: '航法援助施設を読み込みました',
    waypoints: 'ウェイポイントを読み込み中…',
    waypointsDone: 'ウェイポイントを読み込みました',
    airspaces: '空域を読み込み中…',
    airspacesDone: '空域を読み込みました',
    airways: '航空路を読み込み中…',
    airwaysDone: '航空路を読み込みました',
    complete: 'すべてのデータを読み込みました',
    failed: '読み込みに失敗しました',
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'macOSがファイルへのアクセスをブロックしています。「システム設定」>「プライバシーとセキュリティ」>「ファイルとフォルダ」でCorvaneを許可し、アプリを再起動してください。',
    permissionWindows:
      'Windowsがファイルへのアクセスをブロックしています。Corvaneを右クリックして「管理者として実行」を選ぶか、「プロパティ」>「セキュリティ」でフォルダーのアクセス許可を確認してください。',
    permissionLinux:
      'アクセス権がありません。X-Planeフォルダーの読み取り権限があるか確認するか、ファイルに対してchmod +rを実行してください。',
    fileBusy:
      'ファイルは別のプログラムが使用中です。X-Planeと、シーナリーやアドオンのツールを閉じてから再試行してください。',
  },
};
