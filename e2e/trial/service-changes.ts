/*
 * Carries out one planned change by dispatching the app's own store actions, and answers whether
 * the store then shows it as made. changeService puts changes that share a page in a queue, and
 * make sends each to the code for its kind. That code mostly dispatches, waits with stateWhen
 * until a saving flag falls, and compares the state with the wanted value; a few actions report
 * their end through a callback instead. press marks the moment of the user's press, so it comes
 * after the waiting for earlier changes. showService reads the same values back, and openPages
 * loads what it reads.
 */
import type { UnknownAction } from "@reduxjs/toolkit";
import { actionTypes } from "@/nodes/automations/kinds";
import { typeNames } from "@/nodes/profile";
import { setAppSettings } from "@/state/app-settings/actions";
import { getAppSetting } from "@/state/app-settings/selectors";
import { getActions } from "@/state/automations/actions";
import * as editor from "@/state/automations/editor-actions";
import { savingStates } from "@/state/automations/editor-reducer";
import { currentSavingState } from "@/state/automations/editor-selectors";
import type { ActionForm } from "@/state/automations/form-types";
import { initialiseFormFromAction } from "@/state/automations/forms";
import { getAction, getIsActionEnabled, getOrderedActionsList } from "@/state/automations/selectors";
import { changeCamera } from "@/state/cameras/use-update-camera";
import { getConfig } from "@/state/config/selectors";
import { saveDashboardEdit, updateCellPosition } from "@/state/dashboard/actions";
import { getDashboardItemPositionById, getIsSavingEdit } from "@/state/dashboard/selectors";
import { getTariffs, updateGasTariff } from "@/state/energy-tariffs/actions";
import { getShownGasTariff } from "@/state/energy-tariffs/selectors";
import * as charger from "@/state/ev-charger/actions";
import { getIsSecureCharging, getSettings } from "@/state/ev-charger/selectors";
import * as heatingAlerts from "@/state/heating-alerts/actions";
import { getIsSavingData, getNotificationSettings } from "@/state/heating-alerts/selectors";
import { fetchCircles } from "@/state/homes/actions";
import { getCircleUsersForHomeMode, getHomeState } from "@/state/homes/feature-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getNotifications, setNotifications } from "@/state/notification-settings/actions";
import { getNotificationSettings as getDeviceAlerts } from "@/state/notification-settings/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import * as people from "@/state/security/people-actions";
import type { PeopleTask } from "@/state/security/people-reducer";
import {
  getArePeopleKnown,
  getExistingPINs,
  getIsUnderWay,
  getPINError,
  getSecurityUserByName,
} from "@/state/security/people-selectors";
import * as alarm from "@/state/security/settings-actions";
import { getUserId } from "@/state/user/selectors";
import { NO_PIN, type ServiceChange } from "./changes";
import { type Store, stateWhen } from "./store";

const LEAK_SENSOR = { deviceId: "leak-sensor", deviceType: typeNames.LEAK_SENSOR };
const CHARGER = "car-charger";

/** Reads what the pages read that show all this, as somebody does who opens each of them. Only people who can't be read are told of. */
export async function openPages(store: Store): Promise<void> {
  const { dispatch, getState } = store;
  const homeId = getCurrentHomeId(getState());
  // Kept from before the reads, because a finished read of the PINs is recognised by a new object
  // here, not by its content.
  const { existingPINs } = getState().securityPeople;
  // None of these reads waits for the one before it.
  for (const read of [
    alarm.fetchNotifications(),
    heatingAlerts.getHeatingNotifications({}),
    getNotifications(LEAK_SENSOR),
    fetchCircles(),
    getTariffs(),
    charger.getChargerScreenData({ id: CHARGER }),
    people.fetchExistingPINS({ homeId }),
    getActions(),
  ]) {
    dispatch(read);
  }
  // Only the PINs are waited for, so the other reads may still be under way when this returns. The
  // second condition ends the wait when the PINs can't be read and the old list stays in place.
  await stateWhen(
    store,
    ({ securityPeople }) => securityPeople.existingPINs !== existingPINs || securityPeople.unread.pins > 0,
  );
}

/**
 * Narrows the union to one kind, so that a function for "alerts" gets the id, part and value that
 * belong to alerts.
 */
type Of<Kind extends ServiceChange["kind"]> = Extract<ServiceChange, { kind: Kind }>;

/** What the phone shows of that which is changed. */
export function showService(state: RootState, change: ServiceChange): unknown {
  const { id } = change;
  switch (change.kind) {
    case "camera":
      return getProductItemById(state, change)?.state.mode;
    // Alerts live in three places of the state. An id that is neither "alarm" nor "heating" is
    // taken for the leak sensor.
    case "alerts": {
      if (change.id === "alarm") return state.security.notifications?.[change.part];
      if (change.id === "heating") return getNotificationSettings(state)[change.part];
      return getDeviceAlerts(state)[LEAK_SENSOR.deviceType]?.[change.part];
    }
    case "told":
      // The state keeps a list of members for each mode, so being told is shown as true or false
      // by whether the member is in it.
      return getCircleUsersForHomeMode(state, { mode: id }).includes(change.part);
    case "gas tariff": {
      const tariff = getShownGasTariff(state);
      // Of several unit rates the first one counts.
      return change.part === "rate" ? tariff?.unitRates?.[0]?.rate : tariff?.standingCharge;
    }
    case "charger":
      // While the settings aren't there, their missing value is passed on, so that it isn't taken
      // for a charger that is switched off.
      return getSettings(state, { id }) && getIsSecureCharging(state, { id });
    case "charging":
      return getSettings(state, { id })?.schedulePeriod[change.part];
    case "guest": {
      const person = getSecurityUserByName(state, { name: id });
      // Somebody who isn't in the list gives NO_PIN, but a listed person whose PIN isn't known
      // gives undefined. The two must stay apart, as NO_PIN is itself a value that a change can
      // ask for.
      return person ? getExistingPINs(state).find(({ userId }) => userId === person.id)?.pin : NO_PIN;
    }
    case "person":
      return getSecurityUserByName(state, { name: id })?.userType ?? "nobody";
    case "new automation":
      // A count and not a yes or no: a planned change wants 1, so an automation that was saved
      // twice shows as 2 and doesn't match.
      return getOrderedActionsList(state).filter(({ name }) => name === id).length;
    case "automation": {
      if (change.part === "enabled") return getIsActionEnabled(state, { actionId: id });
      const action = getAction(state, { actionId: id });
      if (change.part === "name") return action?.name;
      // The setting has the same name as the part, and EVENTS tells in which type of event it is
      // found.
      return action?.events.find(({ type }) => type === EVENTS[change.part].type)?.settings?.[change.part];
    }
    case "setting":
      return getAppSetting(state, id);
    case "tile":
      return getDashboardItemPositionById(state, change);
  }
}

async function changeAlerts(store: Store, { id, part, value }: Of<"alerts">): Promise<boolean> {
  const { dispatch } = store;
  const wanted = { [part]: value };
  if (id === "leak-sensor") {
    // The answer comes from onEnd and not from a flag in the state, which is why pageOf gives the
    // leak sensor no queue.
    return new Promise((onEnd) => {
      dispatch(setNotifications({ ...LEAK_SENSOR, wanted, onEnd }));
    });
  }
  if (id === "heating") {
    dispatch(heatingAlerts.setHeatingNotifications({ wanted }));
    // The flag falls after a failure too, so the stored value decides whether the change was made.
    return (
      getNotificationSettings(await stateWhen(store, (state) => !getIsSavingData(state)))[part] === value
    );
  }
  dispatch(alarm.saveNotifications({ notifications: wanted }));
  const { security } = await stateWhen(store, (state) => !state.security.isSavingNotifications);
  return security.notifications?.[part] === value;
}

async function changePeopleTold(store: Store, { id: mode, part, value }: Of<"told">): Promise<boolean> {
  store.dispatch(alarm.batchUpdateSecurity({ mode, people: { [part]: value } }));
  const state = await stateWhen(store, ({ security }) => !security.isBatchUpdating);
  // Comparing with value makes this right both ways: for false, the member has to be gone from the
  // list.
  return getCircleUsersForHomeMode(state, { mode }).includes(part) === value;
}

const READ_PAUSE = 1000;
const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Reads the people as their page does, which goes on until it knows them. */
async function readPeople({ dispatch, getState }: Store): Promise<void> {
  // The loop ends when details is another object than at the start. It therefore reads at least
  // once, even if the people are known already, and a read that brings nothing is repeated after
  // the pause, without a limit.
  const { details } = getState().securityPeople;
  while (getState().securityPeople.details === details) {
    dispatch(people.getPeople());
    await wait(READ_PAUSE);
  }
}

async function hasTakenPIN(store: Store, task: PeopleTask, change: UnknownAction): Promise<boolean> {
  store.dispatch(change);
  // The error is taken from the very state in which the task has ended. No error means that the
  // PIN was taken.
  const isTaken = !getPINError(await stateWhen(store, (state) => !getIsUnderWay(state, task)));
  // Nobody adds somebody again before the list shows.
  if (isTaken) await readPeople(store);
  return isTaken;
}

/** Takes a member or guest out of the home, or cancels an invitation. */
async function removePerson(store: Store, name: string): Promise<boolean> {
  const { dispatch, getState } = store;
  // Looks in the current state at each call, since person below is out of date once the list has
  // been read again.
  const find = () => getSecurityUserByName(getState(), { name });
  const person = find();
  const [userId, homeId] = [getUserId(getState()), getCurrentHomeId(getState())];
  // A member who has accepted is removed, and one who hasn't has their invitation revoked. For a
  // name that isn't in the list neither is sent, and the answer is true if the name is still
  // absent after the read.
  if (person?.accepted) dispatch(people.removeUser({ removerUserId: userId, homeId, userId: person.id }));
  else if (person) dispatch(people.revokeInvite({ ownerId: userId, inviteId: person.id, finish: () => {} }));
  const tasks = ["removeUser", "revokeInvite"] as const;
  // Waits for both tasks, so that it serves whichever of the two was sent.
  await stateWhen(store, (state) => !tasks.some((task) => getIsUnderWay(state, task)));
  await readPeople(store);
  return !find();
}

async function changeGuest(store: Store, { id: name, value: pinText }: Of<"guest">): Promise<boolean> {
  const userId = getSecurityUserByName(store.getState(), { name })?.id;
  // With nobody to remove, the wish is already met and nothing is sent. Otherwise losing the PIN
  // means leaving the home.
  if (pinText === NO_PIN) return !userId || removePerson(store, name);
  return userId
    ? hasTakenPIN(store, "setPIN", people.setPINForUser({ userId, pinText }))
    : hasTakenPIN(store, "addExternalUser", people.addExternalUser({ nickname: name, pinText }));
}

/** Takes the link of a new invitation from the sheet that shows it, and closes that. */
async function takeLink({ getState }: Store): Promise<void> {
  const start = String(getConfig(getState(), "securityLink:url"));
  // Looks at once and then every 100 ms, as continue still runs the wait. It ends only when a link
  // shows, so callers must be sure that an invitation was made.
  for (; ; await wait(100)) {
    const texts = [...document.querySelectorAll("dialog p")];
    const link = texts.find(({ textContent }) => textContent.includes(start));
    if (!link) continue;
    window.tell({ link: link.textContent });
    link.closest("dialog")?.querySelector("button")?.click();
    return;
  }
}

async function changePerson(store: Store, { id: name, value: userType, pin }: Of<"person">, press: Press) {
  const { dispatch, getState } = store;
  const find = () => getSecurityUserByName(getState(), { name });
  const person = find();
  // Somebody missing from the list counts as "nobody", so removing them again succeeds without a
  // press or a request.
  if ((person?.userType ?? "nobody") === userType) return true;
  // Somebody who is only invited has no role to be changed.
  const isToCancel = person?.accepted === false && userType !== "nobody";
  // This happens before the press. A wish for "nobody" is left to the removal further down, which
  // cancels invitations as well.
  if (isToCancel && !(await removePerson(store, name))) return false;
  // The keypad gets the PIN of a new guest some seconds later, and they take it along.
  const hasPIN = () => getExistingPINs(getState()).some(({ userId }) => userId === person?.id);
  // Concerns a guest who becomes a member. Each round reads all pages again until the PIN is
  // known, and window.tell marks the time spent on reading.
  while (person?.userType === "GUEST" && userType !== "nobody" && !hasPIN()) {
    window.tell({ isReading: true });
    await openPages(store);
    window.tell({ isReading: false });
    await wait(READ_PAUSE);
  }
  press();
  if (userType === "nobody") return removePerson(store, name);
  if (person?.accepted) {
    dispatch(people.changeUserType({ userId: person.id, userType, smsCopy: "" }));
    await stateWhen(store, (next) => !getIsUnderWay(next, "changeUserType"));
    if (find()?.userType !== userType) return false;
    // After a change of role the person may be listed as not accepted. Then there is a new
    // invitation, and its sheet has to be closed.
    if (!find()?.accepted) await takeLink(store);
    return true;
  }
  // From here on nobody of that name has accepted. changeGuest looks the name up afresh, so after
  // a cancelled invitation it adds a new guest with this PIN.
  if (userType === "GUEST") return changeGuest(store, { kind: "guest", id: name, value: pin });
  const invitation = people.inviteUser({ recipient: name, userType, pinText: pin, smsCopy: "" });
  const isInvited = await hasTakenPIN(store, "invite", invitation);
  // takeLink would go on looking for a sheet if the invitation had been refused.
  if (isInvited) await takeLink(store);
  return isInvited;
}

/**
 * Tells for each part in which group of the form its event stands and of which type it is.
 * showService reads by it and changeAutomation writes by it, so both must agree on the same event.
 */
const EVENTS = {
  brightness: { group: "then", type: actionTypes.LIGHT },
  sunset: { group: "while", type: actionTypes.LIGHT_DARK },
} as const;

/** It tells nobody, and reminds of nothing. */
const newForm = (name: string): ActionForm => ({
  status: "new",
  name,
  enabled: false,
  template: { id: "evening", version: 3 },
  when: [
    {
      guid: "when",
      group: "when",
      type: actionTypes.SUNRISE_SUNSET,
      settings: { event: "SUNSET", offset: 0 },
      isUntouched: true,
    },
  ],
  while: [],
  // biome-ignore lint/suspicious/noThenProperty: so the platform calls what an automation does
  then: [
    {
      guid: "then",
      group: "then",
      type: actionTypes.NOTIFICATION,
      settings: { push: false, email: true, sms: false },
      isUntouched: true,
    },
  ],
});

async function saveForm(store: Store, name: string): Promise<boolean> {
  store.dispatch(editor.saveActionName({ name }));
  const isOver = (state: RootState) => currentSavingState(state) !== savingStates.SAVING;
  // The outcome is read before cancelForm, which runs after a failure too, so that no form is left
  // for the next change.
  const isSaved = currentSavingState(await stateWhen(store, isOver)) === savingStates.SAVED;
  store.dispatch(editor.cancelForm());
  return isSaved;
}

async function changeAutomation(store: Store, change: Of<"automation">, press: Press): Promise<boolean> {
  const { dispatch, getState } = store;
  const actionId = change.id;
  // The editor takes no choice of what it shows already, though the home may hold something else by then.
  if (showService(getState(), change) === change.value) return true;
  press();
  if (change.part === "enabled") {
    // The toggle takes no value. It goes the right way only because the check above has ruled out
    // that the wanted state is shown already.
    dispatch(editor.toggleActionEnabled({ id: actionId }));
    // An entry in switched stands for a toggle that isn't settled. Once it is gone, the selector
    // tells what the automation has come to.
    const state = await stateWhen(
      store,
      (next) => getHomeState(next).actions.switched[actionId] === undefined,
    );
    return getIsActionEnabled(state, { actionId }) === change.value;
  }
  const form = initialiseFormFromAction(getState(), { actionId });
  // Makes the promise reject instead of answering false. Later changes in the editor's queue still
  // run, as changeService catches this for them.
  if (!form) throw new Error(`The phone doesn't know ${actionId}`);
  dispatch(editor.loadForm(form));
  if (change.part === "name") return saveForm(store, change.value);
  const { group, type } = EVENTS[change.part];
  const attributeIndex = form[group].findIndex((event) => event.type === type);
  // The settings are replaced as a whole, so the others of this event are copied along. For a
  // brightness of 40, only brightness differs from the loaded form.
  const newValue = { ...form[group][attributeIndex]?.settings, [change.part]: change.value };
  dispatch(editor.setActionAttribute({ group, attributeIndex, attributeProperty: "settings", newValue }));
  return saveForm(store, form.name);
}

/** Waits for an action that tells its caller of the failure, if there is one. */
const isDone = (act: (resolve: (error?: Error) => void) => void) =>
  new Promise<boolean>((resolve) => act((error) => resolve(!error)));

/** Called when the user presses, which may have to wait for the changes before. */
type Press = () => void;

async function make(store: Store, change: ServiceChange, press: Press): Promise<boolean> {
  const { dispatch } = store;
  const { id } = change;
  // After a new start, their page shows nobody yet.
  const isOfPeople = change.kind === "guest" || change.kind === "person";
  if (isOfPeople && !getArePeopleKnown(store.getState())) await readPeople(store);
  // These two kinds call press themselves: a person may first need a cancelled invitation or a
  // PIN, and either may turn out to need no press at all.
  if (change.kind !== "person" && change.kind !== "automation") press();
  switch (change.kind) {
    case "camera":
      return dispatch(changeCamera(id, { mode: change.value }));
    case "alerts":
      return changeAlerts(store, change);
    case "told":
      return changePeopleTold(store, change);
    case "gas tariff":
      // Both callbacks are the same function. Called with an error it gives false, and without one
      // true.
      return isDone((resolve) =>
        dispatch(updateGasTariff({ [change.part]: change.value, resolve, reject: resolve })),
      );
    case "charger":
      return isDone((resolve) => dispatch(charger.putSecureCharging({ id, enabled: change.value, resolve })));
    case "charging":
      return isDone((resolve) =>
        dispatch(
          charger.postSchedule({ id, wanted: { type: "MANUAL", [change.part]: change.value }, resolve }),
        ),
      );
    case "guest":
      return changeGuest(store, change);
    case "person":
      return changePerson(store, change, press);
    case "new automation":
      dispatch(editor.loadForm(newForm(id)));
      return saveForm(store, id);
    case "automation":
      return changeAutomation(store, change, press);
    case "setting":
      dispatch(setAppSettings({ [id]: change.value }));
      // Nothing is waited for, so the answer is true as soon as the setting is dispatched.
      return true;
    case "tile":
      dispatch(updateCellPosition({ id, position: change.value }));
      dispatch(saveDashboardEdit(true));
      // The position is set before it is saved, so it proves something only after the saving has
      // ended.
      return (
        getDashboardItemPositionById(await stateWhen(store, (state) => !getIsSavingEdit(state)), change) ===
        change.value
      );
  }
}

/** Where nobody is told of a change's end, its page has to show it before the next one begins. */
function pageOf({ kind, id }: ServiceChange): string | undefined {
  if (kind === "alerts" && id !== "leak-sensor") return `alerts ${id}`;
  // Guests and persons share the list and its tasks, so a change of one must not start during a
  // change of the other. The same holds for new and existing automations, which share one form.
  if (kind === "guest" || kind === "person") return "people";
  if (kind === "automation" || kind === "new automation") return "editor";
  return kind === "told" ? kind : undefined;
}

/**
 * Holds for each page the end of its queue: a promise that settles when the last change given to
 * it is over.
 */
const turns = new Map<string, Promise<unknown>>();

/** Makes a change as its page does. Answers whether the page says that it is made. */
export function changeService(store: Store, change: ServiceChange, press: Press): Promise<boolean> {
  const page = pageOf(change);
  if (!page) return make(store, change, press);
  // make, and with it the press, starts only when the change before has ended. Two guest changes
  // given at once thus run one after the other, while a change of the charger given between them
  // starts immediately.
  const result = (turns.get(page) ?? Promise.resolve()).then(() => make(store, change, press));
  // The queue goes on from a promise that can't reject, so one failed change doesn't stop those
  // behind it. The caller gets result itself and still sees the error.
  turns.set(
    page,
    result.catch(() => undefined),
  );
  return result;
}
