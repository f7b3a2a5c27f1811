import type { AnalyticsEventProperties } from '@common/analytics/events';
import { EXPORT_FORMATS } from '@common/analytics/valueSets';

/** A SimBrief export format as usage events name it. */
export function exportFormatTag(
  format: string,
): AnalyticsEventProperties<'fms_exported'>['format'] {
  return EXPORT_FORMATS.find((known) => known === format) ?? 'other';
}
