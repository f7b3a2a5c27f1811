/**
 * Japanese text for installing an airport's scenery from the Gateway. The conflict question comes
 * up because X-Plane uses the first enabled pack for an airport, so a Gateway install may change
 * nothing while another pack is active; installAnyway goes ahead regardless.
 */
export const gateway = {
  updateAvailable: 'Gatewayに新しい版があります',
  installedFrom: 'Gatewayからインストール済み（投稿{{id}}）',
  credit: '作者：{{artist}}、{{date}}',
  install: 'インストール',
  update: '更新',
  installing: 'インストール中…',
  remove: '削除',
  viewOnGateway: 'Gatewayで見る',
  installed: '{{icao}}をGatewayからインストールしました',
  restartHint: '新しいパックを認識させるには、X-Planeを一度起動してください。',
  removed: '{{icao}}のGatewayシーナリーを削除しました',
  conflictTitle: '{{icao}}には別のパックがすでにあります',
  conflictBody:
    '{{pack}}にこの空港が含まれています。X-Planeは有効なパックのうち先頭のものを使うため、このパックを無効にするまで、Gatewayからインストールしても何も変わらない場合があります。インストールしますか？',
  installAnyway: 'インストールする',
  errors: {
    DOWNLOAD_FAILED: 'Gatewayが応答しませんでした。接続を確認して、もう一度お試しください。',
    BAD_PACKAGE: 'Gatewayから届いたデータはシーナリーパックではありません。',
    INSTALL_FAILED: 'パックをインストールできませんでした。',
    NOT_INSTALLED: 'この空港にはGatewayのパックがインストールされていません。',
    INVALID_INPUT: '先にX-Planeフォルダーを設定してください。',
  },
};
