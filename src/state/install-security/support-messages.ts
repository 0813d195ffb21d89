/*
 * Holds the default English wording of the support chats, one set for each device that has such a
 * chat. A message pairs an id with its text: the chats in intros.ts take the messages by their
 * property names, while it-it.ts finds the Italian text by the id. An id changed here must
 * therefore be changed there too. Devices have ids of their own even where the English is the
 * same, so one can be reworded without touching the others.
 */
import { defineMessages } from "@/texts/messages";

// What the app asks when a new device shows no light.

export const motionSensorSupport = defineMessages({
  hello: {
    id: "install-motion-sensor.support.hello",
    defaultMessage: "Let's go through some simple steps to find out the issue",
  },
  removeBattery: {
    id: "install-motion-sensor.support.remove-battery",
    defaultMessage: "Remove the battery for 10 seconds and then put it back in",
  },
  done: { id: "install-motion-sensor.support.done", defaultMessage: "Done" },
  flashingLight: {
    id: "install-motion-sensor.support.flashing-light",
    defaultMessage: "Do you see a flashing amber light?",
  },
  yes: { id: "install-motion-sensor.support.yes", defaultMessage: "Yes" },
  no: { id: "install-motion-sensor.support.no", defaultMessage: "No" },
});

/**
 * The greeting has a placeholder, so it can't be shown as it stands: intros.ts passes it on with a
 * firstName among its values. Renaming the placeholder means changing the Italian text and that
 * value as well. The text of flashColors holds both what will happen and the question about it,
 * because its turn shows a single message, right after the user has held the button.
 */
export const petFriendlySensorSupport = defineMessages({
  hello: {
    id: "install-pf-sensor.support.hello",
    defaultMessage: "Hello {firstName}. Let's go through some simple steps to find out the issue",
  },
  removeBattery: {
    id: "install-pf-sensor.support.remove-battery",
    defaultMessage: "Remove the battery for 10 seconds and then put it back in",
  },
  done: { id: "install-pf-sensor.support.done", defaultMessage: "Done" },
  flashingLight: {
    id: "install-pf-sensor.support.flashing-light",
    defaultMessage: "Do you see a flashing amber light?",
  },
  yes: { id: "install-pf-sensor.support.yes", defaultMessage: "Yes" },
  no: { id: "install-pf-sensor.support.no", defaultMessage: "No" },
  holdButton: {
    id: "install-pf-sensor.support.hold-button",
    defaultMessage: "Hold the button on the side of the sensor for 10 seconds",
  },
  flashColors: {
    id: "install-pf-sensor.support.flash-colors",
    defaultMessage:
      "It will flash a series of colours first before flashing amber. Do you see a flashing amber light?",
  },
});

/**
 * Serves two chats. The introduction uses hello, removeBattery, done, flashingLight, yes and no,
 * and after a no it ends with a call; moveCloser and the messages after it have no part there.
 * This sensor is asked about a green light that shows when its two parts meet, not about an amber
 * one, so the question can't be shared with the other sensors.
 */
export const contactSensorSupport = defineMessages({
  hello: {
    id: "install-contact-sensor.support.hello",
    defaultMessage: "Let's go through some simple steps to find out the issue",
  },
  removeBattery: {
    id: "install-contact-sensor.support.remove-battery",
    defaultMessage: "Remove the battery for 10 seconds and then put it back in",
  },
  done: { id: "install-contact-sensor.support.done", defaultMessage: "Done" },
  yes: { id: "install-contact-sensor.support.yes", defaultMessage: "Yes" },
  no: { id: "install-contact-sensor.support.no", defaultMessage: "No" },
  flashingLight: {
    id: "install-contact-sensor.support.flashing-light",
    defaultMessage:
      "Do you see a flashing green light when moving the parts of the sensor next to each other?",
  },
  moveCloser: {
    id: "install-contact-sensor.support.move-closer",
    defaultMessage: "Try moving the sensor closer to the hub and test again",
  },
  lightAgain: {
    id: "install-contact-sensor.support.light-again",
    defaultMessage: "Did you see a flashing green light?",
  },
  inRange: {
    id: "install-contact-sensor.support.sensor-in-range",
    defaultMessage: "Your sensor is now in range to detect activity",
  },
  testInRange: {
    id: "install-contact-sensor.support.test-in-range",
    defaultMessage:
      "Can you still install the device in your living room to a door or window that is in range of detecting activity?",
  },
  where: {
    id: "install-contact-sensor.support.where",
    defaultMessage: "Where will the sensor be fitted to?",
  },
  window: { id: "install-contact-sensor.support.window", defaultMessage: "Window" },
  door: { id: "install-contact-sensor.support.door", defaultMessage: "Door" },
  newLocation: {
    id: "install-contact-sensor.support.new-location",
    defaultMessage: "Would you like to install the sensor in a new location?",
  },
});

/**
 * There is no battery to remove, so the chat opens with a question about the wall switch and needs
 * no "Done" answer. Two turns show a pair of messages, first what to do and then what to look for:
 * turnOn with oncePoweredOn, and differentDevice with onceConnected. Each pair has to read well in
 * that order. The id ending in differentDevice is written unlike the others, and the Italian key
 * repeats it exactly.
 */
export const plugSupport = defineMessages({
  hello: {
    id: "install-plug.support.hello",
    defaultMessage: "Let's go through some simple steps to find out the issue",
  },
  wallSwitchOn: {
    id: "install-plug.support.wall-switch-on",
    defaultMessage: "Is the wall switch turned on from the mains?",
  },
  yes: { id: "install-plug.support.yes", defaultMessage: "Yes" },
  no: { id: "install-plug.support.no", defaultMessage: "No" },
  flashingLight: {
    id: "install-plug.support.flashing-light",
    defaultMessage: "Can you see a flashing amber light on your plug like below?",
  },
  differentDevice: {
    id: "install-plug.support.differentDevice",
    defaultMessage: "Try plugging a different device into the plug",
  },
  onceConnected: {
    id: "install-plug.support.once-connected",
    defaultMessage: "Once connected, do you see a flashing amber light on your plug?",
  },
  turnOn: { id: "install-plug.support.turn-on", defaultMessage: "Turn on the wall switch." },
  oncePoweredOn: {
    id: "install-plug.support.once-powered-on",
    defaultMessage: "Once powered on, do you see a flashing amber light on your plug like below?",
  },
});
