/**
 * Chinese texts for the donation prompt and its dismissal.
 */
export const supportPrompt = {
  title: '喜欢 Corvane 吗？',
  description: '捐赠用于支持持续开发和新功能。',
  donate: '支持此项目',
  notNow: '以后再说',
  dontShowAgain: '不再显示',
};
