/*
 * Holds the texts for two places: the dialog that offers help after repeated failures, and the
 * help screen it can lead to.
 */
import { defineMessages } from "@/texts/messages";

/**
 * "title", "helper", "cancel" and "continue" belong to the dialog, which takes the second button,
 * "continue", as a yes. The stars in "passwordHelper" are markup for the link and not wording, so
 * a new text has to keep them.
 */
export const needHelpMessages = defineMessages({
  title: { id: "need-help.title", defaultMessage: "Having trouble logging in?" },
  needHelp: { id: "need-help.need-help", defaultMessage: "Need Help?" },
  helper: { id: "need-help.helper", defaultMessage: "Would you like some help?" },
  cancel: { id: "need-help.cancel", defaultMessage: "Cancel" },
  continue: { id: "need-help.continue", defaultMessage: "OK" },
  username: { id: "need-help.username", defaultMessage: "Your username" },
  usernameHelper: {
    id: "need-help.username-helper",
    defaultMessage: "Your username is normally the email address you provided when purchasing Corvel",
  },
  password: { id: "need-help.password", defaultMessage: "Your password" },
  passwordHelper: {
    id: "need-help.password-helper",
    defaultMessage: "If you can't remember your password, tap **forgot password**",
  },
  contact: { id: "need-help.contact", defaultMessage: "Contact us" },
  contactHelper: {
    id: "need-help.contact-helper",
    defaultMessage: "Call or live chat to us so we can get you logged in",
  },
});
