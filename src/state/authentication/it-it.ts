export default {
  "auth.flst-restriction": "Spiacenti, questa parte dell'app è riservata ai clienti.",
  "auth.reset-password.default": "Qualcosa non va. Riprova.",
  "auth.reset-password.required": "Obbligatorio",
  "auth.reset-password.passwords-do-not-match": "Le password non coincidono. Controlla e riprova.",
  "auth.reset-password.password-validation":
    "La password deve avere almeno 8 caratteri e contenere almeno un numero.",
  "auth.reset-password.email-unknown": "Non sappiamo ancora se un'email è in arrivo. Riprova.",
  "auth.reset-password.no-answer":
    "Non sappiamo ancora se è stata cambiata. Prova ad accedere con quella nuova.",
  "auth.reset-password.new-same-as-old": "La nuova password non può essere uguale a quella vecchia.",
  "auth.reset-password.too-many-requests":
    "Ci sono stati troppi tentativi di reimpostare questa password. Aspetta qualche minuto e riprova.",
  "auth.code.invalid": "Il codice di verifica deve avere esattamente 6 cifre",
  "auth.code.not-authorized":
    "Spiacenti, c'è un problema con il codice di verifica. Prova a reimpostare di nuovo la password.",
  "auth.reset-password.code-refused":
    "Il codice di verifica è sbagliato, oppure la password è già stata cambiata. Prova ad accedere con quella nuova, o reimposta di nuovo la password.",
  "auth.change-password.wrong-old-password": "Questa non sembra essere la tua vecchia password. Riprova.",
  "auth.change-password.invalid-old-password": "Questa non sembra essere la tua vecchia password. Riprova.",
  "auth.change-password.invalid-new-password": "La password deve avere almeno 8 caratteri",
  "auth.change-password.unexpected-error":
    "Spiacenti, si è verificato un problema imprevisto. Riprova tra qualche minuto.",
  "auth.change-password.too-many-requests":
    "Ci sono stati troppi tentativi di cambiare questa password. Aspetta qualche minuto e riprova.",
  "change-password.login-link": "Accedi",
  "change-password.title": "Reimposta la password",
  "change-password.screen-title": "Password",
  "change-password.success": "OK",
  "change-password.password-validation":
    "La password deve avere almeno 8 caratteri e contenere almeno un numero.",
  "change-password.success-alert": "Password cambiata.",
  "passwords-form.username-placeholder": "Vecchia password",
  "passwords-form.enter-new-password": "Inserisci una nuova password per il tuo account.",
  "passwords-form.email-placeholder": "Email",
  "passwords-form.code-placeholder": "Codice di verifica",
  "passwords-form.new-password-placeholder": "Nuova password",
  "passwords-form.reenter-password-placeholder": "Ripeti la nuova password",
  "passwords-form.username-required":
    "Nuova password (deve avere almeno 8 caratteri e contenere almeno un numero)",
  "forgotten-password.voiceover-reset-disabled-hint": "Inserisci password e codice di verifica per attivare",
};
