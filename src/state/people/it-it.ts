export default {
  "security.people.keypad.pin-changed": "PIN modificato",
  "security.people.keypad.external-user-added": "Ospite aggiunto",
  "security.people.keypad.invite-sent": "Invito inviato",
  "security.people.invite-copied": "Invito copiato. Incollalo in un messaggio per inviarlo.",
  "security.people.profile.successfully-cancelled": "Invito annullato",
  "security.people.permission-changed": "Autorizzazioni modificate",
  "security.people.no-pin-found": "Per passare da ospite a membro, o viceversa, serve prima un PIN.",
  "security.people.user-not-found": "Nessun utente trovato con l'id: {userId}",
  "security.people.lost-access":
    "{name} ora non ha accesso a {home}, perché il cambio di ruolo è stato interrotto.",
  "security.people.open": "Persone",
  "security.people.add-again": "Aggiungi di nuovo",
  "security.people.has-gone": "{name} non ha più accesso alla tua casa.",
  "security.people.keep-open":
    "Tieni aperta l'app finché il cambio non è completato. Fino ad allora, {name} potrebbe non avere accesso alla tua casa.",
  "security.people.takes-longer":
    "Il cambio di ruolo di {name} richiede più tempo del solito. Finché non è completato, questa persona potrebbe non avere accesso alla tua casa. Tieni aperta l'app.",
  "security.people.role-kept": "{name} ha ancora il ruolo di prima, perché il cambio è stato interrotto.",
  "security.people.other-role": "Qualcun altro ha appena dato a {name} un altro ruolo.",
  "security.people.invited":
    "{name} ha un invito in sospeso a {home}. Se nessuno ha inviato il link a questa persona, annulla l'invito e invitala di nuovo.",
  "security.people.not-invited":
    "{name} non ha ricevuto l'invito a {home}, perché l'app è stata chiusa troppo presto. Invita di nuovo questa persona.",
  "security.people.invite-not-cancelled": "L'invito non è stato annullato. Riprova.",
  "security.people.invite-accepted":
    "L'invito è stato accettato prima di poter essere annullato. Per togliere l'accesso a questa persona, aprila nell'elenco.",
  "security.people.share.title": "Il tuo invito",
  "security.people.share.share": "Condividi",
  "security.people.share.copy": "Copia",
  "security.people.share.close": "Chiudi",
  "security.people.keypad.pin-error-already-exists": "Questo PIN è già in uso, scegline un altro",
  "security.people.keypad.pin-error-hub-offline": "Il tuo hub è offline. Controlla la connessione.",
  "security.people.keypad.create-invite-error": "Qualcosa è andato storto. Riprova.",
};
