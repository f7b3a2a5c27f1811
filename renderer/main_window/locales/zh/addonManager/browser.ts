/**
 * Chinese texts for browsing, switching and deleting add-ons. The two tabStats forms are identical
 * because Chinese nouns don't change with number, yet both keys must stay to match the English key
 * list. versionUpdate puts the v before the current version alone: "v1.2 → 1.3".
 */
export const browser = {
  tabStats_one: '{{count}} 个扩展，{{enabled}} 个启用，{{disabled}} 个停用',
  tabStats_other: '{{count}} 个扩展，{{enabled}} 个启用，{{disabled}} 个停用',
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: '删除“{{name}}”？此操作无法撤销。',
  errors: {
    NOT_FOUND: '没有找到：{{path}}',
    SCAN_FAILED: '扫描失败：{{reason}}',
    TOGGLE_FAILED: '无法切换：{{reason}}',
    DELETE_FAILED: '无法删除：{{reason}}',
    HOLDS_AIRCRAFT: '其文件夹中还有其他飞机：{{files}}。删除前请先将它们移走。',
    PLUGIN_IN_USE: 'X-Plane 正在使用此插件。请关闭 X-Plane 后重试。',
    FILE_IN_USE: '{{fileName}} 正被其他程序打开。请关闭后重试。',
    PERMISSION_DENIED: '权限不足。X-Plane 文件夹位于受保护的位置。请以管理员身份运行 Corvane。',
    PATH_TRAVERSAL: '已拒绝不安全的路径：{{path}}',
    INVALID_INPUT: '输入无效：{{field}}',
  },
};
