import type { UnknownAction } from "@reduxjs/toolkit";
import { runSaga, stdChannel } from "redux-saga";
import { beforeEach, expect, it, vi } from "vitest";
import { receiveAppSettings, setAppSettings } from "@/state/app-settings/actions";
import { rootReducer } from "@/state/root-reducer";
import {
  batchSetSeenTrvCalibrationComplete,
  batchSetSeenTrvCalibrationIncomplete,
} from "@/state/valves/actions";
import { TRV_CALIBRATION_COMPLETE_SEEN } from "@/state/valves/constants";
import valveFlagsSagas from "@/state/valves/home-watcher";
import { buildSeenKey } from "@/state/valves/selectors";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { homePart } from "./home-part";

beforeEach(async () => {
  await PersistenceManager.open();
  PersistenceManager.clearAllStorage();
});

/** Starts the app on a phone with what an earlier version has left, and tells what it asks for. */
function launch(settings: Record<string, unknown>) {
  const initial = rootReducer(undefined, setAppSettings(settings));
  const state = { ...initial, ...homePart.restore().slices, appSettings: initial.appSettings };
  const dispatch = vi.fn((_: UnknownAction) => undefined);
  const channel = stdChannel<UnknownAction>();
  for (const watcher of valveFlagsSagas) runSaga({ channel, dispatch, getState: () => state }, watcher);
  expect(dispatch).not.toHaveBeenCalled();
  channel.put(receiveAppSettings({}));
  return dispatch.mock.calls.map(([{ type, payload }]) => ({ type, payload }));
}

const setOf = (...data: string[]) => ({ __serializedType__: "ImmutableSet", data });

it("moves to the account once what earlier versions noted on the phone of calibrations", () => {
  const items = [
    { id: "oldest", type: "trv", state: { hasSeenCalibrationCompleteScreen: true } },
    { id: "unseen", type: "trv", state: {} },
    { id: "hub", type: "hub", state: { hasSeenCalibrationCompleteScreen: true } },
  ];
  const flags = { calibrationCompleteSeen: setOf("old", "known"), calibrationIncompleteSeen: setOf("old") };
  const stored = {
    devices: JSON.stringify({ deviceItems: items }),
    trvCalibrationFlags: JSON.stringify(flags),
  };
  PersistenceManager.instanceOf(StorageInstanceId.SNAPSHOT).set("persist:root", JSON.stringify(stored));
  const settings = { [TRV_CALIBRATION_COMPLETE_SEEN]: { [buildSeenKey("known")]: true } };
  expect(launch(settings)).toEqual([
    batchSetSeenTrvCalibrationIncomplete({ ids: ["old"] }),
    batchSetSeenTrvCalibrationComplete({ ids: ["old", "oldest"] }),
  ]);
  expect(launch({})).toEqual([]);
});

it("has nothing to move on a phone without them", () => {
  expect(launch({})).toEqual([]);
});
