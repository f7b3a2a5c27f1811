/*
 * Sets up the range rings: a main switch, a choice of hours and a switch for each aircraft class.
 * All of it is read from and written to the map store. The hours and the classes are shown only
 * while the rings are on. The colours and speeds beside the classes come from the map's own
 * tables, so the rows can serve as a key to them.
 */
import { CLASS_COLORS, CLASS_CRUISE_KTS } from '@app/map/aircraftClassStyle';
import { type MapState, useMapStore } from '@app/stores/useMapStore';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { Switch } from '@app/ui/Switch';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { AIRCRAFT_CLASSES } from '@common/settings/aircraftClasses';
import { useTranslation } from 'react-i18next';
import { useShallow } from 'zustand/react/shallow';
import { LayerCheckRow, PopoverSectionHeading } from './layerRows';

/**
 * The toggle group works with strings, so 3 goes in as '3' and is turned back into a number before
 * it is stored. A stored duration that is not in this list would leave no choice marked.
 */
const RANGE_RING_HOURS = [1, 2, 3, 5, 8];

/**
 * Returns a new object at each call, so it may be used only through useShallow, which compares the
 * fields one by one. Passed to the store bare, it would look changed every time and could make the
 * component render without end.
 */
const pickRings = (state: MapState) => ({
  isEnabled: state.rangeRingsEnabled,
  setEnabled: state.setRangeRingsEnabled,
  hours: state.rangeRingsDuration,
  setHours: state.setRangeRingsDuration,
  classes: state.rangeRingsCategories,
  toggleClass: state.toggleRangeRingsCategory,
});

/** How far each class of aircraft gets in some hours. */
export function RangeRingSection() {
  const { t } = useTranslation();
  const rings = useMapStore(useShallow(pickRings));
  return (
    <section>
      <PopoverSectionHeading>{t('toolbar.rangeRings')}</PopoverSectionHeading>
      <LayerCheckRow
        label={t('toolbar.enabled')}
        checked={rings.isEnabled}
        onToggle={() => rings.setEnabled(!rings.isEnabled)}
      />
      {rings.isEnabled && (
        <>
          <ChoiceGroup
            size="xs"
            aria-label={t('toolbar.rangeRings')}
            className="my-1 *:flex-1"
            value={String(rings.hours)}
            onChoose={(hours) => rings.setHours(Number(hours))}
          >
            {RANGE_RING_HOURS.map((hours) => (
              <ToggleGroupItem key={hours} value={String(hours)}>
                {t('toolbar.rangeRingsHours', { n: hours })}
              </ToggleGroupItem>
            ))}
          </ChoiceGroup>
          {AIRCRAFT_CLASSES.map((aircraftClass) => (
            // biome-ignore lint/a11y/noLabelWithoutControl: the switch inside is the control
            <label key={aircraftClass} className="flex h-7 items-center gap-2">
              <span
                className="size-2 rounded-full"
                style={{ background: CLASS_COLORS[aircraftClass] }}
              />
              <span className="mr-auto">{t(`planBuilder.class.${aircraftClass}`)}</span>
              <span className="text-xs text-muted-foreground">
                {t('toolbar.rangeRingsKts', { speed: CLASS_CRUISE_KTS[aircraftClass] })}
              </span>
              <Switch
                checked={rings.classes.includes(aircraftClass)}
                onCheckedChange={() => rings.toggleClass(aircraftClass)}
              />
            </label>
          ))}
        </>
      )}
    </section>
  );
}
