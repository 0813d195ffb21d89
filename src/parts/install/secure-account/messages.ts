import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  secureAccountTitle: { id: "secure-account.title", defaultMessage: "Secure your account" },
  secureAccountSubtitle: {
    id: "secure-account.subtitle",
    defaultMessage:
      "Before you go on, protect your account with two-factor authentication. Verify your mobile number, so that we can send your codes there.",
  },
  secureAccountSubtitlePhoneVerified: {
    id: "secure-account.subtitle-phone-verified",
    defaultMessage:
      "Before you go on, protect your account with two-factor authentication. You will get a code on your mobile when you log in.",
  },
  continue: { id: "secure-account.continue", defaultMessage: "Continue" },
  verifyNow: { id: "secure-account.verify-now", defaultMessage: "Verify now" },
  secureSuccessTitle: { id: "secure-account.success-title", defaultMessage: "Your account is secure" },
  secureSuccessSubtitle1: {
    id: "secure-account.success-subtitle-1",
    defaultMessage: "Two-factor authentication is on.",
  },
  secureSuccessSubtitle2: {
    id: "secure-account.success-subtitle-2",
    defaultMessage: "When you log in, we send a code to {mobile}.",
  },
  secureFailureTitle: { id: "secure-account.failure-title", defaultMessage: "Something went wrong" },
  secureFailureSubtitle: {
    id: "secure-account.failure-subtitle",
    defaultMessage: "We couldn't switch on two-factor authentication.",
  },
  secureFailureToast: {
    id: "secure-account.failure-toast",
    defaultMessage: "That didn't work. Please try again later.",
  },
  retry: { id: "secure-account.retry", defaultMessage: "Try again" },
  needHelp: { id: "secure-account.need-help", defaultMessage: "Need help?" },
});
