import { HOME_MANAGE_USER_PIN } from "@/api/rights";
import type { DeviceItem } from "@/nodes/types";
import {
  type Chart,
  type ChartState,
  type Effect,
  type JourneyContext,
  type Transitions,
  update,
} from "@/state/journeys/chart";
import { getIsGiven } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserPins } from "@/state/security/people-selectors";
import { type DevicePlace, reduxActions } from "./actions";
import { contactSensorMetadata } from "./intros";
import { answer, chat, turn } from "./support-chat";
import { contactSensorSupport } from "./support-messages";
import {
  type ByDevice,
  completeDeviceInitialState,
  completeDeviceTransitions,
  type DeviceKind,
  findFor,
} from "./vocabulary";

// What follows once a device is paired: where it is, how it is fitted, and what it needs beside that. As soon as its place
// is known, the journey that runs the completion saves it.

export interface CompletionContext extends JourneyContext, Partial<DevicePlace> {
  device?: Pick<DeviceItem, "id" | "type">;
  userId?: string;
  /** It was in the home before, and only joins the alarm. */
  existingDevice: boolean;
  getState?: () => RootState;
  /** The page from which the user has come, where there are several. */
  before?: string;
  /** The one from which the user has asked for help. */
  test?: string;
}

type States = Record<string, ChartState<CompletionContext>>;

const tell =
  (event: string): Effect<CompletionContext> =>
  (_, __, { sendToParent }) =>
    sendToParent(event);
const done = { actions: tell(completeDeviceTransitions.DONE) };
const leave = { actions: tell(completeDeviceTransitions.BACK) };

const { FINISH_INSTALL } = completeDeviceTransitions;
/** What was chosen before comes along with the last choice. */
const finish: Effect<CompletionContext> = (context, event, { sendToParent }) => {
  const { location, locationType, securityPlacement } = { ...context, ...event };
  sendToParent(FINISH_INSTALL, { location, locationType, securityPlacement });
};

const finishAndEnd = { actions: [finish, tell(completeDeviceTransitions.DONE)] };

const from = (before: string) => update<CompletionContext>(() => ({ before }));
/** To the page from which the user has come. */
const backToOneOf = (...pages: string[]) =>
  pages.map((target) => ({ target, guard: ({ before }: CompletionContext) => before === target }));

const isExisting = ({ existingDevice }: CompletionContext) => existingDevice;
/** With the place known, a device that was in the home before is ready. */
const finishThen = (next: string, page = completeDeviceInitialState): Transitions<CompletionContext> => [
  { guard: isExisting, ...finishAndEnd },
  { target: next, actions: [finish, from(page)] },
];

/** A place of the list, or one that the user names. */
const places = (chosen: Transitions<CompletionContext>): States => ({
  [completeDeviceInitialState]: {
    on: { BACK: leave, CHOOSE_LOCATION: chosen, CHOOSE_OTHER_LOCATION: "OTHER_LOCATION" },
  },
  OTHER_LOCATION: { on: { BACK: completeDeviceInitialState, CHOOSE_LOCATION: chosen } },
});

const keep = (...fields: (keyof DevicePlace)[]) =>
  update<CompletionContext>((_, event) => Object.fromEntries(fields.map((field) => [field, event[field]])));

/** What stands at the place: the name of the device. */
const placesWithType = (type: string, before: string, next: Transitions<CompletionContext>): States => ({
  [type]: {
    on: {
      BACK: before,
      CHOOSE_LOCATION_TYPE: next,
      CHOOSE_OTHER_LOCATION_TYPE: "OTHER_LOCATION_TYPE",
    },
  },
  OTHER_LOCATION_TYPE: { on: { BACK: type, CHOOSE_LOCATION_TYPE: next } },
});

const completionOf = (id: string, states: States): Chart<CompletionContext> => ({
  id,
  initial: completeDeviceInitialState,
  context: { dispatch: null, existingDevice: false },
  states,
});

const showLight: Effect<CompletionContext> = ({ dispatch, device }) => {
  if (device) dispatch?.(reduxActions.ADD_LIGHT_TO_DASHBOARD({ id: device.id }));
};
export const sirenCompleteMachine = completionOf(
  "sirenCompleteMachine",
  places({ actions: [finish, showLight, tell(completeDeviceTransitions.DONE)] }),
);

export const motionSensorCompleteMachine = completionOf("motionSensorCompleteMachine", {
  ...places(finishThen("FITTING_INTRO")),
  FITTING_INTRO: { on: { BACK: completeDeviceInitialState, NEXT: "FITTING_GUIDE" } },
  FITTING_GUIDE: { on: { BACK: "FITTING_INTRO", NEXT: done } },
});

const mayHavePin = ({ getState }: CompletionContext) => {
  const state = getState?.();
  return state !== undefined && getIsGiven(state, HOME_MANAGE_USER_PIN);
};
const hasPin = ({ getState }: CompletionContext) => {
  const state = getState?.();
  return state !== undefined && getUserPins(state).length > 0;
};
/** The home service lets only some users set a PIN. All others are ready without. */
const toPin = (before: string, target: string) => [
  { guard: (context: CompletionContext) => !mayHavePin(context), ...done },
  { target, actions: from(before) },
];
const PIN_PAGES = ["FITTING_INTRO", "FITTING_GUIDE", completeDeviceInitialState];

export const keypadCompleteMachine = completionOf("keypadCompleteMachine", {
  ...places([
    { guard: (context) => !isExisting(context), target: "FITTING_INTRO", actions: finish },
    { guard: (context) => !mayHavePin(context), ...finishAndEnd },
    {
      guard: hasPin,
      target: "PIN_ALREADY_EXISTS",
      actions: [finish, from(completeDeviceInitialState)],
    },
    { target: "PIN_INTRO", actions: [finish, from(completeDeviceInitialState)] },
  ]),
  FITTING_INTRO: {
    on: {
      BACK: completeDeviceInitialState,
      NEXT: "WHATS_IN_BOX",
      SKIP: toPin("FITTING_INTRO", "PIN_INTRO"),
      PIN_ALREADY_EXISTS: toPin("FITTING_INTRO", "PIN_ALREADY_EXISTS"),
    },
  },
  WHATS_IN_BOX: { on: { BACK: "FITTING_INTRO", NEXT: "TOOLS" } },
  TOOLS: { on: { BACK: "WHATS_IN_BOX", NEXT: "FITTING_GUIDE" } },
  FITTING_GUIDE: {
    on: {
      BACK: "TOOLS",
      NEXT: toPin("FITTING_GUIDE", "PIN_INTRO"),
      PIN_ALREADY_EXISTS: toPin("FITTING_GUIDE", "PIN_ALREADY_EXISTS"),
    },
  },
  PIN_INTRO: {
    on: {
      BACK: backToOneOf(...PIN_PAGES),
      // Whoever turns back while the PIN is saved has one by now.
      NEXT: [{ guard: hasPin, target: "PIN_ALREADY_EXISTS" }, { target: "ENTER_PIN" }],
    },
  },
  ENTER_PIN: { on: { BACK: "PIN_INTRO", NEXT: done } },
  PIN_ALREADY_EXISTS: { on: { BACK: backToOneOf(...PIN_PAGES), NEXT: done } },
});

const toDetectionLight = (before: string) => ({ target: "MOTION_DETECTION_LIGHT", actions: from(before) });
export const petFriendlySensorCompleteMachine = completionOf("petFriendlySensorCompleteMachine", {
  ...places(finishThen("FITTING_INTRO")),
  FITTING_INTRO: {
    on: {
      BACK: completeDeviceInitialState,
      NEXT: "FITTING_GUIDE",
      SKIP: toDetectionLight("FITTING_INTRO"),
    },
  },
  FITTING_GUIDE: { on: { BACK: "FITTING_INTRO", NEXT: toDetectionLight("FITTING_GUIDE") } },
  MOTION_DETECTION_LIGHT: { on: { BACK: backToOneOf("FITTING_INTRO", "FITTING_GUIDE"), NEXT: done } },
});

export const signalBoosterCompleteMachine = completionOf(
  "signalBoosterCompleteMachine",
  places(finishAndEnd),
);

const withAppliance = (id: string) =>
  completionOf(id, {
    ...places({ target: "SELECT_LOCATION_TYPE", actions: keep("location") }),
    ...placesWithType("SELECT_LOCATION_TYPE", completeDeviceInitialState, finishAndEnd),
  });
export const plugCompleteMachine = withAppliance("plugCompleteMachine");
export const lightCompleteMachine = withAppliance("lightCompleteMachine");

const contact = contactSensorSupport;
const CONTACT_SENSOR = "contactSensorCompleteMachine";
const isFirstTest = ({ test }: CompletionContext) => test === "TEST";
const testWays = (
  test: string,
  before: Transitions<CompletionContext>,
  next: Transitions<CompletionContext>,
) => ({
  [test]: {
    on: {
      BACK: before,
      NEXT: next,
      SUPPORT: { target: "SUPPORT", actions: update<CompletionContext>(() => ({ test })) },
    },
  },
});
export const contactSensorCompleteMachine = completionOf(CONTACT_SENSOR, {
  ...places({ target: "SELECT_LOCATION_TYPE_1", actions: keep("location") }),
  SELECT_LOCATION_TYPE_1: {
    on: {
      BACK: completeDeviceInitialState,
      DOOR: { target: "SELECT_LOCATION_TYPE_2", actions: keep("securityPlacement") },
      WINDOW: finishThen("TEST", "SELECT_LOCATION_TYPE_1"),
    },
  },
  ...placesWithType(
    "SELECT_LOCATION_TYPE_2",
    "SELECT_LOCATION_TYPE_1",
    finishThen("TEST", "SELECT_LOCATION_TYPE_2"),
  ),
  ...testWays("TEST", backToOneOf("SELECT_LOCATION_TYPE_1", "SELECT_LOCATION_TYPE_2"), "FITTING_INTRO"),
  FITTING_INTRO: { on: { BACK: "TEST", NEXT: "FITTING_GUIDE", SKIP: done } },
  FITTING_GUIDE: { on: { BACK: "FITTING_INTRO", NEXT: "TEST_AGAIN" } },
  ...testWays("TEST_AGAIN", "FITTING_GUIDE", done),
  SUPPORT: chat(
    {
      HELLO: turn(contactSensorMetadata.HELLO),
      FLASHING_GREEN_LIGHT: turn(contactSensorMetadata.FLASHING_GREEN_LIGHT, {
        SELECT_LOCATION: [{ target: `#${CONTACT_SENSOR}.FITTING_INTRO`, guard: isFirstTest }, done],
      }),
      MOVE_CLOSER: turn({ text: contact.moveCloser, answers: [answer(contact.done, "LIGHT_AGAIN")] }),
      LIGHT_AGAIN: turn({
        text: contact.lightAgain,
        answers: [answer(contact.yes, "IN_RANGE"), answer(contact.no, "CALL_US")],
      }),
      IN_RANGE: turn(
        {
          text: [contact.inRange, contact.newLocation],
          answers: [answer(contact.yes, "SELECT_LOCATION"), answer(contact.no, "TEST")],
        },
        {
          SELECT_LOCATION: `#${CONTACT_SENSOR}.${completeDeviceInitialState}`,
          TEST: [
            { target: `#${CONTACT_SENSOR}.TEST`, guard: isFirstTest },
            { target: `#${CONTACT_SENSOR}.TEST_AGAIN` },
          ],
        },
      ),
    },
    { BACK: [{ target: "TEST", guard: isFirstTest }, { target: "TEST_AGAIN" }] },
  ),
});

const completions: ByDevice<Chart<CompletionContext>> = {
  siren: sirenCompleteMachine,
  keypad: keypadCompleteMachine,
  motionSensor: motionSensorCompleteMachine,
  petFriendlySensor: petFriendlySensorCompleteMachine,
  contactSensor: contactSensorCompleteMachine,
  signalBooster: signalBoosterCompleteMachine,
  plug: plugCompleteMachine,
  bulb: lightCompleteMachine,
};

export const getCompleteDeviceMachines = (kind: DeviceKind) => findFor(completions, kind);
