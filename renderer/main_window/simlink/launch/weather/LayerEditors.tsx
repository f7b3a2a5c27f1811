/*
 * Offers the controls for one selected layer, with an editor each for clouds and wind. Both show
 * the layer they are given and send partial changes to onUpdate, keeping nothing themselves. The
 * cloud editor also holds tops and base apart by MIN_DEPTH_FT, the constant it shares with
 * dragging on the chart. Altitudes are stored in feet and converted for display alone.
 */
import { CLOUD_TYPES, type CloudLayer, type WindLayer } from '@app/stores/launch/launchWeather';
import { CEILING_FT } from '@app/stores/launch/nextLayer';
import { Button } from '@app/ui/Button';
import { formatPercent } from '@app/units/formatNumber';
import { useUnits } from '@app/units/useUnits';
import { Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { SliderRow } from '../SliderRow';
import { ChoiceGrid } from './ChoiceGrid';
import { CLOUD_COVER_BANDS, coverBandMidpoint, coverBandOf } from './cloudCover';
import { courseText } from './courseText';
import { MIN_DEPTH_FT } from './layerDrag';

interface LayerEditorProps<Layer> {
  layer: Layer;
  /** From 0. */
  index: number;
  onUpdate: (changes: Partial<Layer>) => void;
  /**
   * The owner also has to drop the selection, as the index may name another layer afterwards.
   */
  onRemove: () => void;
}

export function CloudLayerEditor({
  layer: { type, cover, base_ft, tops_ft },
  index,
  onUpdate,
  onRemove,
}: LayerEditorProps<CloudLayer>) {
  const { t } = useTranslation();
  const units = useUnits();
  const altitude = (ft: number) => t('launcher.weatherDialog.ftMsl', { value: units.altitude(ft) });
  // Cover is a number, but is chosen by band: a band stores its midpoint, and any cover within it
  // shows as that band. Tops stop at the least depth above the base, while the base pushes the
  // tops up. Supposing a least depth of 1000 ft and a layer from 5000 to 6000, tops set to 3000
  // stay at 6000, and a base set to 8000 lifts them to 9000. The base slider ends one least depth
  // below the ceiling, so tops pushed up by it don't pass the ceiling.
  return (
    <div className="flex flex-col gap-4">
      <ChoiceGrid
        label={t('launcher.weatherDialog.cloudType')}
        columns={1}
        value={type}
        options={CLOUD_TYPES.map((one) => [one, t(`launcher.weatherDialog.cloudTypes.${one}`)])}
        onChange={(chosen) => onUpdate({ type: chosen })}
      />
      <ChoiceGrid
        label={t('launcher.weatherDialog.cloudCoverage')}
        columns={4}
        value={coverBandOf(cover)}
        options={CLOUD_COVER_BANDS.map(({ key }) => [
          key,
          t(`launcher.weatherDialog.coverageCategories.${key}`),
        ])}
        onChange={(band) => onUpdate({ cover: coverBandMidpoint(band) })}
      />
      <SliderRow
        label={t('launcher.weatherDialog.tops')}
        min={MIN_DEPTH_FT}
        max={CEILING_FT}
        step={500}
        value={tops_ft}
        onChange={(ft) => onUpdate({ tops_ft: Math.max(ft, base_ft + MIN_DEPTH_FT) })}
        text={altitude(tops_ft)}
      />
      <SliderRow
        label={t('launcher.weatherDialog.bases')}
        max={CEILING_FT - MIN_DEPTH_FT}
        step={500}
        value={base_ft}
        onChange={(ft) => onUpdate({ base_ft: ft, tops_ft: Math.max(tops_ft, ft + MIN_DEPTH_FT) })}
        text={altitude(base_ft)}
      />
      <RemoveButton onClick={onRemove}>
        {t('launcher.weatherDialog.deleteCloud', { n: index + 1 })}
      </RemoveButton>
    </div>
  );
}

/**
 * A wind layer holds at a single altitude, so its fields don't limit one another and each slider
 * changes just its own.
 */
export function WindLayerEditor({ layer, index, onUpdate, onRemove }: LayerEditorProps<WindLayer>) {
  const { t } = useTranslation();
  const units = useUnits();
  const { altitude_ft, direction_deg, speed_kts, gust_kts, shear_deg, turbulence } = layer;
  // Gusts are written with a plus, such as +10, and with a word at 0. Turbulence is stored as a
  // share and shown in percent, so 35 on the slider becomes 0.35.
  return (
    <div className="flex flex-col gap-3">
      <SliderRow
        label={t('launcher.weatherDialog.altitude')}
        max={CEILING_FT}
        step={500}
        value={altitude_ft}
        onChange={(ft) => onUpdate({ altitude_ft: ft })}
        text={t('launcher.weatherDialog.ftMsl', { value: units.altitude(altitude_ft) })}
      />
      <SliderRow
        label={t('launcher.weatherDialog.direction')}
        max={360}
        step={5}
        value={direction_deg}
        onChange={(degrees) => onUpdate({ direction_deg: degrees })}
        text={courseText(direction_deg)}
      />
      <SliderRow
        label={t('launcher.weatherDialog.speed')}
        max={200}
        step={1}
        value={speed_kts}
        onChange={(knots) => onUpdate({ speed_kts: knots })}
        text={`${speed_kts} ${t('units.kts')}`}
      />
      <SliderRow
        label={t('launcher.weatherDialog.gusts')}
        max={50}
        step={1}
        value={gust_kts}
        onChange={(knots) => onUpdate({ gust_kts: knots })}
        text={
          gust_kts > 0 ? `+${gust_kts} ${t('units.kts')}` : t('launcher.weatherDialog.precipNone')
        }
      />
      <SliderRow
        label={t('launcher.weatherDialog.shear')}
        max={180}
        step={5}
        value={shear_deg}
        onChange={(degrees) => onUpdate({ shear_deg: degrees })}
        text={`${shear_deg}°`}
      />
      <SliderRow
        label={t('launcher.weatherDialog.turbulence')}
        max={100}
        step={5}
        value={turbulence * 100}
        onChange={(percent) => onUpdate({ turbulence: percent / 100 })}
        text={formatPercent(turbulence * 100)}
      />
      <RemoveButton onClick={onRemove}>
        {t('launcher.weatherDialog.deleteWind', { n: index + 1 })}
      </RemoveButton>
    </div>
  );
}

/**
 * The callers number the layer from 1 in the text, so index 0 reads as 1. The press goes straight
 * to onRemove, with no question asked here.
 */
function RemoveButton({ onClick, children }: { onClick: () => void; children: string }) {
  return (
    <Button size="sm" variant="outline" className="text-destructive" onClick={onClick}>
      <Trash2 />
      {children}
    </Button>
  );
}
