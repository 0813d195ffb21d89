/*
 * Texts of the homes part of the menu, each an id with its default wording.
 */
import { defineMessages } from "@/texts/messages";

export const homeMessages = defineMessages({
  chooseHome: { id: "homes.choose", defaultMessage: "Choose another home" },
  securityMode: { id: "menu.security-mode", defaultMessage: "Keepward" },
});
