/**
 * Guides the choice of the X-Plane folder in Japanese. A folder that was known but has gone
 * prompts a question about the drive, while a wrong choice names the path or the missing item.
 */
export const setup = {
  title: 'Corvane',
  subtitle: 'はじめに、X-Planeのインストール先を選択してください',
  onComputer: 'パソコンのCorvaneでX-Planeフォルダーを選択してください。',
  missing: 'X-Planeが元の場所にありません。ドライブは接続されていますか？',
  stillMissing: 'まだ見つかりません。ドライブを接続するか、別のフォルダーを選択してください。',
  wrongFolder:
    '{{path}}はX-Planeのフォルダーではありません。シミュレーター本体が入っているフォルダー（多くは「X-Plane 12」）を選択してください。',
  selectFolder: 'X-Planeフォルダーを選択',
  changeFolder: 'フォルダーを変更',
  failedToBrowse: 'フォルダーの選択画面を開けませんでした',
  failedToSave: '保存できませんでした',
  folderGone: 'フォルダーが存在しません',
  folderLacksFolder: 'フォルダーがありません：{{path}}',
  folderLacksFile: 'ファイルがありません：{{path}}',
};
