import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  intro: {
    id: "trv-offline.intro",
    defaultMessage:
      "We can't reach your Radiator Valve “{name}”. Let's bring it back together, step by step. You need to be near it.",
  },
  checkDisplay: {
    id: "trv-offline.check-display",
    defaultMessage: "Please turn its dial a little. Does its display light up?",
  },
  changeBatteries: {
    id: "trv-offline.change-batteries",
    defaultMessage: "Then its batteries are flat. Please put new ones in.",
  },
  batteries: {
    id: "trv-offline.batteries",
    defaultMessage: "Your Radiator Valve takes 2x AA alkaline batteries.",
  },
  changeBatteriesHelp: {
    id: "trv-offline.change-batteries-help",
    defaultMessage: "How do I change the batteries?",
  },
  restart: {
    id: "trv-offline.restart",
    defaultMessage:
      "Let's restart your Radiator Valve. Take one battery out, wait 10 seconds and put it back in.",
  },
  waitForRestart: {
    id: "trv-offline.wait-for-restart",
    defaultMessage:
      "Your Radiator Valve takes up to 3 minutes to connect to your hub. We'll go on as soon as it's back.",
  },
  reset: {
    id: "trv-offline.reset",
    defaultMessage:
      "It's still offline. Let's connect it to your hub anew. For that you'll reset it while your hub looks for it. Please read first how that works.",
  },
  resetHelp: { id: "trv-offline.reset-help", defaultMessage: "How do I reset it?" },
  ready: { id: "trv-offline.ready", defaultMessage: "I'm ready" },
  waitForReset: {
    id: "trv-offline.wait-for-reset",
    defaultMessage:
      "Please reset your Radiator Valve now. Your hub looks for it for 3 minutes. We'll go on as soon as it's back.",
  },
  backOnline: {
    id: "trv-offline.back-online",
    defaultMessage: "Great, your Radiator Valve “{name}” is back online!",
  },
  stillOffline: {
    id: "trv-offline.still-offline",
    defaultMessage:
      "We're sorry, that hasn't brought your Radiator Valve back. Our support can help you further.",
  },
  goToDashboard: { id: "trv-offline.go-to-dashboard", defaultMessage: "Go to my Dashboard" },
});
