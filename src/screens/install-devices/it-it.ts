/**
 * Holds the Italian texts for finding, naming and troubleshooting new devices and for placing a
 * signal booster, keyed by message id. The keys are the ids that messages.ts in this folder
 * declares, so an id that is renamed has to change in both places. {device} is a placeholder that
 * the rename page fills by that name, so it stays as it is in a translation. The troubleshooting
 * items carry no numbers of their own, since their page puts "1. " to "4. " in front of them.
 */
export default {
  "install-devices.get-started.title": "Aggiungi luci, prese e sensori",
  "install-devices.get-started.content-one":
    "Metti i nuovi dispositivi vicino all'hub. Puoi aggiungerne diversi in una volta.",
  "install-devices.get-started.content-two":
    "Avvita e accendi le luci, inserisci le prese e togli la linguetta dalla batteria dei sensori.",
  "install-devices.get-started.start": "Avvia la ricerca",
  "install-devices.rename.title": "Dai un nome al nuovo dispositivo",
  "install-devices.rename.content": "{device}: scegli un nome che dica dove si trova, per esempio la stanza.",
  "install-devices.rename.content-light":
    "{device}: scegli un nome che dica dove si trova. Falla lampeggiare se non sai qual è.",
  "install-devices.rename.name": "Nome",
  "install-devices.rename.flash-light": "Fai lampeggiare",
  "install-devices.rename.save": "Salva",
  "install-devices.troubleshooting.title": "Risoluzione dei problemi",
  "install-devices.troubleshooting.instruction":
    "Non siamo riusciti a trovare il tuo prodotto, prova quanto segue:",
  "install-devices.troubleshooting.item1": "Assicurati che il prodotto sia collegato e acceso",
  "install-devices.troubleshooting.item2": "Controlla che abbia le batterie (se servono)",
  "install-devices.troubleshooting.item3": "Spegni e riaccendi l'hub",
  "install-devices.troubleshooting.item4": "Avvicina il nuovo prodotto all'hub",
  "install-devices.troubleshooting.try-again": "Riprova",
  "install-devices.troubleshooting.exit": "Esci dall'installazione",
  "device-placement.heading": "Ripetitore di segnale installato",
  "device-placement.body":
    "Per ottenere i risultati migliori, metti il ripetitore tra il dispositivo con poco segnale e il tuo Corvel Hub.",
  "device-placement.ok-button": "OK",
};
