import type { UnknownAction } from "@reduxjs/toolkit";
import { expect, it } from "vitest";
import { decode } from "@/nodes/alarm/alarm-decoder";
import { testAlarm } from "@/nodes/alarm/test-alarm";
import { setSecurityState } from "./actions";
import { initialState, security } from "./reducer";
import * as actions from "./settings-actions";

const alarm = decode(testAlarm(), []);
const after = (...steps: UnknownAction[]) => {
  const { securityState } = [setSecurityState(alarm), ...steps].reduce(security, initialState);
  const { armingGracePeriod, numberOfTriggersToAlarm, triggers } = securityState ?? {};
  return [armingGracePeriod, numberOfTriggersToAlarm?.away, triggers?.away];
};
const twoSteps = actions.setNumberOfTriggersToAlarm({ isEnabled: true, mode: "away" });
const longer = actions.setArmingGracePeriod({ gracePeriod: 60 });

it.each<[string, UnknownAction[], unknown[]]>([
  ["shows changes at once", [twoSteps, longer], [60, 2, []]],
  ["takes back a refused one alone", [twoSteps, longer, actions.undoSetArmingGracePeriod()], [30, 2, []]],
  [
    "believes the home, whatever is taken back later",
    [
      longer,
      setSecurityState(alarm && { ...alarm, armingGracePeriod: 90 }),
      actions.undoSetArmingGracePeriod(),
    ],
    [90, undefined, []],
  ],
  [
    "keeps each device once",
    [
      actions.securityTriggerAdded({ id: "door", mode: "away" }),
      actions.securityTriggerAdded({ id: "door", mode: "away" }),
      actions.securityTriggerAdded({ id: "door", mode: "sos" }),
    ],
    [30, undefined, ["door"]],
  ],
])("%s", (_, steps, expected) => {
  expect(after(...steps)).toEqual(expected);
});
