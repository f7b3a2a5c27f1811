/** How much of the sky a layer covers, as weather reports say it. */
export const CLOUD_COVER_BANDS = [
  { key: 'few', from: 0.05, to: 0.25 },
  { key: 'scattered', from: 0.25, to: 0.5 },
  { key: 'broken', from: 0.5, to: 0.875 },
  { key: 'overcast', from: 0.875, to: 1 },
] as const;

type CoverBand = (typeof CLOUD_COVER_BANDS)[number]['key'];

export const coverBandOf = (cover: number): CoverBand =>
  CLOUD_COVER_BANDS.find(({ to }) => cover < to)?.key ?? 'overcast';

export function coverBandMidpoint(key: string): number {
  const band = CLOUD_COVER_BANDS.find((one) => one.key === key);
  return band ? (band.from + band.to) / 2 : 0.5;
}
