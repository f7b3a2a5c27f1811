/*
 * Turns guidance state into translated text for the pilot: one function words the instruction, the
 * other the distance that goes with it, and both work only from their arguments.
 */
import type { UnitFormatters } from '@app/units/unitFormatters';
import { metresToFeet } from '@common/geo/lengths';
import type { TFunction } from 'i18next';
import type { GuidanceEvent } from './guidanceEvents';
import type { NextInstruction } from './guidanceView';

export type GuidanceStatus = GuidanceEvent | 'offRoute' | 'arrived';

export function guidanceInstructionText(status: GuidanceStatus, t: TFunction): string {
  // These two statuses are themselves the last part of their translation keys.
  if (typeof status === 'string') return t(`taxiGuidance.${status}`);
  switch (status.kind) {
    case 'turn': {
      const { turn, name } = status;
      // The turn's value is part of the key, so renaming one breaks its lookup: `bearLeft` onto A
      // reads `taxiGuidance.bearLeftOnto`, and with an empty name `taxiGuidance.bearLeft`.
      return name ? t(`taxiGuidance.${turn}Onto`, { name }) : t(`taxiGuidance.${turn}`);
    }
    case 'cross':
      return t('taxiGuidance.crossRunway', { runway: status.runway });
    case 'enter':
      return t('taxiGuidance.enterRunway', { runway: status.runway });
    case 'holdShort':
      return status.runway
        ? t('taxiGuidance.holdShortRunway', { runway: status.runway })
        : t('taxiGuidance.holdShort');
    case 'arrive':
      return status.name
        ? t('taxiGuidance.arriveStand', { name: status.name })
        : t('taxiGuidance.arrive');
  }
}

/** Null where no distance is worth telling. */
export function guidanceDistanceText(
  { event, distance, now }: NextInstruction,
  t: TFunction,
  { shortDistance }: Pick<UnitFormatters, 'shortDistance'>,
): string | null {
  // The instruction says that the pilot is to hold.
  if (now) return event.kind === 'holdShort' ? null : t('taxiGuidance.now');
  // `shortDistance` is handed feet, while `distance` is in metres.
  return distance > 0 ? shortDistance(metresToFeet(distance)) : null;
}
