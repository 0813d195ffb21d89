import mapValues from "lodash/mapValues";
import pickBy from "lodash/pickBy";
import { fetchAccountService } from "./account-service";
import { type Channels, readChannels } from "./alert-channels";
import { pathOf } from "./platform";
import { handleApi } from "./request";
import { decimal, filledText, listOf, moment, record, type Shape, text } from "./shapes";
import { fetchGet, fetchPost } from "./vantrel";

// Alerts about heating that doesn't warm the home as it should: how they reach the user, and when they come again.

interface OfHome {
  homeId: string;
}
const preferencesOf = ({ homeId }: OfHome) => `hfa/${pathOf("preferences", homeId)}`;

/** What the service calls the channels. */
export const heatingAlertPreferenceOptions = {
  push: "PUSH",
  email: "EMAIL",
  sms: "SMS",
  none: "NONE",
} as const;
const { none, ...names } = heatingAlertPreferenceOptions;

/** The service lists those that are on. */
const channels: Shape<Channels> = (value) => {
  const list = listOf(text)(value);
  return list && mapValues(names, (name) => list.includes(name));
};
const toList = (wanted: Channels) => {
  const list = Object.values(pickBy(names, (_, channel) => wanted[channel as keyof Channels]));
  return list.length > 0 ? list : [none];
};

export const getHeatingAlertPreferences = handleApi<[OfHome], Channels>(
  (home) => fetchAccountService("GET", preferencesOf(home)),
  { read: (body) => record({ preferences: channels })(body)?.preferences },
);
export const setHeatingAlertPreferences = handleApi<[OfHome & Channels], Channels>(
  (wanted) => fetchAccountService("PUT", preferencesOf(wanted), { preferences: toList(wanted) }),
  { read: channels },
);

/** Something that will tell the user of a failure once more. */
export interface Reminder {
  failureId?: string;
  /** When it falls due. */
  scheduledFor?: string | number;
  /** How many are still to come, with this one. */
  remainingReminders?: number;
  /** What has told of the failure. */
  source?: string;
}
const reminder: Shape<Reminder> = record(
  {},
  { failureId: filledText, scheduledFor: moment, remainingReminders: decimal, source: filledText },
);

export const getHeatingAlertReminders = handleApi<[OfHome], { reminders?: Reminder[] }>(
  ({ homeId }) => fetchAccountService("GET", `hfa/${pathOf("reminder", homeId)}`),
  { read: record({}, { reminders: listOf(reminder) }) },
);
export const setHeatingAlertReminder = handleApi<
  [{ failureId?: string; delayInMinutes: number; source?: string }],
  unknown
>((body) => fetchAccountService("PUT", "hfa/reminder", body));

const alertsOf = (id: string) => pathOf("heating-failure-alerts", id, "notifications");

// The same for one device, as the platform keeps it.
export const getHeatingFailureAlertNotifications = handleApi<[{ id: string }], Channels>(
  ({ id }) => fetchGet(alertsOf(id)),
  { read: readChannels },
);
export const setHeatingFailureAlertNotifications = handleApi<[{ id: string } & Channels], Channels>(
  ({ id, push, email, sms }) => fetchPost(alertsOf(id), { push, email, sms }),
  { read: readChannels },
);
