/** What X-Plane tells of itself and the computer before anything happens. */
const WINDOWS_HEADING = `Log.txt for X-Plane 12.1.4-r3-5d1f7c2a (build 121408 64-bit, Vulkan)
compiled on Feb 12 2026 16:22:31
X-Plane started on Sat Mar 14 18:02:11 2026

This log file is generated automatically by X-Plane and contains diagnostics.

Windows 11 (build 22631/2)
CPU type: 8664
Physical Memory (total for computer): 34214498304
X-Plane system folder:D:/X-Plane 12/, using case sensitive: 0
Vulkan Device     : NVIDIA GeForce RTX 4070 Ti
Vulkan Driver     : 566.36.0.0
Vulkan API Version: 1.3.289
`;

const MAC_HEADING = `Log.txt for X-Plane 12.4.4-b4-fbbdaacd (build 124404 64-bit, Metal)
compiled on Feb 27 2026 10:41:02
X-Plane started on Sun Mar 15 09:30:00 2026

Mac OS X 15.3.1
CPU type: 16777228
X-Plane system folder:/Volumes/Sim/X-Plane 12/, using case sensitive: 0
OpenGL Vendor     : Apple
OpenGL Render     : Apple M2 Max
OpenGL Version    : 4.1 Metal - 89.3
`;

/** Plugins write lines of their own, without a time. */
const FLIGHT = [
  'I/SCN: DSF load time: 847978 for file Custom Scenery/zOrtho/+52+013.dsf (842 tris)',
  'W/RLP: Runloop is backed up',
  "E/SCN: Failed to find resource 'opensceneryx/objects/cars/9.obj', referenced from 'EDDB/'.",
  'I/WXR: Downloaded metar for 18:00Z',
  'E/NET: Failed to resolve host',
  'I/TEX: Target scale moved to 1',
];
const PLUGIN_LINE = 'BetterPushback[xplane.c:612]: WARN: no route for this aircraft';

const CRASH_ID = '3f1c0e52-8d2e-4a8e-9a6f-0c2b7d9e4f11';
const crash = (cause: string) => [`--=={This application has crashed${cause}}==--`, CRASH_ID, ''];

interface SampleLog {
  heading: string;
  /** Lines of flight between the heading and the end. */
  lines: number;
  end: string[];
}

/** Logs as X-Plane leaves them behind, each of a run that ended in another way. */
export const SAMPLE_LOGS = {
  clean: {
    heading: WINDOWS_HEADING,
    lines: 400,
    end: ['0:41:06.020 I/SYS: Saving preferences', 'X-Plane has shut down.', ''],
  },
  pluginCrash: { heading: WINDOWS_HEADING, lines: 400, end: crash(' because of the plugin: SAM') },
  crash: { heading: WINDOWS_HEADING, lines: 400, end: crash('!') },
  outOfMemory: {
    heading: WINDOWS_HEADING,
    lines: 400,
    end: [
      '0:52:18.442 E/MEM: Physical memory usage: 31.8 of 31.9 GB',
      '0:52:18.900 E/SYS: THREAD FATAL ASSERT: X-Plane is out of memory',
      ...crash('!'),
    ],
  },
  mac: { heading: MAC_HEADING, lines: 400, end: crash(' because of the plugin: FlyWithLua') },
  /** A long evening with much to tell: 50 MB. */
  huge: { heading: WINDOWS_HEADING, lines: 825_000, end: crash(' because of the plugin: SAM') },
} satisfies Record<string, SampleLog>;

export type SampleLogName = keyof typeof SAMPLE_LOGS;

export function sampleLog(name: SampleLogName): string {
  const { heading, lines, end } = SAMPLE_LOGS[name];
  const flight = Array.from({ length: lines }, (_, index) =>
    index % 50 === 7 ? PLUGIN_LINE : `${clock(index)} ${FLIGHT[index % FLIGHT.length]}`,
  );
  return [heading, ...flight, ...end].join('\n');
}

/** As X-Plane writes the time since its start, four lines a second. */
function clock(index: number): string {
  const seconds = index / 4;
  const minutes = Math.floor(seconds / 60);
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  const ofMinute = (seconds % 60).toFixed(3).padStart(6, '0');
  return `${Math.floor(minutes / 60)}:${twoDigits(minutes % 60)}:${ofMinute}`;
}
