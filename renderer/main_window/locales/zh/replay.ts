/**
 * Chinese texts for the replay controls; speed adds the × itself.
 */
export const replay = {
  title: '回放',
  play: '播放',
  pause: '暂停',
  speed: '{{speed}}×',
  speedTooltip: '更改回放速度',
  follow: '跟随飞机',
  stop: '停止回放',
};
