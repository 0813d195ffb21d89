import { beforeEach, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { testAlarm } from "@/nodes/alarm/test-alarm";
import { awayModeConfiguration } from "@/nodes/features";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { updateTypes } from "@/nodes/types";
import { commit } from "./commit";
import { changeNodes } from "./nodes-api";
import { openTestHome, type TestStore } from "./test-store";

const LIST = "away_mode_configuration_v1.triggeringDevices";

let store: TestStore;
let held: string[];
beforeEach(async () => {
  held = ["door"];
  store = await openTestHome([testAlarm([], { [LIST]: held })]);
  store.setChannel(true);
  store.platform.readNodes.mockImplementation(async () =>
    Response.json({ nodes: [testAlarm([], { [LIST]: held })] }),
  );
  vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 100 });
});

const change = (value: string[]) =>
  store.dispatch(
    commit([
      {
        type: updateTypes.NODE_UPDATE,
        payload: {
          id: "alarm",
          updates: [
            { featureName: awayModeConfiguration.featureName, attribute: "triggeringDevices", value },
          ],
        },
      },
    ]),
  );
/** The alarm reports what it holds from now on. */
const report = (value: string[]) => {
  held = value;
  const news = reported({ [LIST]: value }, Date.now());
  store.dispatch(changeNodes("home", ["alarm"], (node) => withReports(node, news)));
};
const sent = () =>
  vi.mocked(sendNodeUpdate).mock.calls.flatMap(([, updates]) => updates.map(({ value }) => value));

it.each([
  {
    what: "makes a change again that somebody has written over who hadn't seen it",
    reports: ["door window", "door hall"],
    again: [["door", "hall", "window"]],
  },
  {
    what: "leaves a change as it is that somebody has taken back who has seen it",
    reports: ["door window", "door"],
    again: [],
  },
  {
    what: "leaves a change that is in force as it is beside a later one",
    reports: ["door window", "hall window"],
    again: [],
  },
])("$what", async ({ reports, again }) => {
  await change(["door", "window"]);
  for (const ids of reports) report(ids.split(" "));
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent()).toEqual([["door", "window"], ...again]);
});

it("makes no change again that the user has taken back since", async () => {
  await change(["door", "window"]);
  report(["door", "window"]);
  await change(["door"]);
  report(["door", "hall"]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent()).toEqual([["door", "window"], ["door"]]);
});

it("makes no change again that the user is just taking back", async () => {
  await change(["door", "window"]);
  report(["door", "hall", "window"]);
  let answer = () => {};
  vi.mocked(sendNodeUpdate).mockImplementationOnce(
    () => new Promise((resolve) => (answer = () => resolve(undefined as never))),
  );
  const removal = change(["door", "hall"]);
  await vi.advanceTimersByTimeAsync(500);
  // The home has taken it, and its answer takes long.
  report(["door", "hall"]);
  await vi.advanceTimersByTimeAsync(3000);
  answer();
  await removal;
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent()).toEqual([
    ["door", "window"],
    ["door", "hall"],
  ]);
});

it("makes no change again that somebody had taken back before the user's next one", async () => {
  await change(["door", "window"]);
  report(["door", "window"]);
  report(["door"]);
  await change(["door", "hall"]);
  report(["door", "hall"]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent()).toEqual([
    ["door", "window"],
    ["door", "hall"],
  ]);
});

it("makes no change again that somebody has taken back after the user's next one", async () => {
  await change(["door", "window"]);
  report(["door", "window"]);
  await change(["door", "hall", "window"]);
  report(["door", "hall", "window"]);
  report(["door", "hall"]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent()).toEqual([
    ["door", "window"],
    ["door", "hall", "window"],
  ]);
});

it("makes a change again that was written over before the user's next one", async () => {
  await change(["door", "window"]);
  report(["cellar", "door"]);
  await change(["cellar", "door", "hall"]);
  report(["cellar", "door", "hall"]);
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent().at(-1)).toEqual(["cellar", "door", "hall", "window"]);
});
