import type { NotificationPreferences } from "@/state/heating-costs/notification-preferences";
import type { MessageDescriptor } from "@/texts/messages";
import { notificationMessages as messages } from "./messages";

/** By whether the status of the budget, the end of the month and the weekly update are wanted. */
const summaries: Record<string, MessageDescriptor> = {
  "true true true": messages.a11yNotifcationsAllOn,
  "true true false": messages.a11yNotifcationsStatusEOMOn,
  "true false false": messages.a11yNotifcationsStatusOn,
  "true false true": messages.a11yNotifcationsStatusWeeklyOn,
  "false true true": messages.a11yNotifcationsEOMWeeklyOn,
  "false true false": messages.a11yNotifcationsEOMOn,
  "false false true": messages.a11yNotifcationsWeeklyOn,
};

/** Names what the user will hear of, in one sentence. */
export const getNotificationSummary = ({
  statusChange,
  endOfMonth,
  weekly,
}: NotificationPreferences["preferences"]): MessageDescriptor =>
  summaries[[statusChange, endOfMonth, weekly].join(" ")] ?? messages.a11yNotifcationsAllOff;
