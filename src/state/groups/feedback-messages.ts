import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  groupRemoved: { id: "devices.group.removed", defaultMessage: "Group successfully removed" },
  groupRemoveError: {
    id: "devices.group.remove-error",
    defaultMessage: "Group could not be removed. Please try again.",
  },
});

/** Why the members of a group can't be saved. */
export const customisationErrors = defineMessages({
  conflictStatusError: {
    id: "groups.errors.conflict-status-error",
    defaultMessage:
      "We were unable to save the changes to this group because one light can only be in one group at a time. Please try again.",
  },
  offlineLightError: {
    id: "groups.errors.offline-light",
    defaultMessage: "To create a group at least one of the lights must be online.",
  },
  offlineTRVError: {
    id: "groups.errors.offline-trv",
    defaultMessage: "To create a group at least one of the TRVs must be online.",
  },
});
