/** The ways in which alerts can reach the user. */
export const notificationTypes = {
  PUSH: "push",
  EMAIL: "email",
  SMS: "sms",
  PHONE_CALL: "phoneCall",
} as const;
export type NotificationType = (typeof notificationTypes)[keyof typeof notificationTypes];

/** Which of them are on. */
export type NotificationOptions = Record<NotificationType, boolean>;

export const defaultOptions: NotificationOptions = {
  push: true,
  sms: false,
  email: false,
  phoneCall: false,
};

const types = Object.values(notificationTypes);

/** Whole options, without anything else that came with them. */
export const completeOptions = (given: Partial<NotificationOptions>) =>
  Object.fromEntries(types.map((type) => [type, given[type] ?? defaultOptions[type]])) as NotificationOptions;
