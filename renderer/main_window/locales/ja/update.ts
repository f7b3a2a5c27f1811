/**
 * Words the two stages of an update in Japanese: `available` offers the download, and `ready`
 * installs on restart.
 */
export const update = {
  available: {
    title: '更新があります',
    description: 'Corvane {{version}}をダウンロードできます',
    download: 'ダウンロード',
    dismiss: '後で',
  },
  ready: {
    title: '更新の準備ができました',
    description: 'Corvane {{version}}は再起動時にインストールされます',
    restart: '今すぐ再起動',
    dismiss: '後で',
  },
};
