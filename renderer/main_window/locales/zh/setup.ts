/**
 * Chinese texts for choosing the X-Plane folder. They tell a folder that has gone from one that
 * lacks a certain file or subfolder, named by path.
 */
export const setup = {
  title: 'Corvane',
  subtitle: '选择 X-Plane 的安装位置即可开始',
  missing: 'X-Plane 不在原来的位置。它所在的驱动器连接了吗？',
  stillMissing: '仍然找不到。请连接驱动器，或选择其他文件夹。',
  wrongFolder: '{{path}} 不是 X-Plane 文件夹。请选择模拟器本身所在的文件夹，通常名为 X-Plane 12。',
  selectFolder: '选择 X-Plane 文件夹',
  changeFolder: '更换文件夹',
  failedToBrowse: '无法打开文件夹选择窗口',
  failedToSave: '无法保存',
  folderGone: '文件夹不存在',
  folderLacksFolder: '缺少文件夹：{{path}}',
  folderLacksFile: '缺少文件：{{path}}',
};
