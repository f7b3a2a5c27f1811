import type { PayloadStation, ScannedAircraft } from '@common/sim/scannedAircraft';
import type { AcfProperties } from './acfProperties';

/** X-Plane counts nine tanks and nine payload stations, used or not. */
const SLOTS = Array.from({ length: 9 }, (_, slot) => slot);

interface Tank {
  slot: number;
  name: string;
  ratio: number;
}

type TankLists = Pick<ScannedAircraft, 'tankNames' | 'tankRatios' | 'tankIndices'>;

/** Makers name their tanks in one of three ways; the first that yields any holds. */
export function readTanks({ text, decimal }: AcfProperties): TankLists {
  const maxFuel = decimal('acf/_m_fuel_max_tot');
  const ratioOf = (slot: number) => decimal(`acf/_tank_rat/${slot}`);
  // This list begins with 1.
  const pointOf = (slot: number) => `_cgpt/${slot + 1}`;

  const named = SLOTS.flatMap((slot): Tank[] => {
    const name = text(`acf/_tank_name/${slot}`);
    return name ? [{ slot, name, ratio: ratioOf(slot) }] : [];
  });
  if (named.length > 0 || maxFuel <= 0) return listTanks(named);

  const shared = SLOTS.filter((slot) => ratioOf(slot) > 0).map((slot) => ({
    slot,
    name: text(`${pointOf(slot)}/_name`) ?? `Tank ${slot + 1}`,
    ratio: ratioOf(slot),
  }));
  if (shared.length > 0) return listTanks(shared);

  const weighed = SLOTS.flatMap((slot): Tank[] => {
    const name = text(`${pointOf(slot)}/_name`);
    const weight = decimal(`${pointOf(slot)}/_w_max`);
    return name && weight > 0 ? [{ slot, name, ratio: weight / maxFuel }] : [];
  });
  return listTanks(weighed);
}

const listTanks = (tanks: Tank[]): TankLists => ({
  tankNames: tanks.map(({ name }) => name),
  tankRatios: tanks.map(({ ratio }) => ratio),
  tankIndices: tanks.map(({ slot }) => slot),
});

/** Without stations of its own, the aircraft has one for whatever it can carry beside full tanks. */
export function readPayloadStations({ text, decimal }: AcfProperties): PayloadStation[] {
  const stations = SLOTS.flatMap((slot) => {
    const name = text(`acf/_fixed_name/${slot}`);
    const maxWeight = decimal(`acf/_fixed_max/${slot}`);
    return name && maxWeight > 0 ? [{ slot, name, maxWeight }] : [];
  });
  if (stations.length > 0) return stations;

  const maxWeight =
    decimal('acf/_m_max') - decimal('acf/_m_empty') - decimal('acf/_m_fuel_max_tot');
  return maxWeight > 0 ? [{ slot: 0, name: 'Payload', maxWeight }] : [];
}
