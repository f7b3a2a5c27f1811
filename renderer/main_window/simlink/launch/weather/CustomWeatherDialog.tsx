/*
 * Edits the custom weather in a dialog with the selected layer's properties, an altitude chart and
 * the settings outside the layers, side by side where the dialog is wide enough and stacked
 * otherwise. The weather lives in the launch store and all three parts write to it through the
 * store's actions, so closing the dialog neither saves nor discards anything. Chart and layer
 * editor share the selection, which is local state. With real weather the parts stay visible but
 * can't be used.
 */
import { useFieldElevationFt } from '@app/stores/launch/fieldElevation';
import {
  type CustomWeather,
  MAX_CLOUD_LAYERS,
  MAX_WIND_LAYERS,
} from '@app/stores/launch/launchWeather';
import { ownWeather } from '@app/stores/launch/presetWeather';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { DialogClose } from '@app/ui/Dialog';
import { ScreenDialog, ScreenDialogHeader } from '@app/ui/ScreenDialog';
import { CloudUpload, Info, Wind } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AtmospherePanel } from './AtmospherePanel';
import { CloudLayerEditor, WindLayerEditor } from './LayerEditors';
import type { LayerSelection } from './layerSelection';
import { WeatherAltitudeChart } from './WeatherAltitudeChart';

interface CustomWeatherDialogProps {
  open: boolean;
  onClose: () => void;
}

/** Builds the weather layer by layer. Every change holds at once. */
export function CustomWeatherDialog({ open, onClose }: CustomWeatherDialogProps) {
  // Kept outside the dialog's content, so the selection doesn't depend on whether that content
  // stays mounted while closed. It names a layer by kind and index, not by the layer itself, and
  // null means none.
  const [selection, setSelection] = useState<LayerSelection>(null);
  return (
    <ScreenDialog
      isOpen={open}
      onClose={onClose}
      feature="weather"
      className="h-[min(50rem,100%-5rem)] w-[min(76rem,100%-3rem)]"
    >
      <WeatherEditor selection={selection} onSelect={setSelection} />
    </ScreenDialog>
  );
}

interface WeatherEditorProps {
  selection: LayerSelection;
  onSelect: (selection: LayerSelection) => void;
}

function WeatherEditor({ selection, onSelect }: WeatherEditorProps) {
  const { t } = useTranslation();
  const weatherConfig = useLaunchStore((state) => state.weatherConfig);
  const fieldElevationFt = useFieldElevationFt();
  const { mode } = weatherConfig;
  // Worked out on each render from the stored config and the field's elevation; no copy is kept
  // here that could fall behind the store.
  const weather = ownWeather(weatherConfig, fieldElevationFt);
  // Read without subscribing, because only actions are taken from it. Values that have to stay
  // current come through the selector above.
  const actions = useLaunchStore.getState();
  const { clouds, wind } = weather;
  const isReal = mode === 'real';

  const addCloud = () => {
    actions.addCloudLayer();
    // clouds is still the list of this render, from before the addition, so its length is the
    // index of a layer appended to it: with layers 0 and 1 the new one is 2. This relies on the
    // store adding at the end.
    onSelect({ kind: 'cloud', index: clouds.length });
  };
  const addWind = () => {
    actions.addWindLayer();
    // Works as for clouds; the kind tells which of the two lists the index belongs to.
    onSelect({ kind: 'wind', index: wind.length });
  };

  // The header lies outside the inert area, so its add buttons are left out separately for real
  // weather. inert keeps both pointer and keyboard away from the three parts, while the lower
  // opacity merely shows it. The footer is outside as well, so the dialog can still be closed with
  // its button.
  return (
    <>
      <ScreenDialogHeader
        title={t('launcher.weatherDialog.title')}
        actions={
          !isReal && (
            <>
              <Button
                size="xs"
                variant="secondary"
                disabled={clouds.length >= MAX_CLOUD_LAYERS}
                onClick={addCloud}
              >
                <CloudUpload />
                {t('launcher.weatherDialog.addCloud')}
              </Button>
              <Button
                size="xs"
                variant="secondary"
                disabled={wind.length >= MAX_WIND_LAYERS}
                onClick={addWind}
              >
                <Wind />
                {t('launcher.weatherDialog.addWind')}
              </Button>
            </>
          )
        }
      />
      {isReal && (
        <p className="flex items-center gap-2 border-b bg-info/10 px-4 py-2 text-sm">
          <Info aria-hidden className="size-4 shrink-0 text-info" />
          {t('launcher.weatherDialog.realHint')}
        </p>
      )}
      <div
        inert={isReal}
        className={cn(
          'min-h-0 flex-1 overflow-y-auto @min-[46rem]/dialog:flex',
          isReal && 'opacity-50',
        )}
      >
        <div className="border-b p-3 @min-[46rem]/dialog:w-52 @min-[46rem]/dialog:shrink-0 @min-[46rem]/dialog:overflow-y-auto @min-[46rem]/dialog:border-r @min-[46rem]/dialog:border-b-0 @min-[76rem]/dialog:w-60">
          <h3 className="section-heading mb-3">{t('launcher.weatherDialog.layerProperties')}</h3>
          <LayerEditor weather={weather} selection={selection} onRemoved={() => onSelect(null)} />
        </div>
        <div className="min-w-0 flex-1 p-3">
          <WeatherAltitudeChart
            clouds={clouds}
            wind={wind}
            airportElevationFt={fieldElevationFt}
            selection={selection}
            onSelect={onSelect}
            onUpdateCloud={actions.updateCloudLayer}
            onUpdateWind={actions.updateWindLayer}
            onRemoveCloud={actions.removeCloudLayer}
            onRemoveWind={actions.removeWindLayer}
          />
        </div>
        <div className="border-t p-3 @min-[46rem]/dialog:w-64 @min-[46rem]/dialog:shrink-0 @min-[46rem]/dialog:overflow-y-auto @min-[46rem]/dialog:border-t-0 @min-[46rem]/dialog:border-l @min-[76rem]/dialog:w-72">
          <AtmospherePanel
            weather={weather}
            fieldElevationFt={fieldElevationFt}
            onUpdate={actions.updateCustomWeather}
          />
        </div>
      </div>
      <footer className="flex shrink-0 justify-end border-t p-3">
        <DialogClose asChild>
          <Button size="sm">{t('launcher.weatherDialog.done')}</Button>
        </DialogClose>
      </footer>
    </>
  );
}

interface EditorProps {
  weather: CustomWeather;
  selection: LayerSelection;
  onRemoved: () => void;
}

function LayerEditor({ weather: { clouds, wind }, selection, onRemoved }: EditorProps) {
  const { t } = useTranslation();
  const actions = useLaunchStore.getState();
  // The 0 just satisfies the type: without a selection neither kind matches below and the index
  // isn't used.
  const index = selection?.index ?? 0;
  // False for another kind and undefined for an index past the end; both lead on to the hint at
  // the bottom.
  const cloud = selection?.kind === 'cloud' && clouds[index];
  const windLayer = selection?.kind === 'wind' && wind[index];
  if (cloud) {
    return (
      <CloudLayerEditor
        layer={cloud}
        index={index}
        onUpdate={(changes) => actions.updateCloudLayer(index, changes)}
        onRemove={() => {
          actions.removeCloudLayer(index);
          // The selection has to go with the layer. Once layer 1 of three is removed, the former
          // layer 2 takes its index and would be open for editing unasked.
          onRemoved();
        }}
      />
    );
  }
  if (windLayer) {
    return (
      <WindLayerEditor
        layer={windLayer}
        index={index}
        onUpdate={(changes) => actions.updateWindLayer(index, changes)}
        onRemove={() => {
          actions.removeWindLayer(index);
          onRemoved();
        }}
      />
    );
  }
  return (
    <p className="text-sm text-pretty text-muted-foreground">
      {t('launcher.weatherDialog.emptyHint')}
    </p>
  );
}
