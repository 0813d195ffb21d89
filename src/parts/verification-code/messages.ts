/*
 * Holds the English texts for typing a code and for asking for another one. Each has an id and a
 * default wording, and components pass the descriptors on instead of plain strings.
 */
import { defineMessages } from "@/texts/messages";

/**
 * The digit count is written out in four of the texts, so it has to change together with
 * CODE_LENGTH in the form. The text sentTo has a placeholder, {value}, which must be filled in
 * when it is formatted, and which a translation has to keep under the same name.
 */
export const messages = defineMessages({
  title: { id: "verification-code.title", defaultMessage: "Verification code" },
  enterCode: { id: "verification-code.enter-code", defaultMessage: "Enter your code" },
  sentBySms: {
    id: "verification-code.sent-by-sms",
    defaultMessage: "We've sent a 6-digit code to your mobile.",
  },
  inAuthenticator: {
    id: "verification-code.in-authenticator",
    defaultMessage: "Your authenticator app shows a 6-digit code.",
  },
  sentByEmail: {
    id: "verification-code.sent-by-email",
    defaultMessage: "We've sent a 6-digit code to your email address.",
  },
  sentTo: { id: "verification-code.sent-to", defaultMessage: "We've sent a 6-digit code to {value}." },
  submit: { id: "verification-code.submit", defaultMessage: "Continue" },
  resend: { id: "verification-code.resend", defaultMessage: "Send another code" },
  wait: {
    id: "verification-code.wait",
    defaultMessage: "Your code is on its way. Please wait a minute before you ask for another one.",
  },
  resent: { id: "verification-code.resent", defaultMessage: "We've sent you another code." },
  wrongCode: {
    id: "verification-code.wrong-code",
    defaultMessage: "That code isn't right. Please check it and try again.",
  },
  expiredCode: {
    id: "verification-code.expired-code",
    defaultMessage: "That code has run out. Please ask for another one.",
  },
  tooManyAttempts: {
    id: "verification-code.too-many-attempts",
    defaultMessage: "There have been too many attempts. Please wait a few minutes and try again.",
  },
  unknownError: {
    id: "verification-code.unknown-error",
    defaultMessage: "We couldn't check your code. Please try again.",
  },
});

/**
 * These belong to the choice between SMS and email. Their ids start with resend-code, so they
 * can't clash with the ones above.
 */
export const resendMessages = defineMessages({
  resendVerificationCode: { id: "resend-code.title", defaultMessage: "Resend verification code" },
  actionSheetBody: { id: "resend-code.body", defaultMessage: "How would you like to get another code?" },
  resendSMS: { id: "resend-code.sms", defaultMessage: "Resend SMS" },
  emailInstead: { id: "resend-code.email", defaultMessage: "Email me instead" },
});
