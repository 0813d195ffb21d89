import type { AlertText } from "@/state/alerts/actions";
import type { SupportContact } from "@/state/config/selectors";
import { defineMessages } from "@/texts/messages";

/** Why a sign-in didn't succeed. */
export const signInErrors = defineMessages({
  loginUnknownError: {
    id: "auth.login.unknown-error",
    defaultMessage: "Sorry, we can't log you in right now. Please try again later.",
  },
  loginUnexpectedError: {
    id: "auth.login.unexpected-error",
    defaultMessage: "Sorry, something went wrong while logging you in. Please try again.",
  },
  limitExceededException: {
    id: "auth.login.limit-exceeded",
    defaultMessage: "There have been too many attempts. Please wait a few minutes and try again.",
  },
  notAuthorized: {
    id: "auth.login.not-authorized",
    defaultMessage: "Your username or password is incorrect. Please try again.",
  },
  passwordResetRequired: {
    id: "auth.login.password-reset-required",
    defaultMessage: "Your password has expired. Please reset it to log in.",
  },
  serviceUnavailable: {
    id: "auth.login.service-unavailable",
    defaultMessage: "We can't reach Corvel at the moment. Please try again in a few minutes.",
  },
  newPasswordRequired: {
    id: "auth.new-password-required",
    defaultMessage:
      "There seems to be a problem with your account. Please contact us on <a>{supportNumber}</a>.",
  },
});

export const sessionMessages = defineMessages({
  /** The identity service has ended it, as after a new password or from another phone. */
  isOver: { id: "auth.session-over", defaultMessage: "Your session has ended. Please log in again." },
});

/** Only the support can give the user a new password; it can be called or written to from the alert. */
export const newPasswordRequired = ({ type, value }: SupportContact): AlertText => ({
  ...signInErrors.newPasswordRequired,
  values: { supportNumber: value },
  href: `${type}:${value.replaceAll(" ", "")}`,
});
