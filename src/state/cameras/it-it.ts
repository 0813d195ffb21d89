/**
 * Gives the Italian texts for the camera messages, keyed by the ids that messages.ts defines; a
 * key that differs from its id there by even one character would no longer belong to that message.
 */
export default {
  "camera.commands.rebooting": "La telecamera si sta riavviando. Tornerà tra qualche minuto.",
  "camera.commands.reboot-failed": "Non siamo riusciti a riavviare la telecamera. Riprova.",
  "camera.commands.resetting": "La telecamera viene ripristinata. Tornerà tra qualche minuto.",
  "camera.commands.reset-failed": "Non siamo riusciti a ripristinare la telecamera. Riprova.",
  "camera.sound.error.title": "Qualcosa è andato storto",
  "camera.sound.error.body": "La telecamera non ha eseguito la richiesta. Riprova.",
  "camera.monitoring.not-for-family":
    "Solo il proprietario di questa casa e i suoi partner possono attivare e disattivare il monitoraggio.",
};
