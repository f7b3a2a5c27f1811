/**
 * Chinese notices for a lost network and an unresponsive X-Plane.
 */
export const app = {
  offline: '当前离线。重新连接后，天气、空中交通和地图会更新。',
  xplaneGone: 'X-Plane 没有响应。恢复后 Corvane 会自动重新连接。',
};
