/*
 * Holds the texts of the home screen and its dialogs, each with an id and an English default. The
 * components pick them by key and hand them on as descriptors or, for the question before leaving
 * a home, format them to strings first.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Some entries serve in several places: addNewHome is a row, a dialog's title and its button, and
 * renameHome is both row and title, so a new wording shows in all of them. The button under the
 * key save reads "Rename". homeLength says "less than 17" because LONGEST in home-name.tsx is 16;
 * the number is plain text here and doesn't follow that constant.
 */
export default defineMessages({
  title: { id: "homes.my-corvel-home", defaultMessage: "My Corvel Home" },
  changeOrAdd: { id: "homes.change-or-add", defaultMessage: "Change or add homes:" },
  enterNew: { id: "manage-home.enter-new", defaultMessage: "Enter your new home name" },
  rename: { id: "manage-home.rename", defaultMessage: "Rename" },
  renameHome: { id: "manage-home.rename-home", defaultMessage: "Rename home" },
  changePhoto: { id: "manage-home.change-photo", defaultMessage: "Change photo" },
  changeHomePhotoTitle: {
    id: "manage-home.change-home-photo-title",
    defaultMessage: "Change profile image",
  },
  addHomePhotoTitle: { id: "manage-home.add-home-photo-title", defaultMessage: "Add profile image" },
  changeHomePhotoDescription: {
    id: "manage-home.change-home-photo-description",
    defaultMessage: "Change your home profile image to something more personal",
  },
  required: { id: "manage-home.required", defaultMessage: "Please enter a home name" },
  homeLength: {
    id: "manage-home.home-length",
    defaultMessage: "Your home name must be less than 17 characters",
  },
  invalidCharacters: {
    id: "manage-home.invalid-characters",
    defaultMessage: "Please enter a valid home name - use only letters and numbers",
  },
  save: { id: "manage-home.save", defaultMessage: "Rename" },
  manageHomeTitle: { id: "manage-home.title", defaultMessage: "My Home" },
  addNewHome: { id: "homes.add-new-home", defaultMessage: "Add new home" },
  leaveHome: { id: "homes.leave-home", defaultMessage: "Leave home" },
  leave: { id: "homes.leave", defaultMessage: "Leave" },
  cancel: { id: "homes.cancel", defaultMessage: "Cancel" },
  confirmLeave: { id: "homes.confirm-leave", defaultMessage: "Are you sure?" },
  renameHomeButtonHint: { id: "a11y.rename-home-button", defaultMessage: "Double tap to rename your home" },
  renameHomeButtonDisable: {
    id: "a11y.rename-home-button-disabled",
    defaultMessage: "Enter a new home name to enable button",
  },
  homeProfile: { id: "manage-home.home-profile", defaultMessage: "Home profile" },
  gasTariff: { id: "manage-home.gas-tariff", defaultMessage: "Gas tariff" },
});
