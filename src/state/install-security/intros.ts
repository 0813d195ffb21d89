/*
 * Builds one small chart for each kind of device, to be run by a parent journey. A list of page
 * names becomes a chain of states, and some charts get a side chat that opens from POWER_ON. The
 * charts share their two ways out: stepping back from the first page and finishing are both sent
 * to the parent as events, while the chart itself doesn't move. The charts are then gathered in a
 * table from which one is looked up by the device's kind.
 */
import mapValues from "lodash/mapValues";
import type { Chart, Transitions } from "@/state/journeys/chart";
import type { ChatItem } from "@/state/troubleshooting/chat-items";
import { answer, chat, turn } from "./support-chat";
import {
  contactSensorSupport,
  motionSensorSupport,
  petFriendlySensorSupport,
  plugSupport,
} from "./support-messages";
import {
  type ByDevice,
  type DeviceKind,
  deviceIntroInitialState,
  deviceIntroTransitions,
  findFor,
} from "./vocabulary";

// What is shown before a device is paired: what it does, where it goes, how it gets its power. Each journey begins with
// one of these, and hears of its end.

type Ways = Record<string, Transitions<object>>;

/** The introduction stays where it is, so that the user can come back to that. */
const tellParent = (event: string): Transitions<object> => ({
  // The context and the event that led here are ignored: the parent gets just the name.
  actions: (_, __, { sendToParent }) => sendToParent(event),
});
/**
 * Stands for the last page's NEXT, the siren's SKIP and a chat that ends with the light seen, so
 * the parent can't tell these apart.
 */
const done = tellParent(deviceIntroTransitions.DONE);
const back = tellParent(deviceIntroTransitions.BACK);

/** Pages that follow each other, with what else some of them can be told. */
const steps = (names: readonly string[], others: Record<string, Ways> = {}): Chart<object>["states"] =>
  Object.fromEntries(
    names.map((name, place) => {
      // A place outside the list gives undefined, which turns into a message to the parent. In
      // PLAIN, the first page has BACK to the parent and NEXT to PLACEMENT_INSTRUCTIONS; POWER_ON
      // has BACK to PLACEMENT_INSTRUCTIONS and NEXT to the parent. The extras are spread last, so
      // an extra named BACK or NEXT would replace the one worked out here.
      const on = { BACK: names[place - 1] ?? back, NEXT: names[place + 1] ?? done, ...others[name] };
      return [name, { on }];
    }),
  );

/**
 * The states must include deviceIntroInitialState, since the chart starts there.
 */
const introOf = (id: string, states: Chart<object>["states"]): Chart<object> => ({
  id,
  initial: deviceIntroInitialState,
  context: {},
  states,
});

/**
 * The order is the order of the pages. The name POWER_ON matters too: withSupport hangs the way
 * into the chat on it, and a list without that name would leave the chat out of reach.
 */
const PLAIN = [deviceIntroInitialState, "PLACEMENT_INSTRUCTIONS", "POWER_ON"];

/** Helps with a device that shows no light. */
const withSupport = (names: readonly string[], turns: Record<string, ChatItem>): Chart<object>["states"] => ({
  ...steps(names, { POWER_ON: { SUPPORT: "SUPPORT" } }),
  SUPPORT: chat(
    mapValues(turns, (item) => turn(item, { DONE: done })),
    { BACK: "POWER_ON" },
  ),
});

/**
 * Has no POWER_ON and no chat. SKIP on FITTING_INTRO ends the introduction just as NEXT on
 * FITTING_GUIDE does.
 */
export const sirenIntroMachine = introOf(
  "sirenIntroMachine",
  steps(
    [
      deviceIntroInitialState,
      "PLACEMENT_INSTRUCTIONS",
      "FITTING_INTRO",
      "WHATS_IN_BOX",
      "TOOLS",
      "FITTING_GUIDE",
    ],
    { FITTING_INTRO: { SKIP: done } },
  ),
);
/**
 * This chart and the next two use steps alone, so their POWER_ON takes no SUPPORT event.
 */
export const keypadIntroMachine = introOf("keypadIntroMachine", steps(PLAIN));
export const signalBoosterIntroMachine = introOf("signalBoosterIntroMachine", steps(PLAIN));
export const lightIntroMachine = introOf("lightIntroMachine", steps(PLAIN));

const motion = motionSensorSupport;
/**
 * The answer leading to "DONE" names no turn of the chat: withSupport gives that event its way to
 * the parent. A no to the amber light ends in CALL_US, which chat adds.
 */
export const motionSensorIntroMachine = introOf(
  "motionSensorIntroMachine",
  withSupport(PLAIN, {
    HELLO: {
      headerText: motion.hello,
      text: motion.removeBattery,
      answers: [answer(motion.done, "FLASHING_AMBER_LIGHT")],
    },
    FLASHING_AMBER_LIGHT: {
      text: motion.flashingLight,
      answers: [answer(motion.yes, "DONE"), answer(motion.no, "CALL_US")],
    },
  }),
);

const petFriendly = petFriendlySensorSupport;
/**
 * Has no placement page, so BACK on POWER_ON leads straight to the first page. A no to the amber
 * light isn't the end here: HOLD_BUTTON and FLASHING_COLORS offer one more try before CALL_US.
 */
export const petFriendlySensorIntroMachine = introOf(
  "petFriendlySensorIntroMachine",
  withSupport([deviceIntroInitialState, "POWER_ON"], {
    HELLO: {
      // The page knows the name.
      headerText: { ...petFriendly.hello, values: { firstName: "" } },
      text: petFriendly.removeBattery,
      answers: [answer(petFriendly.done, "FLASHING_AMBER_LIGHT")],
    },
    FLASHING_AMBER_LIGHT: {
      text: petFriendly.flashingLight,
      answers: [answer(petFriendly.yes, "DONE"), answer(petFriendly.no, "HOLD_BUTTON")],
    },
    HOLD_BUTTON: {
      text: petFriendly.holdButton,
      answers: [answer(petFriendly.done, "FLASHING_COLORS")],
    },
    FLASHING_COLORS: {
      text: petFriendly.flashColors,
      answers: [answer(petFriendly.yes, "DONE"), answer(petFriendly.no, "CALL_US")],
    },
  }),
);

const contact = contactSensorSupport;
/** The completion asks the same, and goes on with it in its own way. */
export const contactSensorMetadata = {
  HELLO: {
    headerText: contact.hello,
    text: contact.removeBattery,
    answers: [answer(contact.done, "FLASHING_GREEN_LIGHT")],
  },
  FLASHING_GREEN_LIGHT: {
    text: contact.flashingLight,
    answers: [answer(contact.yes, "SELECT_LOCATION"), answer(contact.no, "MOVE_CLOSER")],
  },
} satisfies Record<string, ChatItem>;

/**
 * The SUPPORT key must come after the spread, since it replaces the empty chat that withSupport
 * makes; the pages and the way from POWER_ON are kept. The shared answers lead to SELECT_LOCATION
 * and MOVE_CLOSER, which are no turns here, so both are given a way: a yes ends the introduction,
 * a no goes to CALL_US.
 */
export const contactSensorIntroMachine = introOf("contactSensorIntroMachine", {
  ...withSupport(PLAIN, {}),
  SUPPORT: chat(
    {
      HELLO: turn(contactSensorMetadata.HELLO),
      FLASHING_GREEN_LIGHT: turn(contactSensorMetadata.FLASHING_GREEN_LIGHT, {
        SELECT_LOCATION: done,
        MOVE_CLOSER: "CALL_US",
      }),
    },
    { BACK: "POWER_ON" },
  ),
});

const plug = plugSupport;
/**
 * TURN_ON and FLASHING_LIGHT ask about the same light. With the wall switch off and no light seen
 * at all, the way is HELLO, TURN_ON, DIFFERENT_DEVICE, CALL_US.
 */
const seesLight = [answer(plug.yes, "DONE"), answer(plug.no, "DIFFERENT_DEVICE")];
export const plugIntroMachine = introOf(
  "plugIntroMachine",
  withSupport(PLAIN, {
    HELLO: {
      headerText: plug.hello,
      text: plug.wallSwitchOn,
      answers: [answer(plug.yes, "FLASHING_LIGHT"), answer(plug.no, "TURN_ON")],
    },
    TURN_ON: { text: [plug.turnOn, plug.oncePoweredOn], answers: seesLight },
    FLASHING_LIGHT: { text: plug.flashingLight, answers: seesLight },
    DIFFERENT_DEVICE: {
      text: [plug.differentDevice, plug.onceConnected],
      answers: [answer(plug.yes, "DONE"), answer(plug.no, "CALL_US")],
    },
  }),
);

/**
 * The keys are device kinds, not chart ids: bulb gets the chart whose id is lightIntroMachine.
 */
const intros: ByDevice<Chart<object>> = {
  siren: sirenIntroMachine,
  keypad: keypadIntroMachine,
  motionSensor: motionSensorIntroMachine,
  petFriendlySensor: petFriendlySensorIntroMachine,
  contactSensor: contactSensorIntroMachine,
  signalBooster: signalBoosterIntroMachine,
  plug: plugIntroMachine,
  bulb: lightIntroMachine,
};

export const getDeviceIntroMachines = (kind: DeviceKind) => findFor(intros, kind);
