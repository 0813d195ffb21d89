import type { PINError } from "@/state/security/people-actions";
import { generic } from "@/texts/feedback";
import { defineMessages, type MessageDescriptor } from "@/texts/messages";

/** What the user is told of a change to the people of the home. */
export const messages = defineMessages({
  pinChanged: { id: "security.people.keypad.pin-changed", defaultMessage: "PIN successfully changed" },
  externalUserAdded: {
    id: "security.people.keypad.external-user-added",
    defaultMessage: "Guest successfully added",
  },
  inviteSent: { id: "security.people.keypad.invite-sent", defaultMessage: "Invite sent" },
  inviteCopied: {
    id: "security.people.invite-copied",
    defaultMessage: "Invitation copied. Paste it into a message to send it.",
  },
  successfullyCancelled: {
    id: "security.people.profile.successfully-cancelled",
    defaultMessage: "Successfully cancelled",
  },
  permissionChanged: {
    id: "security.people.permission-changed",
    defaultMessage: "Permissions successfully changed",
  },
  noPinFound: {
    id: "security.people.no-pin-found",
    defaultMessage: "To change between guest and member, this person needs a PIN first.",
  },
  userNotFound: {
    id: "security.people.user-not-found",
    defaultMessage: "No user found for id: {userId}",
  },
  lostAccess: {
    id: "security.people.lost-access",
    defaultMessage: "{name} has no access to {home} now, since the change of their role was interrupted.",
  },
  people: { id: "security.people.open", defaultMessage: "People" },
  addAgain: { id: "security.people.add-again", defaultMessage: "Add again" },
  hasGone: {
    id: "security.people.has-gone",
    defaultMessage: "{name} has no access to your home any more.",
  },
  keepOpen: {
    id: "security.people.keep-open",
    defaultMessage:
      "Please keep the app open until this is done. Until then, {name} may have no access to your home.",
  },
  takesLonger: {
    id: "security.people.takes-longer",
    defaultMessage:
      "It takes longer than usual to change the role of {name}. Until it's done, they may have no access to your home. Please keep the app open.",
  },
  roleKept: {
    id: "security.people.role-kept",
    defaultMessage: "{name} still has their old role, since the change was interrupted.",
  },
  otherRole: {
    id: "security.people.other-role",
    defaultMessage: "Somebody else has just given {name} another role.",
  },
  invited: {
    id: "security.people.invited",
    defaultMessage:
      "{name} has an open invitation to {home}. If nobody has sent them its link, please cancel it and invite them again.",
  },
  notInvited: {
    id: "security.people.not-invited",
    defaultMessage:
      "{name} isn't invited to {home}, since the app was closed too early. Please invite them again.",
  },
  inviteNotCancelled: {
    id: "security.people.invite-not-cancelled",
    defaultMessage: "The invite wasn't cancelled. Please try again.",
  },
  inviteAccepted: {
    id: "security.people.invite-accepted",
    defaultMessage:
      "The invite was accepted before it could be cancelled. To end their access, open them in the list.",
  },
  shareTitle: { id: "security.people.share.title", defaultMessage: "Your invitation" },
  share: { id: "security.people.share.share", defaultMessage: "Share" },
  copy: { id: "security.people.share.copy", defaultMessage: "Copy" },
  close: { id: "security.people.share.close", defaultMessage: "Close" },
});

/** Why a PIN wasn't taken. */
export const pinErrorMessages: Record<PINError, MessageDescriptor> = {
  OFFLINE: generic.NETWORK_ERROR,
  NOT_ALLOWED: generic.NOT_ALLOWED,
  UNANSWERED: generic.NO_ANSWER_FROM_SERVICE,
  ...defineMessages({
    TAKEN: {
      id: "security.people.keypad.pin-error-already-exists",
      defaultMessage: "This PIN is already in use, please choose another one",
    },
    HUB_OFFLINE: {
      id: "security.people.keypad.pin-error-hub-offline",
      defaultMessage: "Your Hub is offline. Please check its connection.",
    },
    UNEXPECTED: {
      id: "security.people.keypad.create-invite-error",
      defaultMessage: "Something's not right. Please try again.",
    },
  }),
};
