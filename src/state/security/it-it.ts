export default {
  "security.mode-not-taken": "L'allarme non ha cambiato modalità come volevi. Controllalo.",
  "security.mode-not-taken-in": "L'allarme di {home} non ha cambiato modalità come volevi. Controllalo.",
  "security.device-not-added":
    "Al momento non è possibile aggiungere questo dispositivo all'allarme. Riprova.",
  "security.respond-with.settings-updated": "Impostazioni aggiornate",
  "security-report.download-all.no-recordings": "Non ci sono registrazioni di questo allarme.",
  "security-report.download-all.one-of": "{n} registrazioni su {count} scaricate",
  "security-report.download-all.completed": "Tutte le registrazioni sono tra i tuoi download.",
  "security.emergency.alarm": "L'allarme sta suonando",
  "security.emergency.sos": "Qualcuno in casa ha chiesto aiuto",
  "security.emergency.grace": "L'allarme sta per suonare",
  "security.emergency.open": "Vai all'allarme",
};
