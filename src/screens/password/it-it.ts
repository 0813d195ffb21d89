export default {
  "change-password.title.hsg": "Crea la tua nuova password",
  " change-password.login-success-message": "La tua password è stata aggiornata. ",
  "change-password.login-button-message": "Tocca il pulsante qui sotto per accedere al tuo account.",
  "forgotten-password.title": "Password dimenticata",
  "forgotten-password.please-enter-email":
    "Inserisci l'indirizzo email del tuo account. Riceverai un codice di verifica per email.",
  "forgotten-password.expired-password":
    "La tua password è scaduta. Controlla il tuo indirizzo email: ti invieremo un codice per inserirne una nuova.",
  "forgotten-password.email-placeholder": "Indirizzo email",
  "forgotten-password.submit": "Invia",
  "forgotten-password.voiceover-disabled-button": "Inserisci il tuo indirizzo email per attivare",
  "forgotten-password.voiceover-submit-new-password": "Tocca due volte per inviare la nuova password",
  "forgot-password.email-confirmation":
    "Grazie, se ti sei già registrato con questo indirizzo email, riceverai presto un messaggio.",
  "forgotten-password.once-received-token":
    "Quando avrai ricevuto il codice, potrai scegliere una nuova password per il tuo account.",
  "forgotten-password.email-required": "L'email è obbligatoria.",
};
