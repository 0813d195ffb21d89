/**
 * Gives the Italian texts for offline help, contact and live chat, by the message ids that the
 * screens use in defineMessages. Names in braces, such as {name}, {link} and {workingTime}, are
 * filled in by code and must stay untranslated: "{name} offline" takes its name from the heading
 * of the page. Many steps tell the user to press "Aggiorna", the label under
 * "manage-device.refresh", and one quotes “Contattaci”, the label under "manage-device.contact";
 * if either label changes, those sentences have to change with it. The \n\n inside one text makes
 * a paragraph break.
 */
export default {
  "manage-device.check-light":
    "Verifica che la luce sia alimentata: l'interruttore deve essere acceso. Se non lo è, accendilo, attendi un paio di minuti e premi Aggiorna.",
  "manage-device.turn-light-off-on":
    "Spegni e riaccendi la luce dall'interruttore, attendi un paio di minuti e premi Aggiorna.",
  "manage-device.check-light-group":
    "Verifica che le luci di questo gruppo siano alimentate: gli interruttori devono essere accesi. Se non lo sono, accendili, attendi un paio di minuti e premi Aggiorna.",
  "manage-device.turn-light-off-on-group":
    "Spegni e riaccendi le luci di questo gruppo dagli interruttori, attendi un paio di minuti e premi Aggiorna.",
  "manage-device.check-bridge":
    "Verifica che il bridge Philips Hue sia alimentato e collegato al router, attendi un paio di minuti e premi Aggiorna.",
  "manage-device.contact-philips": "Se la luce è ancora offline, contatta Philips Hue.",
  "manage-device.offline-heading": "{name} offline",
  "manage-device.subheading": "Prova questi passi nell'ordine indicato:",
  "manage-device.removable":
    "Quando hai finito, premi il pulsante per aggiornare. Non funziona ancora? Prova a rimuovere il dispositivo e a installarlo di nuovo",
  "manage-device.still-offline": "{name} è ancora offline. Prova il passo successivo.",
  "manage-device.refresh": "Aggiorna",
  "manage-device.refresh-hint": "Tocca due volte per aggiornare la schermata",
  "manage-device.remove-device-offline": "Rimuovi",
  "manage-device.remove-philips": "Elimina Philips Hue",
  "manage-device.update-wifi-settings": "Aggiorna le impostazioni Wi-Fi",
  "manage-device.default": "Stato sconosciuto",
  "manage-device.hub-guide-link-text": "qui",
  "manage-device.check-power":
    "Se hai altri dispositivi Corvel, controlla che siano tutti alimentati accendendoli dall'interruttore della luce o dalla presa, attendi un paio di minuti e premi Aggiorna.",
  "manage-device.check-placement":
    "Controlla che l'hub Corvel sia nel posto giusto seguendo la guida {link}.",
  "manage-device.turn-off-on":
    "Spegni l'hub Corvel dalla presa e riaccendilo, attendi 10 minuti e premi Aggiorna.",
  "manage-device.check-trv-batteries":
    "Tocca il pulsante sotto lo schermo della valvola termostatica. Se lo schermo non si accende, devi cambiare le batterie. Attendi un paio di minuti e premi Aggiorna.",
  "manage-device.replace-trv-battery":
    "Togli il coperchio della valvola termostatica, estrai una batteria e reinseriscila. Attendi un paio di minuti e premi Aggiorna.",
  "manage-device.check-plug":
    "Controlla che la presa intelligente sia alimentata: la presa a muro deve essere accesa. Se non lo è, accendila, attendi un paio di minuti e premi Aggiorna.",
  "manage-device.turn-plug-off":
    "Spegni la presa intelligente dalla presa a muro e riaccendila, attendi un paio di minuti e premi Aggiorna.",
  "manage-device.open-sensor-case":
    "Premi i segni sui lati del sensore e apri il coperchio. Togli la batteria e rimettila, attendi un paio di minuti e premi Aggiorna.",
  "manage-device.step1": "Stacca l'alimentatore dell'hub e ricollegalo.",
  "manage-device.step2":
    "Controlla che il dispositivo sia alimentato, che sia acceso o che abbia le batterie.",
  "manage-device.step3": "Quando le spie dell'hub smettono di lampeggiare, tocca Aggiorna.",
  "manage-device.leak-sensor-step1":
    "Premi il pulsante del sensore di perdite e tocca Aggiorna qui sotto. Se la spia non lampeggia, sostituisci le batterie e riprova. Può volerci un minuto prima che torni online.",
  "manage-device.leak-sensor-step2":
    "Tieni premuto il pulsante per circa 10 secondi, finché la spia lampeggia 2 volte, poi aggiorna le impostazioni Wi-Fi con il pulsante qui sotto.",
  "manage-device.leak-sensor-step3":
    "Se hai un nuovo router, o hai cambiato il nome o la password della rete Wi-Fi, aggiorna le impostazioni Wi-Fi nell'app.",
  "manage-device.corvel-camera-step1":
    "Controlla che la telecamera sia alimentata: deve essere collegata alla corrente, con la presa a muro accesa, e accesa lei stessa.",
  "manage-device.corvel-camera-step2":
    "Controlla che il Wi-Fi di casa sia acceso e funzioni. Trovi come fare nella guida del tuo router.",
  "manage-device.corvel-camera-step3":
    "Spegni la telecamera e riaccendila, poi attendi un paio di minuti che si riavvii.",
  "manage-device.quenta-step1":
    "Controlla che il tuo Hub Orbit sia alimentato, guardando il piccolo LED alla base del dispositivo.",
  "manage-device.quenta-step2": "Controlla che il Wi-Fi funzioni e che tu possa collegarti a internet.",
  "manage-device.quenta-step3":
    "Se hai cambiato fornitore di banda larga o password del Wi-Fi, puoi aggiornare le impostazioni Wi-Fi nell'app Corvel.",
  "manage-device.quenta-step4":
    "Fatto questo, tocca Aggiorna. Se l'hub è ancora disconnesso, prova a spegnerlo e riaccenderlo dalla presa.",
  "device-offline.cad.title": "Ponte per contatori intelligenti disconnesso",
  "device-offline.cad.check-bridgen":
    "Controlla che il ponte sia alimentato e che la presa sia accesa. Se non lo è, accendila, attendi un paio di minuti e premi Aggiorna. Alla fine entrambe le spie dovrebbero restare verdi.",
  "device-offline.cad.check-wifi":
    "Controlla che il Wi-Fi di casa e la connessione a Internet funzionino. Prova a visitare il sito di Kelvane Energy con un computer sulla stessa rete Wi-Fi.",
  "device-offline.cad.turn-bridge-off-on":
    "Spegni e riaccendi il ponte dalla presa, attendi un paio di minuti e premi Aggiorna.",
  "device-offline.cad.move-bridge":
    "Prova a spostare il ponte, idealmente a metà strada tra il contatore e il router Wi-Fi. È meglio metterlo in uno spazio aperto, a circa un metro da terra. Non lasciarlo in un armadio o in uno spazio chiuso.",
  "manage-device.heat-sage-step1": "Controlla che il kit HSG sia alimentato. Il LED è acceso o lampeggia.",
  "manage-device.heat-sage-step2": "Spegni l'alimentatore e riaccendilo.",
  "manage-device.heat-sage-step3":
    "Spegni l'hub Corvel dalla presa e riaccendilo, attendi 10 minuti e tocca Aggiorna.",
  "manage-device.call-cost-disclaimer":
    "Le chiamate non costano più di quelle verso i numeri britannici che iniziano con 01 o 02.",
  "hsg.wifi.offline.intro":
    "Prova questi passi, secondo il colore dell'anello luminoso sul davanti del tuo dispositivo di controllo della caldaia:",
  "hsg.wifi.offline.red": "Rosso:",
  "hsg.wifi.offline.red1":
    "Spegni il router Wi-Fi e riaccendilo dopo 10 secondi. Attendi fino a 1 minuto e controlla se l'anello luminoso è verde.",
  "hsg.wifi.offline.amber": "Ambra:",
  "hsg.wifi.offline.amber1": "Togli la corrente alla caldaia e ridagliela.",
  "hsg.wifi.offline.amber2": "Se entro 2 minuti l'anello luminoso non è verde, tocca “Contattaci” qui sotto.",
  "hsg.wifi.offline.no-light": "Nessuna luce:",
  "hsg.wifi.offline.button-wifi": "Aggiorna il Wi-Fi",
  "hsg.wifi.offline.no-light1": "Controlla che la caldaia sia alimentata e che la corrente ci sia.",
  "manage-device.contact": "Contattaci",
  "manage-device.contact-hint": "Tocca due volte per contattare l'assistenza",
  "manage-device.live-chat": "Chat dal vivo",
  "manage-device.call": "Chiama",
  "manage-device.email": "Email",
  "device-offline.title": "Nessun operatore disponibile",
  "device-offline.body":
    "Spiacenti, al momento non possiamo rispondere in chat: chiamaci. Le nostre linee sono aperte: {workingTime}",
  "device-offline.not-available":
    "Purtroppo al momento tutti i nostri operatori sono occupati. Riprova più tardi.",
  "device-offline.not-available-community":
    "Spiacenti, siamo molto occupati e non riusciamo a risponderti in chat: riprova più tardi.\n\nNel frattempo, perché non provi a chiedere alla nostra Community?",
  "device-offline.call": "Chiama",
  "device-offline.dismiss": "Riprova più tardi",
  "live-chat.confirmation-message":
    "Con la chat dal vivo scambi messaggi con un operatore direttamente dall'app. Nel frattempo puoi continuare a usare l'app. Vuoi iniziare una chat adesso?",
  "live-chat.launch": "Inizia",
  "live-chat.community": "Community",
  "live-chat.out-of-hours-community":
    "Al momento siamo chiusi. Riprova durante gli orari di apertura: {workingTime}. Altrimenti, perché non provi a chiedere alla nostra Community?",
  "keepward.install-tavik2.call-us-modal.title": "Chiamaci",
  "keepward.install-tavik2.call-us.help-text":
    "Contatta la nostra assistenza tecnica: ti aiuterà ad andare avanti.",
  "keepward.install-tavik2.call-us.call-us": "Chiamaci",
  "keepward.install-tavik2.call-us.not-now": "Non ora",
  "live-chat.out-of-hours": "Fuori orario",
  "live-chat.out-of-hours-message":
    "Al momento siamo chiusi. Riprova durante gli orari di apertura: {workingTime}",
};
