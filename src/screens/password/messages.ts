import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  pleaseEnterEmail: {
    id: "forgotten-password.please-enter-email",
    defaultMessage:
      "Please enter the e-mail address for your account. A verification token will be emailed to you.",
  },
  expired: {
    id: "forgotten-password.expired-password",
    defaultMessage:
      "Your password has expired. Check your email address, and we'll send you a verification token to enter a new password.",
  },
  emailAddress: { id: "forgotten-password.email-placeholder", defaultMessage: "Email address" },
  submit: { id: "forgotten-password.submit", defaultMessage: "Submit" },
  voiceoverForgottenPasswordDisabledHint: {
    id: "forgotten-password.voiceover-disabled-button",
    defaultMessage: "Enter your email address to enable",
  },
  voiceoverSubmitNewPassword: {
    id: "forgotten-password.voiceover-submit-new-password",
    defaultMessage: "Double tap to submit your new password",
  },
  codeSentToEmail: {
    id: "forgot-password.email-confirmation",
    defaultMessage:
      "Thank you, if you have previously registered with us using this email address, you will receive an email shortly.",
  },
  onceReceivedToken: {
    id: "forgotten-password.once-received-token",
    defaultMessage:
      "Once you have received the token, you will be able to choose a new password for your account.",
  },
  emailRequired: { id: "forgotten-password.email-required", defaultMessage: "Your email is required." },
  title: { id: "forgotten-password.title", defaultMessage: "Forgotten Password" },
  hsgTitle: { id: "change-password.title.hsg", defaultMessage: "Create your new password" },
  loginSuccessMessage: {
    id: " change-password.login-success-message",
    defaultMessage: "Your password has been updated successfully. ",
  },
  loginButtonMessage: {
    id: "change-password.login-button-message",
    defaultMessage: "Click the button below to log in to your account.",
  },
});
