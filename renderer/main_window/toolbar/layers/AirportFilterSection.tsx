/*
 * Shows the airport filters of the map store as chips, a country picker and two switches, and
 * writes each change straight back to that store. Changes go out as patches that name one field,
 * so the other filters stay as they are. The section itself keeps at least one kind and one
 * surface on by disabling the last chip that is pressed. The reset link is there only while
 * airportFiltersActive finds something filtered.
 */
import { AIRPORT_SURFACE_TYPES, type AirportFilters } from '@app/stores/airportFilters';
import { useMapStore } from '@app/stores/useMapStore';
import { Button } from '@app/ui/Button';
import type { AirportSurface } from '@common/airports/airport';
import { useTranslation } from 'react-i18next';
import { airportFiltersActive } from './airportFiltersActive';
import { CountryPicker } from './CountryPicker';
import { FilterChip, LayerCheckRow, PopoverSectionHeading } from './layerRows';

/**
 * The literal flags let one list both read a filter and name the field to flip.
 */
const KINDS = [
  { flag: 'showLand', labelKey: 'airportFilters.land' },
  { flag: 'showSeaplane', labelKey: 'airportFilters.seaplane' },
  { flag: 'showHeliport', labelKey: 'airportFilters.heliport' },
] as const;

/**
 * A surface type that is added to AirportSurface without a label here fails to compile.
 */
const SURFACE_LABEL_KEYS = {
  paved: 'airportFilters.paved',
  unpaved: 'airportFilters.unpaved',
  water: 'airportFilters.water',
  other: 'airportFilters.surfaceOther',
} as const satisfies Record<AirportSurface, string>;

/** Which airports the map shows; of the kinds and of the surfaces, at least one each. */
export function AirportFilterSection() {
  const { t } = useTranslation();
  const filters = useMapStore((state) => state.airportFilters);
  const setFilters = useMapStore((state) => state.setAirportFilters);
  const resetFilters = useMapStore((state) => state.resetAirportFilters);
  const { surfaceTypes } = filters;
  // With land and seaplane off this is 1, so the heliport chip, the one still on, is disabled. The
  // two that are off can still be pressed, which frees it again.
  const kindsShown = KINDS.filter(({ flag }) => filters[flag]).length;

  // Meant for the boolean filters alone: the country and the surface list are keys too, and
  // negating those would store a boolean in their place.
  const flip = (flag: keyof AirportFilters) => setFilters({ [flag]: !filters[flag] });
  // Builds a new array instead of changing the stored one. A surface that comes back goes to the
  // end, which does no harm here, as only membership and length are read.
  const toggleSurface = (surface: AirportSurface) =>
    setFilters({
      surfaceTypes: surfaceTypes.includes(surface)
        ? surfaceTypes.filter((one) => one !== surface)
        : [...surfaceTypes, surface],
    });

  return (
    <section className="flex flex-col gap-1">
      <PopoverSectionHeading
        action={
          airportFiltersActive(filters) && (
            <Button variant="link" size="xs" className="px-0" onClick={resetFilters}>
              {t('airportFilters.reset')}
            </Button>
          )
        }
      >
        {t('airportFilters.title')}
      </PopoverSectionHeading>
      <div className="flex flex-wrap gap-1">
        {KINDS.map(({ flag, labelKey }) => (
          <FilterChip
            key={flag}
            pressed={filters[flag]}
            disabled={filters[flag] && kindsShown === 1}
            onPress={() => flip(flag)}
          >
            {t(labelKey)}
          </FilterChip>
        ))}
      </div>
      <div className="flex flex-wrap gap-1">
        {AIRPORT_SURFACE_TYPES.map((surface) => {
          const isShown = surfaceTypes.includes(surface);
          return (
            <FilterChip
              key={surface}
              pressed={isShown}
              disabled={isShown && surfaceTypes.length === 1}
              onPress={() => toggleSurface(surface)}
            >
              {t(SURFACE_LABEL_KEYS[surface])}
            </FilterChip>
          );
        })}
      </div>
      <CountryPicker country={filters.country} onPick={(country) => setFilters({ country })} />
      <LayerCheckRow
        label={t('airportFilters.customOnly')}
        checked={filters.onlyCustom}
        onToggle={() => flip('onlyCustom')}
      />
      <LayerCheckRow
        label={t('airportFilters.proceduresOnly')}
        checked={filters.onlyWithProcedures}
        onToggle={() => flip('onlyWithProcedures')}
      />
    </section>
  );
}
