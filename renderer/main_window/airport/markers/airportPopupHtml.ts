/*
 * Builds the markup of the airport popup: code, name and the stations that are online. Codes,
 * names, labels and frequencies are escaped, since the popup takes the result as HTML. The
 * staffing is read once per call, so a later change shows only when the markup is built again.
 */
import { ATC_ROLE_COLORS, stationLabel } from '@app/map/online/atcRoles';
import { useMapStore } from '@app/stores/useMapStore';
import { escapeHtml } from '@common/text/html';

export function airportPopupHtml(icao: string, name: string): string {
  return `
    <div class="identifier text-sm font-bold text-info">${escapeHtml(icao)}</div>
    <div class="text-xs text-muted-foreground">${escapeHtml(name)}</div>
    ${staffingPopupHtml(icao)}`;
}

/** Who controls the airport on the online network; empty when nobody does. */
function staffingPopupHtml(icao: string): string {
  const staffing = useMapStore.getState().atcStaffing[icao.toUpperCase()];
  // Returning nothing also avoids a bare border line under the name.
  if (!staffing) return '';
  const rows = staffing.stations.map(
    (station) => `
      <div class="flex justify-between gap-4">
        <span style="color: ${ATC_ROLE_COLORS[station.role]}">${escapeHtml(stationLabel(station))}</span>
        <span class="text-muted-foreground tabular-nums">${escapeHtml(station.frequency)}</span>
      </div>`,
  );
  return `<div class="identifier mt-1.5 border-t pt-1.5 text-xs">${rows.join('')}</div>`;
}
