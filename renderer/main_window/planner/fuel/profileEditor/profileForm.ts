/*
 * Translates between a stored profile, which is kept in pounds, knots and feet per minute, and the
 * texts that the pilot sees in the display units. One function fills the form and the other reads
 * it back, and both must be given the same units for the figures to keep their meaning. Reading
 * checks the type first and then the figures, and gives either a whole profile or one error. What
 * the form has no field for travels past it in the base profile.
 */
import { formatAmount, parseAmount } from '@app/units/amounts';
import {
  convertSpeed,
  convertVerticalSpeed,
  convertWeight,
  speedToKnots,
  verticalSpeedToFpm,
  weightToLbs,
} from '@app/units/convert';
import type { UnitSettings } from '@app/units/unitSettings';
import {
  type AircraftPerformanceProfile,
  type FuelType,
  type StageFigures,
  typeDesignator,
  type VerticalStageFigures,
} from '../../performance/performanceProfile';

/** The aircraft type that a performance profile is edited for; an empty type is still to be named. */
export interface ProfileEditorTarget {
  aircraftType: string;
  name: string;
  /**
   * Used only when there is no profile to start from. Null leaves the field empty.
   */
  usableFuelLbs: number | null;
  fuelType?: FuelType;
}

export const PROFILE_STAGES = ['climb', 'cruise', 'descent'] as const;
export type ProfileStage = (typeof PROFILE_STAGES)[number];

export interface StageForm {
  speed: string;
  /** Empty in the cruise. */
  verticalSpeed: string;
  fuelFlow: string;
}

/** A profile as the pilot types it: every figure a text in the units of the display. */
export interface ProfileForm extends Record<ProfileStage, StageForm> {
  aircraftType: string;
  name: string;
  fuelType: FuelType;
  usableFuel: string;
  taxiFuel: string;
}

export type ProfileUnits = Pick<UnitSettings, 'weight' | 'speed' | 'verticalSpeed'>;

export type ProfileFormReading =
  | { profile: AircraftPerformanceProfile; error: null }
  | { profile: null; error: 'type' | 'figures' };

/**
 * Tested after typeDesignator has normalised the text: "C172" passes, "C" is too short and "C172S"
 * too long.
 */
const TYPE_DESIGNATOR = /^[A-Z0-9]{2,4}$/;
const EMPTY_STAGE: StageForm = { speed: '', verticalSpeed: '', fuelFlow: '' };

/**
 * A given profile supplies everything and the target is not looked at. Without one, the target
 * supplies the type, the name and the fuel, and the stages stay empty, so that the form cannot be
 * saved before they are filled in.
 */
export function profileFormFromProfile(
  profile: AircraftPerformanceProfile | null,
  target: ProfileEditorTarget,
  units: ProfileUnits,
): ProfileForm {
  // Serves the fuel flows as well, since they are the same weight per hour.
  const weight = (lbs: number) => figureText(convertWeight(lbs, units.weight));
  if (!profile) {
    return {
      aircraftType: target.aircraftType,
      name: target.name,
      fuelType: target.fuelType ?? 'avgas',
      usableFuel: weight(target.usableFuelLbs ?? 0),
      taxiFuel: '',
      climb: EMPTY_STAGE,
      cruise: EMPTY_STAGE,
      descent: EMPTY_STAGE,
    };
  }
  const stage = ({ speedKt, fuelFlowLbsPerHour }: StageFigures): StageForm => ({
    speed: figureText(convertSpeed(speedKt, units.speed)),
    verticalSpeed: '',
    fuelFlow: weight(fuelFlowLbsPerHour),
  });
  // A whole number of metres a second would be 200 feet a minute coarse.
  const decimals = units.verticalSpeed === 'ms' ? 1 : 0;
  // Adds the vertical speed that the cruise lacks. In metres a second it keeps one decimal, such
  // as "8.2", and in other units none.
  const verticalStage = (figures: VerticalStageFigures): StageForm => ({
    ...stage(figures),
    verticalSpeed: figureText(
      convertVerticalSpeed(figures.verticalSpeedFpm, units.verticalSpeed),
      decimals,
    ),
  });
  return {
    aircraftType: profile.aircraftType,
    name: profile.name,
    fuelType: profile.fuelType,
    usableFuel: weight(profile.usableFuelLbs),
    taxiFuel: weight(profile.taxiFuelLbs),
    climb: verticalStage(profile.climb),
    cruise: stage(profile.cruise),
    descent: verticalStage(profile.descent),
  };
}

/**
 * Zero becomes an empty text, so a figure that is not known looks like one still to be typed. An
 * empty fuel amount is read back as 0, which closes the circle.
 */
const figureText = (value: number, decimals = 0): string =>
  value > 0 ? formatAmount(value, decimals) : '';

/** What the form leaves out comes from the base, the profile that the form began with. */
export function profileFromForm(
  form: ProfileForm,
  units: ProfileUnits,
  base: AircraftPerformanceProfile | null,
): ProfileFormReading {
  const aircraftType = typeDesignator(form.aircraftType);
  if (!TYPE_DESIGNATOR.test(aircraftType)) return { profile: null, error: 'type' };

  // The figures that a profile cannot do without. The vertical speed of the cruise is left out
  // because it is empty by design, and usable and taxi fuel because they may be empty.
  const figures = [
    form.climb.speed,
    form.climb.verticalSpeed,
    form.climb.fuelFlow,
    form.cruise.speed,
    form.cruise.fuelFlow,
    form.descent.speed,
    form.descent.verticalSpeed,
    form.descent.fuelFlow,
  ];
  // Refuses 0 along with empty and unreadable text, as all of them are falsy here.
  if (figures.some((text) => !parseAmount(text))) return { profile: null, error: 'figures' };

  // The fallback to 0 matters for usable and taxi fuel, which were not checked above. An
  // unreadable amount would become 0 too, so the dialog looks for such text before it calls.
  const weight = (text: string) => weightToLbs(parseAmount(text) ?? 0, units.weight);
  const stage = ({ speed, fuelFlow }: StageForm): StageFigures => ({
    speedKt: speedToKnots(parseAmount(speed) ?? 0, units.speed),
    fuelFlowLbsPerHour: weight(fuelFlow),
  });
  const verticalStage = (texts: StageForm): VerticalStageFigures => ({
    ...stage(texts),
    verticalSpeedFpm: verticalSpeedToFpm(
      parseAmount(texts.verticalSpeed) ?? 0,
      units.verticalSpeed,
    ),
  });
  // The base is spread first, so that the form wins wherever it has a field. An extra fuel of 300
  // in the base therefore survives an edit, while the taxi fuel is what the form says.
  return {
    profile: {
      ...(base ?? NO_BASE),
      name: form.name.trim() || aircraftType,
      aircraftType,
      fuelType: form.fuelType,
      usableFuelLbs: weight(form.usableFuel),
      taxiFuelLbs: weight(form.taxiFuel),
      climb: verticalStage(form.climb),
      cruise: stage(form.cruise),
      descent: verticalStage(form.descent),
    },
    error: null,
  };
}

/**
 * Fills the fields that the form does not ask for when a profile is made from nothing.
 */
const NO_BASE = {
  description: '',
  fuelAsVolume: false,
  reserveFuelLbs: 0,
  extraFuelLbs: 0,
  contingencyPercent: 0,
  minRunwayLengthFt: 0,
  runwayType: 'HARD',
  alternate: { speedKt: 0, fuelFlowLbsPerHour: 0 },
} as const;
