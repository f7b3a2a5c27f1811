/*
 * Lays the aircraft out in rows of two or three cards and draws the rows in or near view. The
 * measured width gives the number of columns and the card width, from which the virtualizer
 * estimates row heights until drawn rows are measured.
 */
import type { InstalledAircraft } from '@common/addons/installedAddons';
import { useVirtualizer } from '@tanstack/react-virtual';
import { type ComponentProps, useLayoutEffect, useRef, useState } from 'react';
import { AircraftCard } from './AircraftCard';

const GAP_PX = 12;
/** Narrower, the third card of a row would cut the names of most aircraft. */
const MIN_WIDTH_OF_THREE_PX = 780;
const PICTURE_RATIO = 9 / 16;
/** Below the picture. */
const TEXT_HEIGHT_PX = 64;
/**
 * Drawn above and below the view, so that quick scrolling does not show gaps at once.
 */
const ROWS_BEYOND_VIEW = 2;

interface AircraftGridProps extends Omit<ComponentProps<typeof AircraftCard>, 'aircraft'> {
  aircraft: readonly InstalledAircraft[];
}

/** Only the cards in view are drawn: pilots have hundreds. It lies right in the element that scrolls. */
export function AircraftGrid({ aircraft, ...actions }: AircraftGridProps) {
  const grid = useRef<HTMLDivElement>(null);
  // Zero until the first measurement. No row is drawn before that, as the card width would come
  // out negative.
  const [width, setWidth] = useState(0);
  useLayoutEffect(() => {
    const element = grid.current;
    if (!element) return;
    const measure = () => setWidth(element.clientWidth);
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(element);
    return () => observer.disconnect();
  }, []);

  // At 780 px there are three columns, each (780 - 24) / 3 = 252 px wide, and a row is estimated
  // at 141.75 + 64 = 205.75 px. Seven aircraft then take three rows, the last with one card.
  const columns = width < MIN_WIDTH_OF_THREE_PX ? 2 : 3;
  const cardWidth = (width - GAP_PX * (columns - 1)) / columns;
  const rows = useVirtualizer({
    count: Math.ceil(aircraft.length / columns),
    // Relies on the parent being the scrolling element; a wrapper put between them would break the
    // scrolling.
    getScrollElement: () => grid.current?.parentElement ?? null,
    estimateSize: () => cardWidth * PICTURE_RATIO + TEXT_HEIGHT_PX,
    gap: GAP_PX,
    paddingStart: GAP_PX,
    paddingEnd: GAP_PX,
    overscan: ROWS_BEYOND_VIEW,
  });
  // Drops the cached row heights, which belong to the old card width.
  const { measure } = rows;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the cards have another height then.
  useLayoutEffect(() => measure(), [measure, cardWidth]);

  return (
    <div
      ref={grid}
      className="relative mx-3 shrink-0 animate-appear"
      style={{ height: rows.getTotalSize() }}
    >
      {width > 0 &&
        rows.getVirtualItems().map(({ index, start }) => (
          <div
            key={index}
            ref={rows.measureElement}
            data-index={index}
            className="absolute inset-x-0 grid"
            style={{
              top: start,
              gap: GAP_PX,
              gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))`,
            }}
          >
            {aircraft.slice(index * columns, (index + 1) * columns).map((one) => (
              <AircraftCard key={one.folderName} aircraft={one} {...actions} />
            ))}
          </div>
        ))}
    </div>
  );
}
