/*
 * Describes the journey that helps when the hub or heating devices are offline, along with its
 * effects and background work. It starts with the first device found offline, in the order hub,
 * receiver, thermostat, and leads through checks, waits and a reset to a success or failure page.
 * While a step waits, services send ticks and fresh device readings, and the transitions judge
 * these by the shared context. Quitting closes pairing on the hub before the dashboard is shown.
 */
import { devConsole, TAGS } from "@/log/dev-console";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { appState } from "@/phone/app-state";
import { isNetworkOnline } from "@/phone/network";
import {
  byWorkflow,
  type Chart,
  type ChartState,
  type Effect,
  type Implementations,
  lasting,
  type Transitions,
  update,
} from "@/state/journeys/chart";
import { putHubInPairing, readDevices } from "@/state/troubleshooting/actions";
import { hubOfflineAnalytic } from "./analytics";
import {
  ACTIONS,
  DELAYS,
  HUB_STATES,
  L1_TRANSITIONS,
  RC_STATES,
  STATES,
  type StepName,
  TRANSITIONS,
} from "./constants";
import * as contexts from "./context";
import { type Devices, initialContext, type OfflineContext, successActionResetRepair } from "./context";
import { describeSteps } from "./steps";

type State = ChartState<OfflineContext>;
type Ways = Record<string, Transitions<OfflineContext>>;

const { UNSUCCESSFUL_PAGE, SUCCESS_PAGE, PERFORM_SYSTEM_CHECK, RESET_AND_REPAIR } = STATES;
const { T1_CHECK_DISPLAY, T2_NEW_BATTERIES } = STATES;
const { H1_CHECK_LIGHT, H2_CHECK_POWER, H3_CHECK_CABLE, H4_CHECK_STATUS_LIGHTS } = HUB_STATES;
const { H5_RESTART, H6_WAIT_FOR_HUB } = HUB_STATES;
const { R1_CHECK_STATUS_LIGHTS_ZDW1, R1_CHECK_STATUS_LIGHTS_ZDW2, R2_FUSE_SWITCH } = RC_STATES;
const { YES, NO, NEXT, NO_LIGHT, GREEN_LIGHT, OTHER_LIGHT, TICK, DEVICES_READ } = TRANSITIONS;

/**
 * Only an explicit false counts. A missing device, or one whose online state is unknown, isn't
 * offline.
 */
const isOffline = (device?: { props: { online?: boolean } }) => device?.props.online === false;
/**
 * Starts the system check and notes beforehand where to go if it runs out of time. The check reads
 * that note from the context, so it must be one of TIMEOUT_TARGETS.
 */
const checkOr = (targetStateUponTimeout: StepName) => ({
  target: PERFORM_SYSTEM_CHECK,
  actions: update<OfflineContext>(() => ({ targetStateUponTimeout })),
});
/**
 * Remembers which step led to the reset.
 */
const resetFrom = (fromStateToResetRepairState: StepName) => ({
  target: RESET_AND_REPAIR,
  actions: update<OfflineContext>(() => ({ fromStateToResetRepairState })),
});
const noteLights = update(contexts.noteLights);

/**
 * Spreading resetFrom gives the target, but the new actions list replaces the one spread in, so
 * the reset's own action is listed again after the lights are noted.
 */
const receiverWays = (step: StepName): Ways => ({
  [NO_LIGHT]: { target: R2_FUSE_SWITCH, actions: noteLights },
  [GREEN_LIGHT]: { target: T1_CHECK_DISPLAY, actions: noteLights },
  [OTHER_LIGHT]: { ...resetFrom(step), actions: [noteLights, resetFrom(step).actions] },
});

/** Devices that are back may go again, so they are watched for a while. */
const isBack = (guard: typeof contexts.isHubBack) => ({
  guard,
  target: PERFORM_SYSTEM_CHECK,
  actions: [
    ACTIONS.REFRESH_CONTEXT_DEVICES,
    update(successActionResetRepair(UNSUCCESSFUL_PAGE)),
    ACTIONS.TRACK_ACTION_SUCCESS,
  ],
});

/** Waits for two minutes, in which the home is read again and again. */
const waitFor = (guard: typeof contexts.isHubBack, timeout: StepName, ...services: string[]): State => ({
  entry: ACTIONS.RESET_PROGRESSBAR,
  invoke: ["TICKS", "DEVICES", ...services].map((src) => ({ src })),
  on: {
    [TICK]: [
      { guard: contexts.isWaitOver, target: timeout, actions: ACTIONS.TRACK_ACTION_FAIL },
      { actions: ACTIONS.REFRESH_WAIT_PROGRESSBAR },
    ],
    [DEVICES_READ]: [isBack(guard), { actions: ACTIONS.REFRESH_CONTEXT_DEVICES }],
    [TRANSITIONS.PAIRING_FAILED]: { actions: update((_, { data }) => ({ error: data })) },
    [TRANSITIONS.APP_WAKES_FROM_NAP]: { actions: update(contexts.napInWait) },
  },
});

/**
 * The targets of transitions are fixed when the chart is built, so the check gets one guarded
 * transition for each possible target. A step missing from this list could never be reached by a
 * timeout.
 */
const TIMEOUT_TARGETS: StepName[] = [UNSUCCESSFUL_PAGE, RESET_AND_REPAIR];

/**
 * Watches the home until the devices are back or time is up. In each list the entry without a
 * guard comes last, as it takes whatever the others refuse: it moves the progress on or stores the
 * devices just read.
 */
const systemCheck: State = {
  entry: ACTIONS.RESET_PROGRESSBAR,
  invoke: [{ src: "TICKS" }, { src: "DEVICES" }],
  on: {
    [TICK]: [
      ...TIMEOUT_TARGETS.map((target) => ({
        // At most one of these holds, since the context names a single target. With
        // RESET_AND_REPAIR noted, the transition to the failure page is refused even when time is
        // up.
        guard: (context: OfflineContext) =>
          contexts.isCheckOver(context) && context.targetStateUponTimeout === target,
        target,
        actions: ACTIONS.TRACK_ACTION_FAIL,
      })),
      { actions: ACTIONS.REFRESH_SC_PROGRESSBAR },
    ],
    [DEVICES_READ]: [
      {
        guard: contexts.areDevicesBack,
        target: SUCCESS_PAGE,
        actions: [ACTIONS.REFRESH_CONTEXT_DEVICES, ACTIONS.TRACK_ACTION_SUCCESS],
      },
      { actions: ACTIONS.REFRESH_CONTEXT_DEVICES },
    ],
    [TRANSITIONS.APP_WAKES_FROM_NAP]: { actions: ACTIONS.ADD_NAP_ELAPSED_TIME },
  },
};

/**
 * Builds the names of steps 1 to 7, counting from place 0.
 */
const networkSteps = Array.from(
  { length: 7 },
  (_, place) => `H55_NETWORK_RESTART_STEP_${place + 1}` as keyof typeof HUB_STATES,
);
/** Restarts the home network, one step after the other. */
export const hubStates: Record<string, State> = Object.fromEntries(
  networkSteps.map((step, place): [string, State] => {
    // Step 1 finds step 2 at place 1. Step 7 looks at place 7, finds nothing and so leads to the
    // system check.
    const following = networkSteps[place + 1];
    if (following) return [step, { on: { [NEXT]: following } }];
    const end = { target: PERFORM_SYSTEM_CHECK, actions: update(contexts.endOfNetworkRestart) };
    return [step, { on: { [TRANSITIONS.PERFORM_SYSTEM_CHECK]: end } }];
  }),
);

/**
 * The hub's steps come first, then those of the receiver and the thermostat, then the shared ones.
 * Waits that run out lead on to stronger measures: waiting for the hub ends in the network
 * restart, and a reset that doesn't help ends in restarting the hub. The two result pages have no
 * ways out of their own and are left by quitting.
 */
const steps: Partial<Record<StepName, State>> = {
  ...hubStates,
  [H1_CHECK_LIGHT]: { on: { [YES]: H3_CHECK_CABLE, [NO]: H2_CHECK_POWER } },
  [H2_CHECK_POWER]: { on: { [NEXT]: H6_WAIT_FOR_HUB } },
  [H3_CHECK_CABLE]: {
    on: {
      [NEXT]: [
        { guard: ({ hub }) => hub?.props.model === "TAVIK2", target: H4_CHECK_STATUS_LIGHTS },
        { target: H5_RESTART },
      ],
    },
  },
  [H4_CHECK_STATUS_LIGHTS]: { on: { [NEXT]: { target: H5_RESTART, actions: noteLights } } },
  [H5_RESTART]: { on: { [NEXT]: H6_WAIT_FOR_HUB } },
  [H6_WAIT_FOR_HUB]: waitFor(contexts.isHubBack, "H55_NETWORK_RESTART_STEP_1"),

  [R1_CHECK_STATUS_LIGHTS_ZDW1]: { on: receiverWays(R1_CHECK_STATUS_LIGHTS_ZDW1) },
  [R1_CHECK_STATUS_LIGHTS_ZDW2]: { on: receiverWays(R1_CHECK_STATUS_LIGHTS_ZDW2) },
  [R2_FUSE_SWITCH]: { on: { [TRANSITIONS.PERFORM_SYSTEM_CHECK]: checkOr(RESET_AND_REPAIR) } },
  [T1_CHECK_DISPLAY]: { on: { [YES]: resetFrom(T1_CHECK_DISPLAY), [NO]: T2_NEW_BATTERIES } },
  [T2_NEW_BATTERIES]: { on: { [TRANSITIONS.PERFORM_SYSTEM_CHECK]: checkOr(RESET_AND_REPAIR) } },
  [RESET_AND_REPAIR]: waitFor(contexts.areDevicesBack, H5_RESTART, "PAIRING"),

  [PERFORM_SYSTEM_CHECK]: systemCheck,
  [SUCCESS_PAGE]: {},
  [UNSUCCESSFUL_PAGE]: {},
};

/** It begins with what is offline. */
const start: Transitions<OfflineContext> = [
  { guard: ({ hub }: OfflineContext) => !hub || isOffline(hub), target: `ACTIVE.${H1_CHECK_LIGHT}` },
  {
    // Must stand before the general case for receivers, which would take this model too. The
    // prefix also covers longer model names, and an unknown model falls through to the next entry.
    guard: ({ receiver }: OfflineContext) =>
      isOffline(receiver) && receiver?.props.model?.startsWith("ZDW2") === true,
    target: `ACTIVE.${R1_CHECK_STATUS_LIGHTS_ZDW2}`,
  },
  {
    // Receivers of other or unknown models are asked about their lights in the ZDW1 way.
    guard: ({ receiver }: OfflineContext) => isOffline(receiver),
    target: `ACTIVE.${R1_CHECK_STATUS_LIGHTS_ZDW1}`,
  },
  {
    // Reached only if neither hub nor receiver is offline, because the first guard that holds
    // decides.
    guard: ({ thermostat }: OfflineContext) => isOffline(thermostat),
    target: `ACTIVE.${T1_CHECK_DISPLAY}`,
  },
  // Everything has come back meanwhile.
  { target: `ACTIVE.${PERFORM_SYSTEM_CHECK}` },
];

/**
 * Belongs to the whole journey, so it works from any step.
 */
const quit = { target: ".QUITTING", actions: ACTIONS.SHOW_LOADING };
/**
 * Shared by success, failure and timeout of the closing request, so the user gets out even if the
 * hub never answers.
 */
const leave = { target: "OVER", actions: ACTIONS.TO_DASHBOARD };

/** The journey for these devices. */
export function heatingOfflineMachine(devices: Devices): Chart<OfflineContext> {
  // The texts are chosen once, for the devices known when the journey is built. Devices read later
  // update the context but not these descriptions.
  const shown = describeSteps(devices);
  const withItem = ([name, state]: [string, State]): [string, State] => [
    name,
    { ...state, meta: shown[name as StepName] },
  ];
  // READY holds the journey until the user starts it, and only then are the start guards
  // evaluated. A missing hub counts as offline for isHubOfflineFlow, just as it does in the first
  // of those guards.
  return {
    id: "heating-offline",
    initial: "READY",
    context: { ...initialContext, ...devices, isHubOfflineFlow: !devices.hub || isOffline(devices.hub) },
    on: {
      [L1_TRANSITIONS.QUIT]: quit,
      [L1_TRANSITIONS.INACTIVITY_TRESHOLD_REACHED]: { actions: ACTIONS.LOG_CONTEXT },
      [TRANSITIONS.APP_WAKES_FROM_NAP]: {},
    },
    states: {
      READY: { on: { [TRANSITIONS.START_TROUBLESHOOTING]: start } },
      ACTIVE: { initial: H1_CHECK_LIGHT, states: Object.fromEntries(Object.entries(steps).map(withItem)) },
      QUITTING: {
        invoke: { src: "stopHubPairing", onDone: leave, onError: leave },
        after: { [DELAYS.LONGEST_QUIT]: leave },
        // Once is enough.
        on: { [L1_TRANSITIONS.QUIT]: {} },
      },
      OVER: { type: "final" },
    },
  };
}

/**
 * In the hub's flow, a wait that ends by a tick or a reading is reported as hub online or offline.
 * Otherwise the event kept in the context is used.
 */
const track =
  (isSuccess: boolean): Effect<OfflineContext> =>
  (context, event) => {
    // An empty result has no eventId, which is what makes the next line fall back to the context.
    // With neither, or without a tracking function, nothing is sent.
    const own = context.isHubOfflineFlow ? hubOfflineAnalytic(context, event, isSuccess) : {};
    const { screenId, eventId, options } = own.eventId ? own : (context.analyticEvent ?? {});
    if (screenId && eventId) context.trackAnalyticsAction?.(screenId, eventId, options);
  };

async function goToDashboard(): Promise<void> {
  // The loading modal stays up until the screens beneath it are back at the root; dismissed first,
  // it would uncover the troubleshooting screen for a moment.
  await corvelNavigate.popToRoot(screenIds.troubleshootingHeatingOrHubOffline);
  await corvelNavigate.dismissModal();
}

/**
 * Ties the names used in the chart to their effects. Navigation is started but not awaited, so a
 * transition doesn't wait for it.
 */
export const actions: NonNullable<Implementations<OfflineContext>["actions"]> = {
  [ACTIONS.REFRESH_CONTEXT_DEVICES]: update(contexts.refreshDevices),
  [ACTIONS.REFRESH_SC_PROGRESSBAR]: update(contexts.tickCheck),
  [ACTIONS.REFRESH_WAIT_PROGRESSBAR]: update(contexts.tickWait),
  [ACTIONS.RESET_PROGRESSBAR]: update(contexts.resetWait),
  [ACTIONS.ADD_NAP_ELAPSED_TIME]: update(contexts.addNap),
  [ACTIONS.SHOW_LOADING]: () => void corvelNavigate.showModal(screenIds.loadingData, { hideMessage: true }),
  [ACTIONS.TO_DASHBOARD]: () => void goToDashboard(),
  [ACTIONS.TRACK_ACTION_SUCCESS]: track(true),
  [ACTIONS.TRACK_ACTION_FAIL]: track(false),
  [ACTIONS.LOG_CONTEXT]: (context) => devConsole.log(TAGS.TS_H_OFFLINE, JSON.stringify(context)),
};

/**
 * Opening and closing use the same request and differ only in discovery.
 */
const toPairing = ({ hub }: OfflineContext, discovery: boolean) => ({
  deviceType: typeNames.HUB,
  hubid: hub?.id,
  discovery,
});

/**
 * Each lasting service returns its clean-up. The first three belong to steps that wait, while
 * stopHubPairing is a single request whose outcome ends QUITTING.
 */
export const services: NonNullable<Implementations<OfflineContext>["services"]> = {
  TICKS: lasting((_, __, { send }) => {
    // Time away is added once the app is back. Some phones go on ticking meanwhile. Without a network, as while the router
    // starts again, nobody can see whether the devices are back.
    const tick = () => appState.get() === "active" && isNetworkOnline.get() && send(TICK);
    const timer = setInterval(tick, DELAYS.WAIT_FOR_NODES_MS);
    // Without this, ticks would go on after the step is left and count towards a later wait.
    return () => clearInterval(timer);
  }),
  DEVICES: lasting(({ dispatch }, _, { send }) => {
    // The reading travels as the event's data, from which the guards judge and the context is
    // refreshed.
    const resolve = (data: object) => send(DEVICES_READ, { data });
    // What can't be read now may be there at the next look.
    const read = () => dispatch?.(readDevices({ resolve, reject: () => undefined }));
    // The first reading comes after one full interval, not at once.
    const timer = setInterval(read, DELAYS.READ_INTERVAL);
    return () => clearInterval(timer);
  }),
  /** The hub is open as long as the devices are being reset, however that ends. */
  PAIRING: lasting((context, _, { send }) => {
    const reject = (data: unknown) => send(TRANSITIONS.PAIRING_FAILED, { data });
    // Success needs no event, because only the devices coming back moves the journey on. A refusal
    // is kept as an error in the context, and the wait continues.
    context.dispatch?.(putHubInPairing({ ...toPairing(context, true), resolve: () => undefined, reject }));
    // Closes the hub again when the step ends by return, timeout or quitting. The answer is
    // ignored, as the step that could have used it is over.
    return () =>
      void context.dispatch?.(
        putHubInPairing({ ...toPairing(context, false), resolve: () => undefined, reject: () => undefined }),
      );
  }),
  stopHubPairing: byWorkflow(({ resolve, reject }, context) =>
    putHubInPairing({ ...toPairing(context, false), resolve, reject }),
  ),
};
