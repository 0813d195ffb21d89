export default {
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
};
