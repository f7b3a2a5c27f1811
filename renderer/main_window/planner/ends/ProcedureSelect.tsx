/*
 * Offers the procedures that suit a runway in one select and, when the chosen one has transitions,
 * a second small select in the label's line. Both are controlled: the choice comes in as a prop,
 * and each pick reports a whole new choice through the same callback. Picking a procedure starts
 * from its default choice, while picking a transition keeps the procedure's name and replaces only
 * the transition. The marker NONE stands for "no procedure" in the first select and for "no
 * transition" in the second, and is turned back into null before it leaves.
 */
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import type { Procedure } from '@common/nav/procedures';
import type { ProcedureChoice } from '@common/plan/routeResolution';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import {
  defaultProcedureChoice,
  groupProcedures,
  type ProcedureOption,
} from '../procedures/procedureSelection';
import { LabeledControl } from './LabeledControl';

interface ProcedureSelectProps {
  label: string;
  procedures: readonly Procedure[];
  runway: string | undefined;
  /**
   * Null and undefined look alike here, since both show the text for no procedure. Whether none
   * was picked on purpose comes separately in isDeclined.
   */
  choice: ProcedureChoice | null | undefined;
  /** The pilot wants none. */
  isDeclined: boolean;
  /** Null for none. */
  onChange: (choice: ProcedureChoice | null) => void;
  /** How a procedure is called, if not by its name. */
  labelOf?: (procedure: Procedure) => string;
}

/** No procedure is called so. */
const NONE = '-';

/** Chooses a procedure of a runway, and the transition by which it is flown. */
export function ProcedureSelect({
  label,
  procedures,
  runway,
  choice,
  isDeclined,
  onChange,
  labelOf = ({ name }) => name,
}: ProcedureSelectProps) {
  const { t } = useTranslation();
  const options = useMemo(() => groupProcedures(procedures, runway), [procedures, runway]);
  // Built from all procedures rather than from the runway's options, so that a choice which
  // doesn't serve the runway still gets its full label. Where several procedures share a name, the
  // first of them gives the label.
  const labels = useMemo(() => {
    const firstByName = Map.groupBy(procedures, ({ name }) => name);
    return new Map(
      [...firstByName].map(([name, [first]]) => [name, first ? labelOf(first) : name]),
    );
  }, [procedures, labelOf]);
  // Falls back to the bare name for a choice that isn't among the procedures at all, for instance
  // while the list is still empty.
  const labelFor = (name: string) => labels.get(name) ?? name;
  // Undefined when the choice isn't offered for this runway. The procedure's label still shows
  // then, but no transition select appears.
  const chosen = options.find(({ name }) => name === choice?.name);

  return (
    <LabeledControl
      label={label}
      aside={
        choice &&
        chosen &&
        chosen.transitions.length > 0 && (
          <TransitionSelect option={chosen} choice={choice} onChange={onChange} />
        )
      }
    >
      <Select
        // Where only the planner has chosen none, the pilot can still do so.
        value={isDeclined ? NONE : (choice?.name ?? '')}
        // One that doesn't serve the runway can still be taken away.
        disabled={options.length === 0 && !choice}
        onValueChange={(name) => {
          // NONE matches no option, so picking it ends in onChange(null). Any other pick takes the
          // option's default choice, which drops the transition of the procedure chosen before.
          const option = options.find((one) => one.name === name);
          onChange(option ? defaultProcedureChoice(option) : null);
        }}
      >
        <SelectTrigger
          size="xs"
          aria-label={label}
          title={
            choice
              ? [labelFor(choice.name), choice.transition].filter(Boolean).join(' ')
              : undefined
          }
        >
          <SelectValue placeholder={t('planBuilder.noProcedure')}>
            {choice ? labelFor(choice.name) : t('planBuilder.noProcedure')}
          </SelectValue>
        </SelectTrigger>
        <SelectContent>
          <SelectItem value={NONE}>{t('planBuilder.noProcedure')}</SelectItem>
          {options.map(({ name }) => (
            <SelectItem key={name} value={name}>
              {labelFor(name)}
            </SelectItem>
          ))}
        </SelectContent>
      </Select>
    </LabeledControl>
  );
}

interface TransitionSelectProps {
  option: ProcedureOption;
  choice: ProcedureChoice;
  /**
   * Never gets null, unlike the callback above: a transition can be cleared here, but the
   * procedure stays.
   */
  onChange: (choice: ProcedureChoice) => void;
}

/** Stands in the label's line, so that the rows below stay where they are. */
function TransitionSelect({
  option: { name, plain, transitions },
  choice,
  onChange,
}: TransitionSelectProps) {
  // With a null transition the value depends on `plain`. If the procedure can be flown without
  // one, the value is NONE and that row counts as selected; otherwise it is the empty string,
  // which matches no row, and the placeholder asks for a transition.
  const { t } = useTranslation();
  return (
    <Select
      value={choice.transition ?? (plain ? NONE : '')}
      onValueChange={(transition) =>
        onChange({ name, transition: transition === NONE ? null : transition })
      }
    >
      <SelectTrigger
        size="xs"
        aria-label={t('planBuilder.transition')}
        className="-mr-1 h-5 w-auto min-w-0 gap-0.5 border-transparent bg-transparent px-1 font-medium text-foreground [&_svg]:size-3"
      >
        <SelectValue placeholder={t('planBuilder.transition')}>
          {choice.transition ?? (plain ? t('planBuilder.transition') : undefined)}
        </SelectValue>
      </SelectTrigger>
      <SelectContent align="end">
        {plain && <SelectItem value={NONE}>{t('planBuilder.noTransition')}</SelectItem>}
        {transitions.map((transition) => (
          <SelectItem key={transition} value={transition}>
            {transition}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>
  );
}
