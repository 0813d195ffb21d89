import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  title: { id: "homeKit.title", defaultMessage: "Apple HomeKit" },
  description: {
    id: "homeKit.description",
    defaultMessage:
      "Add your Corvel Hub to your phone's Home app, and control your lights, plugs and heating there or by asking Siri.",
  },
  link: { id: "homeKit.link", defaultMessage: "Link" },
  linking: {
    id: "homeKit.linking",
    defaultMessage: "Your hub is getting ready. This can take a minute.",
  },
  homes: { id: "homeKit.homes", defaultMessage: "Homes" },
  whichHome: {
    id: "homeKit.which-home",
    defaultMessage: "Please select which home you would like to pair the hub too",
  },
  alreadyPaired: { id: "homeKit.already-paired", defaultMessage: "Your hub is in the Home app." },
  noCode: {
    id: "homeKit.no-code",
    defaultMessage: "Your hub is ready for HomeKit, but it has no code that we could show you here.",
  },

  next: { id: "homeKit.next", defaultMessage: "Next" },
  readyToLink: { id: "homeKit.ready-to-link", defaultMessage: "Ready to link" },
  corvelIsReady: {
    id: "homeKit.corvel-is-ready",
    defaultMessage: "Your Corvel Hub is ready to join the Home app.",
  },
  code: {
    id: "homeKit.code",
    defaultMessage: "This is the code of your hub. Make a note of it: the Home app will ask you for it.",
  },
  openApp: { id: "homeKit.open-app", defaultMessage: "Open the Home app" },

  loading: { id: "homeKit.loading", defaultMessage: "Adding your hub to the Home app" },
  pairedTitle: { id: "homeKit.paired-title", defaultMessage: "Your hub is linked" },
  pairedBody: {
    id: "homeKit.paired-body",
    defaultMessage: "You can now control your lights, plugs and heating in the Home app, and by asking Siri.",
  },
  done: { id: "homeKit.done", defaultMessage: "Done" },

  unlinkTitle: { id: "homeKit.unlink-title", defaultMessage: "Your hub is linked to HomeKit" },
  unlinkBody: {
    id: "homeKit.unlink-body",
    defaultMessage:
      "Your lights, plugs and heating are in your phone's Home app. If you unlink your hub, you can still control them here.",
  },
  unlinkHomeKit: { id: "homeKit.unlink-homekit", defaultMessage: "Unlink HomeKit" },
  needHelp: { id: "homeKit.need-help", defaultMessage: "Need help?" },
  unlinkHomeKitAlertTitle: { id: "homeKit.unlink-alert-title", defaultMessage: "Unlink HomeKit?" },
  unlinkHomeKitAlertBody: {
    id: "homeKit.unlink-alert-body",
    defaultMessage: "The Home app and Siri won't be able to control your Corvel devices any more.",
  },
  unlinkHomeKitActionSheetBody: {
    id: "homeKit.unlink-sheet-body",
    defaultMessage:
      "Your hub leaves the Home app, with all of its devices, and with the scenes and automations that you have made for them there.",
  },
  unlink: { id: "homeKit.unlink", defaultMessage: "Unlink" },
});
