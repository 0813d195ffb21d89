export default {
  "camera.commands.rebooting": "La telecamera si sta riavviando. Tornerà tra qualche minuto.",
  "camera.commands.reboot-failed": "Non siamo riusciti a riavviare la telecamera. Riprova.",
  "camera.commands.resetting": "La telecamera viene ripristinata. Tornerà tra qualche minuto.",
  "camera.commands.reset-failed": "Non siamo riusciti a ripristinare la telecamera. Riprova.",
};
