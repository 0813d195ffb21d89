/*
 * Holds the texts for choosing a way to the support and for the dialogs around a live chat, as
 * descriptors that are formatted where they are shown. The second group covers the question before
 * a chat, the case that no agent is free, and a closed desk. A text with {workingTime} needs that
 * value when it is formatted, as CallUsModal does with outOfHoursMessage. The variants for a
 * community suit users who can be sent to its site instead.
 */
import { defineMessages } from "@/texts/messages";

/**
 * ContactActionSheetComponent uses these as the labels of its rows. An id is the key under which a
 * language file lists its translation, so a changed id loses the translations made for the old
 * one. The call label has the same English words as callUs below but another id, so the two can be
 * translated differently.
 */
export const contactOptionMessages = defineMessages({
  liveChat: { id: "manage-device.live-chat", defaultMessage: "Live Chat" },
  call: { id: "manage-device.call", defaultMessage: "Call" },
  email: { id: "manage-device.email", defaultMessage: "Email" },
});

/** For screens that lead to a live chat. `workingTime` says in words when the desk is open. */
export const liveChatUnavailableMessages = defineMessages({
  title: { id: "device-offline.title", defaultMessage: "No Agents Available" },
  body: {
    id: "device-offline.body",
    defaultMessage:
      "Sorry we're not available to chat right now, please call us. Our phone lines are open from {workingTime}",
  },
  notAvailable: {
    id: "device-offline.not-available",
    defaultMessage: "Unfortunately all of our chat agents are busy at present. Please try again later.",
  },
  notAvailableCommunity: {
    id: "device-offline.not-available-community",
    defaultMessage:
      "Sorry we're quite busy and aren't able to chat with you right now - we recommend you try again later.\n\nAlternatively, why don't you try our Community site for support?",
  },
  callUs: { id: "device-offline.call", defaultMessage: "Call" },
  dismiss: { id: "device-offline.dismiss", defaultMessage: "Try later" },
  confirmationPopup: {
    id: "live-chat.confirmation-message",
    defaultMessage:
      "Live Chat allows you to exchange messages with an agent directly from within the App. You will still be able to navigate around the App whilst connected. Would you like to launch a chat now?",
  },
  launch: { id: "live-chat.launch", defaultMessage: "Launch" },
  community: { id: "live-chat.community", defaultMessage: "Community" },
  outOfHours: { id: "live-chat.out-of-hours", defaultMessage: "Out of hours" },
  outOfHoursCommunity: {
    id: "live-chat.out-of-hours-community",
    defaultMessage:
      "Sorry we're currently closed. Please try again during our opening hours: {workingTime}. Alternatively, why don't you try our Community site for support?",
  },
  outOfHoursMessage: {
    id: "live-chat.out-of-hours-message",
    defaultMessage: "Sorry we're currently closed. Please try again during our opening hours: {workingTime}",
  },
});
