import { defineMessages } from "@/texts/messages";

export const efficiencyMessages = defineMessages({
  mikwh: { id: "ev-charger.vehicle.mi-kwh", defaultMessage: "mi/kWh" },
  whmi: { id: "ev-charger.vehicle.wh-mi", defaultMessage: "Wh/mi" },
  kWh100mi: { id: "ev-charger.vehicle.kwh-100mi", defaultMessage: "kWh/100 mi" },
  unitValidation: {
    id: "ev-charger.vehicle.unit-validation",
    defaultMessage: "Enter a number between {min} and {max}",
  },
});
