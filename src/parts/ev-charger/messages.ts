import { defineMessages } from "@/texts/messages";

/** What the charger tells of. */
export const evChargerMessages = defineMessages({
  chargingStarted: { id: "ev-charger.settings.charging-started", defaultMessage: "Charging started" },
  chargingCompleted: { id: "ev-charger.settings.charging-completed", defaultMessage: "Charging completed" },
  chargingReminders: { id: "ev-charger.settings.charging-reminders", defaultMessage: "Charging reminders" },
  firmwareUpdates: { id: "ev-charger.settings.firmware-updates", defaultMessage: "Firmware updates" },
});

export const channelMessages = defineMessages({
  PUSH: { id: "ev-charger.settings.channel-push", defaultMessage: "App notification" },
  EMAIL: { id: "ev-charger.settings.channel-email", defaultMessage: "Email" },
  NONE: { id: "ev-charger.settings.channel-none", defaultMessage: "Off" },
});

/** What a car is called that has no name of its own. */
export const vehicleMessages = defineMessages({
  myCommercial: { id: "ev-charger.vehicle.my-commercial", defaultMessage: "My company car" },
  myEv: { id: "ev-charger.vehicle.my-ev", defaultMessage: "My car" },
});
