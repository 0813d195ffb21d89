/**
 * Maps message ids to Italian wording for the heating, leak, charger and offline journeys. A key
 * has to equal the id given to defineMessages letter for letter, odd spellings such as
 * "water-softner" included, so correct the wording on the right and leave the key alone. Names in
 * braces, such as {name}, {type} and {date}, are filled in later and must not be translated; "un
 * {type}" needs a masculine noun, as "gocciolamento" and "flusso costante" are. Pairs of asterisks
 * stay around the matching words. Equal wordings, such as the several "Sì", keep separate keys
 * because each journey has its own ids.
 */
export default {
  "troubleshooting.call.title-engineer": "Chiama un tecnico",
  "troubleshooting.call.assistance-QK": "Chiama Kelvane Energy Coverplan per assistenza 24 ore su 24",
  "troubleshooting.call.button": "Chiama",
  "heating.troubleshooting.fixwell-pros.title": "Ci dispiace che il tuo riscaldamento abbia un problema",
  "heating.troubleshooting.fixwell-pros.body1":
    "Il tuo abbonamento Corvel Heating ti dà uno sconto del **10%** su ogni prenotazione Fixwell Pros. Fixwell Pros è una rete di professionisti locali selezionati, sostenuta da Kelvane Energy.",
  "heating.troubleshooting.fixwell-pros.body2":
    "Trovi il tuo codice sconto **qui**, nella sezione Account dell'app Corvel.",
  "heating.troubleshooting.fixwell-pros.cta": "Prenota un tecnico Fixwell Pros",

  "leak.troubleshooting.v6.yes": "Sì",
  "leak.troubleshooting.v6.no": "No",
  "leak.troubleshooting.v6.done": "Fatto",
  "leak.troubleshooting.v6.user-water": "Tu o qualcuno in casa avete usato acqua di recente?",
  "leak.troubleshooting.v6.what-it-was": "Puoi dirci che cosa è stato?",
  "leak.troubleshooting.v6.shower": "Doccia",
  "leak.troubleshooting.v6.gardening": "Giardinaggio",
  "leak.troubleshooting.v6.washingMachine": "Lavatrice",
  "leak.troubleshooting.your-answer": "La tua risposta",
  "leak.troubleshooting.v6.other": "Altro",
  "leak.troubleshooting.v6.thats-it":
    "Bene, per ora è tutto: premi Fatto per chiudere la risoluzione dei problemi.",
  "leak.troubleshooting.v6.common-trigger-high-flows":
    "Si tratta di una di queste cause comuni di flussi elevati...",
  "leak.troubleshooting.v6.tap": "Rubinetto interno o esterno lasciato aperto",
  "leak.troubleshooting.v6.water-softner": "Addolcitore d'acqua",
  "leak.troubleshooting.v6.dryer": "Asciugatrice",
  "leak.troubleshooting.v6.broken-toilet": "Meccanismo dello sciacquone guasto",
  "leak.troubleshooting.v6.none": "Nessuna di queste",
  "leak.troubleshooting.v6.fix-yourself": "Puoi ripararlo da solo o vuoi chiamare un idraulico?",
  "leak.troubleshooting.v6.fix-myself": "Lo riparo io",
  "leak.troubleshooting.v6.call-plumber": "Chiama un idraulico",
  "leak.troubleshooting.v6.ignore": "Ignora per ora",
  "leak.troubleshooting.v6.water-tanks": "Hai serbatoi d'acqua (spesso in soffitta)?",
  "leak.troubleshooting.v6.what-was-using-water": "Descrivi brevemente che cosa stava usando acqua.",
  "leak.troubleshooting.v6.tap-dripping": "C'è un rubinetto interno o esterno che gocciola?",
  "leak.troubleshooting.v6.common-trigger-low-flows":
    "Si tratta di una di queste cause comuni di flussi ridotti...",
  "leak.troubleshooting.v6.leaking-appliance": "Elettrodomestico o valvola del rubinetto che perde",
  "leak.troubleshooting.v6.valve-dripping": "Controlla se la valvola a galleggiante gocciola. Era questo?",
  "leak.troubleshooting.v6.call-a-plumber-to-investigate":
    "Vuoi chiamare un idraulico per controllare meglio?",
  "leak.troubleshooting.v6.call-local-plumber":
    "Ti consigliamo di far controllare da un idraulico della tua zona",
  "leak.troubleshooting.contextual.intro.hello":
    "Ciao {name}, risolviamo insieme questo problema di perdite…",
  "leak.troubleshooting.contextual.intro.event":
    "Il tuo sensore ha rilevato un {type} alle {date}, ancora in corso.",
  "leak.troubleshooting.contextual.intro.drip": "gocciolamento",
  "leak.troubleshooting.contextual.intro.constant-flow": "flusso costante",
  "leak.troubleshooting.contextual.intro.troubleshoot": "Risolvi il problema",
  "leak.troubleshooting.contextual.intro.ignore": "Ignora per ora",
  "leak.troubleshooting.v6.call-plumber.title": "Chiama un esperto",
  "leak.troubleshooting.v6.call-plumber.description1":
    "Se sei già cliente Kelvane Energy CoverPlan, chiama i nostri tecnici: sono a disposizione per tutte le emergenze idrauliche.",
  "leak.troubleshooting.v6.call-plumber.description2":
    "In alternativa puoi trovare un idraulico con Fixwell Pros.",
  "leak.troubleshooting.v6.call-plumber.call-kelvane-energy": "Chiama Kelvane Energy",
  "leak.troubleshooting.v6.call-plumber.find-fixwell-pros": "Trova un idraulico con Fixwell Pros",
  "a11y.call-kelvane-energy": "Tocca due volte per chiamare Kelvane Energy",
  "a11y.find-fixwell-pros": "Tocca due volte per trovare un idraulico con Fixwell Pros",

  "ev-charger.troubleshooting.title": "Rimettiamo in funzione la tua stazione di ricarica",
  "ev-charger.troubleshooting.intro":
    "Ti faremo alcune domande e ti diremo che cosa provare. Per alcuni passaggi devi essere vicino alla stazione di ricarica e al quadro elettrico.",
  "ev-charger.troubleshooting.get-started": "Inizia",
  "ev-charger.troubleshooting.yay": "Evviva! La tua stazione di ricarica funziona di nuovo.",
  "ev-charger.troubleshooting.yes": "Sì",
  "ev-charger.troubleshooting.no": "No",
  "ev-charger.troubleshooting.done": "Fatto",
  "ev-charger.troubleshooting.ok": "Mostrami come",
  "ev-charger.troubleshooting.close": "Chiudi",
  "ev-charger.troubleshooting.contact-us": "Contattaci",
  "ev-charger.troubleshooting.hello":
    "La tua stazione di ricarica ha smesso di funzionare. Scopriamo perché.",
  "ev-charger.troubleshooting.hello-from-help":
    "Grazie per averci chiesto aiuto. Scopriamo perché la tua stazione di ricarica si è fermata.",
  "ev-charger.troubleshooting.are-you-home": "Sei a casa?",
  "ev-charger.troubleshooting.able-now": "Puoi andare ora alla stazione di ricarica?",
  "ev-charger.troubleshooting.need-to-be-home":
    "Per questo devi essere vicino alla stazione di ricarica. Torna qui quando ci sei.",
  "ev-charger.troubleshooting.check-power-home": "In casa c'è corrente?",
  "ev-charger.troubleshooting.no-power-at-home":
    "Allora non ne ha nemmeno la stazione di ricarica. Quando torna la corrente, si riavvia da sola. Se non lo fa, torna qui.",
  "ev-charger.troubleshooting.unplug-cable": "Scollega il cavo dall'auto e dalla stazione di ricarica.",
  "ev-charger.troubleshooting.wait-30s": "Ora lascialo scollegato per 30 secondi.",
  "ev-charger.troubleshooting.unplug-cable-done": "Ricollega il cavo. Ora la stazione di ricarica funziona?",
  "ev-charger.troubleshooting.reboot-charger":
    "Allora riavviamo la stazione di ricarica. Si fa dal quadro elettrico.",
  "ev-charger.troubleshooting.fusebox-restart":
    "Trova l'interruttore della stazione di ricarica. Spegnilo e riaccendilo dopo 10 secondi.",
  "ev-charger.troubleshooting.wait-5m":
    "La stazione di ricarica impiega fino a 5 minuti per avviarsi. Ti diremo appena funziona.",
  "ev-charger.troubleshooting.customer-service-fault":
    "La tua stazione di ricarica segnala ancora un guasto. Il nostro servizio clienti può aiutarti.",
  "ev-charger.troubleshooting.check-power-1": "C'è una luce accesa sulla stazione di ricarica?",
  "ev-charger.troubleshooting.check-power-2": "Ora c'è una luce accesa sulla stazione di ricarica?",
  "ev-charger.troubleshooting.fusebox-on":
    "Allora non riceve corrente. Trova il suo interruttore nel quadro elettrico e accendilo.",
  "ev-charger.troubleshooting.fusebox-off-and-on":
    "Spegni lo stesso interruttore e riaccendilo dopo 10 secondi.",
  "ev-charger.troubleshooting.has-power":
    "Bene, riceve corrente. Controlla che il Wi-Fi funzioni e arrivi alla stazione di ricarica, poi aspetta due minuti. È tornata online?",
  "ev-charger.troubleshooting.customer-service":
    "Allora deve aiutarti il nostro servizio clienti con la stazione di ricarica.",
  "ev-charger.troubleshooting.help-success": "Ottimo! L'app può metterci un momento a mostrarlo.",

  "offline-journey.yes": "Sì",
  "offline-journey.no": "No",
  "offline-journey.done": "Fatto",
  "offline-journey.next": "Va bene, facciamolo",
  "offline-journey.light.none": "Nessuna luce",
  "offline-journey.light.green": "Verde",
  "offline-journey.light.amber": "Ambra",
  "offline-journey.light.white": "Bianca",
  "offline-journey.light.pink": "Rosa",
  "offline-journey.light.solid-green": "Verde",
  "offline-journey.light.flashing-green": "Verde lampeggiante",
  "offline-journey.light.solid-red": "Rossa",
  "offline-journey.light.red-and-green": "Rossa e verde",
  "offline-journey.light.red-and-amber": "Rossa e ambra",
  "offline-journey.light.flashing-together": "Rossa e verde, lampeggianti insieme",
  "offline-journey.light.flashing-in-turn": "Rossa e verde, lampeggianti a turno",
  "offline-journey.hub.check-light": "Guarda il tuo hub. C'è qualche luce accesa?",
  "offline-journey.hub.check-power":
    "Allora non riceve corrente. Controlla che la spina sia nella presa e che la presa sia accesa.",
  "offline-journey.hub.check-cable": "Controlla che il cavo di rete sia ben inserito nell'hub e nel router.",
  "offline-journey.hub.check-status-lights": "Quali luci vedi sul tuo hub?",
  "offline-journey.hub.restart": "Riavviamo il tuo hub. Stacca la spina, aspetta 10 secondi e riattaccala.",
  "offline-journey.hub.wait":
    "Il tuo hub impiega fino a 2 minuti per connettersi. Andiamo avanti appena è tornato.",
  "offline-journey.hub.network-1": "Il tuo hub è ancora offline. Riavviamo la rete di casa e poi l'hub.",
  "offline-journey.hub.network-2": "Stacca la spina del tuo hub.",
  "offline-journey.hub.network-3": "Spegni il router.",
  "offline-journey.hub.network-4": "Aspetta 30 secondi e riaccendi il router.",
  "offline-journey.hub.network-5":
    "Aspetta che le luci del router mostrino che è connesso. Ci vogliono circa 2 minuti.",
  "offline-journey.hub.network-6":
    "Controlla che un altro dispositivo in casa riesca ad aprire una pagina web con il router.",
  "offline-journey.hub.network-7": "Ora riattacca la spina del tuo hub.",
  "offline-journey.receiver.light":
    "Guarda il ricevitore, la scatola bianca vicino alla caldaia. Quale luce è accesa?",
  "offline-journey.receiver.fuse-switch":
    "Allora non riceve corrente. Accendilo dall'interruttore vicino alla caldaia e controlla che anche la caldaia sia accesa.",
  "offline-journey.thermostat.display": "Premi un pulsante sul termostato. Il display mostra qualcosa?",
  "offline-journey.thermostat.batteries": "Allora le batterie sono scariche. Toglile e mettine di nuove.",
  "offline-journey.reset.receiver":
    "Ricolleghiamo i dispositivi all'hub. Tieni premuto il pulsante del ricevitore finché la luce lampeggia in rosa, lascialo e tienilo di nuovo premuto finché lampeggia in ambra.",
  "offline-journey.reset.thermostat":
    "Sul termostato, tieni premuti insieme i pulsanti menu e indietro finché parte il conto alla rovescia, poi aspetta che si riavvii.",
  "offline-journey.reset.thermostat-qpx2":
    "Sul termostato, tieni premuto il pulsante del riscaldamento finché il display si spegne.",
  "offline-journey.reset.thermostat-qpx6":
    "Sul termostato, tieni premuti insieme entrambi i pulsanti finché il display si spegne.",
  "offline-journey.reset.wait": "Il tuo hub li cerca per 2 minuti. Andiamo avanti appena sono tornati.",
  "offline-journey.system-check":
    "Stiamo controllando se tutto è tornato online. Possono volerci fino a 3 minuti.",
  "offline-journey.landing.title": "Ciao {name}, torniamo online",
  "offline-journey.landing.title-no-name": "Torniamo online",
  "offline-journey.landing.hub":
    "Non riusciamo a raggiungere il tuo hub. Scopriremo insieme perché, passo dopo passo. Devi essere a casa.",
  "offline-journey.landing.heating":
    "Non riusciamo a raggiungere i comandi del riscaldamento. Scopriremo insieme perché, passo dopo passo. Devi essere a casa.",
  "offline-journey.landing.get-started": "Inizia",
  "offline-journey.success.title": "Sei di nuovo online!",
  "offline-journey.success.hub": "Il tuo hub è di nuovo connesso, e con lui tutto ciò che controlla.",
  "offline-journey.success.heating": "I comandi del riscaldamento sono di nuovo connessi.",
  "offline-journey.unsuccessful.title": "Troviamo qualcuno che ti aiuti",
  "offline-journey.unsuccessful.text":
    "Non è bastato per riportare tutto online. La nostra assistenza può aiutarti e vedrà che cosa hai provato.",
  "offline-journey.unsuccessful.live-chat": "Chat dal vivo",
  "offline-journey.unsuccessful.call": "Chiama",
  "offline-journey.unsuccessful.community": "Leggi di più nella community",
  "offline-journey.finish": "Fine",
};
