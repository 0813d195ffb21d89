import { createReducer } from "@reduxjs/toolkit";
import { Set as ImmutableSet } from "immutable";
import { flag, listOf, record, text, word } from "@/api/shapes";
import { typeNames } from "@/nodes/profile";
import type { RootState } from "@/state/root-reducer";

/**
 * Earlier versions noted on the phone for which valves the user had heard how a calibration has ended. Nothing changes
 * that any more: it only moves to the account.
 */
interface TrvCalibrationFlags {
  calibrationCompleteSeen: ImmutableSet<string>;
  calibrationIncompleteSeen: ImmutableSet<string>;
}

export const initialState: TrvCalibrationFlags = {
  calibrationCompleteSeen: ImmutableSet(),
  calibrationIncompleteSeen: ImmutableSet(),
};

export const trvCalibrationFlags = createReducer(initialState, () => undefined);

export const getTrvCalibrationFlagsState = (state: Partial<RootState>) =>
  state.trvCalibrationFlags ?? initialState;

const device = record(
  { id: text, type: word<string>() },
  { state: record({}, { hasSeenCalibrationCompleteScreen: flag, hasSeenCalibrationIncompleteScreen: flag }) },
);
const storedDevices = record({ devices: record({ deviceItems: listOf(device) }) });

/** The first versions had the flags among the devices. */
const readOldestFlags = (storedState: unknown) =>
  (storedDevices(storedState)?.devices.deviceItems ?? [])
    .filter(({ type }) => type === typeNames.TRV)
    .map(({ id, state }) => ({
      id,
      hasSeenComplete: state?.hasSeenCalibrationCompleteScreen === true,
      hasSeenIncomplete: state?.hasSeenCalibrationIncompleteScreen === true,
    }));

export const hasSeenAnyCalibrationScreens = (storedState: unknown): boolean =>
  readOldestFlags(storedState).some((valve) => valve.hasSeenComplete || valve.hasSeenIncomplete);

/** The flags with those that still stand among the devices of an old snapshot. */
export function withOldestFlags(flags: TrvCalibrationFlags, storedState: unknown): TrvCalibrationFlags {
  if (!hasSeenAnyCalibrationScreens(storedState)) return flags;
  const valves = readOldestFlags(storedState);
  const idsOf = (name: "hasSeenComplete" | "hasSeenIncomplete") =>
    valves.filter((valve) => valve[name]).map(({ id }) => id);
  return {
    calibrationCompleteSeen: flags.calibrationCompleteSeen.union(idsOf("hasSeenComplete")),
    calibrationIncompleteSeen: flags.calibrationIncompleteSeen.union(idsOf("hasSeenIncomplete")),
  };
}
