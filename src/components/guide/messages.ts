import { defineMessages } from "@/texts/messages";

export const exitMessages = defineMessages({
  title: { id: "exit-tour.confirmation.dialog.title", defaultMessage: "Exit tour" },
  message: {
    id: "exit-tour.confirmation.dialog.message",
    defaultMessage:
      "Are you sure you want to leave? You can revisit this guide under the ‘Help’ section in your menu.",
  },
  goBack: { id: "exit-tour.confirmation.dialog.button.go-back", defaultMessage: "Go back" },
  exit: { id: "exit-tour.confirmation.dialog.button.message", defaultMessage: "Exit tour" },
});

export const heatPumpMessages = defineMessages({
  title: { id: "heat-pump.day-chart.guide.title", defaultMessage: "Heat pump efficiency" },
  content: {
    id: "heat-pump.day-chart.guide.content",
    defaultMessage:
      "The Average Efficiency of your heat pump tells you how effectively it is converting ambient heat from the outside air into heat output to warm your home. ",
  },
  learnMore: { id: "heat-pump.day-chart.guide.learn-more", defaultMessage: "Learn more..." },
});

export const boilerUsageMessages = defineMessages({
  title: { id: "hsg-full-usage.guide.title", defaultMessage: "Combined and Split" },
  content: {
    id: "hsg-full-usage.guide.content",
    defaultMessage:
      "Tap the combined icon to see the total hours your boiler has been on.\n\nTap the split icon to see the difference between your heating and hot water if you don't have a hot water tank.",
  },
});

export const securityMessages = defineMessages({
  back: { id: "security-tour.back", defaultMessage: "Back" },
  openModeSettings: { id: "security-tour.mode-settings", defaultMessage: "Set up your modes" },
  modeChangeTitle: { id: "security-tour.mode-change.title", defaultMessage: "Change the mode" },
  modeChange: {
    id: "security-tour.mode-change.content",
    defaultMessage: "Tap here to tell Keepward whether you are at home, away or asleep.",
  },
  devicesTitle: { id: "security-tour.devices.title", defaultMessage: "Your devices" },
  devices: {
    id: "security-tour.devices.content",
    defaultMessage: "See what keeps watch over your home, and whether all is well.",
  },
  timelineTitle: { id: "security-tour.timeline.title", defaultMessage: "What has happened" },
  timeline: {
    id: "security-tour.timeline.content",
    defaultMessage: "Here you find everything that your devices have noticed, the latest first.",
  },
  sosTitle: { id: "security-tour.sos.title", defaultMessage: "Call for help" },
  sos: {
    id: "security-tour.sos.content",
    defaultMessage: "In an emergency, press this button to alert the people you trust.",
  },
  menuTitle: { id: "security-tour.menu.title", defaultMessage: "Menu" },
  menu: {
    id: "security-tour.menu.content",
    defaultMessage: "The settings of Keepward, your people and more help are in the menu.",
  },
  modeSettingsTitle: { id: "security-tour.mode-settings.title", defaultMessage: "The modes" },
  modeSettings: {
    id: "security-tour.mode-settings.content",
    defaultMessage: "Each mode watches for something else. Here you see what happens in it.",
  },
});
