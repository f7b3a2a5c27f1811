/*
 * Lets the pilot pick a runway from the names known for the airport, or type one when there are
 * none. The names come from two queries, the airport's runway ends and its procedures, and are
 * sorted into one list. A pick reports the name together with its end, where one is known, and
 * typed text reports the name alone. The runway itself is held by the caller, so both forms show
 * whatever comes back through the prop.
 */
import { useAirportProcedures } from '@app/queries/useAirportProcedures';
import { Input } from '@app/ui/Input';
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import { typedCode } from '@common/text/typedCode';
import { useTranslation } from 'react-i18next';
import {
  normalizeRunwayDesignator,
  runwaysFromProcedures,
  sortRunwayNames,
  useAirportRunways,
} from '../procedures/runwayEnds';
import { LabeledControl } from './LabeledControl';

interface RunwaySelectProps {
  icao: string;
  runway: string | undefined;
  /** The end is missing for a runway that only procedures name. */
  onChange: (runway: string | undefined, end?: RunwayEnd) => void;
}

/**
 * The select's value for an undefined runway; it is turned back into undefined before it is
 * reported.
 */
const ANY = 'any';

/** Chooses a runway; where none are known, it is typed. */
export function RunwaySelect({ icao, runway, onChange }: RunwaySelectProps) {
  const { t } = useTranslation();
  const { data: ends = [], isLoading } = useAirportRunways(icao);
  const { data: procedures } = useAirportProcedures(icao);
  const names = sortRunwayNames([
    ...ends.map(({ name }) => name),
    ...runwaysFromProcedures(procedures),
  ]);
  const label = t('planBuilder.runway');

  // Waits for the airport query, so that the text field doesn't flash up while the runways load.
  // Names from the procedures suffice to bring the select, even when the airport itself lists no
  // ends.
  if (names.length === 0 && !isLoading) {
    return (
      <LabeledControl label={label}>
        <Input
          size="xs"
          aria-label={label}
          className="uppercase"
          maxLength={3}
          placeholder={t('planBuilder.runwayPlaceholder')}
          value={runway ?? ''}
          onChange={({ target }) => onChange(typedCode(target.value) || undefined)}
          onBlur={() => {
            // Left until blur because a code may still be half typed: 1 can be the start of 18.
            // The typed 9L becomes 09L here. An empty field is skipped, and so is a name that is
            // already in its usual form, which saves a needless change.
            const normalized = runway && normalizeRunwayDesignator(runway);
            if (normalized && normalized !== runway) onChange(normalized);
          }}
        />
      </LabeledControl>
    );
  }

  return (
    <LabeledControl label={label}>
      <Select
        value={runway ?? ANY}
        disabled={isLoading}
        onValueChange={(name) => {
          // The lookup finds nothing for a name that only the procedures gave, and the caller then
          // gets the runway without an end.
          if (name === ANY) onChange(undefined);
          else
            onChange(
              name,
              ends.find((end) => end.name === name),
            );
        }}
      >
        <SelectTrigger size="xs" aria-label={label}>
          <SelectValue>{runway ?? t('planBuilder.anyShort')}</SelectValue>
        </SelectTrigger>
        <SelectContent>
          <SelectItem value={ANY}>{t('planBuilder.anyRunway')}</SelectItem>
          {names.map((name) => (
            <SelectItem key={name} value={name}>
              {name}
            </SelectItem>
          ))}
        </SelectContent>
      </Select>
    </LabeledControl>
  );
}
