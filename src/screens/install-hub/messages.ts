import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  introductionTitle: { id: "install-hub.introduction.title", defaultMessage: "Let's set up your hub" },
  introductionDescription: {
    id: "install-hub.introduction.description",
    defaultMessage:
      "Your hub connects your Corvel devices with each other and with this app. It takes about five minutes.",
  },
  introductionStart: { id: "install-hub.introduction.start", defaultMessage: "Start" },
  saveHubCode: { id: "install-hub.save", defaultMessage: "Continue" },
  instructionsOk: { id: "install-hub.instructions.ok", defaultMessage: "OK" },
  instructionsPower: { id: "install-hub.instructions.power", defaultMessage: "Power" },
  instructionsPowerDescription: {
    id: "install-hub.instructions.power-description",
    defaultMessage: "Connect the hub to a socket and to your router",
  },
  instructionsHubId: { id: "install-hub.instructions.hub-id", defaultMessage: "Hub ID" },
  instructionsHubIdDescription: {
    id: "install-hub.instructions.hub-id-description",
    defaultMessage: "Enter the ID from the bottom of the hub",
  },
  instructionsInstallDevices: { id: "install-hub.instructions.devices", defaultMessage: "Devices" },
  instructionsInstallDevicesDescription: {
    id: "install-hub.instructions.devices-description",
    defaultMessage: "Add your lights, plugs, sensors and heating",
  },
  connectTitle: { id: "install-hub.connect.title", defaultMessage: "Connect your hub" },
  connectDescription: {
    id: "install-hub.connect.description",
    defaultMessage:
      "Plug the hub into a socket, and connect it to your router with the cable from the box. It is ready when its light is green.",
  },
  connectDone: { id: "install-hub.connect.done", defaultMessage: "Done" },
  installTitle: { id: "install-hub.hub-id.title", defaultMessage: "Enter your Hub ID" },
  installDescription: {
    id: "install-hub.hub-id.description",
    defaultMessage: "You find the six characters on the bottom of the hub.",
  },
  installEnter: { id: "install-hub.hub-id.enter", defaultMessage: "Enter" },
});
