import { rendererLogger } from '@app/logging/rendererLogger';
import type { FlightStripReadout } from '@app/stores/settings/flightStripReadouts';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { useCallback, useEffect, useState } from 'react';
import {
  COM1_SWAP,
  type CommandProfile,
  detectCommandProfile,
  isAdjustable,
  stripCommandFor,
} from './stripCommands';

/** Turns a knob by one step: up for a positive direction. */
export type TurnKnob = (direction: number, isCoarse: boolean) => void;

interface WheelCommandOptions {
  isOn: boolean;
  /** A knob whose target is hidden would be turned blindly. */
  showsTargets: boolean;
}

/** Answers what the wheel does over a readout; undefined where it does nothing. */
export function useWheelCommands({ isOn, showsTargets }: WheelCommandOptions) {
  const isConnected = useXPlaneStateStore((store) => store.connected);
  const profile = useCommandProfile(isOn && isConnected);

  return useCallback(
    (readout: FlightStripReadout): TurnKnob | undefined => {
      if (!isOn || !isConnected || !isAdjustable(readout)) return undefined;
      if (!showsTargets && readout !== 'com1' && readout !== 'qnh') return undefined;
      return (direction, isCoarse) =>
        activate(stripCommandFor(readout, direction, isCoarse, profile));
    },
    [isOn, isConnected, showsTargets, profile],
  );
}

export const swapCom1 = (): void => activate(COM1_SWAP);

/** Nobody waits for the answer: the value on the strip shows whether the knob has turned. */
function activate(command: string): void {
  const warn = (reason: unknown) => rendererLogger.flight.warn(`Command ${command}`, reason);
  xplaneServiceAPI
    .activateCommand(command, 0)
    .then((result) => {
      if (!result.success) warn(result.error);
    })
    .catch(warn);
}

function useCommandProfile(isWanted: boolean): CommandProfile | null {
  const icaoType = useXPlaneStateStore(({ state }) => state?.icaoType ?? '');
  const aircraftName = useXPlaneStateStore(({ state }) => state?.aircraftName ?? '');
  const aircraftKey = isWanted && icaoType ? `${icaoType}|${aircraftName}` : '';
  const [detected, setDetected] = useState<{ key: string; profile: CommandProfile | null }>();

  useEffect(() => {
    if (!aircraftKey) return;
    let isCurrent = true;
    const commandExists = (name: string) => xplaneServiceAPI.commandExists(name).catch(() => false);
    void detectCommandProfile({ icaoType, aircraftName }, commandExists).then((profile) => {
      if (isCurrent) setDetected({ key: aircraftKey, profile });
    });
    return () => {
      isCurrent = false;
    };
  }, [aircraftKey, icaoType, aircraftName]);

  return detected?.key === aircraftKey ? detected.profile : null;
}
