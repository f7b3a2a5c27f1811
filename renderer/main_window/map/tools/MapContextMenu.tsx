/*
 * Shows a menu at the point that the map store holds, and closes it by setting that point to null.
 * The menu hangs on an invisible trigger of zero size placed at the point's pixels, and a new
 * position gives it a new key, which mounts it afresh there. Its entries act on the point's
 * coordinates through the map, the map actions and the measure store. Closing takes care of two
 * side effects: where the focus goes, and the click that would otherwise reach the map.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useMap } from '@app/map/MapContext';
import { useMapActions } from '@app/map/mapActions';
import type { ContextMenuPoint } from '@app/stores/contextMenuPoint';
import { useMapStore } from '@app/stores/useMapStore';
import { useMeasureStore } from '@app/stores/useMeasureStore';
import { copyText } from '@app/ui/copyText';
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuSeparator,
  DropdownMenuShortcut,
  DropdownMenuTrigger,
} from '@app/ui/DropdownMenu';
import { formatLatLonDm } from '@app/units/formatCoordinates';
import { useUnits } from '@app/units/useUnits';
import type { AnalyticsEventProperties } from '@common/analytics/events';
import { metresToFeet } from '@common/geo/lengths';
import { CircleMinus, Copy, Crosshair, Eraser, MapPin, Ruler } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ignoreNextClick } from './ignoreNextClick';

/**
 * Taken from the analytics event's own definition, so an action that the event doesn't know fails
 * to compile.
 */
type MenuAction = AnalyticsEventProperties<'context_menu_used'>['action'];

/** What can be done at the place of a right click. */
export function MapContextMenu() {
  const map = useMap();
  const point = useMapStore((state) => state.contextMenuPoint);
  const setPoint = useMapStore((state) => state.setContextMenuPoint);
  // The point is the menu's whole open state, so `open` below can be constant.
  if (!point) return null;
  return (
    // The next right click moves the menu: it must get through to the map.
    <DropdownMenu
      key={`${point.x} ${point.y}`}
      open
      modal={false}
      onOpenChange={(isOpen) => !isOpen && setPoint(null)}
    >
      <DropdownMenuTrigger asChild>
        <span className="absolute size-0" style={{ left: point.x, top: point.y }} />
      </DropdownMenuTrigger>
      <DropdownMenuContent
        align="start"
        sideOffset={0}
        className="whitespace-nowrap"
        onCloseAutoFocus={(event) => {
          // Keeps the menu from moving the focus by itself, so that the check below decides.
          event.preventDefault();
          // A click that closed it, or what it has opened, may have taken the focus elsewhere.
          if (document.activeElement === document.body) {
            // The body is the active element when nothing else holds the focus. The canvas then
            // takes it, so that keys reach the map again, without scrolling the page.
            map.getCanvas().focus({ preventScroll: true });
          }
        }}
        // A click that closes the menu does no more than that.
        onPointerDownOutside={({ detail }) => {
          // Limited to the primary button. A right press outside must pass, since it opens the
          // menu at its new place.
          if (detail.originalEvent.button === 0) ignoreNextClick(map);
        }}
      >
        <MenuEntries point={point} />
      </DropdownMenuContent>
    </DropdownMenu>
  );
}

function MenuEntries({ point }: { point: ContextMenuPoint }) {
  const { t } = useTranslation();
  const map = useMap();
  const { placeStartPin } = useMapActions();
  const { coordinates, altitude } = useUnits();
  // Subscribed, because the entries for removing a point and clearing depend on it.
  const line = useMeasureStore((state) => state.line);
  // Read once without a subscription, as these are actions to call and not values to show.
  const { start, removePoint, clear } = useMeasureStore.getState();
  // elevationM and measureVertexIndex are compared with null and not tested for truth, since 0 is
  // a valid height and the index of the first point.
  const { latitude, longitude, elevationM, snap, measureVertexIndex } = point;
  const place = { latitude, longitude };
  // Follows the chosen units, while the text for the INS below has one fixed format whatever the
  // setting.
  const coordinateText = coordinates(latitude, longitude);
  const insText = formatLatLonDm(latitude, longitude);

  // Builds a select handler that records the action before it runs it. Removing a point is wired
  // without this and goes unrecorded.
  const reporting = (action: MenuAction, run: () => void) => () => {
    trackEvent('context_menu_used', { action });
    run();
  };
  // Returns a function, so that nothing is copied until the entry is chosen; `void` drops the
  // promise, as nothing here waits for it.
  const copy = (text: string) => () =>
    void copyText(text, 'map', t('mapContextMenu.coordinatesCopied'));

  // A point can be removed when the click hit one and the line has more than two, so a line of
  // three may shrink to two but no further. Without a line, clearing is disabled but still shown.
  // The centre is given as longitude before latitude, the order that MapLibre expects.
  return (
    <>
      <div className="px-2 py-1">
        <div className="font-mono text-xs">{coordinateText}</div>
        {elevationM !== null && (
          <div className="text-xs text-muted-foreground">
            {t('mapContextMenu.elevation', { value: altitude(metresToFeet(elevationM)) })}
          </div>
        )}
      </div>
      <DropdownMenuSeparator />
      <DropdownMenuItem
        onSelect={reporting('start_here', () => placeStartPin(place, { fly: false }))}
      >
        <MapPin />
        {t('mapContextMenu.startHere')}
      </DropdownMenuItem>
      <DropdownMenuItem onSelect={reporting('copy_coordinates', copy(coordinateText))}>
        <Copy />
        {t('mapContextMenu.copyCoordinates')}
      </DropdownMenuItem>
      <DropdownMenuItem onSelect={reporting('copy_ins_coordinates', copy(insText))}>
        <Copy />
        {t('mapContextMenu.copyForIns')}
        <DropdownMenuShortcut className="font-mono">{insText}</DropdownMenuShortcut>
      </DropdownMenuItem>
      <DropdownMenuItem onSelect={reporting('measure', () => start(place, snap))}>
        <Ruler />
        {t('mapContextMenu.measureFromHere')}
      </DropdownMenuItem>
      {measureVertexIndex !== null && line && line.points.length > 2 && (
        <DropdownMenuItem onSelect={() => removePoint(measureVertexIndex)}>
          <CircleMinus />
          {t('mapContextMenu.removePoint')}
        </DropdownMenuItem>
      )}
      <DropdownMenuItem disabled={!line} onSelect={reporting('clear_measurement', clear)}>
        <Eraser />
        {t('mapContextMenu.clearMeasurement')}
      </DropdownMenuItem>
      <DropdownMenuSeparator />
      <DropdownMenuItem
        onSelect={reporting('center_map', () => void map.easeTo({ center: [longitude, latitude] }))}
      >
        <Crosshair />
        {t('mapContextMenu.centerHere')}
      </DropdownMenuItem>
    </>
  );
}
