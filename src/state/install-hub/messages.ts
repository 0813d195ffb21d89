import { defineMessages } from "@/texts/messages";

/** What the user is told when a hub can't be claimed. */
export const messages = defineMessages({
  hubUnexpectedError: {
    id: "install-hub.alert.unexpected-error",
    defaultMessage:
      "Your Hub ID is not recognised, please try again. If you are sure you have entered your Hub ID correctly then please contact us to activate your Hub.",
  },
  hubPairingIssue: {
    id: "install-hub.alerts.hub-pairing-issue",
    defaultMessage:
      "This hub cannot be paired. Please check the hub id is being entered correctly. If you are still having issues, please follow the link for further information.",
  },
  contact: { id: "install-hub.alerts.contact", defaultMessage: "Contact Us" },
  help: { id: "install-hub.alerts.help", defaultMessage: "Help" },
  dismiss: { id: "install-hub.alerts.dismiss", defaultMessage: "Dismiss" },
});
