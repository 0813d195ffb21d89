import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { ConnectionLostError } from "@/api/request";
import { HOME_MANAGE_USER_PIN } from "@/api/rights";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { typeNames } from "@/nodes/profile";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { Run } from "@/state/journeys/run-chart";
import { receivePermissions } from "@/state/permissions/actions";
import { type RootState, rootReducer } from "@/state/root-reducer";
import { existingPINSFetched } from "@/state/security/people-actions";
import { addExistingDeviceToSecurity, finishInstall, pair, reduxActions } from "./actions";
import { getCompleteDeviceMachines } from "./completions";
import {
  type DeviceJourneyProps,
  getDevicesLeft,
  machineServices,
  openDeviceJourney,
} from "./device-journey";
import { getDeviceIntroMachines } from "./intros";

type Word = string | [event: string, payload: object];

/** What the keypad's completion asks the store: the user's rights and PINs. */
function storeOf({ role = "OWNER", pins = 0 }) {
  const right = HOME_MANAGE_USER_PIN.replace("#{homeId}", "home");
  const existingPINs = Array.from({ length: pins }, () => ({ userId: "me", pin: "", name: "" }));
  return [
    receiveNodesSuccess({
      homes: { homes: [{ id: "home", name: "", type: role }] },
      userData: { user: { id: "me" } } as never,
    }),
    receivePermissions({ Version: 1, Permissions: role === "OWNER" ? [right] : [] }),
    existingPINSFetched({ existingPINs }),
  ].reduce<RootState>(rootReducer, rootReducer(undefined, { type: "" }));
}

const device = (id: string, type: string, model?: string) =>
  ({ id, type, props: { model }, state: {}, sortOrder: 0 }) as never;
const siren = device("new-siren", typeNames.SIREN);
const keypad = device("new-keypad", typeNames.KEYPAD);
const sensor = device("sensor", typeNames.CONTACT_SENSOR);
const plug = device("new-plug", typeNames.ACTIVE_PLUG);

const dispatch = vi.fn();
const lastOf = <Action>(match: (action: unknown) => action is Action) =>
  dispatch.mock.calls.map(([action]) => action).findLast(match) as Action | undefined;

let run: Run<ReturnType<typeof openDeviceJourney>["context"]>;
const state = () => run.getState();
/** The journey's state, and that of the introduction or completion that it runs. */
const page = () => {
  const { name, children } = state();
  const [child] = name === "INTRO" || name === "COMPLETION" ? Object.values(children) : [];
  return child ? `${name} ${child.state.name}` : name;
};
/** To the child, if one shows, else to the journey. */
function say(...words: Word[]) {
  for (const word of words) {
    const [type, payload] = [word].flat() as [string, object?];
    const { name, children } = state();
    const [child] = name === "INTRO" || name === "COMPLETION" ? Object.values(children) : [];
    (child?.send ?? run.send)(type, payload);
  }
}
function open(props: DeviceJourneyProps, user = {}) {
  const chart = openDeviceJourney(props);
  const getState = () => storeOf(user);
  run = new Run({ ...chart, context: { ...chart.context, dispatch, getState } }, machineServices);
  run.start();
}
/** The home tells what has joined it, or why it can't. */
const hear = (...result: [devices: unknown, error: unknown]) => {
  vi.advanceTimersByTime(5000);
  lastOf(pair.match)?.callback(result as never);
};
const saved = (error?: Error) => lastOf(finishInstall.match)?.finished?.(error);

const HALLWAY: Word = ["CHOOSE_LOCATION", { location: "Hallway" }];
const SKIP_SIREN = ["NEXT", "NEXT", "SKIP"];

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(corvelNavigate, "dismissModal").mockResolvedValue();
  vi.spyOn(corvelNavigate, "pushOrPopToRoute").mockResolvedValue();
});
afterEach(() => {
  run?.leave();
  vi.useRealTimers();
  vi.clearAllMocks();
});
const isOut = () => vi.mocked(corvelNavigate.dismissModal).mock.calls.length > 0;

it("finds a siren, saves its place and shows its light, and waits for the home before it is done", () => {
  open({ journeyType: typeNames.SIREN });
  say("NEXT", "NEXT", "NEXT", "NEXT", "NEXT", "NEXT");
  expect(page()).toBe("PAIRING");
  hear([], null);
  expect(page()).toBe("PAIRING");
  hear([device("thermostat", typeNames.THERMOSTAT_UI), siren], null);
  say("NEXT");
  expect(page()).toBe("COMPLETION SELECT_LOCATION");
  say(HALLWAY);
  expect(lastOf(finishInstall.match)).toMatchObject({ device: siren, location: "Hallway" });
  expect(lastOf(reduxActions.ADD_LIGHT_TO_DASHBOARD.match)).toMatchObject({ id: "new-siren" });
  expect([page(), state().context.isSaving]).toEqual(["DONE", true]);
  saved();
  expect([page(), state().context.isSaving]).toEqual(["DONE", false]);
  say("DASHBOARD");
  expect(corvelNavigate.pushOrPopToRoute).toHaveBeenCalledOnce();
});

it("leads back from the search to where the introduction was left, and ends the search", () => {
  open({ journeyType: typeNames.SIREN });
  say(...SKIP_SIREN, "BACK");
  expect(page()).toBe("INTRO FITTING_INTRO");
  const searches = dispatch.mock.calls.length;
  vi.advanceTimersByTime(60_000);
  expect(dispatch.mock.calls.length).toBe(searches);
  say("BACK", "BACK", "BACK");
  expect(isOut()).toBe(true);
});

it("gives up after three failures in a row, or after three minutes, and still finds what came before", () => {
  open({ journeyType: typeNames.SIREN });
  say(...SKIP_SIREN);
  const { startTime } = state().context;
  const failure: [null, Error] = [null, new Error("The hub refuses")];
  for (const result of [failure, failure, [[], null] as [unknown, unknown], failure, failure])
    hear(...result);
  expect(page()).toBe("PAIRING");
  hear(...failure);
  expect(page()).toBe("ERROR");
  say("BACK");
  vi.advanceTimersByTime(180_000);
  expect(page()).toBe("TIMEOUT");
  say("BACK");
  expect([page(), state().context.startTime]).toEqual(["PAIRING", startTime]);
});

it("waits for a slow hub before it looks again, and through a gap in the network", () => {
  open({ journeyType: typeNames.SIREN });
  say(...SKIP_SIREN);
  vi.advanceTimersByTime(25_000);
  expect(dispatch.mock.calls.filter(([action]) => pair.match(action))).toHaveLength(1);
  for (let gaps = 0; gaps < 7; gaps += 1) hear(null, new ConnectionLostError("No network"));
  expect(page()).toBe("PAIRING");
  hear(null, new ConnectionLostError("No network"));
  expect(page()).toBe("ERROR");
});

it("sets up all that has joined, each by what it is", () => {
  open({ journeyType: typeNames.SIREN });
  say(...SKIP_SIREN);
  hear([plug, keypad], null);
  say("NEXT");
  expect(page()).toBe("PAIRING_LIST");
  say(["SELECT_DEVICE", { device: plug }], HALLWAY, ["CHOOSE_LOCATION_TYPE", { locationType: "Desk lamp" }]);
  expect(lastOf(finishInstall.match)).toMatchObject({ location: "Hallway", locationType: "Desk lamp" });
  saved();
  expect(getDevicesLeft(state().context)).toEqual([keypad]);
  say("PAIRING_LIST", ["SELECT_DEVICE", { device: keypad }]);
  expect([page(), state().context.selectedJourneyType]).toEqual([
    "COMPLETION SELECT_LOCATION",
    typeNames.KEYPAD,
  ]);
  say("BACK");
  expect(page()).toBe("PAIRING_LIST");
});

it("keeps what is left early on the list, and goes on with the next whatever becomes of that", () => {
  open({ journeyType: typeNames.KEYPAD });
  say("NEXT", "NEXT", "NEXT");
  hear([plug, keypad], null);
  // The one that was waited for.
  expect([page(), state().context.selectedDevice]).toEqual(["PAIRED", keypad]);
  say("NEXT", ["SELECT_DEVICE", { device: keypad }], HALLWAY);
  const first = lastOf(finishInstall.match);
  say("BACK", "BACK");
  first?.finished?.();
  expect(getDevicesLeft(state().context)).toEqual([plug, keypad]);

  say(["SELECT_DEVICE", { device: keypad }], HALLWAY);
  const second = lastOf(finishInstall.match);
  say("BACK", "BACK", ["SELECT_DEVICE", { device: plug }], HALLWAY);
  second?.finished?.(new Error("Refused"));
  expect(page()).toBe("COMPLETION SELECT_LOCATION_TYPE");
});

it("asks for the place again when the home has refused the last choice, and forgets those before it", () => {
  open({ device: siren, existingDevice: true });
  say(HALLWAY);
  saved(new Error("Refused"));
  expect(page()).toBe("COMPLETION SELECT_LOCATION");

  open({ device: device("sensor", typeNames.MOTION_SENSOR) });
  say(...["NEXT", "NEXT", "NEXT"]);
  hear([device("sensor", typeNames.MOTION_SENSOR)], null);
  say("NEXT", HALLWAY);
  const first = lastOf(finishInstall.match);
  say("BACK", HALLWAY);
  first?.finished?.(new Error("Refused"));
  expect(page()).toBe("COMPLETION FITTING_INTRO");
});

it("takes a device with nothing to be asked about into the alarm at once, or leads back to its list", () => {
  open({ device: device("camera", typeNames.CORVEL_CAMERA), existingDevice: true });
  const joining = lastOf(addExistingDeviceToSecurity.match);
  expect([page(), joining?.deviceId]).toEqual(["DONE", "camera"]);
  joining?.finished?.(new Error("Refused"));
  expect(isOut()).toBe(true);
});

const NEW_DEVICE_PAGES = [
  "FITTING_INTRO",
  "WHATS_IN_BOX",
  "TOOLS",
  "FITTING_GUIDE",
  "PIN_INTRO",
  "ENTER_PIN",
];

it.each<[string, object, boolean, Word[], string[]]>([
  [
    "a new keypad",
    {},
    false,
    ["NEXT", "NEXT", "NEXT", "NEXT", "NEXT", "NEXT"],
    [...NEW_DEVICE_PAGES, "DONE"],
  ],
  [
    "a new keypad, not fitted now",
    {},
    false,
    ["SKIP", "BACK"],
    ["FITTING_INTRO", "PIN_INTRO", "FITTING_INTRO"],
  ],
  [
    "a user who has got a PIN meanwhile",
    { pins: 1 },
    false,
    ["SKIP", "NEXT"],
    ["FITTING_INTRO", "PIN_INTRO", "PIN_ALREADY_EXISTS"],
  ],
  ["a guest without the right", { role: "GUEST" }, false, ["SKIP"], ["FITTING_INTRO", "DONE"]],
  ["a member without the right", { role: "FAMILY" }, false, ["SKIP"], ["FITTING_INTRO", "DONE"]],
  ["a keypad that was there", {}, true, ["NEXT", "NEXT"], ["PIN_INTRO", "ENTER_PIN", "DONE"]],
  ["the same, for a user with a PIN", { pins: 1 }, true, ["BACK"], ["PIN_ALREADY_EXISTS", "SELECT_LOCATION"]],
])("leads %s through its PIN", (_, user, existingDevice, words, pages) => {
  open(existingDevice ? { device: keypad, existingDevice } : { journeyType: typeNames.KEYPAD }, user);
  if (!existingDevice) {
    say("NEXT", "NEXT", "NEXT");
    hear([keypad], null);
    say("NEXT");
  }
  say(HALLWAY);
  const way = [page().split(" ").at(-1)];
  for (const word of words) {
    say(word);
    way.push(page().split(" ").at(-1));
  }
  expect(way).toEqual(pages);
});

const DOOR: Word[] = [
  HALLWAY,
  ["DOOR", { securityPlacement: "Door" }],
  ["CHOOSE_LOCATION_TYPE", { locationType: "Front door" }],
];
const WINDOW: Word[] = [HALLWAY, ["WINDOW", { securityPlacement: "Window" }]];
const petFriendly = device("sensor", typeNames.MOTION_SENSOR, "PFMVX001");

it.each<[string, { id: string; type: string }, Word[], string]>([
  ["a door's sensor back to what it is", sensor, [...DOOR, "BACK"], "SELECT_LOCATION_TYPE_2"],
  ["a window's sensor back to that", sensor, [...WINDOW, "BACK"], "SELECT_LOCATION_TYPE_1"],
  ["a sensor on after a test that went well", sensor, [...WINDOW, "NEXT", "NEXT", "NEXT", "NEXT"], "DONE"],
  [
    "the help with the first test on to the fitting",
    sensor,
    [...WINDOW, "SUPPORT", "FLASHING_GREEN_LIGHT", "SELECT_LOCATION"],
    "FITTING_INTRO",
  ],
  [
    "the help with the last test back to that",
    sensor,
    [
      ...WINDOW,
      "NEXT",
      "NEXT",
      "NEXT",
      "SUPPORT",
      "FLASHING_GREEN_LIGHT",
      "MOVE_CLOSER",
      "LIGHT_AGAIN",
      "IN_RANGE",
      "TEST",
    ],
    "TEST_AGAIN",
  ],
  ["a pet-friendly sensor past its fitting", petFriendly, [HALLWAY, "SKIP"], "MOTION_DETECTION_LIGHT"],
  ["it back from there", petFriendly, [HALLWAY, "SKIP", "BACK"], "FITTING_INTRO"],
])("leads %s", (_, found, words, last) => {
  open({ journeyType: typeNames.SIREN });
  say(...SKIP_SIREN);
  hear([found], null);
  say("NEXT", ...words);
  expect(page().split(" ").at(-1)).toBe(last);
});

it("saves the place of a door's sensor together with what it is", () => {
  open({ device: sensor, existingDevice: true });
  say(...DOOR);
  expect(lastOf(finishInstall.match)).toMatchObject({
    location: "Hallway",
    locationType: "Front door",
    securityPlacement: "Door",
  });
  expect(page()).toBe("DONE");
});

it("tells the pet-friendly sensor by its model, and knows nothing of what has no part in the alarm", () => {
  const idsOf = (journeyType: string, model?: string) => [
    getDeviceIntroMachines({ journeyType, model })?.id,
    getCompleteDeviceMachines({ journeyType, model })?.id,
  ];
  expect(idsOf(typeNames.MOTION_SENSOR, "PFMVX001")[0]).toBe("petFriendlySensorIntroMachine");
  expect(idsOf(typeNames.MOTION_SENSOR, "MOT003")[0]).toBe("motionSensorIntroMachine");
  expect(idsOf(typeNames.BULB, "PFMVX001")).toEqual(["lightIntroMachine", "lightCompleteMachine"]);
  expect(idsOf(typeNames.CORVEL_CAMERA)).toEqual([undefined, undefined]);
});
