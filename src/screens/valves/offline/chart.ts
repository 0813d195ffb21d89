/*
 * Describes the journey that helps a user bring an offline valve back: check the display, change
 * batteries if needed, restart, then reset, and finally contact the support. The two waits hand a
 * resolve and a reject to a workflow through a dispatched action, while a progress bar runs beside
 * them as a time limit. Whichever finishes first decides the next step, and the exit action of the
 * wait then stops the workflow and resets the bar. Effects get what they need from the context,
 * whose dispatch is null until the one who runs the chart fills it in.
 */
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { type Contact, type ContactOption, getOpenWays } from "@/parts/support/contact";
import { openLink } from "@/phone/open-link";
import { callPhone, mailTo } from "@/state/application/actions";
import { injectAsyncSagas } from "@/state/feature-workflows";
import { refreshNodes } from "@/state/hub/actions";
import * as valves from "@/state/install-trv/actions";
import { installTrvSagas } from "@/state/install-trv/workflows";
import {
  byWorkflow,
  type Chart,
  type ChartState,
  type Effect,
  type Implementations,
  type JourneyContext,
  lasting,
} from "@/state/journeys/chart";
import { getTroubleshootingButtonId } from "@/state/support/launch-live-chat";
import { resetAsyncProcess, updateAsyncProcess } from "@/state/troubleshooting/actions";
import { ASYNC_PROCESS_UPDATE_INTERVAL, TRV_ACQUISITION_TIMEOUT } from "@/state/troubleshooting/constants";
import type { RunLiveChat } from "../use-live-chat-runner";
import { describeSteps, type StepName } from "./steps";

export interface OfflineContext extends JourneyContext {
  /** Of the valve. */
  deviceId: string;
  type?: string;
  model?: string;
  user: Contact["user"];
  /**
   * Without it the live chat action does nothing.
   */
  runLiveChat?: RunLiveChat;
  /** Pages that show what is to be done at the valve. */
  changeBatteriesFAQUrl: string;
  resetValveFAQUrl: string;
}

export const machineActions = {
  // Runs on entry to the first step, ahead of the waits, because their actions need the workflows
  // that are injected here.
  LOAD_ASYNC_SAGAS: () => injectAsyncSagas({ trvSagas: installTrvSagas }),
  GO_TO_DASHBOARD: () => void corvelNavigate.popToRoot(),
  GO_TO_CHANGE_BATTERIES_FAQ: ({ changeBatteriesFAQUrl }) => void openLink(changeBatteriesFAQUrl),
  GO_TO_CHANGE_RESET_FAQ: ({ resetValveFAQUrl }) => void openLink(resetValveFAQUrl),
  // Used as an exit action, so it runs however the wait ends: valve found, error, time up or QUIT.
  // The reset brings the bar back for the second wait, which shares it.
  STOP_TRV_POWER_CYCLE({ dispatch }) {
    dispatch?.(valves.stopPollForPresence());
    dispatch?.(resetAsyncProcess());
  },
  STOP_FACTORY_RESET({ dispatch }) {
    dispatch?.(valves.stopFactoryReset());
    dispatch?.(resetAsyncProcess());
  },
  REFRESH_NODES: ({ dispatch }) => void dispatch?.(refreshNodes()),
  OPEN_LIVE_CHAT: ({ type, model, user, runLiveChat }) =>
    runLiveChat?.({
      type,
      model,
      botMessage: "TRV Offline : Your case is being reviewed by a Corvel helper",
      buttonId: getTroubleshootingButtonId(user),
    }),
} satisfies Record<string, Effect<OfflineContext>>;

/**
 * Must be a whole number, since the counter is compared with it for equality. With 180,000 ms and
 * a tick every 1,800 ms it is 100; an interval of 1,700 ms would give about 105.9, which the
 * counter would never hit.
 */
const TICKS = TRV_ACQUISITION_TIMEOUT / ASYNC_PROCESS_UPDATE_INTERVAL;

export const machineActivities = {
  /** Tells when the bar is full. */
  UPDATE_PROGRESS_BAR: lasting<OfflineContext>(({ dispatch }, _, { send }) => {
    // Belongs to one wait, so the second wait counts from zero again.
    let ticks = 0;
    const timer = setInterval(() => {
      // The bar is told first, so it has had its last tick when the time limit ends the step.
      dispatch?.(updateAsyncProcess());
      ticks += 1;
      if (ticks === TICKS) send("TIME_IS_UP");
    }, ASYNC_PROCESS_UPDATE_INTERVAL);
    // Without this the interval would go on moving the bar after the step is left.
    return () => clearInterval(timer);
  }),
};

/**
 * The resolve and reject travel in the payload of the action, and the workflow that handles it
 * settles the wait by calling one of them. Resolving leads to the step for success, rejecting to
 * the same step as a full bar.
 */
export const machineServices = {
  WAIT_FOR_TRV_POWER_CYCLE: byWorkflow<OfflineContext>(({ resolve, reject }, { deviceId }) =>
    valves.startPollForPresence({ deviceId, resolve, reject }),
  ),
  WAIT_FOR_TRV_FACTORY_RESET: byWorkflow<OfflineContext>(({ resolve, reject }, { deviceId }) =>
    valves.startFactoryReset({ deviceId, resolve, reject }),
  ),
};

/**
 * The steps refer to services by name, so the keys here have to match each src. Actions are
 * missing because the steps hold those functions directly.
 */
export const implementations: Implementations<OfflineContext> = {
  services: { ...machineActivities, ...machineServices },
};

type State = ChartState<OfflineContext>;

const {
  GO_TO_CHANGE_BATTERIES_FAQ,
  GO_TO_CHANGE_RESET_FAQ,
  STOP_TRV_POWER_CYCLE,
  STOP_FACTORY_RESET,
  REFRESH_NODES,
} = machineActions;
/**
 * Has no target, so opening the help page leaves the step, and a wait in progress, untouched.
 */
const resetHelp = { HELP: { actions: GO_TO_CHANGE_RESET_FAQ } };

/** A wait ends when the valve is back, or its bar is full. */
const waitFor = (src: keyof typeof machineServices, success: StepName, otherwise: StepName): State => ({
  invoke: [{ src, onDone: success, onError: otherwise }, { src: "UPDATE_PROGRESS_BAR" }],
  on: { ...resetHelp, TIME_IS_UP: otherwise },
});

/**
 * The last step is left out because what it offers depends on the contact and is added when the
 * chart is built. The waits get their exit here, as each has its own workflow to stop.
 */
const steps: Record<Exclude<StepName, "STILL_OFFLINE">, State> = {
  CHECK_DISPLAY: { entry: machineActions.LOAD_ASYNC_SAGAS, on: { YES: "RESTART", NO: "CHANGE_BATTERIES" } },
  CHANGE_BATTERIES: { on: { HELP: { actions: GO_TO_CHANGE_BATTERIES_FAQ }, NEXT: "RESTART" } },
  RESTART: { on: { NEXT: "WAIT_FOR_RESTART" } },
  WAIT_FOR_RESTART: {
    ...waitFor("WAIT_FOR_TRV_POWER_CYCLE", "BACK_ONLINE", "RESET"),
    exit: STOP_TRV_POWER_CYCLE,
  },
  RESET: { on: { ...resetHelp, NEXT: "WAIT_FOR_RESET" } },
  WAIT_FOR_RESET: {
    ...waitFor("WAIT_FOR_TRV_FACTORY_RESET", "BACK_AFTER_RESET", "STILL_OFFLINE"),
    exit: STOP_FACTORY_RESET,
  },
  BACK_ONLINE: { entry: REFRESH_NODES },
  BACK_AFTER_RESET: { entry: REFRESH_NODES },
};

/** The journey for the valve of that name. Where the support has no chat, it can be called or written to. */
export function trvOfflineMachine(
  name: string,
  contact: Contact,
  context: Omit<OfflineContext, "dispatch">,
): Chart<OfflineContext> {
  // Takes just the first open way; it is undefined when nobody can be reached.
  const [way] = getOpenWays(contact);
  const shown = describeSteps(name, way);
  // Typed over every contact option, so a new option without an effect fails to compile.
  const toContact: Record<ContactOption, Effect<OfflineContext>> = {
    livechat: machineActions.OPEN_LIVE_CHAT,
    phone: ({ dispatch }) => void dispatch?.(callPhone(contact.phoneNumber)),
    email: ({ dispatch }) => void dispatch?.(mailTo(contact.emailAddress)),
  };
  // Without a way there is no handler, and CONTACT does nothing. With one, the step stays open
  // after the contact, so the user can still go to the dashboard.
  const end: State = { on: way && { CONTACT: { actions: toContact[way] } } };
  // Adds to each step what the user sees, with the name of the step as its value. For RESTART, the
  // item shown for RESTART is copied and gets the value "RESTART".
  const withItem = ([step, state]: [string, State]): [string, State] => [
    step,
    // A step that only shows a page asks once more in its place.
    { ...state, meta: { ...shown[step as StepName], value: step } },
  ];
  // QUIT sits at the top so that it works from every step. Leaving a wait this way still runs its
  // exit action. OVER is added after the mapping, as it has nothing to show.
  return {
    id: "trv-offline",
    initial: "CHECK_DISPLAY",
    context: { dispatch: null, ...context },
    on: { QUIT: { target: ".OVER", actions: machineActions.GO_TO_DASHBOARD } },
    states: {
      ...Object.fromEntries(Object.entries({ ...steps, STILL_OFFLINE: end }).map(withItem)),
      OVER: { type: "final" },
    },
  };
}
