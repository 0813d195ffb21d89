export default {
  "app-update.available": "È disponibile una nuova versione dell'app Corvel.",
  "app-update.get": "Aggiorna",
  "auth.login.unknown-error": "Spiacenti, al momento non possiamo farti accedere. Riprova più tardi.",
  "auth.login.unexpected-error": "Spiacenti, qualcosa è andato storto durante l'accesso. Riprova.",
  "auth.login.limit-exceeded": "Ci sono stati troppi tentativi. Aspetta qualche minuto e riprova.",
  "auth.login.not-authorized": "Il nome utente o la password non sono corretti. Riprova.",
  "auth.login.password-reset-required": "La tua password è scaduta. Reimpostala per accedere.",
  "auth.login.service-unavailable":
    "Al momento non riusciamo a raggiungere Corvel. Riprova tra qualche minuto.",
  "auth.session-over": "La tua sessione è terminata. Accedi di nuovo.",
  "auth.new-password-required":
    "Sembra esserci un problema con il tuo account. Contattaci al <a>{supportNumber}</a>.",
};
