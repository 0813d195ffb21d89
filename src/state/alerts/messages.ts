import { defineMessages } from "@/texts/messages";

/** What the user is asked when a connection fails or the phone withholds a permission, and what alerts add. */
export const messages = defineMessages({
  about: { id: "alerts.about", defaultMessage: "{name}", description: "The thing that an alert speaks of" },
  cancel: { id: "connection-error.cancel", defaultMessage: "Cancel" },
  tryAgain: { id: "connection-error.try-again", defaultMessage: "Try again" },
  error: { id: "connection-error.connection-error", defaultMessage: "Connection Error" },
  please: {
    id: "connection-error.pleasse-try-again",
    defaultMessage: "A connection error has occurred. Please try again.",
  },
  ok: { id: "permission-error.ok", defaultMessage: "Ok" },
  permissionAlertTitle: {
    id: "permission-error.alert.title",
    defaultMessage: "Additional security information",
  },
  permissionAlertBody: {
    id: "permission-error.alert.body",
    defaultMessage:
      "In order to properly secure your account, we'd like to request access to some additional information from your device. The phone call permission gives us access to your phone number and info about your network carrier so we can be sure no one else is trying to access your account. We will not use it to make or manage phone calls. Denying this will not prevent you using the Corvel app but your account will be slightly less secure.",
  },
  deniedAlertTitle: { id: "permission-error.alert.denied.title", defaultMessage: "Not granted" },
  deniedAlertBody: {
    id: "permission-error.alert.denied.body",
    defaultMessage:
      "As you have previously denied access to this permission, if you want to make your account more secure, this now has to be done in your device app settings. This can be done by going to Settings => Apps => Corvel => Permissions => Phone => Allow.",
  },
  grantPermission: {
    id: "permission-error.grant-permission",
    defaultMessage: "Set additional security permission",
  },
  takeMeToSettings: { id: "permission-error.take-me-to-settings", defaultMessage: "Settings" },
  continue: { id: "permission-error.continue", defaultMessage: "Continue" },
});
