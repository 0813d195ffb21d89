import type { NotificationOptions, NotificationType } from "./options";

/** What services call the ways to the user. */
const notificationTypeToChannel: Record<NotificationType, string> = {
  push: "PUSH",
  sms: "SMS",
  email: "EMAIL",
  phoneCall: "VOICE_CALL",
};
const names = Object.entries(notificationTypeToChannel) as [NotificationType, string][];

export const channelsToOptions = (channels: readonly string[]) =>
  Object.fromEntries(names.map(([type, name]) => [type, channels.includes(name)])) as NotificationOptions;
export const optionsToChannels = (options: NotificationOptions) =>
  names.filter(([type]) => options[type]).map(([, name]) => name);
