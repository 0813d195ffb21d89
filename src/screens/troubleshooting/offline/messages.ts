/*
 * Holds the journey's texts in five groups: answers, lights, the hub's steps, the zone's steps and
 * the pages. Each entry pairs an id with its English wording. That wording can be more than a text
 * on the screen: noteLights in context.ts stores the defaultMessage of the chosen answer as the
 * branch. Some texts also name times that are set in constants.ts, and nothing ties the two
 * together, so they have to be changed together.
 */
import { defineMessages } from "@/texts/messages";

/**
 * Yes and no answer a question, while done and next answer an instruction or a proposal. The
 * wording of next agrees to do something, so it reads oddly after a plain question.
 */
export const answerMessages = defineMessages({
  yes: { id: "offline-journey.yes", defaultMessage: "Yes" },
  no: { id: "offline-journey.no", defaultMessage: "No" },
  done: { id: "offline-journey.done", defaultMessage: "Done" },
  next: { id: "offline-journey.next", defaultMessage: "OK, let's do that" },
});

/**
 * Both green and solidGreen read "Green" but have their own ids, so they can be translated apart.
 * Once noteLights has stored the English wording, those two look the same, while "Green, flashing"
 * stays distinct. Rewording a light therefore changes what is noted as the branch, not only what
 * the user reads.
 */
export const lightMessages = defineMessages({
  none: { id: "offline-journey.light.none", defaultMessage: "No light" },
  green: { id: "offline-journey.light.green", defaultMessage: "Green" },
  amber: { id: "offline-journey.light.amber", defaultMessage: "Amber" },
  white: { id: "offline-journey.light.white", defaultMessage: "White" },
  pink: { id: "offline-journey.light.pink", defaultMessage: "Pink" },
  solidGreen: { id: "offline-journey.light.solid-green", defaultMessage: "Green" },
  flashingGreen: { id: "offline-journey.light.flashing-green", defaultMessage: "Green, flashing" },
  solidRed: { id: "offline-journey.light.solid-red", defaultMessage: "Red" },
  redAndGreen: { id: "offline-journey.light.red-and-green", defaultMessage: "Red and green" },
  redAndAmber: { id: "offline-journey.light.red-and-amber", defaultMessage: "Red and amber" },
  flashingTogether: {
    id: "offline-journey.light.flashing-together",
    defaultMessage: "Red and green, flashing together",
  },
  flashingInTurn: {
    id: "offline-journey.light.flashing-in-turn",
    defaultMessage: "Red and green, flashing in turn",
  },
});

/**
 * The 2 minutes in wait are WAIT_FOR_HUB_RECONNECT_2_MINUTES, 120,000 ms. The texts from network1
 * to network7 build on each other: hub unplugged, router off, 30 seconds, router on, its
 * connection awaited and tried with another device, and only then the hub plugged in. In another
 * order the hub could start before there is a network for it to join.
 */
export const hubMessages = defineMessages({
  checkLight: {
    id: "offline-journey.hub.check-light",
    defaultMessage: "Please look at your hub. Is there any light on it?",
  },
  checkPower: {
    id: "offline-journey.hub.check-power",
    defaultMessage:
      "Then it has no power. Check that its plug is in the socket, and that the socket is switched on.",
  },
  checkCable: {
    id: "offline-journey.hub.check-cable",
    defaultMessage: "Check that the network cable is firmly in your hub and in your router.",
  },
  checkStatusLights: {
    id: "offline-journey.hub.check-status-lights",
    defaultMessage: "Which lights do you see on your hub?",
  },
  restart: {
    id: "offline-journey.hub.restart",
    defaultMessage: "Let's restart your hub. Pull its plug, wait 10 seconds, and plug it in again.",
  },
  wait: {
    id: "offline-journey.hub.wait",
    defaultMessage: "Your hub needs up to 2 minutes to connect. We'll go on as soon as it's back.",
  },
  network1: {
    id: "offline-journey.hub.network-1",
    defaultMessage: "Your hub is still offline. Let's restart your home network and then your hub.",
  },
  network2: { id: "offline-journey.hub.network-2", defaultMessage: "Pull the plug of your hub." },
  network3: { id: "offline-journey.hub.network-3", defaultMessage: "Switch your router off." },
  network4: {
    id: "offline-journey.hub.network-4",
    defaultMessage: "Wait 30 seconds, and switch your router on again.",
  },
  network5: {
    id: "offline-journey.hub.network-5",
    defaultMessage:
      "Wait until the lights of your router show that it's connected. That takes about 2 minutes.",
  },
  network6: {
    id: "offline-journey.hub.network-6",
    defaultMessage: "Check that another device at home can open a web page over your router.",
  },
  network7: { id: "offline-journey.hub.network-7", defaultMessage: "Now plug your hub in again." },
});

/**
 * The texts fuseSwitch and batteries begin with "Then", so they make sense only after an answer
 * that no light or display is on. In the same way resetWait says "them" and needs the reset texts
 * before it. The 3 minutes in systemCheck are CHECK_TIME: 60,000 + 120,000 = 180,000 ms. Resetting
 * a thermostat has a general wording and two for single models, since the buttons to hold differ.
 */
export const zoneMessages = defineMessages({
  receiverLight: {
    id: "offline-journey.receiver.light",
    defaultMessage: "Please look at your receiver, the white box near your boiler. Which light is on?",
  },
  fuseSwitch: {
    id: "offline-journey.receiver.fuse-switch",
    defaultMessage:
      "Then it has no power. Switch it on at the fuse switch near your boiler, and check that your boiler is on as well.",
  },
  display: {
    id: "offline-journey.thermostat.display",
    defaultMessage: "Please press a button on your thermostat. Does its display show anything?",
  },
  batteries: {
    id: "offline-journey.thermostat.batteries",
    defaultMessage: "Then its batteries are flat. Take them out, and put new ones in.",
  },
  resetReceiver: {
    id: "offline-journey.reset.receiver",
    defaultMessage:
      "Let's connect your devices to your hub anew. Hold the button of your receiver until its light flashes pink, let go, and hold it again until it flashes amber.",
  },
  resetThermostat: {
    id: "offline-journey.reset.thermostat",
    defaultMessage:
      "On your thermostat, hold the menu and back buttons together until it counts down, and wait until it has restarted.",
  },
  resetThermostatQpx2: {
    id: "offline-journey.reset.thermostat-qpx2",
    defaultMessage: "On your thermostat, hold the central heating button until its display goes blank.",
  },
  resetThermostatQpx6: {
    id: "offline-journey.reset.thermostat-qpx6",
    defaultMessage: "On your thermostat, hold both buttons together until its display goes blank.",
  },
  resetWait: {
    id: "offline-journey.reset.wait",
    defaultMessage: "Your hub looks for them for 2 minutes. We'll go on as soon as they're back.",
  },
  systemCheck: {
    id: "offline-journey.system-check",
    defaultMessage: "We're checking whether everything is back online. This can take up to 3 minutes.",
  },
});

/**
 * The heating texts serve whatever isn't a hub, receiver and thermostat alike, so they name
 * neither. What unsuccessful says about support seeing what was tried rests on UnsuccessfulScreen,
 * which passes the transcript to the chat and to the case made for a call. The finish text is
 * shared by both end pages.
 */
export const pageMessages = defineMessages({
  landingTitle: {
    id: "offline-journey.landing.title",
    defaultMessage: "Hello {name}, let's get you back online",
  },
  landingTitleNoName: {
    id: "offline-journey.landing.title-no-name",
    defaultMessage: "Let's get you back online",
  },
  landingHub: {
    id: "offline-journey.landing.hub",
    defaultMessage:
      "We can't reach your hub. We'll find out why together, step by step. You need to be at home.",
  },
  landingHeating: {
    id: "offline-journey.landing.heating",
    defaultMessage:
      "We can't reach your heating controls. We'll find out why together, step by step. You need to be at home.",
  },
  getStarted: { id: "offline-journey.landing.get-started", defaultMessage: "Get started" },
  successTitle: { id: "offline-journey.success.title", defaultMessage: "You're back online!" },
  successHub: {
    id: "offline-journey.success.hub",
    defaultMessage: "Your hub is connected again, and so is all that it controls.",
  },
  successHeating: {
    id: "offline-journey.success.heating",
    defaultMessage: "Your heating controls are connected again.",
  },
  unsuccessfulTitle: {
    id: "offline-journey.unsuccessful.title",
    defaultMessage: "Let's get somebody to help",
  },
  unsuccessful: {
    id: "offline-journey.unsuccessful.text",
    defaultMessage:
      "That hasn't brought everything back online. Our support team can help, and will see what you've tried.",
  },
  liveChat: { id: "offline-journey.unsuccessful.live-chat", defaultMessage: "Live chat" },
  call: { id: "offline-journey.unsuccessful.call", defaultMessage: "Call" },
  community: { id: "offline-journey.unsuccessful.community", defaultMessage: "Read more in the community" },
  finish: { id: "offline-journey.finish", defaultMessage: "Finish" },
});
