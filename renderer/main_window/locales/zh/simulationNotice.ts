/**
 * Chinese texts for the notice that restricts use to simulation.
 */
export const simulationNotice = {
  title: '仅供飞行模拟使用',
  body: 'Corvane 专为飞行模拟器制作。切勿将它、它显示的航图或其数据用于真实飞行或导航：这些内容可能不完整、不准确或已过时。',
  accept: '我明白',
  version: 'Corvane v{{version}}',
};
