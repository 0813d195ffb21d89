export default {
  "ev-charger.history.unknown": "Sconosciuto",
  "ev-charger.history.error-update-transaction": "Impossibile cambiare l'auto di questa ricarica. Riprova.",
};
