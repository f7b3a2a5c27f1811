/**
 * Japanese notices for a lost internet connection and for X-Plane no longer responding.
 */
export const app = {
  offline: 'オフラインです。天気、トラフィック、地図は、再接続すると更新されます。',
  xplaneGone: 'X-Planeが応答しなくなりました。復帰すると自動で再接続します。',
};
