/*
 * Supplies the Italian texts of the valve installation as one flat table from message id to text,
 * with the guided set-up's texts merged in. The ids are the link to the message definitions: an
 * entry counts only if its key equals the id there, letter for letter. Some texts are ICU patterns
 * with placeholders such as {name}, {orientation} and {count}, whose names are part of the code
 * and must stay untranslated. The ids are grouped by page, with the page's name as the second
 * part.
 */
import { guided } from "./guided-it-it";

/**
 * The guided texts are spread first, so an id that also appears below takes the text from here. In
 * the plural patterns a count of 1 picks "one", which names the valve, and a count of 3 picks
 * "other", which in the saving and title texts leaves the name out; 0 also falls under "other" in
 * Italian. Each pattern needs its "other" branch and balanced braces. The calibration status keys
 * mix upper and lower case, as in status-CALIBRATING, and that case has to stay. Three of the
 * statuses share the text "Da calibrare".
 */
export default {
  ...guided,

  "install-trv.intro.title": "Valvola termostatica",
  "install-trv.intro.description": "Controlla la temperatura stanza per stanza.",
  "install-trv.intro.description2":
    "Con la nostra valvola termostatica intelligente non dovrai più riscaldare una stanza vuota.",
  "install-trv.intro.next": "Inizia",
  "install-trv.intro.secondary-button": "Scopri di più",

  "install-trv.wizard.title": "Iniziamo",
  "install-trv.wizard.description": "Ecco i passaggi per installare la valvola termostatica.",
  "install-trv.wizard.warning": "Tempo di installazione: 5-10 min",
  "install-trv.wizard.step1.title": "Montala sul radiatore",
  "install-trv.wizard.step1.description":
    "Una guida passo per passo per togliere la vecchia valvola e montare quella nuova",
  "install-trv.wizard.step2.title": "Collegala a Corvel",
  "install-trv.wizard.step2.description":
    "Collega la valvola al tuo account Corvel e imposta le tue preferenze",
  "install-trv.wizard.step3.title": "Calibra le valvole termostatiche",
  "install-trv.wizard.step3.description": "Ottimizza il riscaldamento con la valvola",
  "install-trv.wizard.next": "Cominciamo",

  "install-trv.fitting.title": "Montiamo la valvola termostatica",
  "install-trv.fitting.description":
    "Togli la vecchia valvola e monta la valvola termostatica Corvel sul radiatore prima di associarla all'hub Corvel. Ti consigliamo di installare una valvola alla volta.",
  "install-trv.fitting.next": "Vedi la guida al montaggio",
  "install-trv.fitting.secondary-button": "Salta, è pronta da associare",

  "install-trv.enter-mounting-mode.title": "Prima di iniziare l'associazione...",
  "install-trv.enter-mounting-mode.description":
    "La valvola termostatica deve essere in modalità di montaggio per essere associata all'hub. Associa una valvola alla volta.",
  "install-trv.enter-mounting-mode.description2":
    "Tocca il pulsante sotto lo schermo della valvola. Sullo schermo dovrebbe lampeggiare “M”.",
  "install-trv.enter-mounting-mode.next": "Avvia l'associazione",
  "install-trv.enter-mounting-mode.secondary-button": "Aiuto",

  "install-trv.mounting-mode-help.title": "Aiuto per la modalità di montaggio",
  "install-trv.mounting-mode-help.description":
    "Se sullo schermo non compare “M”, segui questi passaggi per riattivare la modalità di montaggio:",
  "install-trv.mounting-mode-help.list-item-1-title": "Controlla le batterie",
  "install-trv.mounting-mode-help.list-item-1-subtitle":
    "Assicurati che le batterie AA fornite con la valvola termostatica funzionino e che siano inserite nel verso giusto.",
  "install-trv.mounting-mode-help.list-item-2-title": "Controlla lo schermo",
  "install-trv.mounting-mode-help.list-item-2-subtitle":
    "Tocca il pulsante sotto lo schermo. Se non compare “M” o se compare una temperatura, devi ripristinare la valvola termostatica.",
  "install-trv.mounting-mode-help.next": "Ripristina la valvola termostatica.",
  "install-trv.mounting-mode-help.secondary-button": "Chat dal vivo",

  "install-trv.reset-radiator-valve-help.title": "Ripristina la valvola",
  "install-trv.reset-radiator-valve-help.description":
    "Se sullo schermo compare una temperatura, ripristina la valvola termostatica con questi passaggi:",
  "install-trv.reset-radiator-valve-help.list-item-1-title": "Togli le batterie",
  "install-trv.reset-radiator-valve-help.list-item-1-subtitle":
    "Premi la linguetta sul retro della valvola, sfila il coperchio e togli le batterie per un momento.",
  "install-trv.reset-radiator-valve-help.list-item-2-title": "Ripristina",
  "install-trv.reset-radiator-valve-help.list-item-2-subtitle":
    "Tieni premuto il pulsante sotto lo schermo mentre rimetti le batterie e continua a tenerlo premuto per 5 secondi.",
  "install-trv.reset-radiator-valve-help.list-item-3-title": "Riavvio",
  "install-trv.reset-radiator-valve-help.list-item-3-subtitle":
    "Lo schermo lampeggia e poi si accende del tutto. Rilascia il pulsante. La valvola termostatica torna alle impostazioni di fabbrica e si riavvia in modalità di installazione, con “M” sullo schermo.",
  "install-trv.reset-radiator-valve-help.help": "Hai ancora problemi? ",
  "install-trv.reset-radiator-valve-help.secondary-button": "Chat dal vivo",

  "install-trv.pairing-with-hub.loading-title": "Associazione della valvola termostatica all'hub",
  "install-trv.pairing-with-hub.success-title": "Associazione riuscita",
  "install-trv.pairing-with-hub.error-title": "Associazione non riuscita",
  "install-trv.pairing-with-hub.loading-description": "Potrebbe volerci qualche istante...",
  "install-trv.pairing-with-hub.error-description":
    "Assicurati che sullo schermo della valvola compaia una “M”",
  "install-trv.pairing-with-hub.next": "Avanti",
  "install-trv.pairing-with-hub.try-again": "Riprova",
  "install-trv.pairing-with-hub.secondary-button": "Aiuto",
  "install-trv.pairing-with-hub.modal-title": "Vuoi davvero uscire dall'installazione?",
  "install-trv.pairing-with-hub.modal-primary-button-title": "Esci dall'installazione",
  "install-trv.pairing-with-hub.modal-secondary-button-title": "Annulla",

  "install-trv.hub-pairing-help.title": "Problemi con la valvola termostatica",
  "install-trv.hub-pairing-help.description": "Prova questi passaggi nell'ordine:",
  "install-trv.hub-pairing-help.list-item-1-title": "Controlla le batterie",
  "install-trv.hub-pairing-help.list-item-1-subtitle":
    "Assicurati che le batterie AA fornite con la valvola termostatica funzionino e che siano inserite nel verso giusto.",
  "install-trv.hub-pairing-help.list-item-2-title": "Controlla lo schermo",
  "install-trv.hub-pairing-help.list-item-2-subtitle":
    "Tocca il pulsante sotto lo schermo della valvola. Se non compare una “M”, devi ripristinare la valvola termostatica.",
  "install-trv.hub-pairing-help.list-item-2-button-label": "Ripristina la valvola",
  "install-trv.hub-pairing-help.list-item-3-title": "Controlla il segnale",
  "install-trv.hub-pairing-help.list-item-3-subtitle":
    "Controlla il collegamento tra l'hub e la valvola termostatica.",
  "install-trv.hub-pairing-help.list-item-3-button-label": "Controlla il segnale",
  "install-trv.hub-pairing-help.list-item-4-title": "Riavvia l'hub",
  "install-trv.hub-pairing-help.list-item-4-subtitle":
    "Spegni e riaccendi l'hub e attendi 5 minuti. Poi torna alla schermata di associazione e premi “Riprova”.",
  "install-trv.hub-pairing-help.secondary-button": "Chat dal vivo",

  "install-trv.set-valve-name.title": "Dai un nome alla valvola termostatica",
  "install-trv.set-valve-name.description": "Il nome può avere lettere senza accenti, numeri, spazi e “/”.",
  "install-trv.set-valve-name.label": "Nome della valvola termostatica",
  "install-trv.set-valve-name.next": "Avanti",

  "install-trv.set-zone.title": "A quale termostato vuoi assegnare {name}?",
  "install-trv.set-zone.description": "La valvola termostatica sarà collegata al termostato Corvel.",
  "install-trv.set-zone.next": "Assegna alla zona",

  "install-trv.set-heat-on-demand.title": "Vuoi che {name} possa accendere la caldaia?",
  "install-trv.set-heat-on-demand.description":
    "Così la valvola termostatica può accendere la caldaia e riscaldare quando serve.",
  "install-trv.set-heat-on-demand.info":
    "È ideale per regolare stanza per stanza, quando tutti o quasi tutti i tuoi radiatori hanno valvole termostatiche Corvel",
  "install-trv.set-heat-on-demand.next": "Sì",
  "install-trv.set-heat-on-demand.skip": "No",
  "install-trv.set-heat-on-demand.secondary-button": "Scopri di più",

  "install-trv.set-valve-position.title": "Scegli la posizione della valvola termostatica",
  "install-trv.set-valve-position.description":
    "Indica com'è montata la valvola termostatica, perché misuri bene la temperatura.",
  "install-trv.set-valve-position.vertical": "Verticale",
  "install-trv.set-valve-position.horizontal": "Orizzontale",
  "install-trv.set-valve-position.button-hint": "Tocca due volte per impostare la posizione: {orientation}",
  "install-trv.set-valve-position.next": "Avanti",

  "install-trv.set-group.title": "Vuoi aggiungere {name} a un gruppo?",
  "install-trv.set-group.next": "Aggiungi al gruppo",
  "install-trv.set-group.secondary-button": "Non aggiungere",

  "install-trv.connected-to-corvel.loading-title": "{name} è collegata a Corvel",
  "install-trv.connected-to-corvel.loading-description":
    "Se devi installare altre valvole termostatiche, installale prima di passare alla calibrazione.",
  "install-trv.connected-to-corvel.next": "Calibra le valvole termostatiche",
  "install-trv.connected-to-corvel.secondary-button": "Aggiungine un'altra",

  "install-trv.unfinished.saving":
    "{count, plural, one {Collegamento di {name} a Corvel} other {Collegamento delle valvole termostatiche a Corvel}}",
  "install-trv.unfinished.title":
    "{count, plural, one {{name} non è ancora pronta} other {Le valvole termostatiche non sono ancora pronte}}",
  "install-trv.unfinished.install-mode":
    "{count, plural, one {È ancora in modalità di installazione e non riscalda.} other {Sono ancora in modalità di installazione e non riscaldano.}}",
  "install-trv.unfinished.group": "Non è ancora nel gruppo.",
  "install-trv.unfinished.heat-on-demand": "Non può ancora accendere la caldaia.",
  "install-trv.unfinished.try-again": "Riprova",

  "install-trv.calibration.title": "Calibriamo le valvole termostatiche",
  "install-trv.calibration.description":
    "La valvola termostatica deve imparare quanto premere sul perno del radiatore per far passare la giusta quantità di acqua calda e raggiungere la temperatura che hai scelto.",
  "install-trv.calibration.warning": "Perché fare la calibrazione?",
  "install-trv.calibration.step1.title": "Riscalda più in fretta ",
  "install-trv.calibration.step1.description": "I radiatori si scaldano in 5-15 min invece che in 30-60 min",
  "install-trv.calibration.step2.title": "Temperature stabili",
  "install-trv.calibration.step2.description":
    "Regola la temperatura delle stanze in modo più preciso e costante",
  "install-trv.calibration.step3.title": "Batterie che durano di più",
  "install-trv.calibration.step3.description":
    "Le valvole calibrate usano meno energia per regolare il flusso dell'acqua",
  "install-trv.calibration.next": "Avanti",
  "install-trv.calibration.help": "Scopri di più",
  "install-trv.modal-title": "Vuoi davvero uscire dalla calibrazione?",
  "install-trv.modal-primary-button-title": "Esci dalla calibrazione",
  "install-trv.modal-secondary-button-title": "Annulla",

  "install-trv.calibration-select.title": "Vuoi avviare la calibrazione in background?",
  "install-trv.calibration-select.description":
    "Il riscaldamento si spegnerà per un'ora e poi si riaccenderà in tutta la casa, finché le valvole termostatiche Corvel selezionate non saranno calibrate.",
  "install-trv.calibration-select.info-title": "2-4 ore",
  "install-trv.calibration-select.info":
    "I radiatori selezionati si raffreddano per un'ora e poi si riscaldano lentamente.",
  "install-trv.calibration-select.warning":
    "Il termostato sarà impostato a 25 °C, ma difficilmente raggiungerà questa temperatura. Se spegni il riscaldamento, la calibrazione si interrompe. Durante la calibrazione le manopole delle valvole sono bloccate.",
  "install-trv.calibration-select.list-title": "Valvole termostatiche",
  "install-trv.calibration-select.next": "Avvia la calibrazione",
  "install-trv.calibration-select.help": "Lo farò più tardi",
  "install-trv.calibration-select.modal-title": "Devi installare un'altra valvola termostatica?",
  "install-trv.calibration-select.modal-description":
    "Se devi installare un'altra valvola termostatica, ti consigliamo di calibrarle quando saranno tutte installate.",
  "install-trv.calibration-select.modal-primary-button-title": "Sì, ne installo un'altra",
  "install-trv.calibration-select.modal-secondary-button-title": "No, calibra ora",
  "install-trv.calibration-select.status-not-calibrated": "Da calibrare",
  "install-trv.calibration-select.status-CALIBRATING": "Calibrazione in corso...",
  "install-trv.calibration-select.status-cancel-calibration": "Da calibrare",
  "install-trv.calibration-select.status-CALIBRATED": "Calibrata",
  "install-trv.calibration-select.status-calibration-lost": "Calibrazione persa",
  "install-trv.calibration-select.status-invalid": "Da calibrare",

  "install-trv.calibration-start.title": "La calibrazione è iniziata",
  "install-trv.calibration-start.next": "Fine",
};
