/*
 * Shows the text of one measured leg by rendering React content through a portal into the element
 * of a MapLibre marker. The marker's place and rotation are set directly in an effect, while React
 * state decides whether the label shows and which way its text reads. When the map moves, the
 * leg's angle on the screen is worked out anew and written to the marker. React renders again just
 * when the label appears, vanishes or flips.
 */
import { middleOfLeg } from '@app/map/lines/routeLine';
import { useMap } from '@app/map/MapContext';
import { useMeasureStore } from '@app/stores/useMeasureStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useUnits } from '@app/units/useUnits';
import { unwrapLongitude } from '@common/geo/angles';
import { greatCirclePoints, radToDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { X } from 'lucide-react';
import { type Map as MapLibreMap, Marker } from 'maplibre-gl';
import { useEffect, useMemo, useState } from 'react';
import { createPortal } from 'react-dom';
import { useTranslation } from 'react-i18next';
import { legText } from './legText';
import type { MeasureLeg } from './measureLeg';

/** A shorter leg has no room for its label. */
const MIN_LEG_PX = 48;

interface MeasureLegLabelProps {
  leg: MeasureLeg;
  /** Its end follows the pointer. */
  isMoving: boolean;
  /** Of the whole line, on its last leg. */
  totalNm: number | null;
  canClear: boolean;
}

/** Lies along its leg in the middle, and never on its head. */
export function MeasureLegLabel({ leg, isMoving, totalNm, canClear }: MeasureLegLabelProps) {
  const map = useMap();
  const { t } = useTranslation();
  const units = useSettingsStore((state) => state.map.units);
  const { distance } = useUnits();
  const clear = useMeasureStore((state) => state.clear);
  // Kept across renders, since its element is where the portal puts the content.
  const marker = useMemo(() => createMarker(), []);
  const [view, setView] = useState<LabelView>(HIDDEN);

  useEffect(() => {
    const place = () => {
      const seen = viewOfLeg(map, leg);
      marker.setRotation(seen.angle);
      // The opposite turn, for content that has to stay upright within the rotated label.
      marker.getElement().style.setProperty('--upright', `${-seen.angle}deg`);
      // Handing back the old object spares a render on each move. The angle in the state may then
      // be out of date, which does no harm as the marker got the new one above.
      setView((shown) =>
        shown.isHidden === seen.isHidden && shown.isFlipped === seen.isFlipped ? shown : seen,
      );
    };
    const [, middle = leg.to] = greatCirclePoints(leg.from, leg.to, 2);
    marker.setLngLat([middle.longitude, middle.latitude]).addTo(map);
    place();
    map.on('move', place);
    return () => {
      map.off('move', place);
    };
  }, [map, marker, leg]);
  // Apart from the effect above, so that a changed leg moves the marker instead of taking it off
  // the map.
  useEffect(() => () => void marker.remove(), [marker]);

  // The effects still run while nothing is rendered, so the label comes back once zooming in makes
  // the leg long enough.
  if (view.isHidden) return null;
  const lines = legText(leg, { units, isMoving, isFlipped: view.isFlipped }, t);
  return createPortal(
    <div className="relative rounded-sm border bg-popover/90 px-1.5 py-0.5 text-center font-mono text-2xs leading-4 whitespace-nowrap text-popover-foreground shadow-xs">
      {lines.map((line) => (
        <div key={line}>{line}</div>
      ))}
      {totalNm !== null && (
        <div className="text-muted-foreground">
          {t('mapContextMenu.measureTotal', { value: distance(totalNm) })}
        </div>
      )}
      {canClear && (
        <button
          type="button"
          aria-label={t('mapContextMenu.clearMeasurement')}
          title={t('mapContextMenu.clearMeasurement')}
          className="pointer-events-auto in-[.maplibregl-marker-covered]:pointer-events-none absolute -top-2 -right-2 grid size-4 place-items-center rounded-full border bg-popover text-muted-foreground hover:bg-accent hover:text-accent-foreground"
          // Before the map, on which the button stands, takes the click as well.
          onClickCapture={(event) => {
            event.stopPropagation();
            clear();
          }}
        >
          {/* Turned with the label it would look like a plus. */}
          <X className="size-2.5 rotate-(--upright)" />
        </button>
      )}
    </div>,
    marker.getElement(),
  );
}

function createMarker(): Marker {
  const element = document.createElement('div');
  element.className = 'pointer-events-none';
  return new Marker({
    element,
    rotationAlignment: 'viewport',
    pitchAlignment: 'viewport',
    opacityWhenCovered: 0,
  });
}

interface LabelView {
  /** Clockwise, in degrees. */
  angle: number;
  /** The text runs against the leg. */
  isFlipped: boolean;
  isHidden: boolean;
}

const HIDDEN: LabelView = { angle: 0, isFlipped: false, isHidden: true };

function viewOfLeg(map: MapLibreMap, { from, to }: MeasureLeg): LabelView {
  // Longitudes are taken relative to the leg's start, so that a leg across the date line isn't
  // measured across the whole map.
  const project = ({ latitude, longitude }: Position) =>
    map.project([unwrapLongitude(from.longitude, longitude), latitude]);
  const [before, after] = middleOfLeg(from, to).map(project);
  if (!before || !after || project(from).dist(project(to)) < MIN_LEG_PX) return HIDDEN;
  // Screen y grows downwards, which makes the angle clockwise: 10 px right and 10 px down give 45.
  const angle = radToDeg(Math.atan2(after.y - before.y, after.x - before.x));
  // Half a turn keeps text on a leftward leg from standing on its head: 135 becomes 315 and -135
  // becomes 45. Exactly 90 stays as it is.
  const isFlipped = Math.abs(angle) > 90;
  return { angle: isFlipped ? angle + 180 : angle, isFlipped, isHidden: false };
}
