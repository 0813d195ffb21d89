export default {
  "install-hue-bridge.intro-title": "Philips Hue",
  "install-hue-bridge.intro-content-one": "Ora puoi controllare le luci Philips Hue nell'app Corvel.",
  "install-hue-bridge.intro-content-two":
    "Puoi usarle con le Azioni, raggrupparle con le luci Corvel e sfruttare altre funzioni intelligenti di Corvel.",
  "install-hue-bridge.start": "Inizia",
  "install-hue-bridge.unlink": "Scollega",
  "install-hue-bridge.cancel": "Annulla",
  "install-hue-bridge.remove-device-title": "Rimuovi Philips Hue Bridge",
  "install-hue-bridge.remove-device-text":
    "Vuoi davvero rimuovere il tuo Philips Hue Bridge e le sue luci? Puoi aggiungerli di nuovo in seguito da Installa dispositivi. Per rimuovere una singola luce Philips Hue, usa l'app Philips Hue.",
  "install-hue-bridge.looking": "Ricerca del Philips Hue Bridge",
  "install-hue-bridge.pairing": "Abbinamento al Philips Hue Bridge",
  "install-hue-bridge.authenticate": "Premi il pulsante",
  "install-hue-bridge.found": "Philips Hue Bridge trovato",
  "install-hue-bridge.did-you-push-button": "Hai premuto il pulsante?",
  "install-hue-bridge.not-found-title": "Philips Hue Bridge non trovato",
  "install-hue-bridge.authenticated": "È tutto pronto!",
  "install-hue-bridge.subtitle": "Installazione del Philips Hue Bridge",
  "install-hue-bridge.connect-title": "Collega il tuo Philips Hue Bridge",
  "install-hue-bridge.connect-text":
    "Collega il Philips Hue Bridge alla corrente e allo stesso router dell'Hub Corvel. Poi avvia la ricerca.",
  "install-hue-bridge.start-search": "Avvia la ricerca",
  "install-hue-bridge.select-to-continue": "Seleziona per continuare",
  "install-hue-bridge.push-button":
    "Premi il pulsante del tuo Philips Hue Bridge per abbinarlo all'app Corvel.",
  "install-hue-bridge.not-paired": "Philips Hue Bridge non abbinato",
  "install-hue-bridge.not-paired-description":
    "Devi premere il pulsante del tuo Philips Hue Bridge per abbinarlo all'app Corvel.",
  "install-hue-bridge.not-found-text":
    "Controlla che il Philips Hue Bridge sia alimentato e collegato allo stesso router dell'Hub Corvel.",
  "install-hue-bridge.try-again": "Riprova",
  "install-hue-bridge.paired": "Philips Hue Bridge abbinato",
  "install-hue-bridge.done-1": "Ora puoi usare l'app Corvel per controllare le tue luci Philips Hue.",
  "install-hue-bridge.done-2": "Le routine e i timer dell'app Hue restano attivi.",
  "install-hue-bridge.finish": "Fine",
  "install-hue-bridge.go-to-dashboard": "Vai alla mia dashboard",
};
