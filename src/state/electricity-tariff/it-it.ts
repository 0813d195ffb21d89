export default {
  "ev-charger.tariff.every-day": "Ogni giorno",
  "ev-charger.tariff.weekdays": "Da lunedì a venerdì",
  "ev-charger.tariff.all-weekend": "tutto il fine settimana",
  "ev-charger.vehicle.mi-kwh": "mi/kWh",
  "ev-charger.vehicle.wh-mi": "Wh/mi",
  "ev-charger.vehicle.kwh-100mi": "kWh/100 mi",
  "ev-charger.vehicle.unit-validation": "Inserisci un numero tra {min} e {max}",
};
