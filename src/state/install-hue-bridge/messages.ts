import { defineMessages } from "@/texts/messages";

/** Asks whether to give the link up. */
export const quitMessages = defineMessages({
  title: { id: "install-hue-bridge.quit-title", defaultMessage: "Quit the installation?" },
  text: {
    id: "install-hue-bridge.quit-text",
    defaultMessage: "Your Philips Hue Bridge won't be linked. You can start again at any time.",
  },
  stay: { id: "install-hue-bridge.quit-stay", defaultMessage: "Stay" },
  linked: {
    id: "install-hue-bridge.linked-meanwhile",
    defaultMessage: "Your Philips Hue Bridge was linked before you quit. It stays in your home.",
  },
  quit: { id: "install-hue-bridge.quit", defaultMessage: "Quit" },
});
