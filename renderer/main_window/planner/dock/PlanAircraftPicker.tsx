/*
 * Lets the pilot choose an aircraft for the plan, or go back to following the simulator. The
 * button shows the aircraft in force and where it came from, and its popover holds a search over
 * the installed aircraft and the other known ones. A pick closes the popover and goes to the
 * caller as a PickedAircraft or null; nothing is stored here.
 */
import { useScannedAircraftList } from '@app/queries/useScannedAircraftList';
import {
  Command,
  CommandEmpty,
  CommandGroup,
  CommandInput,
  CommandItem,
  CommandList,
} from '@app/ui/Command';
import { Popover, PopoverContent, PopoverTrigger } from '@app/ui/Popover';
import { Spinner } from '@app/ui/Spinner';
import type { PlanAircraft } from '@common/plan/planDecisions';
import { Check, ChevronDown } from 'lucide-react';
import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { PlannerAircraft } from '../performance/performanceProfile';
import { listPlannerAircraft, searchPlannerAircraft } from '../performance/plannerAircraft';
import type { PickedAircraft } from '../planBuilderState';

interface PlanAircraftPickerProps {
  aircraft: PlanAircraft | null;
  /** Null follows the simulator. */
  onChange: (aircraft: PickedAircraft | null) => void;
}

/** Chooses the aircraft that the plan is worked out for. */
export function PlanAircraftPicker({ aircraft, onChange }: PlanAircraftPickerProps) {
  const { t } = useTranslation();
  // Controlled, because a pick in the list has to close the popover as well.
  const [isOpen, setIsOpen] = useState(false);
  // For 'sim' and 'setup' the button names the source in place of the aircraft. Only 'plan' counts
  // as the pilot's pick and is ticked in the list.
  const origin = aircraft?.origin;
  return (
    <Popover open={isOpen} onOpenChange={setIsOpen}>
      <PopoverTrigger
        aria-label={t('common.labelled', {
          label: t('planBuilder.aircraft'),
          value: aircraft?.icao ?? t('planBuilder.aircraftPick'),
        })}
        title={aircraft?.name}
        className="flex h-7 max-w-64 min-w-0 items-center gap-1.5 rounded-md border border-input bg-secondary px-2 text-xs transition-colors hover:bg-accent data-[state=open]:bg-accent"
      >
        {aircraft ? (
          <>
            <span className="identifier font-semibold">{aircraft.icao}</span>
            <span className="truncate text-muted-foreground">
              {origin === 'sim' || origin === 'setup'
                ? t(`planBuilder.aircraftFrom.${origin}`)
                : aircraft.name}
            </span>
          </>
        ) : (
          <span className="truncate">{t('planBuilder.aircraftPick')}</span>
        )}
        <ChevronDown className="size-3.5 shrink-0 opacity-50" />
      </PopoverTrigger>
      <PopoverContent align="start" className="w-80 p-0">
        <AircraftSearch
          picked={origin === 'plan' ? aircraft : null}
          onPick={(picked) => {
            setIsOpen(false);
            onChange(picked);
          }}
        />
      </PopoverContent>
    </Popover>
  );
}

interface AircraftSearchProps {
  /**
   * Null also while the button shows an aircraft that was not picked for the plan. The tick is
   * then on the row that follows the simulator.
   */
  picked: PlanAircraft | null;
  onPick: (aircraft: PickedAircraft | null) => void;
}

/**
 * The value of the one row that stands for no aircraft; the others use their ICAO code.
 */
const FOLLOW = 'follow';

/** There only while the picker is open: the installed aircraft are looked for no longer than that. */
function AircraftSearch({ picked, onPick }: AircraftSearchProps) {
  const { t } = useTranslation();
  // Goes with the component, so each opening starts with an empty search.
  const [text, setText] = useState('');
  // Until the scan answers there is no data, yet the list below can already be searched for the
  // others. A spinner marks the installed group meanwhile.
  const { data: scanned, isPending } = useScannedAircraftList(true);
  // Depends on the scan alone, so typing filters the list without building it anew.
  const all = useMemo(() => listPlannerAircraft(scanned ?? []), [scanned]);
  const found = searchPlannerAircraft(all, text);
  // Splits the matches in two and keeps their order: of three found with one installed, the groups
  // get one and two. Both lists exist even if empty, so the defaults never apply.
  const [installed = [], others = []] = [true, false].map((isInstalled) =>
    found.filter((one) => one.installed === isInstalled),
  );

  // Serves both groups. Only the four fields of a pick are handed on, without the installed mark.
  const entry = ({ icao, name, usableFuelLbs, cls }: PlannerAircraft) => (
    <CommandItem
      key={icao}
      value={icao}
      onSelect={() => onPick({ icao, name, usableFuelLbs, cls })}
    >
      <span className="identifier w-10 font-semibold">{icao}</span>
      <span className="truncate">{name}</span>
      {picked?.icao === icao && <Check className="ml-auto text-primary" />}
    </CommandItem>
  );

  // The list's own filter is off, so that searchPlannerAircraft alone decides what is shown. The
  // text for no match waits for the scan to end, and the row that follows the simulator is there
  // only while the search is blank.
  return (
    <Command shouldFilter={false}>
      <CommandInput
        value={text}
        onValueChange={setText}
        placeholder={t('planBuilder.aircraftSearch')}
      />
      <CommandList>
        {!isPending && <CommandEmpty>{t('planBuilder.aircraftNone')}</CommandEmpty>}
        {text.trim() === '' && (
          <CommandItem value={FOLLOW} onSelect={() => onPick(null)}>
            {t('planBuilder.aircraftAuto')}
            {!picked && <Check className="ml-auto text-primary" />}
          </CommandItem>
        )}
        {(installed.length > 0 || isPending) && (
          <CommandGroup heading={t('planBuilder.aircraftInstalled')}>
            {isPending && <Spinner className="m-2" />}
            {installed.map(entry)}
          </CommandGroup>
        )}
        {others.length > 0 && (
          <CommandGroup heading={t('planBuilder.aircraftProfiles')}>
            {others.map(entry)}
          </CommandGroup>
        )}
      </CommandList>
    </Command>
  );
}
