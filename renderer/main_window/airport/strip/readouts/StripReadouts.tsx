/*
 * Turns the pilot's settings and the simulator's latest state into a row of cells. For each chosen
 * readout, STRIP_VALUES builds the texts, useWheelCommands supplies the knob, and StripValueCell
 * shows both. The attitude goes its own way, since it is a drawing and not a text.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useUnits } from '@app/units/useUnits';
import { useTranslation } from 'react-i18next';
import { swapCom1, useWheelCommands } from '../controls/useWheelCommands';
import { AttitudeIndicator } from './AttitudeIndicator';
import { StripDivider } from './StripDivider';
import { StripValueCell } from './StripValueCell';
import { STRIP_VALUES } from './stripValues';

/** The readouts that the pilot has chosen, in the pilot's order. */
export function StripReadouts() {
  const { t } = useTranslation();
  const formatters = useUnits();
  const units = useSettingsStore((settings) => settings.map.units);
  const { fields, order, wheelAdjust } = useSettingsStore((settings) => settings.flightStrip);
  // Before the first state arrives an empty one stands in, so the formatters write their dashes.
  const state = useXPlaneStateStore((store) => store.state) ?? {};
  const knobOf = useWheelCommands({ isOn: wheelAdjust, showsTargets: fields.targets });

  return order
    .filter((id) => fields[id])
    .map((id) => {
      if (id === 'attitude') return <Attitude key={id} pitch={state.pitch} roll={state.roll} />;
      // The target is taken out of the rest so that it can be held back when the pilot has
      // switched targets off.
      const { target, ...value } = STRIP_VALUES[id]({ state, units, formatters, t });
      const onTurn = knobOf(id);
      const isRadio = id === 'com1';
      return (
        <StripDivider key={id}>
          <StripValueCell
            {...value}
            target={fields.targets ? target : null}
            showsDetails={fields.details}
            onTurn={onTurn}
            onActivate={isRadio && onTurn ? swapCom1 : undefined}
            hint={t(isRadio ? 'flightStrip.scrollToTune' : 'flightStrip.scrollToAdjust')}
          />
        </StripDivider>
      );
    });
}

/**
 * NaN as the default lets one check cover both a missing and an unusable reading. Returning null
 * here also leaves out the divider, so no empty box with a border remains.
 */
function Attitude({ pitch = Number.NaN, roll = Number.NaN }: { pitch?: number; roll?: number }) {
  if (Number.isNaN(pitch) || Number.isNaN(roll)) return null;
  return (
    <StripDivider className="@max-[42.5rem]:hidden">
      <AttitudeIndicator pitch={pitch} roll={roll} />
    </StripDivider>
  );
}
