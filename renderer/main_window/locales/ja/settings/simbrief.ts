/**
 * Words the SimBrief import and the export of its plans to aircraft folders in Japanese.
 * `testSuccessFull` wraps a message with the route: origin=RJTT, destination=RJOO and
 * aircraft=B738 end in `RJTT → RJOO（B738）`. An export target pairs a SimBrief format with a
 * folder, and both must suit the aircraft add-on.
 */
export const simbrief = {
  description: 'SimBriefからフライトプランを取り込みます。',
  pilotId: 'Pilot IDまたはユーザー名',
  pilotIdHelp: 'SimBriefのユーザー名（Navigraphの別名）か、数字のPilot IDです。',
  pilotIdPlaceholder: 'ユーザー名または1234567',
  pilotIdNote: 'Pilot IDはsimbrief.comの「Account Settings」で確認できます。',
  testSuccess: 'フライトプランが見つかりました',
  testSuccessFull: '{{message}}：{{origin}} → {{destination}}（{{aircraft}}）',
  needAccount: 'SimBriefのアカウントをお持ちでない場合',
  freeService: 'SimBriefは無料のフライト計画サービスです。',
  linkLabel: 'simbrief.com',
  fmsExportTargets: {
    heading: 'FMSの書き出し先',
    description: 'SimBriefのフライトプランを、機体のフライトプラン用フォルダーに保存します。',
    empty:
      '書き出し先がまだありません。追加すると、SimBriefのプランをアドオンのフォルダーに直接送れます。',
    add: '書き出し先を追加',
    addTitle: '書き出し先を追加',
    editTitle: '書き出し先を編集',
    dialogDescription:
      '機体アドオンに合うSimBriefの形式と、機体が読み込むフォルダーを選択してください。',
    format: '形式',
    label: 'ラベル',
    folder: '保存先フォルダー',
    folderPlaceholder: '/X-Plane 12/Output/FMS plans',
    pickFolderTitle: '書き出し先フォルダーを選択',
    deleteTitle: 'この書き出し先を削除しますか？',
  },
};
