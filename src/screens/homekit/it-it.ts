export default {
  "homeKit.title": "Apple HomeKit",
  "homeKit.description":
    "Aggiungi il tuo Hub Corvel all'app Casa del telefono e controlla luci, prese e riscaldamento da lì o chiedendo a Siri.",
  "homeKit.link": "Collega",
  "homeKit.linking": "L'hub si sta preparando. Può volerci un minuto.",
  "homeKit.already-paired": "Il tuo hub è nell'app Casa.",
  "homeKit.no-code": "L'hub è pronto per HomeKit, ma non ha un codice che possiamo mostrarti qui.",
  "homeKit.next": "Avanti",
  "homeKit.ready-to-link": "Pronto per il collegamento",
  "homeKit.corvel-is-ready": "Il tuo Hub Corvel è pronto per l'app Casa.",
  "homeKit.code": "Questo è il codice del tuo hub. Prendine nota: l'app Casa te lo chiederà.",
  "homeKit.open-app": "Apri l'app Casa",
  "homeKit.loading": "Aggiunta dell'hub all'app Casa",
  "homeKit.paired-title": "Il tuo hub è collegato",
  "homeKit.paired-body": "Ora puoi controllare luci, prese e riscaldamento nell'app Casa e chiedendo a Siri.",
  "homeKit.done": "Fine",
  "homeKit.unlink-title": "Il tuo hub è collegato a HomeKit",
  "homeKit.unlink-body":
    "Luci, prese e riscaldamento sono nell'app Casa del telefono. Se scolleghi l'hub, puoi comunque controllarli qui.",
  "homeKit.unlink-homekit": "Scollega HomeKit",
  "homeKit.need-help": "Serve aiuto?",
  "homeKit.unlink-alert-title": "Scollegare HomeKit?",
  "homeKit.unlink-alert-body": "L'app Casa e Siri non potranno più controllare i tuoi dispositivi Corvel.",
  "homeKit.unlink-sheet-body":
    "L'hub lascia l'app Casa con tutti i suoi dispositivi, e con le scene e le automazioni che hai creato lì per loro.",
  "homeKit.unlink": "Scollega",
};
