import { messages as general } from "@/texts/general";
import { defineMessages } from "@/texts/messages";

/** The texts of the editor. */
export const editorMessages = {
  cancelAttribute: general.cancel,
  done: general.done,
  next: general.next,
  ok: general.ok,
  ...defineMessages({
    newAction: { id: "action-editor.new", defaultMessage: "New action" },
    editAction: { id: "action-editor.edit", defaultMessage: "Edit action" },
    whenHint: { id: "action-editor.when-hint", defaultMessage: "What starts this action" },
    whileHint: { id: "action-editor.while-hint", defaultMessage: "What has to be true for it to run" },
    thenHint: { id: "action-editor.then-hint", defaultMessage: "What your home does" },
    addWhile: { id: "action-editor.add-while", defaultMessage: "Add a condition" },
    addThen: { id: "action-editor.add-then", defaultMessage: "Add what should happen" },
    unknownAction: {
      id: "action-editor.unknown-action",
      defaultMessage: "This action is no longer in your home.",
    },

    discardChangesDescription: {
      id: "action-editor.discard-description",
      defaultMessage: "Leave without saving your changes?",
    },
    discardChanges: { id: "action-editor.discard", defaultMessage: "Discard changes" },

    removeEventTitle: { id: "action-editor.remove-event-title", defaultMessage: "Remove “{name}”?" },
    removeEventText: {
      id: "action-editor.remove-event-text",
      defaultMessage: "All else in this action stays as it is.",
    },
    whichDevice: { id: "action-editor.which-device", defaultMessage: "Which device?" },
    missingDevice: {
      id: "action-editor.missing-device",
      defaultMessage: "Its device is no longer in your home. Choose another one.",
    },
    deviceGone: { id: "action-editor.device-gone", defaultMessage: "“{name}” is no longer in your home." },
    group: { id: "action-editor.group", defaultMessage: "group" },
    valve: { id: "action-editor.valve", defaultMessage: "radiator valve" },
    sunTimes: {
      id: "action-editor.sun-times",
      defaultMessage: "The next sunrise is at {sunrise}, the next sunset at {sunset}.",
    },
    noNotificationsSelectedTitle: {
      id: "action-editor.no-notifications-title",
      defaultMessage: "How should we tell you?",
    },
    noNotificationsSelectedText: {
      id: "action-editor.no-notifications-text",
      defaultMessage: "Choose at least one kind of notification.",
    },

    nameTitle: { id: "action-editor.name-title", defaultMessage: "Name your action" },
    nameLabel: { id: "action-editor.name-label", defaultMessage: "Name" },
    save: { id: "action-editor.save", defaultMessage: "Save" },
  }),
};
