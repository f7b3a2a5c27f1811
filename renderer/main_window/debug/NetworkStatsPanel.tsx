/*
 * Shows the state of the live connection to X-Plane, and whether VATSIM and IVAO are turned on.
 */
import type { DebugStats } from './debugStats';
import { StatRow, type StatTone } from './StatRow';

/**
 * Typed by the states of xplaneWs, so a new state won't compile until it has a tone.
 */
const STREAM_TONES: Record<DebugStats['xplaneWs'], StatTone> = {
  connected: 'ok',
  disconnected: 'error',
  off: 'off',
};

export function NetworkStatsPanel({ stats }: { stats: DebugStats }) {
  // These are switches, not connections: ON doesn't say that data arrives, and being off is no
  // error.
  const networks = [
    { name: 'VATSIM', isOn: stats.vatsimEnabled },
    { name: 'IVAO', isOn: stats.ivaoEnabled },
  ];
  return (
    <>
      <StatRow
        label="X-Plane WS"
        value={stats.xplaneWs}
        tooltip="The live connection to the simulator"
        tone={STREAM_TONES[stats.xplaneWs]}
      />
      {networks.map(({ name, isOn }) => (
        <StatRow
          key={name}
          label={name}
          value={isOn ? 'ON' : 'OFF'}
          tooltip={`Whether the map shows who is on ${name}`}
          tone={isOn ? 'ok' : 'off'}
        />
      ))}
    </>
  );
}
