/*
 * Draws a row for a group of procedures that share a name. A group with one variant acts as a
 * toggle for the map, while a larger one opens a list whose buttons each toggle their own variant.
 * Which variant is chosen lives in the app store, reached through the choice hook, so the row and
 * its variant buttons agree without passing it along. Whether the group is open is owned by the
 * parent, which is told through a callback.
 */
import { cn } from '@app/ui/cn';
import { onFirstClick } from '@app/ui/onFirstClick';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import type { FaaChart } from '@common/nav/faaCharts';
import { procedureDisplayName } from '@common/nav/procedureDisplayName';
import type { Procedure } from '@common/nav/procedures';
import { ChevronDown } from 'lucide-react';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { ChartRow } from '../info/charts/ChartRow';
import { findApproachChart } from './findApproachChart';
import { ProcedureName } from './ProcedureName';
import { isRadarVectorsOnly, type ProcedureGroup, procedureVariantCounts } from './procedureGroups';
import { useProcedureChoice } from './useProcedureChoice';

interface ProcedureGroupRowProps {
  icao: string;
  group: ProcedureGroup;
  /** Those of the airport, for approaches. */
  charts: readonly FaaChart[] | undefined;
  isOpen: boolean;
  onOpenChange: (isOpen: boolean) => void;
}

/** A procedure by its name: chosen at once, or opened to choose one of its variants. */
export function ProcedureGroupRow({
  icao,
  group,
  charts,
  isOpen,
  onOpenChange,
}: ProcedureGroupRowProps) {
  const choice = useProcedureChoice();
  const { variants } = group;
  // The tuple type promises at least one variant. The first lends its name to the row and to the
  // chart lookup, as the name is common to the group.
  const [face] = variants;
  // Undefined when no charts were handed in, null when no single chart fits. In the second case
  // the chart column is still drawn, empty, so the rows stay aligned.
  const chart = charts && findApproachChart(charts, face.name, procedureDisplayName(face));
  // A group counts as selected as soon as one of its variants is, even while it is closed.
  const isSelected = variants.some(choice.isSelected);
  const isSingle = variants.length === 1;

  const press = () => {
    if (isSingle) return choice.toggle(face);
    // Closing a group takes its chosen variant off the map. When the selection belongs to another
    // group, it stays. Opening a group never clears anything.
    if (isOpen && isSelected) choice.clear();
    onOpenChange(!isOpen);
  };
  return (
    <>
      <div className="flex items-center">
        <RowButton
          isSelected={isSelected}
          aria-pressed={isSingle ? isSelected : undefined}
          aria-expanded={isSingle ? undefined : isOpen}
          onClick={isSingle ? onFirstClick(press) : press}
        >
          <ProcedureName procedure={face} withCode={isSingle} />
          {isSingle ? (
            <SingleDetail procedure={face} />
          ) : (
            <>
              <VariantCount variants={variants} />
              <ChevronDown
                className={cn(
                  'size-3.5 shrink-0 text-muted-foreground transition-transform',
                  isOpen && 'rotate-180',
                )}
              />
            </>
          )}
        </RowButton>
        {charts && (
          <span className="w-14 shrink-0">
            {chart && <ChartRow chart={chart} icao={icao} group="approaches" />}
          </span>
        )}
      </div>
      {isOpen && !isSingle && (
        <ul className="mb-1 ml-2 border-l pl-1">
          {variants.map((variant) => (
            <li key={`${variant.transition} ${variant.runway}`} className="flex">
              <VariantButton variant={variant} variants={variants} />
            </li>
          ))}
        </ul>
      )}
    </>
  );
}

interface RowButtonProps extends ComponentProps<'button'> {
  isSelected: boolean;
}

/**
 * The remaining props are spread last, so a className handed in would replace the classes here
 * instead of adding to them.
 */
const RowButton = ({ isSelected, ...props }: RowButtonProps) => (
  <button
    type="button"
    className={cn(
      'flex h-7 min-w-0 flex-1 items-center gap-2 rounded-sm px-2 text-left select-none',
      isSelected ? 'bg-primary/12 text-primary' : 'hover:bg-accent',
    )}
    {...props}
  />
);

const detailClass = 'ml-auto shrink-0 text-xs text-muted-foreground';

/** What else there is to know of a procedure that is flown in one way. */
function SingleDetail({ procedure }: { procedure: Procedure }) {
  const { t } = useTranslation();
  // Needing radar vectors outranks the other details. It applies to approaches without a
  // transition, so the return below is left with the transition or, failing that, the runway; with
  // neither, the span is empty.
  if (isRadarVectorsOnly([procedure])) {
    return (
      <Tooltip>
        <TooltipTrigger asChild>
          <span className="ml-auto shrink-0 text-2xs font-semibold text-warning uppercase">
            {t('airportInfo.routeTab.radar')}
          </span>
        </TooltipTrigger>
        <TooltipContent>{t('airportInfo.routeTab.radarHint')}</TooltipContent>
      </Tooltip>
    );
  }
  const { transition, runway } = procedure;
  return (
    <span className={detailClass}>
      {transition || (runway && t('simbriefDialog.header.runway', { rwy: runway }))}
    </span>
  );
}

function VariantCount({ variants }: { variants: readonly Procedure[] }) {
  const { t } = useTranslation();
  // Distinct values are counted and missing ones skipped: ABC, XYZ, ABC and null make 2
  // transitions. Transitions are shown in preference to runways, and when there are neither, the
  // number of variants is.
  const { transitions, runways } = procedureVariantCounts(variants);
  if (transitions > 0) {
    return (
      <span
        className={detailClass}
        title={t('airportInfo.routeTab.transitionCount', { count: transitions })}
      >
        {transitions}
      </span>
    );
  }
  return (
    <span className={detailClass}>
      {runways > 0
        ? t('airportInfo.routeTab.runwayVariantCount', { count: runways })
        : t('airportInfo.routeTab.variantCount', { count: variants.length })}
    </span>
  );
}

interface VariantButtonProps {
  variant: Procedure;
  variants: readonly Procedure[];
}

function VariantButton({ variant, variants }: VariantButtonProps) {
  const { t } = useTranslation();
  const choice = useProcedureChoice();
  // Counted over the whole group, not this variant, because the label depends on what tells it
  // from its siblings. If ABC exists for both 09 and 27, the transition alone would give two equal
  // buttons, so the runway is added behind it.
  const { transitions, runways } = procedureVariantCounts(variants);
  const isSelected = choice.isSelected(variant);
  // Stays empty for a variant that is bound to no runway. With no transition either, the button is
  // labelled as standing for all variants.
  const runway = variant.runway && t('simbriefDialog.header.runway', { rwy: variant.runway });
  return (
    <RowButton
      isSelected={isSelected}
      aria-pressed={isSelected}
      onClick={onFirstClick(() => choice.toggle(variant))}
    >
      <span className="identifier">
        {variant.transition || runway || t('airportInfo.routeTab.allVariants')}
      </span>
      {transitions > 0 && runways > 1 && variant.transition && (
        <span className={detailClass}>{runway}</span>
      )}
    </RowButton>
  );
}
