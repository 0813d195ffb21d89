export default {
  "alerts.about": "{name}",
  "connection-error.cancel": "Annulla",
  "connection-error.try-again": "Riprova",
  "connection-error.connection-error": "Errore di connessione",
  "connection-error.pleasse-try-again": "Si è verificato un errore di connessione. Riprova.",
  "permission-error.ok": "OK",
};
