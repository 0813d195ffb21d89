import { defineMessages } from "@/texts/messages";

export const homeMessages = defineMessages({
  chooseHome: { id: "homes.choose", defaultMessage: "Choose another home" },
  enterNew: { id: "manage-home.enter-new", defaultMessage: "Enter your new home name" },
  renameHome: { id: "manage-home.rename-home", defaultMessage: "Rename home" },
  save: { id: "manage-home.save", defaultMessage: "Rename" },
  required: { id: "manage-home.required", defaultMessage: "Please enter a home name" },
  homeLength: {
    id: "manage-home.home-length",
    defaultMessage: "Your home name must be less than 17 characters",
  },
  invalidCharacters: {
    id: "manage-home.invalid-characters",
    defaultMessage: "Please enter a valid home name - use only letters and numbers",
  },
  changePhoto: { id: "manage-home.change-photo", defaultMessage: "Change photo" },
  removePhoto: { id: "pictures.remove.profile-image", defaultMessage: "Remove profile image" },
  leaveHome: { id: "homes.leave-home", defaultMessage: "Leave home" },
  confirmLeave: { id: "homes.confirm-leave", defaultMessage: "Are you sure?" },
  leave: { id: "homes.leave", defaultMessage: "Leave" },
  cancel: { id: "homes.cancel", defaultMessage: "Cancel" },
  securityMode: { id: "menu.security-mode", defaultMessage: "Keepward" },
});
