/*
 * Takes one reading of the map store and flattens it into a record of the rounded zoom and the
 * layer switches.
 */
import { useMapStore } from '@app/stores/useMapStore';
import { roundTo } from './rounded';

/** How near the map is, and what lies over it. */
export function mapLayersSummary() {
  const map = useMapStore.getState();
  // These four share one visibility object, while the other layers have fields of their own on the
  // store.
  const { navaids, ils, airspaces, natTracks } = map.navVisibility;
  return {
    zoom: roundTo(map.currentZoom, 1),
    layers: {
      navaids,
      ils,
      airspaces,
      nat_tracks: natTracks,
      weather_radar: map.weatherRadarEnabled,
      satellite_clouds: map.cloudLayerEnabled,
      vatsim: map.vatsimEnabled,
      ivao: map.ivaoEnabled,
      sim_traffic: map.simTrafficEnabled,
      flight_trail: map.flightTrailEnabled,
      range_rings: map.rangeRingsEnabled,
      follow_aircraft: map.followPlane,
    },
  };
}
