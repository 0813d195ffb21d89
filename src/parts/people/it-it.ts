export default {
  "security.people.keypad.title": "Imposta il PIN",
  "security.people.keypad.pin-title-default": "Quale PIN **unico** vuoi assegnare a {name}?",
  "security.people.keypad.pin-title-confirm": "Conferma il nuovo PIN",
  "security.people.keypad.enter-uniq-pin": "Quale PIN **unico** vuoi assegnare a {name}?",
  "security.people.keypad.enter-uniq-pin-confirm": "Conferma il PIN **unico** di {name}!",
  "security.people.keypad.pin-error-does-not-match": "I PIN non coincidono",
  "security.people.keypad.choose-another": "Scegli un altro PIN",
  "security.people.keypad.button-next": "Avanti",
  "security.people.keypad.button-done": "Fine",
  "security.people.keypad.send-invite": "Invia l'invito",
  "security.people.keypad.sms-copy":
    "Ciao {recipient},\n\nvorrei invitarti nella mia casa con Corvel.\n\nPer iniziare devi creare un tuo account Corvel.\n\n1. Scarica l'app Corvel: {appUrl}\n\n2. Se non hai un account Corvel, creane uno nell'app. Riceverai poi un'email per attivarlo.\n\n3. Quindi accetta l'invito qui:",
};
