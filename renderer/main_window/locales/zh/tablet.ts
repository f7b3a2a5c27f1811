/**
 * Chinese texts for a tablet's lost, ended or reset connection.
 */
export const tablet = {
  desktopOnly: '可在电脑上的 Corvane 中使用',
  reconnecting: '与 Corvane 的连接已断开，正在重新连接…',
  programEnded: '电脑上的 Corvane 已关闭。再次运行后，此页面会继续工作。',
  pairingReset: '配对已重置。请重新扫描 Corvane 中的二维码。',
};
