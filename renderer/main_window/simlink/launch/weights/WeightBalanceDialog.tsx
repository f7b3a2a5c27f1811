/*
 * Shows sliders for the payload and fuel of the selected aircraft and passes each change straight
 * to the launch store, so closing the dialog has nothing left to save. The editor subscribes to
 * the stored loads, works out the takeoff weight anew on each render and gives it to the fuel text
 * and the donut. Slider values are never converted: the weight unit, a setting kept in another
 * store, changes only how weights are shown.
 */
import { isLoadedByXPlane } from '@app/stores/launch/aircraftLoad';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { DialogClose } from '@app/ui/Dialog';
import { ScreenDialog, ScreenDialogHeader } from '@app/ui/ScreenDialog';
import { ScrollArea } from '@app/ui/ScrollArea';
import { ToggleGroup, ToggleGroupItem } from '@app/ui/ToggleGroup';
import { formatWeight } from '@app/units/formatUnits';
import { WEIGHT_UNITS } from '@common/settings/units';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { Info } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { SliderRow } from '../SliderRow';
import { averageFill, takeoffWeight, tankFuel } from './takeoffWeight';
import { WeightDonut } from './WeightDonut';

interface WeightBalanceDialogProps {
  /**
   * Not enough by itself: the dialog also needs a selected aircraft.
   */
  open: boolean;
  onClose: () => void;
}

/** Loads the chosen aircraft. Every change holds at once. */
export function WeightBalanceDialog({ open, onClose }: WeightBalanceDialogProps) {
  // Null while no aircraft is chosen. The dialog then stays closed even if open is true, and the
  // editor isn't rendered, so it can count on having an aircraft.
  const aircraft = useLaunchStore((state) => state.selectedAircraft);
  return (
    <ScreenDialog
      isOpen={open && aircraft !== null}
      onClose={onClose}
      feature="weight_balance"
      className="max-h-[calc(100%-3rem)] w-[min(45rem,100%-3rem)]"
    >
      {aircraft && <LoadEditor aircraft={aircraft} />}
    </ScreenDialog>
  );
}

/**
 * Stations and tanks are matched to their loads by position, since names can repeat. A position
 * without a stored value shows as 0. A payload slider moves in hundredths of its maximum, but by
 * no less than 1: a maximum of 340 gives steps of 3, and one of 40 would round to 0 and so gets 1.
 */
function LoadEditor({ aircraft }: { aircraft: ScannedAircraft }) {
  const { t } = useTranslation();
  const unit = useSettingsStore((state) => state.map.units.weight);
  // Each selector picks a single stored value, so a change elsewhere in the store doesn't render
  // the editor again.
  const tankPercentages = useLaunchStore((state) => state.tankPercentages);
  const payloadWeights = useLaunchStore((state) => state.payloadWeights);
  // Read without subscribing, as the setters are only called and never shown. The slider for all
  // tanks passes one percentage for the whole aircraft, while a tank's own slider passes its index
  // too.
  const { setTankPercentage, setAllTanksPercentage, setPayloadWeight } = useLaunchStore.getState();
  // Worked out from the same values the sliders show, so text and donut follow a slider while it
  // moves.
  const weight = takeoffWeight(aircraft, tankPercentages, payloadWeights);
  // For text only. The sliders keep the stored weights as value and maximum, so switching between
  // kg and lbs leaves the load itself untouched.
  const inUnit = (weightLb: number) => formatWeight(weightLb, unit);
  const { payloadStations, tankNames } = aircraft;
  // When true, the notice appears, the donut is left out and the sliders become inert, which takes
  // them from pointer and keyboard alike. The unit switch and the button that closes the dialog
  // lie outside the inert part and go on working.
  const isFixed = isLoadedByXPlane(aircraft);

  return (
    <>
      <ScreenDialogHeader title={t('weightBalance.title')} actions={<WeightUnitSwitch />} />
      {isFixed && (
        <p className="flex items-center gap-2 border-b bg-info/10 px-4 py-2 text-sm">
          <Info aria-hidden className="size-4 shrink-0 text-info" />
          {t('launcher.config.loadedByXPlane')}
        </p>
      )}
      <div
        inert={isFixed}
        className={cn('min-h-0 overflow-y-auto @min-[36rem]/dialog:flex', isFixed && 'opacity-50')}
      >
        <ScrollArea className="flex flex-1 flex-col gap-5 p-4 @min-[36rem]/dialog:max-h-[65vh]">
          {payloadStations.length > 0 && (
            <section className="flex flex-col gap-3">
              <h3 className="section-heading">{t('weightBalance.payload')}</h3>
              {payloadStations.map(({ name, maxWeight }, station) => (
                <SliderRow
                  // biome-ignore lint/suspicious/noArrayIndexKey: stations can share a name, and stay in place.
                  key={station}
                  label={name}
                  value={payloadWeights[station] ?? 0}
                  max={maxWeight}
                  step={Math.max(1, Math.round(maxWeight / 100))}
                  onChange={(weightLb) => setPayloadWeight(station, weightLb)}
                  text={
                    <>
                      {inUnit(payloadWeights[station] ?? 0)}
                      <span className="font-normal text-muted-foreground">
                        {' '}
                        / {inUnit(maxWeight)}
                      </span>
                    </>
                  }
                />
              ))}
            </section>
          )}
          <section className="flex flex-col gap-3">
            <h3 className="section-heading">{t('weightBalance.fuel')}</h3>
            <div className="rounded-md border bg-card px-3 pt-2 pb-1">
              <SliderRow
                label={t('weightBalance.allTanks')}
                value={averageFill(tankPercentages)}
                max={100}
                step={1}
                onChange={setAllTanksPercentage}
                text={t('weightBalance.overallFuelValue', {
                  pct: averageFill(tankPercentages),
                  weight: inUnit(weight.fuel),
                })}
              />
            </div>
            {tankNames.map((name, tank) => (
              <SliderRow
                // biome-ignore lint/suspicious/noArrayIndexKey: tanks can share a name, and stay in place.
                key={tank}
                label={name}
                value={tankPercentages[tank] ?? 0}
                max={100}
                step={1}
                onChange={(percent) => setTankPercentage(tank, percent)}
                text={t('weightBalance.tankValue', {
                  pct: Math.round(tankPercentages[tank] ?? 0),
                  weight: inUnit(tankFuel(aircraft, tankPercentages, tank)),
                })}
              />
            ))}
          </section>
        </ScrollArea>
        {!isFixed && (
          <div className="border-t p-4 @min-[36rem]/dialog:w-64 @min-[36rem]/dialog:shrink-0 @min-[36rem]/dialog:overflow-y-auto @min-[36rem]/dialog:border-t-0 @min-[36rem]/dialog:border-l">
            <WeightDonut weight={weight} unit={unit} />
          </div>
        )}
      </div>
      <footer className="flex shrink-0 justify-end border-t p-3">
        <DialogClose asChild>
          <Button size="sm">{t('weightBalance.done')}</Button>
        </DialogClose>
      </footer>
    </>
  );
}

/** Holds for the whole program. */
function WeightUnitSwitch() {
  const { t } = useTranslation();
  // The whole object is needed, not just the weight, because choose copies the other units into
  // its update.
  const units = useSettingsStore((state) => state.map.units);
  const { updateMapSettings } = useSettingsStore.getState();
  // The group hands over a plain string. Looking it up in WEIGHT_UNITS narrows its type, and a
  // value that isn't listed there finds nothing and leaves the setting as it is.
  const choose = (chosen: string) => {
    const weight = WEIGHT_UNITS.find((unit) => unit === chosen);
    if (weight) updateMapSettings({ units: { ...units, weight } });
  };
  // The pressed item comes from the stored setting, so it changes only once the store has taken
  // the new unit.
  return (
    <ToggleGroup
      type="single"
      variant="subtle"
      size="xs"
      value={units.weight}
      onValueChange={choose}
    >
      <ToggleGroupItem value="kg">{t('units.kg')}</ToggleGroupItem>
      <ToggleGroupItem value="lbs">{t('units.lbs')}</ToggleGroupItem>
    </ToggleGroup>
  );
}
