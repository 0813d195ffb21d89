import { defineMessages } from "@/texts/messages";

const OLD_PASSWORD = "That does not look like your old password. Please try again.";

/** Why a password was not replaced. */
export const errorMessages = defineMessages({
  DEFAULT_ERROR_MSG: {
    id: "auth.reset-password.default",
    defaultMessage: "Something's not right. Please try again.",
  },
  REQUIRED: { id: "auth.reset-password.required", defaultMessage: "Required" },
  CODE_INVALID: {
    id: "auth.code.invalid",
    defaultMessage: "The verification code must be exactly 6 digits",
  },
  NOT_AUTHORIZED: {
    id: "auth.code.not-authorized",
    defaultMessage:
      "Sorry, there's a problem with your verification code. Please try to reset your password again.",
  },
  CODE_REFUSED: {
    id: "auth.reset-password.code-refused",
    defaultMessage:
      "This verification code is wrong, or your password is changed already. Try to sign in with the new one, or reset your password again.",
  },
  OLD_PASSWORD_INVALID_MSG: { id: "auth.change-password.wrong-old-password", defaultMessage: OLD_PASSWORD },
  MISMATCH: {
    id: "auth.reset-password.passwords-do-not-match",
    defaultMessage: "Your passwords do not match. Please check and try again.",
  },
  MALFORMED: {
    id: "auth.reset-password.password-validation",
    defaultMessage: "Your password must be a minimum of 8 characters with at least one number.",
  },
  MAYBE_SENT: {
    id: "auth.reset-password.email-unknown",
    defaultMessage: "We don't know yet whether an email is on its way. Please try again.",
  },
  MAYBE_RESET: {
    id: "auth.reset-password.no-answer",
    defaultMessage: "We don't know yet whether it was changed. Try to sign in with the new one.",
  },
  NOT_NEW: {
    id: "auth.reset-password.new-same-as-old",
    defaultMessage: "Your new password must not be the same as your old password.",
  },
  TOO_MANY_REQUESTS: {
    id: "auth.reset-password.too-many-requests",
    defaultMessage:
      "There have been too many attempts to reset this password. Please wait a few minutes and try again.",
  },
});

/** Why a signed-in user's password was not changed, by the service's code. */
export const changePasswordErrors = defineMessages({
  INVALID_OLD_PASSWORD: { id: "auth.change-password.invalid-old-password", defaultMessage: OLD_PASSWORD },
  INVALID_NEW_PASSWORD: {
    id: "auth.change-password.invalid-new-password",
    defaultMessage: "Your password must be a minimum of 8 characters",
  },
  UNEXPECTED_ERROR: {
    id: "auth.change-password.unexpected-error",
    defaultMessage:
      "We're sorry, something unexpected has happened. Please try again in a few minutes' time.",
  },
  TOO_MANY_REQUESTS: {
    id: "auth.change-password.too-many-requests",
    defaultMessage:
      "There have been too many attempts to change this password. Please wait a few minutes and try again.",
  },
  FLST_RESTRICTION: {
    id: "auth.flst-restriction",
    defaultMessage: "Sorry, this is a restricted part of the app that is only available to customers.",
  },
});

/** What the forms for passwords share. */
export const passwordMessages = defineMessages({
  loginLink: { id: "change-password.login-link", defaultMessage: "Login" },
  resetTitle: { id: "change-password.title", defaultMessage: "Reset Password" },
  title: { id: "change-password.screen-title", defaultMessage: "Password" },
  successButtonText: { id: "change-password.success", defaultMessage: "OK" },
  existingPassword: { id: "passwords-form.username-placeholder", defaultMessage: "Old password" },
  enterNewPassword: {
    id: "passwords-form.enter-new-password",
    defaultMessage: "Please enter a new password for your account.",
  },
  emailPlaceholder: { id: "passwords-form.email-placeholder", defaultMessage: "Email" },
  codePlaceholder: { id: "passwords-form.code-placeholder", defaultMessage: "Verification code" },
  newPasswordPlaceholder: { id: "passwords-form.new-password-placeholder", defaultMessage: "New password" },
  reenterPasswordPlaceholder: {
    id: "passwords-form.reenter-password-placeholder",
    defaultMessage: "Re-enter new password",
  },
  usernameRequired: {
    id: "passwords-form.username-required",
    defaultMessage:
      "New password (Your password must be at least 8 characters and include at least one number)",
  },
  voiceoverPasswordResetDisabledHint: {
    id: "forgotten-password.voiceover-reset-disabled-hint",
    defaultMessage: "Enter password and verification code to enable",
  },
  passwordValidation: {
    id: "change-password.password-validation",
    defaultMessage: "Your password must be a minimum of 8 characters with at least one number.",
  },
  successAlert: { id: "change-password.success-alert", defaultMessage: "Password change successful." },
});
