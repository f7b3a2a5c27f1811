/*
 * Draws a small card beside the pointer with the name, operator, size and airlines of the hovered
 * stand. The stand and the pointer's place come from the hover store, and an empty store draws
 * nothing. The card reads the map's size and padding to choose the side on which it opens, so it
 * has to be rendered within the map's context.
 */
import { useMap } from '@app/map/MapContext';
import { cn } from '@app/ui/cn';
import { STAND_CODE_WINGSPAN_M } from '@common/airports/standCodes';
import { motion } from 'motion/react';
import { useTranslation } from 'react-i18next';
import { airlineName } from '../stands/airlineNames';
import { STAND_OPERATION_COLORS } from '../stands/standOperations';
import { type StandHover, useStandHoverStore } from './useStandHoverStore';

/**
 * Further airlines are only counted, which also keeps the card within the height assumed below.
 */
const SHOWN_AIRLINES = 6;
/** What the card takes at most, in pixels. */
const ROOM = { width: 270, height: 170 };

/** Tells of the stand under the pointer. */
export function StandHoverTooltip() {
  const stand = useStandHoverStore((state) => state.hover);
  return stand && <StandCard stand={stand} />;
}

function StandCard({ stand }: { stand: StandHover }) {
  const { t } = useTranslation();
  const { x, y, name, operation, widthCode } = stand;
  // Files name some airlines twice.
  const airlines = [...new Set(stand.airlines.map((code) => airlineName(code) ?? code))];
  // Counted after repeats are gone, so nine different names leave 3. With six or fewer it is zero
  // or negative, and no count is shown.
  const hidden = airlines.length - SHOWN_AIRLINES;
  // Compared with the most that the card can take, not with its measured size, so the side is
  // known before the first picture. The width of 270 is the card's limit of 256 pixels and its gap
  // of 14.
  const edge = useFreeEdge();
  // The outer element has no size of its own and sits at the pointer; the inner one hangs from
  // that point, so "right" opens it leftwards and "bottom" upwards. It starts at the pointer and
  // merely fades in, then springs along as the place changes. It lets pointer events through, or
  // it would get between the pointer and the map.
  return (
    <motion.div
      className="pointer-events-none absolute top-0 left-0 z-30"
      initial={{ x, y, opacity: 0 }}
      animate={{ x, y, opacity: 1 }}
      transition={{ type: 'spring', stiffness: 700, damping: 45, opacity: { duration: 0.12 } }}
    >
      <div
        role="tooltip"
        className={cn(
          'absolute flex w-max max-w-64 flex-col gap-1.5 rounded-md border bg-popover px-2.5 py-2 text-xs text-popover-foreground shadow-md',
          x + ROOM.width > edge.right ? 'right-3.5' : 'left-3.5',
          y + ROOM.height > edge.bottom ? 'bottom-3.5' : 'top-3.5',
        )}
      >
        <div className="flex items-center gap-2 text-sm font-semibold">
          <span
            className="size-2.5 shrink-0 rounded-full"
            style={{ background: STAND_OPERATION_COLORS[operation] }}
          />
          <span className="truncate">{name}</span>
        </div>
        <p className="text-muted-foreground">
          {t(`stands.operation.${operation}`)}
          {widthCode &&
            t('common.comma') +
              t('stands.sizeClass', { code: widthCode, m: STAND_CODE_WINGSPAN_M[widthCode] })}
        </p>
        {airlines.length > 0 && (
          <ul className="flex flex-wrap gap-1">
            {airlines.slice(0, SHOWN_AIRLINES).map((airline) => (
              <li key={airline} className="rounded-sm bg-muted px-1.5 py-0.5">
                {airline}
              </li>
            ))}
            {hidden > 0 && (
              <li className="px-1 py-0.5 text-muted-foreground">
                {t('stands.moreAirlines', { count: hidden })}
              </li>
            )}
          </ul>
        )}
        <p className="text-muted-foreground">{t('stands.clickToStart')}</p>
      </div>
    </motion.div>
  );
}

/** Where panels begin to cover the map, or where that ends. */
function useFreeEdge(): { right: number; bottom: number } {
  // The padding counts as covered by panels, and a side without one counts as 0. A map 1200 wide
  // with 380 on the right is free up to 820. The values are read anew at each render, not watched.
  const map = useMap();
  const { clientWidth, clientHeight } = map.getContainer();
  const { right = 0, bottom = 0 } = map.getPadding();
  return { right: clientWidth - right, bottom: clientHeight - bottom };
}
