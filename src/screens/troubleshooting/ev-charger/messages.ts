import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  troubleshooting: { id: "ev-charger.troubleshooting.title", defaultMessage: "Let's get your charger going" },
  troubleshootingIntro: {
    id: "ev-charger.troubleshooting.intro",
    defaultMessage:
      "We'll ask you a few questions and tell you what to try. You need to be at your charger and at the fuse box for some of it.",
  },
  tsGetStarted: { id: "ev-charger.troubleshooting.get-started", defaultMessage: "Get started" },
  yay: { id: "ev-charger.troubleshooting.yay", defaultMessage: "Yay! Your charger works again." },

  yes: { id: "ev-charger.troubleshooting.yes", defaultMessage: "Yes" },
  no: { id: "ev-charger.troubleshooting.no", defaultMessage: "No" },
  done: { id: "ev-charger.troubleshooting.done", defaultMessage: "Done" },
  ok: { id: "ev-charger.troubleshooting.ok", defaultMessage: "Show me how" },
  close: { id: "ev-charger.troubleshooting.close", defaultMessage: "Close" },
  contactUs: { id: "ev-charger.troubleshooting.contact-us", defaultMessage: "Contact us" },

  intro: {
    id: "ev-charger.troubleshooting.hello",
    defaultMessage: "Your charger has stopped working. Let's find out why.",
  },
  introFromHelp: {
    id: "ev-charger.troubleshooting.hello-from-help",
    defaultMessage: "Thanks for asking for help. Let's find out why your charger has stopped.",
  },
  areYouHome: { id: "ev-charger.troubleshooting.are-you-home", defaultMessage: "Are you at home?" },
  ableNow: {
    id: "ev-charger.troubleshooting.able-now",
    defaultMessage: "Can you get to your charger now?",
  },
  needToBeHome: {
    id: "ev-charger.troubleshooting.need-to-be-home",
    defaultMessage: "You need to be at your charger for this. Please come back here once you are.",
  },
  checkPowerHome: {
    id: "ev-charger.troubleshooting.check-power-home",
    defaultMessage: "Does your home have power?",
  },
  noPowerAtHome: {
    id: "ev-charger.troubleshooting.no-power-at-home",
    defaultMessage:
      "Then your charger has none, either. Once the power is back, the charger starts by itself. If it doesn't, please come back here.",
  },

  unplugCable: {
    id: "ev-charger.troubleshooting.unplug-cable",
    defaultMessage: "Unplug the charging cable from your car and from the charger.",
  },
  wait30s: { id: "ev-charger.troubleshooting.wait-30s", defaultMessage: "Now leave it for 30 seconds." },
  unplugCableDone: {
    id: "ev-charger.troubleshooting.unplug-cable-done",
    defaultMessage: "Plug the cable in again. Does the charger work now?",
  },
  rebootCharger: {
    id: "ev-charger.troubleshooting.reboot-charger",
    defaultMessage: "Then let's restart the charger. That is done at your fuse box.",
  },
  goToFuseboxImg: {
    id: "ev-charger.troubleshooting.fusebox-restart",
    defaultMessage: "Find the fuse of your charger. Switch it off, and after 10 seconds on again.",
  },
  wait5m: {
    id: "ev-charger.troubleshooting.wait-5m",
    defaultMessage: "The charger needs up to 5 minutes to start. We'll tell you as soon as it works.",
  },
  customerServiceFault: {
    id: "ev-charger.troubleshooting.customer-service-fault",
    defaultMessage: "Your charger still reports a fault. Our customer service can help you with that.",
  },

  checkPower1: {
    id: "ev-charger.troubleshooting.check-power-1",
    defaultMessage: "Is there a light on your charger?",
  },
  checkPower2: {
    id: "ev-charger.troubleshooting.check-power-2",
    defaultMessage: "Is there a light on your charger now?",
  },
  goToFusebox1: {
    id: "ev-charger.troubleshooting.fusebox-on",
    defaultMessage: "Then it has no power. Find the fuse of your charger at your fuse box, and switch it on.",
  },
  goToFusebox2: {
    id: "ev-charger.troubleshooting.fusebox-off-and-on",
    defaultMessage: "Switch the same fuse off, and after 10 seconds on again.",
  },
  hasPower: {
    id: "ev-charger.troubleshooting.has-power",
    defaultMessage:
      "Good, it has power. Check that your Wi-Fi works and reaches the charger, and give it two minutes. Is your charger back online?",
  },
  customerServiceCopy: {
    id: "ev-charger.troubleshooting.customer-service",
    defaultMessage: "Then our customer service has to help you with your charger.",
  },
  helpSuccess: {
    id: "ev-charger.troubleshooting.help-success",
    defaultMessage: "Great! It can take a moment until the app shows it, too.",
  },
});
