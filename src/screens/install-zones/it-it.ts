export default {
  "install-zones.start.title": "Aggiungi una zona di riscaldamento",
  "install-zones.start.text-1":
    "Una zona è una parte della casa che si riscalda da sola. Ha un termostato e un ricevitore.",
  "install-zones.start.text-2":
    "Il ricevitore deve essere collegato alla caldaia o alle sue valvole da un professionista.",
  "install-zones.start.button": "Inizia",
  "install-zones.overview.title": "Prepara il termostato",
  "install-zones.overview.text-1":
    "Controlla che il ricevitore sia alimentato e inserisci le batterie nel termostato.",
  "install-zones.overview.text-2":
    "Resta vicino all'hub. Cercheremo entrambi, e possono volerci alcuni minuti.",
  "install-zones.overview.button": "Avvia la ricerca",
  "install-zones.error-limit.title": "Non riusciamo a raggiungere la tua casa",
  "install-zones.error-limit.label-1": "Controlla la connessione",
  "install-zones.error-limit.text-1":
    "Durante la ricerca, il telefono e l'hub hanno entrambi bisogno di Internet.",
  "install-zones.complete.add-another": "Aggiungi un altro dispositivo",
  "install-zones.receiver-limit.title": "Il ricevitore non può essere aggiunto",
  "install-zones.receiver-limit.text-1":
    "Il riscaldamento non accetta altri ricevitori, o quello nuovo non si è avviato.",
  "install-zones.receiver-limit.text-2": "Scopri di più sulle zone, o chiedici aiuto.",
  "install-zones.receiver-limit.learn-more": "Scopri di più",
  "install-zones.receiver-limit.contact": "Contattaci",
  "install-zones.receiver-limit.button-hint": "Tocca due volte per aprire",
  "install-zones.receiver-limit.cancel": "Annulla",
  "install-zones.receiver-limit.cancel-hint": "Tocca due volte per uscire dalla configurazione",
  "install-zones.rename.title": "Dai un nome alla nuova zona",
  "install-zones.rename.text":
    "Il nome compare sul termostato e, quando hai più zone, anche nella dashboard.",
  "install-zones.rename.label": "Nome della zona",
  "install-zones.rename.button": "Salva",
  "install-zone-wrong-product.title": "Dispositivo sbagliato",
  "install-zone-wrong-product.not-supported":
    "Il dispositivo installato non è supportato da Corvel Multizone.",
  "install-zone-firmware-update.title": "Siamo qui per aiutarti",
  "install-zone-firmware-update.not-supported":
    "Chiamaci: aggiorneremo il firmware, così potrai installare il nuovo termostato.",
  "install-zone-firmware-update.opening-hours": "Siamo aperti: {supportHours}.",
  "install-zone-contact.call-now": "Chiama ora",
};
