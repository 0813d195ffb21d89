export default {
  "application.app-crash-title": "Qualcosa è andato storto",
  "application.app-crash-error": "Spiacenti, si è verificato un problema imprevisto.",
  "application.fatal-error": "Qualcuno del nostro team se ne occuperà. Chiudi del tutto l'app e riaprila.",
  "application.app-crash-error-go-back": "Torna indietro",
};
