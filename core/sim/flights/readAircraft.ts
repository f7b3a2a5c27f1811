import type { AircraftHint } from '@common/sim/flights';
import type { DatarefValue } from '@common/sim/simActions';

type GetDataref = (name: string) => Promise<DatarefValue | null>;

/** Asks the simulator which aircraft is loaded; null when it names none. */
export async function readAircraft(getDataref: GetDataref): Promise<AircraftHint | null> {
  const [icao, name, liveryPath] = await Promise.all(
    ['acf_ICAO', 'acf_ui_name', 'acf_livery_path'].map(async (dataref) =>
      readText(await getDataref(`sim/aircraft/view/${dataref}`)),
    ),
  );
  if (!icao && !name) return null;
  const livery = liveryPath?.split(/[\\/]/).findLast((part) => part !== '');
  return { icao: icao ?? null, name: name ?? null, livery: livery ?? null };
}

/** Texts come as base64 or as a list of their bytes, both with zeros up to the dataref's length. */
function readText(value: DatarefValue | null): string | null {
  if (value === null || typeof value === 'number') return null;
  const text =
    typeof value === 'string'
      ? Buffer.from(value, 'base64').toString('utf8')
      : Buffer.from(value).toString('latin1');
  const [filled = ''] = text.split('\0');
  return filled.trim() || null;
}
