import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useSettingsStore } from '../stores/useSettingsStore';
import { createUnitFormatters, type UnitFormatters } from './unitFormatters';

/** The formatters for the pilot's units in the language that is shown. */
export function useUnits(): UnitFormatters {
  const units = useSettingsStore((state) => state.map.units);
  const { t } = useTranslation();
  return useMemo(() => createUnitFormatters(units, t), [units, t]);
}
