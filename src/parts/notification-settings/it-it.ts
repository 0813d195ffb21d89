export default {
  "notification-setup.push": "Notifica dell'app",
  "notification-setup.push.description": "Sul tuo telefono",
  "notification-setup.push.elsewhere": "Non su questo telefono",
  "notification-obstacle.unasked":
    "Questo telefono non mostra ancora le notifiche di Corvel, nemmeno quelle di un allarme.",
  "notification-obstacle.refused":
    "Su questo telefono le notifiche di Corvel sono disattivate, anche quelle di un allarme. Puoi consentirle nelle impostazioni.",
  "notification-obstacle.not-on-home-screen":
    "Un iPhone mostra solo le notifiche delle app nella schermata Home. In Safari scegli Condividi e poi Aggiungi alla schermata Home, e apri Corvel da lì.",
  "notification-obstacle.browser": "Questo browser non può mostrare notifiche. Apri Corvel con un altro.",
  "notification-obstacle.build": "Questa versione di Corvel non può mostrare notifiche.",
  "notification-obstacle.service":
    "Al momento le notifiche non raggiungono questo telefono. Controlla la connessione, e se il browser le blocca.",
  "notification-obstacle.email": "In alternativa puoi scegliere un'email.",
  "notification-obstacle.email-or-text": "In alternativa puoi scegliere un'email o un SMS.",
  "notification-obstacle.allow": "Consenti le notifiche",
  "notification-obstacle.open-settings": "Apri le impostazioni",
  "notification-setup.email": "Email",
  "notification-setup.sms": "SMS",
  "notification-setup.phone-call": "Telefonata",
  "notification-setup.no-number": "Nessun numero di telefono",
  "select-option-action-sheet.title": "Scegli un'opzione",
  "notification-setup.channels-alert":
    "Scegli almeno un modo per ricevere i nostri avvisi, altrimenti perderai quelli importanti.",
  "notification-setup.silent-push-alone":
    "Le notifiche dell'app non appaiono su questo telefono. Scegli anche un altro modo, o potresti perdere avvisi importanti.",
  "notification-setup.channels-alert-boiler":
    "Scegli una notifica dell'app, un'email o un SMS, altrimenti non saprai dei problemi della tua caldaia.",
  "notification-setup.no-phone.title": "Ci serve il tuo numero di telefono",
  "notification-setup.no-phone.explanation":
    "Nel tuo account non c'è ancora un numero di telefono. Aggiungilo e scegli di nuovo questa opzione.",
  "notification-setup.no-phone.account-details": "Dettagli dell'account",
  "notification-setup.try-again": "Riprova",
  "notification-setup.next": "Continua",
  "notification-setup.mode-changes": "Cambi di modalità",
  "notification-setup.mode-changes.body":
    "La casa può anche avvisare chi ci abita quando qualcuno cambia la modalità dell'allarme.",
  "notification-setup.mode-changes.option": "Avvisa dei cambi di modalità",
  "notification-setup.mode-changes.option.description": "Sui telefoni di tutti quelli di casa",
  "heat-sage.notifications.title": "Come vuoi sapere dei problemi della tua caldaia?",
  "heat-sage.notifications.save": "Salva",
  "heat-sage.notifications.edit-details": "Modifica i dati personali",
};
