/**
 * Japanese text for the add-on installer, from dropping an archive through analysis, password and
 * choices to the result. wrong_one and wrong_other are plural forms that read alike in Japanese,
 * whereas detectedOne and detectedMany are separate keys. The review texts explain two modes:
 * overwrite leaves files the new version lacks, while clean first moves the old folder to a
 * backup, then puts liveries, settings and scripts back. Keys under warnings and errors are codes
 * and stay untranslated; EACCES, EPERM, ENOSPC, EBUSY and ENAMETOOLONG are system error names. In
 * progress the total comes first: current 2 of total 5 gives "5個中2個目".
 */
export const installer = {
  dropZone: {
    title: 'ここにファイルをドロップしてインストール',
    subtitle: 'ZIP、7z、RARの圧縮ファイル、またはフォルダー',
    browse: 'またはファイルを選択',
    ariaLabel: 'アドオンの圧縮ファイルをドロップ、またはクリックして選択',
  },
  analyzing: 'ファイルを解析中',
  analyzingHint: 'アドオンの種類と内容を調べています',
  analysisFailed: 'ファイルを解析できませんでした',
  noAddonFound:
    'この圧縮ファイルにX-Planeのアドオンが見つかりません。展開してみてください。インストーラー、別の圧縮ファイル、またはお持ちのアドオンにコピーするファイルが入っている可能性があります。',
  password: {
    title: 'パスワードが必要です',
    description: '{{name}}は保護されています。続けるにはパスワードを入力してください。',
    label: 'パスワード',
    unlock: '解除',
    cancel: 'キャンセル',
    wrong_one: 'パスワードが違います。あと{{count}}回入力できます。',
    wrong_other: 'パスワードが違います。あと{{count}}回入力できます。',
    tooMany:
      'パスワードの間違いが多すぎます。アドオンのダウンロードページでパスワードを確認して、もう一度お試しください。',
  },
  detectedOne: 'アドオンを1個検出しました',
  detectedMany: 'アドオンを{{count}}個検出しました',
  clear: 'すべて消去',
  version: 'バージョン{{version}}',
  forAircraft: '対象の機体：{{aircraft}}',
  review: {
    alreadyInstalled: 'インストール済み',
    installedVersion: '現在{{version}}',
    newVersion: '新規{{version}}',
    installedCycle: '現在のサイクル{{cycle}}',
    newCycle: '新しいサイクル{{cycle}}',
    overwrite: '上書き',
    overwriteHint: '新しい版にないファイルは残し、置き換える設定はコピーを取っておきます。',
    clean: 'クリーンインストール',
    cleanHint:
      'まず古いフォルダーをバックアップに移します。塗装、設定、スクリプトは元に戻し、残りはバックアップに置いておきます。',
    locked:
      'ロックされています。置き換えるには、「アドオン」でロックを解除して、もう一度ファイルをドロップしてください。',
    installedIn: '場所：{{folder}}',
    noneSelected: 'インストールするアドオンを1個以上選択してください',
    backedUp: '以前のファイルを{{path}}にバックアップしました',
  },
  backups: {
    title: 'インストールで置き換えたもの',
    hint: '処分するまで残ります。',
    throwAway: '処分',
    confirm: '「{{name}}」の置き換え前のファイルを処分しますか？元に戻すことはできません。',
  },
  variant: {
    label: 'バリエーション',
    asShipped: '配布時のまま',
  },
  warnings: {
    LARGE_ADDON: '大きなアドオン：{{gb}} GB',
    FLYWITHLUA_MISSING:
      'FlyWithLuaがインストールされていません。インストールするまでスクリプトは動きません。',
    AIRCRAFT_NOT_FOUND:
      '{{aircraft}}に合う機体がインストールされていません。塗装はAircraft/Unknownに入ります。機体のliveriesフォルダーに移してください。',
    UNKNOWN_NAVDATA_PROVIDER:
      '航法データの提供元「{{name}}」は不明です。Custom Dataにインストールされます。',
    NESTED_ARCHIVE: '{{name}}の中で見つかりました',
    LINKS_LEFT_OUT: 'リンク先のないリンクは除外しました：{{names}}',
    OTHERS_LEFT_OUT: 'ほかにも見つかりましたが、インストールしません：{{names}}',
    MISSING_LIBRARIES:
      '必要なライブラリがインストールされていません：{{libraries}}。インストールしないと、シーナリーの一部が表示されません。',
  },
  installOne: 'アドオンをインストール',
  installMany: 'アドオン{{count}}個をインストール',
  installing: 'インストール中…',
  progress: '{{total}}個中{{current}}個目をインストール中',
  successOne: 'インストールが完了しました',
  successMany: 'アドオンを{{count}}個インストールしました',
  partialSuccess: 'アドオン{{total}}個中{{success}}個をインストールしました',
  installFailed: 'インストールできませんでした',
  successHint: 'アドオンを使えるようになりました',
  successSceneryHint:
    'X-Planeを一度起動すると、新しいシーナリーがscenery_packs.iniに追加されます。Corvaneは、明確に指示されたときだけこのファイルを変更します。',
  installMore: 'ほかのアドオンもインストール',
  errors: {
    NOT_ARCHIVE: '.zip、.7z、.rarの圧縮ファイルでもフォルダーでもありません。',
    SOURCE_NOT_FOUND: '圧縮ファイルが元の場所にありません。もう一度ドロップしてください。',
    UNSUPPORTED_FORMAT:
      'この圧縮形式には対応していません。.z01に分割されたzipは、先に1つの.zipに結合してください。',
    PASSWORD_REQUIRED: 'この圧縮ファイルにはパスワードが必要です。',
    INVALID_PASSWORD: 'この圧縮ファイルのパスワードが違います。',
    EXTRACTION_FAILED:
      '圧縮ファイルを読み取れませんでした。不完全か破損している可能性があります。もう一度ダウンロードしてください。',
    MISSING_VOLUME:
      '分割された圧縮ファイルの{{missing}}がありません。すべての部分を同じフォルダーに入れてください。',
    VERIFY_MARKERS: '展開したフォルダーは完全なアドオンではないため、何も変更していません。',
    VERIFY_FAILED:
      'インストール後、正しい場所にないファイルがあります：{{files}}。もう一度インストールしてください。',
    PATH_TRAVERSAL: '圧縮ファイルに安全でないパスが含まれているため、拒否しました。',
    SIZE_EXCEEDED: '圧縮ファイルが大きすぎてインストールできません。',
    SUSPICIOUS_RATIO: '圧縮ファイルがzip爆弾の疑いがあるため、拒否しました。',
    DISK_SPACE: 'ディスクの空き容量が足りません。',
    INSTALL_FAILED: 'インストールに失敗しました。',
    LOCKED: 'ロックされています。先に「アドオン」でロックを解除してください。',
    HOLDS_AIRCRAFT:
      'このフォルダーには別の機体も入っています：{{files}}。先に別の場所へ移すか、「上書き」を選択してください。',
    TARGET_AWAY:
      'フォルダーのあるドライブが接続されていません。何も変更していません。ドライブを接続して、もう一度インストールしてください。',
    NOT_FOUND: 'X-Planeフォルダーが設定されていません。',
    EACCES: 'X-Planeフォルダーに書き込めません。フォルダーのアクセス許可を確認してください。',
    EPERM: 'X-Planeフォルダーに書き込めません。フォルダーのアクセス許可を確認してください。',
    ENOSPC: 'ドライブの空き容量がありません。',
    EBUSY: '使用中のファイルがあります。X-Planeを閉じて、もう一度お試しください。',
    ENAMETOOLONG: 'ファイルのパスが長すぎて、このシステムでは扱えません。',
    UNKNOWN: 'インストール中に問題が発生しました。',
  },
};
