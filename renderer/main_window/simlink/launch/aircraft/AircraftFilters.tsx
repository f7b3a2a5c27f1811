/*
 * Draws four drop-downs that narrow the aircraft list by type, engine, category and manufacturer.
 * The chosen values live in the launch store, so a choice here goes to the store and comes back
 * through the selectors; nothing is filtered in this code. Type and engine offer fixed values,
 * while categories and manufacturers are gathered from the aircraft passed in. The word 'all'
 * stands for no restriction in each of them and is the first option.
 */
import { aircraftCategoryOf } from '@app/stores/launch/aircraftKinds';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { filterOptions } from './arrangeAircraft';

/** Narrows the list by what the aircraft are. */
export function AircraftFilters({ aircraft }: { aircraft: readonly ScannedAircraft[] }) {
  const { t } = useTranslation();
  const type = useLaunchStore((state) => state.filterAircraftType);
  const engine = useLaunchStore((state) => state.filterEngineType);
  const category = useLaunchStore((state) => state.filterCategory);
  const manufacturer = useLaunchStore((state) => state.filterManufacturer);
  // Read without subscribing, as only the setters are taken from it; the four values above have
  // their own selectors and cause the redraws.
  const actions = useLaunchStore.getState();
  // Gathered from the aircraft as passed in, before any filter, so choosing one category does not
  // empty the menu of the others.
  const categories = useMemo(
    () => filterOptions(aircraft.map(({ path }) => aircraftCategoryOf(path))),
    [aircraft],
  );
  const manufacturers = useMemo(
    () => filterOptions(aircraft.map((one) => one.manufacturer)),
    [aircraft],
  );

  return (
    <div className="grid grid-cols-2 gap-1.5">
      <FilterSelect
        value={type}
        options={[
          ['all', t('launcher.aircraft.allTypes')],
          ['fixed-wing', t('launcher.aircraft.fixedWing')],
          ['helicopter', t('launcher.aircraft.helicopter')],
        ]}
        onChange={actions.setFilterAircraftType}
      />
      <FilterSelect
        value={engine}
        options={[
          ['all', t('launcher.aircraft.allEngines')],
          ['jet', t('launcher.aircraft.jet')],
          ['prop', t('launcher.aircraft.prop')],
        ]}
        onChange={actions.setFilterEngineType}
      />
      <FilterSelect
        value={category}
        options={withAll(t('launcher.aircraft.allCategories'), category, categories)}
        onChange={actions.setFilterCategory}
      />
      <FilterSelect
        value={manufacturer}
        options={withAll(t('launcher.aircraft.allManufacturers'), manufacturer, manufacturers)}
        onChange={actions.setFilterManufacturer}
      />
    </div>
  );
}

/** The one in force is offered too when nothing is installed of it any more: it has to be seen. */
const withAll = (all: string, chosen: string, found: string[]): [string, string][] => {
  // With 'Gliders' chosen and only 'Jets' and 'Props' found, the menu reads all, Gliders, Jets,
  // Props. If 'Jets' is chosen, the found list is used as it is, so no option appears twice.
  const options = chosen === 'all' || found.includes(chosen) ? found : [chosen, ...found];
  return [['all', all], ...options.map((option): [string, string] => [option, option])];
};

interface FilterSelectProps<Value extends string> {
  value: Value;
  options: [value: Value, label: string][];
  onChange: (value: Value) => void;
}

function FilterSelect<Value extends string>({
  value,
  options,
  onChange,
}: FilterSelectProps<Value>) {
  // The trigger takes its accessible name from the first option, so the caller must put the 'all'
  // entry first. An empty list leaves it without a name.
  const [[, all] = []] = options;
  const choose = (chosen: string) => {
    // The select reports a plain string. Looking it up among the options gives it back as a Value
    // without a cast, and a string that is not on offer changes nothing.
    const [option] = options.find(([one]) => one === chosen) ?? [];
    if (option !== undefined) onChange(option);
  };
  return (
    <Select value={value} onValueChange={choose}>
      <SelectTrigger
        size="xs"
        aria-label={all}
        className={value === 'all' ? undefined : 'border-primary/50 text-primary'}
      >
        <SelectValue />
      </SelectTrigger>
      <SelectContent>
        {options.map(([option, label]) => (
          <SelectItem key={option} value={option}>
            {label}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>
  );
}
