/**
 * Labels for the replay controls. `speed` appends the sign itself, so 2 reads "2×".
 */
export const replay = {
  title: 'Replay',
  play: 'Play',
  pause: 'Pause',
  speed: '{{speed}}×',
  speedTooltip: 'Change playback speed',
  follow: 'Follow the aircraft',
  stop: 'Stop the replay',
};
