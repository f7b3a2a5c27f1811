/*
 * Shows the figures of the app, the map, the airport and the terrain, and the paths of the main
 * files, as labelled rows. It holds no state and asks for nothing itself: all it shows is worked
 * out from the stats on each render.
 */
import { type DebugStats, UNKNOWN } from './debugStats';
import { StatRow, StatSection } from './StatRow';

const onOff = (isOn: boolean) => (isOn ? 'ON' : 'OFF');
/**
 * The "!" stands for a source that isn't loaded.
 */
const okOr = (isThere: boolean) => (isThere ? 'ok' : '!');

export function MapStatsPanel({ stats }: { stats: DebugStats }) {
  const { center, xplanePath } = stats;
  // UNKNOWN is passed on as it is, because appending to it would make a path that looks real but
  // isn't. No separator is added, so the argument must start with a slash: '/sim' and '/Custom
  // Scenery' give '/sim/Custom Scenery'.
  const withinXPlane = (path: string) => (xplanePath === UNKNOWN ? UNKNOWN : xplanePath + path);
  // The label is also the row's React key and must be unique. The path serves as the tooltip too,
  // so one that is cut off can still be read in full.
  const paths = [
    ['X-Plane', xplanePath],
    ['Custom Scenery', withinXPlane('/Custom Scenery')],
    ['scenery_packs.ini', withinXPlane('/Custom Scenery/scenery_packs.ini')],
    ['Config', stats.configPath],
    ['Log', stats.logPath],
  ] as const;
  // The terrain row's tone rests on the 3-D terrain and its elevation source, while the hill
  // shading appears only in the text: "ON / ok / !" still gets the tone 'ok'. The airport row has
  // a tone only for custom scenery, because other scenery is no fault.
  return (
    <div className="grid grid-cols-2 gap-x-4 gap-y-2">
      <StatSection title="App">
        <StatRow label="Version" value={`v${stats.appVersion}`} tooltip="Version of Corvane" />
        <StatRow
          label="Shell / Web"
          value={`${stats.shellVersion}/${stats.webEngineVersion}`}
          tooltip="Versions of the desktop shell and of its web engine"
        />
      </StatSection>
      <StatSection title="Map">
        <StatRow label="Zoom" value={stats.zoom.toFixed(2)} tooltip="The map's zoom" />
        <StatRow
          label="Center"
          value={`${center.lat.toFixed(3)}, ${center.lng.toFixed(3)}`}
          tooltip="Latitude and longitude of the map's centre"
        />
        <StatRow
          label="Layers / Src"
          value={`${stats.layerCount} / ${stats.sourceCount}`}
          tooltip="Layers and sources of the map's style"
        />
      </StatSection>
      <StatSection title="Airport">
        <StatRow
          label="ICAO"
          value={stats.airportICAO ? `${stats.airportICAO} (${stats.airportSource})` : 'none'}
          tooltip="The selected airport, and whether custom scenery provides it"
          tone={stats.airportSource === 'custom' ? 'ok' : undefined}
        />
      </StatSection>
      <StatSection title="Terrain">
        <StatRow
          label="3D / DEM / Hill"
          value={`${onOff(stats.terrainActive)} / ${okOr(stats.terrainSourceLoaded)} / ${okOr(stats.hillshadeSourceLoaded)}`}
          tooltip="3-D terrain, its elevation source, and the source of the hill shading"
          tone={stats.terrainActive && stats.terrainSourceLoaded ? 'ok' : 'error'}
        />
      </StatSection>
      <StatSection title="Paths" className="col-span-2">
        {paths.map(([label, path]) => (
          <StatRow key={label} label={label} value={path} tooltip={path} />
        ))}
      </StatSection>
    </div>
  );
}
