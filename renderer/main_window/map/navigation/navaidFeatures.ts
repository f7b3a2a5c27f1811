import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import type { Navaid } from '@common/nav/navaid';
import type { FeatureCollection, Point } from 'geojson';
import { morsePatternText, morseSymbols } from './morse/morseCode';
import {
  hasCompassRose,
  NAVAID_KINDS,
  type NavaidKind,
  navaidColor,
  navaidKind,
} from './navaidKinds';
import { navaidSymbolId } from './navaidSymbols';

/** Hundredths of MHz, as all radio aids but NDBs have them. */
export const frequencyMhz = (frequency: number): string => (frequency / 100).toFixed(2);

export const navaidFrequencyLabel = ({ type, frequency }: Navaid): string =>
  type === 'NDB' ? `${frequency} kHz` : frequencyMhz(frequency);

const rankOf = (kind: NavaidKind) => NAVAID_KINDS.indexOf(kind);

/** The more important a navaid, the later it comes, and so lies over others at the same place. */
export function navaidFeatures(
  navaids: readonly Navaid[],
  theme: BaseStyleKind,
): FeatureCollection<Point> {
  const ranked = navaids
    .map((navaid) => ({ navaid, kind: navaidKind(navaid.type) }))
    .sort((one, other) => rankOf(other.kind) - rankOf(one.kind));
  return {
    type: 'FeatureCollection',
    features: ranked.map(({ navaid, kind }) => ({
      type: 'Feature',
      geometry: { type: 'Point', coordinates: [navaid.longitude, navaid.latitude] },
      properties: {
        id: navaid.id,
        name: navaid.name,
        latitude: navaid.latitude,
        longitude: navaid.longitude,
        type: navaid.type,
        frequency: navaid.frequency,
        elevation: navaid.elevation,
        magneticVariation: navaid.magneticVariation,
        freqDisplay: navaidFrequencyLabel(navaid),
        morse: morsePatternText(morseSymbols(navaid.id)),
        // A station's radials count from its own north.
        roseRotation: hasCompassRose(kind) ? navaid.magneticVariation : 0,
        symbolType: navaidSymbolId(kind),
        rank: rankOf(kind),
        color: navaidColor(kind, theme),
      },
    })),
  };
}
