import { beforeEach, expect, it, vi } from "vitest";
import * as service from "@/api/heating-alerts";
import * as mordell from "@/api/mordell-requests";
import { APIError } from "@/api/request";
import { sendNodeUpdate } from "@/channel/node-writes";
import { moveClock, now, resetClock } from "@/phone/clock";
import * as dialogs from "@/phone/dialogs";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { getIsHeatingFailing } from "@/state/heating-control/zone-readers";
import { switchHome } from "@/state/homes/actions";
import { dateTimeInterval, receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { modifyProductState } from "@/state/products/actions";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { heatingAlertsMessages } from "./messages";
import * as selectors from "./selectors";
import { heatingFailureAlertSagas } from "./workflows";

beforeEach(() => void vi.useFakeTimers().setTimerTickMode("nextTimerAsync"));

const ZONE = "zone1-heating";
const RECEIVER = "zone1";
const answer = <T>(data: T): [T, null, Response] => [data, null, new Response()];
const failure = (): [null, Error] => [null, new APIError({ code: 400 }, "Error")];
const terms = {
  label: "heatingAlerts",
  description: "tcDescription",
  open: "tcOpen",
  dismiss: "tcDismiss",
  agree: "tcAgree",
} as const;
const messages = Object.fromEntries(
  Object.entries(terms).map(([name, key]) => [name, heatingAlertsMessages[key]]),
) as Record<keyof typeof terms, (typeof heatingAlertsMessages)["tcOpen"]>;

let store: TestStore;
const read = <T>(selector: (state: ReturnType<TestStore["getState"]>) => T) => selector(store.getState());

beforeEach(async () => {
  store = await openTestHome();
  const homes = ["home", "other"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  store.dispatch(receiveFeatureFlags({ RealTimeHubEnabled: true, HeatingEfficiencyAlerts: true }));
  store.setChannel(true);
  store.dispatch(receiveFeatureFlags({ RealTimeHubEnabled: true, HeatingEfficiencyAlerts: true }));
  void store.runWorkflow(startWatcherLists, [heatingFailureAlertSagas]);
});

it("reminds of the last failure once its time has come, until the user puts it away or goes to another home", async () => {
  vi.spyOn(mordell, "getLatestHeatingEvent").mockImplementation(async (source) => {
    const properties = { failureId: `failure of ${source}` };
    return answer({ events: [{ id: "e", eventType: "HEATING_ALERT", time: 1, source, properties }] });
  });
  const written = vi.spyOn(service, "setHeatingAlertReminder").mockResolvedValue(answer({}));
  const start = now();
  const reminder = {
    failureId: `failure of ${RECEIVER}`,
    source: RECEIVER,
    scheduledFor: new Date(start + 60 * 60_000).toISOString(),
    remainingReminders: 1,
  };
  vi.spyOn(service, "getHeatingAlertReminders").mockResolvedValue(answer({ reminders: [reminder] }));

  // The user looked at another zone that fails, too, before coming back to this one.
  const interaction = { deviceId: "other zone", screen: "heating.control", action: "screenView" };
  store.dispatch(actions.trackHeatingFailureInteraction(interaction));
  await vi.waitFor(() => expect(read(selectors.getLatestHeatingFailureEventSource)).toBe("other zone"));
  store.dispatch(actions.remindMeLater({ deviceId: ZONE, timestamp: start }));
  store.dispatch(actions.remindMeLater({ deviceId: ZONE, timestamp: start, reminderInterval: 60 }));
  await vi.waitFor(() => expect(read(selectors.getRemainingReminders)).toBe(1));
  expect(written.mock.calls).toEqual([
    [{ failureId: reminder.failureId, delayInMinutes: 60, source: RECEIVER }],
  ]);

  const ofZone = () => selectors.getReminderOfZone(store.getState(), ZONE);
  expect([ofZone(), read(selectors.getIsReminderDue)]).toEqual(["to come", false]);
  moveClock(start + 61 * 60_000);
  store.dispatch(dateTimeInterval(now()));
  expect([ofZone(), read(selectors.getIsReminderDue)]).toEqual(["due", true]);
  store.dispatch(actions.dismissReminder({ deviceId: ZONE }));
  expect([ofZone(), read(selectors.getIsReminderDue)]).toEqual([undefined, false]);
  store.dispatch(switchHome({ homeId: "other" }));
  expect(read(selectors.getReminders)).toEqual([]);
  expect(read(selectors.getLatestHeatingFailureEventId)).toBeUndefined();
  expect(read(selectors.getReminderInterval)).toBe(60);
  resetClock();
});

const NOTHING = { push: false, email: false, sms: false };
const PUSH = { ...NOTHING, push: true };

it.each([
  { choice: 2, stored: answer(PUSH), isOn: true, told: [] },
  { choice: 2, stored: failure(), isOn: false, told: [generic.SAVE_FAILED] },
  { choice: 1, stored: answer(PUSH), isOn: false, told: [] },
])(
  "switches the alerts on when the user agrees and the service has taken it: $choice, $isOn",
  async (row) => {
    vi.spyOn(dialogs, "showDialog").mockResolvedValue(row.choice);
    vi.spyOn(service, "getHeatingAlertPreferences").mockResolvedValue(answer(NOTHING));
    const written = vi.spyOn(service, "setHeatingAlertPreferences").mockResolvedValue(row.stored);
    store.dispatch(actions.requestAcceptTerms({ deviceId: ZONE, url: "https://terms.example", messages }));
    await vi.waitFor(() => expect(written).toHaveBeenCalledTimes(row.choice === 2 ? 1 : 0));
    await vi.waitFor(() => expect(read(selectors.getIsSavingData)).toBe(false));
    expect(read(selectors.getNotificationSettings).push ?? false).toBe(row.isOn);
    expect(read(getAlertItems).map(({ text }) => text)).toEqual(row.told);
  },
);

it("changes the channels that were switched, and no others", async () => {
  let held = { ...PUSH, email: true };
  vi.spyOn(service, "getHeatingAlertPreferences").mockImplementation(async () => answer(held));
  vi.spyOn(service, "setHeatingAlertPreferences").mockImplementation(async ({ homeId: _, ...channels }) => {
    held = channels;
    return answer(channels);
  });
  store.dispatch(actions.getHeatingNotifications({}));
  await vi.waitFor(() => expect(read(selectors.getNotificationSettings)).toEqual(held));
  store.dispatch(actions.setHeatingNotifications({ wanted: { sms: true } }));
  store.dispatch(actions.setHeatingNotifications({ wanted: { push: false } }));
  await vi.waitFor(() => expect(held).toEqual({ push: false, email: true, sms: true }));
  await vi.waitFor(() => expect(read(selectors.getNotificationSettings)).toEqual(held));
});

it("tries four times to take note of a failure, and then asks the user", async () => {
  let attempts = 0;
  vi.spyOn(dialogs, "showDialog").mockImplementation(async () => {
    attempts = vi.mocked(sendNodeUpdate).mock.calls.length;
    vi.mocked(sendNodeUpdate).mockResolvedValue();
    return 1;
  });
  vi.mocked(sendNodeUpdate).mockRejectedValue(new Error("INVALID"));
  const productStateChanges = { failureStatus: "FAILURE" };
  store.dispatch(modifyProductState({ productId: ZONE, productStateChanges }));
  expect(getIsHeatingFailing(store.getState(), { id: ZONE })).toBe(true);
  store.dispatch(actions.acknowledgeHeatingAlert({ deviceId: ZONE }));
  await vi.waitFor(() => expect(sendNodeUpdate).toHaveBeenCalledTimes(5));
  expect(attempts).toBe(4);
  await vi.waitFor(() => expect(getIsHeatingFailing(store.getState(), { id: ZONE })).toBe(false));
});
