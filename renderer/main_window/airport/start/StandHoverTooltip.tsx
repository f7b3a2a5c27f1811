import { STAND_CODE_WINGSPAN_M } from '@common/airports/standCodes';
import { motion } from 'motion/react';
import { useTranslation } from 'react-i18next';
import { airlineName } from '../stands/airlineNames';
import { STAND_OPERATION_COLORS } from '../stands/standOperations';
import { type StandHover, useStandHoverStore } from './useStandHoverStore';

/** Pixels from the pointer. */
const OFFSET = 14;
const SHOWN_AIRLINES = 6;

/** Tells of the stand under the pointer. */
export function StandHoverTooltip() {
  const stand = useStandHoverStore((state) => state.hover);
  return stand && <StandCard stand={stand} />;
}

function StandCard({ stand }: { stand: StandHover }) {
  const { t } = useTranslation();
  const { name, operation, widthCode, airlines } = stand;
  const place = { x: stand.x + OFFSET, y: stand.y + OFFSET };
  const hidden = airlines.length - SHOWN_AIRLINES;
  return (
    <motion.div
      role="tooltip"
      className="pointer-events-none absolute top-0 left-0 z-30 flex max-w-64 flex-col gap-1.5 rounded-md border bg-popover px-2.5 py-2 text-xs text-popover-foreground shadow-md"
      initial={{ ...place, opacity: 0 }}
      animate={{ ...place, opacity: 1 }}
      transition={{ type: 'spring', stiffness: 700, damping: 45, opacity: { duration: 0.12 } }}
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
          `, ${t('stands.sizeClass', { code: widthCode, m: STAND_CODE_WINGSPAN_M[widthCode] })}`}
      </p>
      {airlines.length > 0 && (
        <ul className="flex flex-wrap gap-1">
          {airlines.slice(0, SHOWN_AIRLINES).map((designator) => (
            <li key={designator} className="rounded-sm bg-muted px-1.5 py-0.5">
              {airlineName(designator) ?? designator}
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
    </motion.div>
  );
}
