/**
 * Japanese text for the list of installed add-ons. Both tabStats forms read alike because Japanese
 * nouns do not change with number. The upper-case keys under errors are codes and stay
 * untranslated; PLUGIN_IN_USE blames X-Plane itself, FILE_IN_USE another program holding the named
 * file.
 */
export const browser = {
  tabStats_one: 'アドオン{{count}}個（有効{{enabled}}、無効{{disabled}}）',
  tabStats_other: 'アドオン{{count}}個（有効{{enabled}}、無効{{disabled}}）',
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: '「{{name}}」を削除しますか？元に戻すことはできません。',
  errors: {
    NOT_FOUND: '見つかりません：{{path}}',
    SCAN_FAILED: 'スキャンできませんでした：{{reason}}',
    TOGGLE_FAILED: '切り替えられませんでした：{{reason}}',
    DELETE_FAILED: '削除できませんでした：{{reason}}',
    HOLDS_AIRCRAFT:
      'このフォルダーには別の機体も入っています：{{files}}。削除する前に、別の場所へ移してください。',
    PLUGIN_IN_USE:
      'X-Planeがこのプラグインを使用しています。X-Planeを閉じて、もう一度お試しください。',
    FILE_IN_USE:
      '{{fileName}}は別のプログラムで開かれています。閉じてから、もう一度お試しください。',
    PERMISSION_DENIED:
      'アクセス権がありません。X-Planeフォルダーは保護された場所にあります。Corvaneを管理者として実行してください。',
    PATH_TRAVERSAL: '安全でないパスを拒否しました：{{path}}',
    INVALID_INPUT: '無効な入力です：{{field}}',
  },
};
