/*
 * Sets a COM radio of X-Plane to a frequency given as text in MHz. tuneRadio turns the text into
 * whole kHz, checks it against the air band and writes it to the dataref of that radio and slot;
 * the hook only wraps it as a mutation.
 */
import type { SimActionResult } from '@common/sim/simActions';
import { useMutation } from '@tanstack/react-query';

export type ComRadio = 'COM1' | 'COM2';
export type TuneSlot = 'active' | 'standby';

interface Tuning {
  radio: ComRadio;
  slot: TuneSlot;
  /** In MHz. */
  frequency: string;
}

const RADIOS = 'sim/cockpit2/radios/actuators';
/** What the simulator's radios hold, in kHz. */
const DATAREFS: Record<ComRadio, Record<TuneSlot, string>> = {
  COM1: {
    active: `${RADIOS}/com1_frequency_hz_833`,
    standby: `${RADIOS}/com1_standby_frequency_hz_833`,
  },
  COM2: {
    active: `${RADIOS}/com2_frequency_hz_833`,
    standby: `${RADIOS}/com2_standby_frequency_hz_833`,
  },
};
/**
 * Both ends count as tunable.
 */
const AIR_BAND_KHZ = { from: 118_000, to: 137_000 };

/** Sets a radio of the simulator to a frequency. */
export const useTuneRadio = () => useMutation({ mutationFn: tuneRadio });

export async function tuneRadio({ radio, slot, frequency }: Tuning): Promise<SimActionResult> {
  // Rounding removes what floating-point multiplication may leave beside the whole number. Text
  // that is no number gives NaN, which fails both comparisons and is refused.
  const khz = Math.round(Number.parseFloat(frequency) * 1000);
  const isTunable = khz >= AIR_BAND_KHZ.from && khz <= AIR_BAND_KHZ.to;
  if (!isTunable) return { success: false, error: 'invalid_frequency' };
  return xplaneServiceAPI.setDataref(DATAREFS[radio][slot], khz);
}
