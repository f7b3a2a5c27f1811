import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { createUnitFormatters, type UnitFormatters } from './unitFormatters';

/** The formatters for the pilot's units in the language that is shown. */
export function useUnits(): UnitFormatters {
  const units = useSettingsStore((state) => state.map.units);
  const { t } = useTranslation();
  return useMemo(() => createUnitFormatters(units, t), [units, t]);
}
