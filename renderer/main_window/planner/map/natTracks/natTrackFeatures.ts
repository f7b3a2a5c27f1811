/*
 * Turns the tracks into map features: a line and a label point for each, with the same properties
 * on both. The layers filter and write by these properties, and the pointer finds its track again
 * by name and validFrom.
 */
import { type LineLabels, legAnchor, lineLabel } from '@app/map/lines/lineLabels';
import { routeLine } from '@app/map/lines/routeLine';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { flightLevelText } from '@common/nav/flightLevel';
import type { NatTrack, NatTrackMessage, PlacedTrackPoint } from '@common/plan/natTracks';

export interface ShownTrack {
  track: NatTrack<PlacedTrackPoint>;
  status: NatTrackMessage['status'];
}

/** Each track as a line, with its letter and levels along one of its legs. */
export const natTrackFeatures = (
  tracks: readonly ShownTrack[],
  selectedName: string | null,
): LineLabels =>
  tracks.flatMap(({ track, status }, index) => {
    const { id, name, validFrom, points } = track;
    const properties = {
      name,
      validFrom,
      status,
      selected: name === selectedName,
      letter: id,
      label: trackLabel(track),
    };
    // With three long legs, the tracks at index 0, 1, 2 and 3 take legs 0, 1, 2 and 0.
    const legs = longLegs(points);
    // Beside its neighbours' labels from afar, not on them.
    const labelled = legs[index % legs.length];
    // Where no leg has any length, the remainder by 0 is NaN and finds nothing, so the track gets
    // neither line nor label.
    if (!labelled) return [];
    return [
      {
        type: 'Feature',
        geometry: { type: 'LineString', coordinates: routeLine(points) },
        properties,
      },
      lineLabel(legAnchor(...labelled), properties),
    ];
  });

/** Those at least half as long as the longest one. */
function longLegs(points: readonly Position[]): [Position, Position][] {
  const legs = points.flatMap((to, index) => {
    const from = points[index - 1];
    return from ? [{ ends: [from, to] as [Position, Position], nm: greatCircleNm(from, to) }] : [];
  });
  const longestNm = Math.max(...legs.map(({ nm }) => nm));
  // Of legs of 300, 150 and 100 nm the first two stay.
  return legs.filter(({ nm }) => nm > 0 && nm >= longestNm / 2).map(({ ends }) => ends);
}

function trackLabel({ id, levels }: NatTrack): string {
  if (levels.length === 0) return id;
  // Levels count in hundreds of feet: 350 goes on as 35,000.
  const [lowest, highest] = [Math.min(...levels), Math.max(...levels)].map((level) =>
    flightLevelText(100 * level),
  );
  return `${id}  ${lowest}–${highest}`;
}
