/**
 * Words the X-Plane launch settings in Japanese. The flag `--web_server_port=` must stay
 * untranslated, since users type it. The name rule accepts `MY_VAR1` but refuses `1VAR`, which
 * starts with a digit.
 */
export const launcher = {
  description: 'X-Planeの起動方法と通信方法を設定します。',
  connection: '接続',
  webApiPort: 'X-Plane Web APIのポート',
  webApiPortDesc: '別のプログラムが使用している場合だけ変更してください。',
  webApiPortInvalid: '{{min}}〜{{max}}の数値を入力してください。',
  webApiPortReset: '{{port}}に戻す',
  webApiPortRestart:
    'ポートを変更したら、X-Planeを再起動してください。手動で起動する場合は、--web_server_port={{port}}を付けてください。',
  behavior: '起動時の動作',
  env: '環境変数',
  envDescription:
    'X-Planeを新しく起動するたびに渡します。macOSとLinuxのSteam経由の起動では渡されません。',
  envNamePlaceholder: '名前',
  envValuePlaceholder: '値',
  envInvalidName: '名前に使えるのは英数字とアンダースコアです。数字で始めることはできません。',
};
