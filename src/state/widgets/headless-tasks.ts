import type { Action, Store } from "@reduxjs/toolkit";
import { getAge } from "@/api/press";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { steadyNow } from "@/phone/clock";
import { ActionsWidget, InformationWidget, SecurityWidget } from "@/phone/widgets";
import { getIsLoggedIn } from "@/state/application/selectors";
import { attemptTriggerQuickAction, triggerQuickActionError } from "@/state/automations/actions";
import { mayBlindCamera } from "@/state/automations/blinding";
import { isLoggedIn } from "@/state/cognito-tokens/is-logged-in";
import { wishMessages } from "@/state/pin/messages";
import { passLock } from "@/state/pin/outside-wishes";
import type { RootState } from "@/state/root-reducer";
import { setSecurityMode } from "@/state/security/actions";
import { getIsEmergency, getSecurityState } from "@/state/security/selectors";
import { asyncReduxListener, untilStored } from "@/state/store-listener";
import type { MessageDescriptor } from "@/texts/messages";
import * as actions from "./actions";
import { NO_CHOICE, NOBODY } from "./signed-out";
import { startWidgetWorkflows } from "./start-up";

/** What the widgets hand over. */
interface TaskData {
  EXTRA_ACTION?: string;
  EXTRA_APP_WIDGET_ID?: string;
  EXTRA_HEATING_PRODUCT_ID?: string;
  EXTRA_IS_REFRESH?: boolean;
  EXTRA_ACTION_TO_TRIGGER_ID?: string;
  EXTRA_SECURITY_MODE?: string;
}

const CONFIGURATION = "ACTION_REQUEST_WIDGET_CONFIGURATION";

const updateWidgetTask = (store: Store<RootState>) => () => async (data: unknown) => {
  const {
    EXTRA_ACTION: wish,
    EXTRA_APP_WIDGET_ID: appWidgetId = "",
    EXTRA_HEATING_PRODUCT_ID: thermostatProductId = "",
    EXTRA_IS_REFRESH: isRefresh = false,
  } = data as TaskData;
  if (!getIsLoggedIn(store.getState())) {
    // Without a session no workflow would answer.
    await (wish === CONFIGURATION
      ? InformationWidget.setup(NO_CHOICE)
      : InformationWidget.update(appWidgetId, NOBODY));
    return;
  }
  await startWidgetWorkflows();
  if (wish === CONFIGURATION) store.dispatch(actions.configureInformationWidget());
  else store.dispatch(actions.updateInformationWidget({ appWidgetId, thermostatProductId, isRefresh }));
  if (isRefresh) await asyncReduxListener(store, "application", "isInfoWidgetRequestFinished");
};

/** What of a task the PIN guards. */
interface Guard {
  task: string;
  isNeeded: (data: TaskData, store: Store<RootState>) => Promise<boolean>;
  wish: (data: TaskData) => MessageDescriptor;
  /** The widget shows again how things are. */
  refuse: (data: TaskData) => Action;
}

/** As long as somebody expects it whose phone has to start the app first, and to ask them for the PIN. */
const LONGEST_WAY = 2 * 60_000;

/** Dispatches what a widget asks for. If nobody is signed in, the widget says so. */
const taskOfUser =
  (
    tellSignedOut: () => Promise<void>,
    read: (data: TaskData, store: Store<RootState>) => Promise<Action>,
    guard?: Guard,
  ) =>
  (store: Store<RootState>) =>
  () =>
  async (given: unknown) => {
    const data = given as TaskData;
    const begunAt = steadyNow();
    if (!(await isLoggedIn(store))) {
      await tellSignedOut();
      return;
    }
    await startWidgetWorkflows();
    const isOpen =
      !guard ||
      (await passLock(store, {
        task: guard.task,
        data,
        isGuarded: () => guard.isNeeded(data, store),
        wish: guard.wish(data),
        refuse: () => store.dispatch(guard.refuse(data)),
      }));
    if (!isOpen) return;
    const wish = await read(data, store);
    // The phone may have slept since.
    store.dispatch(guard && getAge({ at: begunAt }) > LONGEST_WAY ? guard.refuse(data) : wish);
  };

const LONGEST_READ = 10_000;

/** What ends with a new mode, such as an alarm, is known only once the home was read. */
const alarmRead = (store: Store<RootState>) => untilStored(store, getSecurityState, LONGEST_READ);

async function changeMode(mode: SecurityMode, store: Store<RootState>) {
  await alarmRead(store);
  return setSecurityMode({ mode });
}

function readMode({ EXTRA_SECURITY_MODE: wish }: TaskData): SecurityMode {
  const mode = Object.values(SECURITY_MODES).find((other) => other === wish);
  if (!mode) throw new Error(`The alarm has no mode ${wish}`);
  return mode;
}

/** Whether a mode calms the alarm. Every mode but the call for help ends one that goes off. */
async function isCalming(mode: SecurityMode, store: Store<RootState>): Promise<boolean> {
  if (mode === SECURITY_MODES.home || mode === SECURITY_MODES.unarmed) return true;
  if (mode === SECURITY_MODES.sos) return false;
  await alarmRead(store);
  return getIsEmergency(store.getState());
}

const showAlarmAgain = () => actions.updateSecurityWidget();

/** What the widgets have the app do, by the names under which they call it. */
export default {
  updateWidgetTask,
  updateActionWidgetTask: taskOfUser(ActionsWidget.loggedOut, async () => actions.updateActionWidget()),
  triggerActionWidgetRequest: taskOfUser(
    ActionsWidget.loggedOut,
    async ({ EXTRA_ACTION_TO_TRIGGER_ID: actionId = "" }) =>
      attemptTriggerQuickAction({ actionId, isWidgetRequest: true }),
    {
      task: "triggerActionWidgetRequest",
      isNeeded: ({ EXTRA_ACTION_TO_TRIGGER_ID: id = "" }, store) => mayBlindCamera(store, id),
      wish: () => wishMessages.quickAction,
      refuse: ({ EXTRA_ACTION_TO_TRIGGER_ID: actionId = "" }) =>
        triggerQuickActionError({ actionId, isWidgetRequest: true }),
    },
  ),
  updateSecurityWidgetTask: taskOfUser(SecurityWidget.showUserNotLoggedIn, async () =>
    actions.updateSecurityWidget(),
  ),
  changeSecurityModeTask: taskOfUser(
    SecurityWidget.showUserNotLoggedIn,
    async (data, store) => changeMode(readMode(data), store),
    {
      task: "changeSecurityModeTask",
      isNeeded: (data, store) => isCalming(readMode(data), store),
      wish: (data) =>
        readMode(data) === SECURITY_MODES.home ? wishMessages.alarmToHome : wishMessages.stopAlarm,
      refuse: showAlarmAgain,
    },
  ),
  stopSecurityAlarmTask: taskOfUser(
    SecurityWidget.showUserNotLoggedIn,
    async (_, store) => changeMode(SECURITY_MODES.home, store),
    {
      task: "stopSecurityAlarmTask",
      isNeeded: async () => true,
      wish: () => wishMessages.stopAlarm,
      refuse: showAlarmAgain,
    },
  ),
};
