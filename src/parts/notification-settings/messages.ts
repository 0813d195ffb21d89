import { defineMessages } from "@/texts/messages";

export const notificationSetupMessages = defineMessages({
  push: { id: "notification-setup.push", defaultMessage: "App notification" },
  pushDescription: { id: "notification-setup.push.description", defaultMessage: "On your phone" },
  pushElsewhere: { id: "notification-setup.push.elsewhere", defaultMessage: "Not on this phone" },
  email: { id: "notification-setup.email", defaultMessage: "Email" },
  sms: { id: "notification-setup.sms", defaultMessage: "Text message" },
  phoneCall: { id: "notification-setup.phone-call", defaultMessage: "Phone call" },
  noNumber: { id: "notification-setup.no-number", defaultMessage: "No phone number yet" },
  selectOptionTitle: { id: "select-option-action-sheet.title", defaultMessage: "Please select an option" },
  notificationChannelsAlert: {
    id: "notification-setup.channels-alert",
    defaultMessage: "Choose at least one way to hear from us, or you'll miss important alerts.",
  },
  silentPushAlone: {
    id: "notification-setup.silent-push-alone",
    defaultMessage:
      "App notifications don't show on this phone. Choose another way as well, or you may miss important alerts.",
  },
  notificationChannelsAlertHeatSage: {
    id: "notification-setup.channels-alert-boiler",
    defaultMessage:
      "Choose an app notification, an email or a text message, or you won't hear of problems with your boiler.",
  },
  optionText: { id: "notification-setup.no-phone.title", defaultMessage: "We need your phone number" },
  noPhoneTitle: {
    id: "notification-setup.no-phone.explanation",
    defaultMessage: "There's no phone number in your account yet. Add one, and choose this option again.",
  },
  accountDetails: { id: "notification-setup.no-phone.account-details", defaultMessage: "Account details" },
  tryAgain: { id: "notification-setup.try-again", defaultMessage: "Try again" },
  next: { id: "notification-setup.next", defaultMessage: "Continue" },
  modeChanges: { id: "notification-setup.mode-changes", defaultMessage: "Mode changes" },
  modeChangesBody: {
    id: "notification-setup.mode-changes.body",
    defaultMessage: "Your home can also tell its people when somebody changes the mode of the alarm.",
  },
  optionModeChangeTitle: {
    id: "notification-setup.mode-changes.option",
    defaultMessage: "Tell of mode changes",
  },
  optionModeChangeDescription: {
    id: "notification-setup.mode-changes.option.description",
    defaultMessage: "On the phones of everybody in this home",
  },
});

/** Why no notification shows on this phone, and what helps. */
export const obstacleMessages = defineMessages({
  unasked: {
    id: "notification-obstacle.unasked",
    defaultMessage: "This phone doesn't show notifications of Corvel yet, not even of an alarm.",
  },
  refused: {
    id: "notification-obstacle.refused",
    defaultMessage:
      "Notifications of Corvel are switched off on this phone, even those of an alarm. You can allow them in its settings.",
  },
  notOnHomeScreen: {
    id: "notification-obstacle.not-on-home-screen",
    defaultMessage:
      "An iPhone shows notifications only of apps on its home screen. In Safari, choose Share and then Add to Home Screen, and open Corvel from there.",
  },
  browser: {
    id: "notification-obstacle.browser",
    defaultMessage: "This browser can't show notifications. Open Corvel in another one.",
  },
  build: {
    id: "notification-obstacle.build",
    defaultMessage: "This version of Corvel can't show notifications.",
  },
  service: {
    id: "notification-obstacle.service",
    defaultMessage:
      "Notifications can't reach this phone at the moment. Check its connection, and whether your browser blocks them.",
  },
  allow: { id: "notification-obstacle.allow", defaultMessage: "Allow notifications" },
  openSettings: { id: "notification-obstacle.open-settings", defaultMessage: "Open settings" },
});

/** What a page offers beside notifications. */
export const otherWayMessages = defineMessages({
  email: { id: "notification-obstacle.email", defaultMessage: "You can choose an email instead." },
  emailOrText: {
    id: "notification-obstacle.email-or-text",
    defaultMessage: "You can choose an email or a text message instead.",
  },
});

export const boilerNotificationMessages = defineMessages({
  notificationsTitle: {
    id: "heat-sage.notifications.title",
    defaultMessage: "How should we tell you about problems with your boiler?",
  },
  save: { id: "heat-sage.notifications.save", defaultMessage: "Save" },
  editPersonalDetails: {
    id: "heat-sage.notifications.edit-details",
    defaultMessage: "Edit personal details",
  },
});
