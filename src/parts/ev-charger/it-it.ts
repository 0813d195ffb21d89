export default {
  "ev-charger.settings.charging-started": "Ricarica iniziata",
  "ev-charger.settings.charging-completed": "Ricarica completata",
  "ev-charger.settings.charging-reminders": "Promemoria di ricarica",
  "ev-charger.settings.firmware-updates": "Aggiornamenti del firmware",
  "ev-charger.settings.channel-push": "Notifica dell'app",
  "ev-charger.settings.channel-email": "Email",
  "ev-charger.settings.channel-none": "Disattivato",
  "ev-charger.vehicle.my-commercial": "La mia auto aziendale",
  "ev-charger.vehicle.my-ev": "La mia auto",
};
