/*
 * Declares the English texts of the account pages, in one group for each page and one for the
 * error modal. Code picks a text by its key, while translations find it by its id, so a key can be
 * renamed freely but a changed id has to change in the translations as well. The two needn't look
 * alike: successBtn has the id "qv.account.link.success-button". When the meaning of a default
 * changes, the translated text under the same id needs the same care.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Used for the logo's label and lettering. The texts below spell the name out themselves, so a
 * change here doesn't reach them.
 */
export const supplierName = "Kelvane Energy";

/**
 * Texts with CAD in their key are for the display journey, and their twins for the other one. The
 * introContainer texts are spoken in place of the title, subtitle and description, so each has to
 * keep telling what its description tells.
 */
export const introMessages = defineMessages({
  introTitle: { id: "qv.account.link.intro-title", defaultMessage: "Link your energy account" },
  introSubTitle: {
    id: "qv.account.link.intro-subtitle",
    defaultMessage: "For customers of Kelvane Energy",
  },
  introDescriptionCAD: {
    id: "qv.account.link.intro-description-cad",
    defaultMessage:
      "Sign in with the e-mail address and password of your Kelvane Energy online account. Your energy display can then read your smart meters.",
  },
  introDescription: {
    id: "qv.account.link.intro-description",
    defaultMessage:
      "Sign in with the e-mail address and password of your Kelvane Energy online account. After that we’ll ask for your gas tariff.",
  },
  introContainerA11yCAD: {
    id: "qv.account.link.intro-container-a11y-cad",
    defaultMessage:
      "Link your Kelvane Energy account. Sign in with the e-mail address and password of your online account, so that your energy display can read your smart meters.",
  },
  introContainerA11y: {
    id: "qv.account.link.intro-container-a11y",
    defaultMessage:
      "Link your Kelvane Energy account. Sign in with the e-mail address and password of your online account. After that we’ll ask for your gas tariff.",
  },
  qvAccountNote: {
    id: "qv.account.link.account-note",
    defaultMessage: "No online account? Tap here to add your gas tariff without it.",
  },
  introButton: { id: "qv.account.link.intro-button", defaultMessage: "Link account" },
  introButtonA11y: {
    id: "qv.account.link.intro-button-a11y",
    defaultMessage: "Link account with Kelvane Energy",
  },
});

/**
 * The two toasts divide failures into those the user can mend by another entry and all the rest.
 * The e-mail error is separate: it shows at the field when the address has the wrong form, before
 * anything is sent.
 */
export const loginMessages = defineMessages({
  loginTitle: { id: "qv.account.link.login-title", defaultMessage: "Sign in to Kelvane Energy" },
  loginEmail: { id: "qv.account.link.login-email", defaultMessage: "Email" },
  loginPassword: { id: "qv.account.link.login-password", defaultMessage: "Password" },
  loginEmailError: {
    id: "qv.account.link.login-email-error",
    defaultMessage: "Please enter the e-mail address of your account.",
  },
  loginForgotPassword: { id: "qv.account.link.login-forgot-password", defaultMessage: "Forgot password?" },
  loginButton: { id: "qv.account.link.login-button", defaultMessage: "Sign in" },
  loginSystemErrorToast: {
    id: "qv.account.link.login-system-error-toast",
    defaultMessage: "We can’t reach your Kelvane Energy account right now. Please try again later.",
  },
  loginCredentialsErrorToast: {
    id: "qv.account.link.login-credentials-error-toast",
    defaultMessage: "That e-mail address or password isn’t right. Please try again.",
  },
});

/**
 * For an account with more than one home. Login treats that as a step of its own and leads to the
 * choice of an address instead of showing an error.
 */
export const addressMessages = defineMessages({
  addressSelectionTitle: { id: "qv.account.link.address-title", defaultMessage: "Choose your address" },
  addressSelectionBody: {
    id: "qv.account.link.address-body",
    defaultMessage: "Your account has several addresses. In which home is your energy display?",
  },
});

/**
 * The success texts close the linking for the energy display, and the signedIn texts the sign-in
 * for heating costs, where the gas tariff is still to come. Only the first button has a spoken
 * label of its own.
 */
export const successMessages = defineMessages({
  successTitle: { id: "qv.account.link.success-title", defaultMessage: "Account linked" },
  successDescription: {
    id: "qv.account.link.success-description",
    defaultMessage: "Your Kelvane Energy account is linked. Now let’s set up your energy display.",
  },
  successBtn: { id: "qv.account.link.success-button", defaultMessage: "Continue" },
  successBtnA11y: {
    id: "qv.account.link.success-button-a11y",
    defaultMessage: "Continue with your energy display",
  },
  signedInTitle: { id: "qv.account.link.signed-in-title", defaultMessage: "You’re signed in" },
  signedInDescription: {
    id: "qv.account.link.signed-in-description",
    defaultMessage: "All that’s missing now is your gas tariff. You’ll find it on your last bill.",
  },
  signedInBtn: { id: "qv.account.link.signed-in-button", defaultMessage: "Add gas tariff" },
});

/**
 * The page has no button of its own for this case, so the body has to say all there is to say.
 */
export const multizoneMessages = defineMessages({
  title: { id: "qv.account.link.multizone-title", defaultMessage: "Several heating zones" },
  body: {
    id: "qv.account.link.multizone-body",
    defaultMessage:
      "Kelvane Energy can’t tell yet what heating costs in a home with several heating zones. We’re sorry about that.",
  },
});

/**
 * The labels okay, tryWithDifferentEmail and cancel belong to the link that just closes the modal,
 * so none of them should promise more than that. The locked body speaks of a link to reset the
 * password, which the resetPassword button beneath it leads to; keep the two in step.
 */
export const errorMessages = defineMessages({
  accountUnavailableTitle: {
    id: "qv.account.link.error-modal.account-unavailable-title",
    defaultMessage: "Account unavailable",
  },
  accountUnavailableBody: {
    id: "qv.account.link.error-modal.account-unavailable-body",
    defaultMessage:
      "We're really sorry. We can't access your Kelvane Energy account right now. Please try again later. Thanks for your patience.",
  },
  okay: { id: "qv.account.link.error-modal.okay", defaultMessage: "Okay" },
  accountLockedTitle: {
    id: "qv.account.link.error-modal.account-locked-title",
    defaultMessage: "Account locked",
  },
  accountLockedBody: {
    id: "qv.account.link.error-modal.account-locked-body",
    defaultMessage:
      "Your Kelvane Energy account is temporarily locked after too many failed attempts. You can wait a few hours and try again or request a link to reset your password.",
  },
  resetPassword: { id: "qv.account.link.error-modal.reset-password", defaultMessage: "Reset password" },
  tryWithDifferentEmail: {
    id: "qv.account.link.error-modal.try-with-different-email",
    defaultMessage: "Try with a different email",
  },
  linkingTitle: { id: "qv.account.link.error-modal.linking-title", defaultMessage: "Linking unsuccessful" },
  linkingBody: {
    id: "qv.account.link.error-modal.linking-body",
    defaultMessage: "We're sorry we haven't been able to link to your Kelvane Energy account.",
  },
  tryAgain: { id: "qv.account.link.error-modal.try-again", defaultMessage: "Try again" },
  callUs: { id: "qv.account.link.error-modal.call-us", defaultMessage: "Call us" },
  startLiveChat: { id: "qv.account.link.error-modal.start-live-chat", defaultMessage: "Start live chat" },
  cancel: { id: "qv.account.link.error-modal.cancel", defaultMessage: "Cancel" },
});
