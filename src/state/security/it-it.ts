export default {
  "security.mode-not-taken": "L'allarme non ha cambiato modalità come volevi. Controllalo.",
  "security.device-not-added":
    "Al momento non è possibile aggiungere questo dispositivo all'allarme. Riprova.",
  "security.respond-with.settings-updated": "Impostazioni aggiornate",
};
