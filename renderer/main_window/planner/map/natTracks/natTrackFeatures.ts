import { type LineLabels, legAnchor, lineLabel } from '@app/map/lines/lineLabels';
import { routeLine } from '@app/map/lines/routeLine';
import { longestPiece } from '@app/planner/map/legLabels';
import type { NatTrack, NatTrackMessage, PlacedTrackPoint } from '@common/plan/natTracks';

export interface ShownTrack {
  track: NatTrack<PlacedTrackPoint>;
  status: NatTrackMessage['status'];
}

/** Each track as a line, with its letter and levels along its longest piece. */
export const natTrackFeatures = (
  tracks: readonly ShownTrack[],
  selectedName: string | null,
): LineLabels =>
  tracks.flatMap(({ track, status }) => {
    const { id, name, validFrom, points } = track;
    const properties = {
      name,
      validFrom,
      status,
      selected: name === selectedName,
      letter: id,
      label: trackLabel(track),
    };
    const longest = longestPiece(points);
    if (!longest) return [];
    return [
      {
        type: 'Feature',
        geometry: { type: 'LineString', coordinates: routeLine(points) },
        properties,
      },
      lineLabel(legAnchor(...longest), properties),
    ];
  });

function trackLabel({ id, levels }: NatTrack): string {
  if (levels.length === 0) return id;
  return `${id}  FL${Math.min(...levels)}–FL${Math.max(...levels)}`;
}
