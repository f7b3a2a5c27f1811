/**
 * Words the settings for using Corvane from a tablet's browser in Japanese. The server starts
 * first, then a device pairs by QR code or typed address. Resetting the pairing disconnects every
 * connected device and calls for scanning a new code, which the confirmation must make plain.
 */
export const tablet = {
  description: '同じWi-Fiにあるタブレットのブラウザーで、Corvaneを使えます。',
  accessSection: 'アクセス',
  firewallNote:
    'Windowsの確認画面では、プライベートネットワークでのCorvaneの通信を許可してください。',
  enable: 'タブレットからの接続を許可',
  enableDesc: 'ネットワーク上でサーバーを起動します。端末はQRコードでペアリングします。',
  port: 'ポート',
  portDesc: '別のプログラムが使用している場合だけ変更してください。',
  portInvalid: '{{min}}〜{{max}}の数値を入力してください。',
  startError: 'サーバーを起動できませんでした：{{error}}',
  pairSection: '端末をペアリング',
  pairDesc: 'タブレットのカメラでコードを読み取るか、ブラウザーにアドレスを入力してください。',
  otherAddresses: '次のアドレスでも接続できます：{{addresses}}',
  noNetwork:
    'ネットワークアドレスが見つかりません。このコンピューターをWi-Fiかイーサネットに接続してください。',
  copyLink: 'リンクをコピー',
  copied: 'リンクをコピーしました',
  resetPairing: 'ペアリングをリセット',
  resetPairingConfirm: '接続中の端末はすべて切断され、新しいコードの読み取りが必要になります。',
  devicesSection: '接続中の端末',
  noDevices: '接続中の端末はありません',
  disconnectAll: 'すべて切断',
};
