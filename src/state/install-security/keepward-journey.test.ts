/*
 * Runs the journey's chart against a store built for one home, and checks where each event leads
 * and which named actions it sets off. A test describes the home, starts at a page of its choice,
 * sends events, and reads the page and the recorded actions. The last test needs no run: it checks
 * the choice of the hub event by itself.
 */
import { expect, it } from "vitest";
import type { DeviceItem } from "@/nodes/types";
import { mfaChanged } from "@/state/application/actions";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { Run } from "@/state/journeys/run-chart";
import { homeTells } from "@/state/nodes/test-items";
import { type RootState, rootReducer } from "@/state/root-reducer";
import { getHubEvent, type KeepwardState, openKeepwardJourney } from "./keepward-journey";

/**
 * What is left out takes storeOf's defaults: no second factor, the account restrictions in force,
 * and a TAVIK2 hub that is online and can run an alarm.
 */
interface Home {
  isSecure?: boolean;
  needsNoSecurity?: boolean;
  hub?: { online?: boolean; capabilities?: string[] };
}

/**
 * The hub's own values are spread last, so { capabilities: [] } takes SECURITY_LITE away but
 * leaves the model and online as they are. The state comes from real actions put through the root
 * reducer one after another, so the selectors read it as they would in the app.
 */
function storeOf({ isSecure = false, needsNoSecurity = false, hub }: Home) {
  const props = { model: "TAVIK2", online: true, capabilities: ["SECURITY_LITE"], ...hub };
  const devices = [{ id: "hub", type: "hub", sortOrder: 0, props, state: {} }] as unknown as DeviceItem[];
  return [
    receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "" }] } }),
    ...homeTells({ devices }),
    receiveFeatureFlags({ DisableUIMFARestrictions: needsNoSecurity }),
    mfaChanged(isSecure),
  ].reduce<RootState>(rootReducer, rootReducer(undefined, { type: "" }));
}

/** Runs the journey, and answers the names of its actions with how it stands. */
function follow(home: Home, initial?: KeepwardState) {
  // Filled in the order in which the actions run. A name that isn't in the list below, such as
  // setLocation, leaves no trace in it.
  const done: string[] = [];
  const chart = openKeepwardJourney(initial);
  const names = ["selectNewDevice", "troubleshootHubOffline", "GO_TO_MFA", "RETRY_MFA", "cancelInstallation"];
  const actions = Object.fromEntries(names.map((name) => [name, () => void done.push(name)]));
  const state = storeOf(home);
  // The state is fixed for the whole run: events move the chart but never change the store. The
  // context's dispatch stays null, so entering INTRO tracks no view.
  const run = new Run({ ...chart, context: { ...chart.context, getState: () => state } }, { actions });
  run.start();
  // The page is read anew at each call, so now() can be asked again after every event.
  return { run, done, now: () => run.getState().name };
}

it.each<[string, Home, string]>([
  ["has no second factor", {}, "SECURE_ACCOUNT"],
  ["has one", { isSecure: true }, "PRO_INSTALL_QUESTION"],
  ["needs none", { needsNoSecurity: true }, "PRO_INSTALL_QUESTION"],
])("asks for the account's security first if it %s", (_, home, next) => {
  const { run, now } = follow(home);
  expect(now()).toBe("LOCATION_CHECK");
  run.send("PRO_INSTALL_QUESTION", { location: "1 High Street?" });
  expect(now()).toBe(next);
});

// Entering SECURE_FAILURE switches isSecuring off and RETRY switches it on, hence true at the
// first check. The second SECURE_FAILURE doesn't change the page; it just switches the flag off
// again.
it("stays with the failure until another try succeeds", () => {
  const { run, now, done } = follow({}, "SECURE_ACCOUNT");
  for (const event of ["GO_TO_MFA", "SECURE_FAILURE", "RETRY"]) run.send(event);
  expect([now(), run.getState().context.isSecuring]).toEqual(["SECURE_FAILURE", true]);
  run.send("SECURE_FAILURE");
  expect([now(), run.getState().context.isSecuring]).toEqual(["SECURE_FAILURE", false]);
  run.send("RETRY");
  run.send("SECURE_SUCCESS");
  expect(now()).toBe("SECURE_SUCCESS");
  expect(done).toEqual(["GO_TO_MFA", "RETRY_MFA", "RETRY_MFA"]);
});

// The empty list of capabilities makes the guard before DEVICES_LIST send the user to
// FIRMWARE_FAIL instead.
it("offers no devices for an alarm that the hub can't run", () => {
  const { run, now } = follow({ hub: { capabilities: [] } }, "INSTALL_MYSELF_INTRO");
  run.send("DEVICES_LIST");
  expect(now()).toBe("FIRMWARE_FAIL");
  run.send("BACK");
  expect(now()).toBe("INSTALL_MYSELF_INTRO");
});

it.each([
  [true, "selectNewDevice"],
  [false, "troubleshootHubOffline"],
])("leads from a device to what can be done about it while the hub is online: %s", (online, action) => {
  const { run, now, done } = follow({ hub: { online } }, "DEVICES_LIST");
  run.send("SELECT_DEVICE", { journeyType: "siren" });
  // Comparing the whole list also shows that the page hasn't changed and that no other recorded
  // action ran.
  expect([now(), ...done]).toEqual(["DEVICES_LIST", action]);
});

it("leads back to where each page is reached from, and out of the first one", () => {
  const { run, now, done } = follow({ isSecure: true }, "EXISTING_DEVICE");
  const way: string[] = [];
  for (let step = 0; step < 5; step += 1) {
    run.send("BACK");
    way.push(now());
  }
  // LOCATION_CHECK stands twice because the fifth BACK moves nowhere: it runs cancelInstallation.
  expect(way).toEqual([
    "DEVICES_LIST",
    "INSTALL_MYSELF_INTRO",
    "PRO_INSTALL_QUESTION",
    "LOCATION_CHECK",
    "LOCATION_CHECK",
  ]);
  expect(done).toEqual(["cancelInstallation"]);
});

// Without a model, getHubEvent falls back to a fresh installation of the chosen hub.
it.each([
  ["QUENTA", "TAVIK1", "MIGRATE_TAVIK_1_TO_QUENTA"],
  ["QUENTA", "TAVIK2", "MIGRATE_TAVIK_2_TO_QUENTA"],
  ["QUENTA", undefined, "INSTALL_QUENTA"],
  ["TAVIK2", "TAVIK1", "MIGRATE_TAVIK_1_TO_TAVIK_2"],
  ["TAVIK2", undefined, "INSTALL_HUB"],
] as const)("gets a %s for a home with %s by %s", (choice, model, event) => {
  expect(getHubEvent(choice, model)).toBe(event);
});
