export default {
  "dashboard.errors.fetch":
    "Spiacenti, non siamo riusciti a caricare la tua schermata personalizzata. Aggiorna e riprova.",
  "dashboard.title": "Schermata iniziale",
  "dashboard.offline": "Offline",
  "dashboard.unavailable": "Non disponibile",
  "dashboard.resolve": "Risolviamo",
  "dashboard.troubleshoot": "Al momento non riusciamo a raggiungere questo dispositivo",
  "dashboard.filter.title.all": "Tutti",
  "dashboard.filter.title.heating": "Riscaldamento",
  "dashboard.filter.title.lights": "Luci",
  "dashboard.filter.title.plugs": "Prese",
  "dashboard.filter.title.ev_charger": "Stazione di ricarica",
  "dashboard.filter.title.security": "Sicurezza",
  "dashboard.filter.title.monitoring": "Monitoraggio",
  "dashboard.remove-device.title": "Rimuovi dispositivo",
  "dashboard.remove-device.confirmation":
    "Vuoi rimuovere il dispositivo {deviceName} ({deviceType}) dal tuo account? Per usarlo di nuovo dovrai configurarlo da capo.",
  "dashboard.remove-device.confirmation-dashboard":
    "Vuoi rimuovere il dispositivo {deviceName} ({deviceType}) solo dalla schermata iniziale o dal tuo account? Nel secondo caso, per usarlo di nuovo dovrai configurarlo da capo.",
  "dashboard.remove-device.from-dashboard": "Rimuovi dalla schermata iniziale",
  "dashboard.remove-device.from-account": "Rimuovi dall'account",
};
