/**
 * Italian texts for setting up the smart meter bridge, from the introduction to the error pages,
 * stored flat by message id. The ids must stay as they are, including the few that begin with
 * “network.” for the location permission. Double asterisks mark a stretch of text and have to stay
 * in pairs. The network name between them is what users look for in their phone's settings, so it
 * must not be translated. The pairing text quotes “Salta”, the first word of that page's third
 * button, so both have to change together. The support hours are written out here, not filled in.
 */
export default {
  "install-cad.intro.title": "Ponte per contatori intelligenti",
  "install-cad.intro.content-one":
    "Il ponte porta i dati del tuo contatore intelligente nell'app Corvel, dove puoi seguire quanta energia consumi e quanto ti costa.",
  "install-cad.intro.get-started": "Inizia",
  "install-cad.intro.learn-more": "Scopri di più",
  "install-cad.privacy-policy.title": "Collega il tuo fornitore di energia",
  "install-cad.privacy-policy.content":
    "Per leggere i tuoi contatori intelligenti colleghiamo il tuo account Kelvane Energy alla tua casa. Se continui, accetti i **termini e le condizioni**.",
  "install-cad.privacy-policy.subtitle": "Prima di iniziare",
  "install-cad.privacy-policy.term-1":
    "Tieni a portata di mano l'indirizzo email e la password del tuo account Kelvane Energy. **Hai dimenticato la password?**",
  "install-cad.privacy-policy.term-2":
    "L'account deve essere quello dell'indirizzo in cui configuri il ponte.",
  "install-cad.privacy-policy.term-3": "La tua password va solo a Kelvane Energy. Noi non la conserviamo.",
  "install-cad.privacy-policy.accept": "Accetta e collega l'account",
  "install-cad.placement.title": "Dove metterlo",
  "install-cad.placement.content":
    "Metti il ponte vicino a una presa di corrente, tra il contatore intelligente e il router Wi-Fi. L'ideale è uno spazio aperto a circa un metro da terra, non un armadio o un altro spazio chiuso.",
  "install-cad.placement.next": "Avanti",
  "install-cad.power.title": "Accendi il ponte",
  "install-cad.power.content":
    "Collega il ponte a una presa di corrente con il cavo e l'alimentatore USB in dotazione e accendilo. Le luci lampeggiano, poi la luce di collegamento a sinistra resta verde fissa.",
  "install-cad.power.button-1": "Avanti",
  "install-cad.power.button-2": "Nessuna luce",
  "install-cad.power.modal-title": "Non vedi nessuna luce?",
  "install-cad.power.modal-content":
    "Controlla prima che il cavo sia ben collegato al ponte e all'alimentatore USB. Poi controlla che la presa sia accesa. Se ancora non vedi luci, contatta la nostra assistenza.",
  "install-cad.power.modal-button-1": "Risolto",
  "install-cad.power.modal-button-2": "Avvia la chat",
  "install-cad.power.cancel": "Annulla",
  "install-cad.pairing.title": "Attiva la rete Wi-Fi del ponte",
  "install-cad.pairing.content":
    "Tieni premuto il pulsante con la nuvola per almeno cinque secondi. La luce della nuvola dovrebbe lampeggiare in verde. Tocca “Salta” se hai già collegato il ponte alla tua rete Wi-Fi.",
  "install-cad.pairing.button-1": "Avanti",
  "install-cad.pairing.button-2": "Nessuna luce verde che lampeggia",
  "install-cad.pairing.button-3": "Salta la configurazione Wi-Fi",
  "install-cad.connect-to-bridge.title": "Connettiti al ponte",
  "install-cad.connect-to-bridge.content":
    "Ora scansiona con la fotocamera del telefono il codice QR sul retro del ponte.",
  "install-cad.connect-to-bridge.button-1": "Scansiona il codice QR",
  "install-cad.connect-to-bridge.button-2": "Connetti manualmente",
  "install-cad.scan-wifi-credentials.title": "Scansiona il codice QR",
  "install-cad.scan-wifi-credentials.body": "Tieni il telefono sopra il codice QR sul retro del ponte",
  "install-cad.scan-wifi-credentials.button-1": "Connetti manualmente",
  "install-cad.scan-wifi-credentials.joining": "Connessione al ponte",
  "network.connect-device.android-permission.title":
    "Per le connessioni Wi-Fi serve l'autorizzazione per la posizione",
  "network.connect-device.android-permission.subtitle":
    "L'app ha bisogno dell'autorizzazione per la posizione per cercare le reti Wi-Fi.",
  "network.connect-device.android-permission.deny": "Rifiuta",
  "network.connect-device.android-permission.allow": "Consenti",
  "install-cad.connect-ap.title": "Collega il telefono alla rete Wi-Fi del ponte",
  "install-cad.connect-ap.body":
    "Nelle impostazioni del telefono collegati alla rete che inizia con “**GEO CAD**” con la password di 12 cifre che trovi sul retro del ponte, poi torna all'app.",
  "install-cad.connect-ap.go-to-settings": "Vai alle impostazioni",
  "install-cad.connect-ap.modal-title": "Posizione del dispositivo",
  "install-cad.connect-ap.modal-content":
    "Corvel usa per un momento la posizione di questo dispositivo per trovare la rete Wi-Fi del ponte. Consentilo quando ti viene chiesto.",
  "install-cad.connect-ap.modal-button": "OK",
  "install-cad.connect-ap.connecting.title": "Connessione alla rete Wi-Fi del ponte",
  "install-cad.searching-wifi-networks.title": "Ricerca di una rete Wi-Fi",
  "install-cad.searching-wifi-networks.firmware":
    "Ora colleghiamo il ponte alla rete Wi-Fi di casa. Può volerci qualche istante…",
  "install-cad.connect-wifi.title": "Seleziona la rete Wi-Fi di casa",
  "install-cad.connect-wifi.subtitle":
    "Per collegare il ponte al cloud, scegli la rete Wi-Fi di casa e inserisci la password.",
  "install-cad.connect-wifi.other-title": "Altra rete",
  "install-cad.connect-wifi.other-desc": "Il contatore intelligente funziona solo con reti Wi-Fi a 2,4 GHz.",
  "install-cad.connect-wifi.next": "Avanti",
  "install-cad.connecting-to-wifi.title": "Connessione alla rete Wi-Fi di casa",
  "install-cad.connecting-to-wifi.firmware":
    "Controlla che il telefono sia tornato dalla rete Wi-Fi del ponte a quella di casa.",
  "install-cad.error.incorrect-password": "Password errata",
  "install-cad.error.incorrect-password.body": "Inserisci di nuovo la password o scegli un'altra rete Wi-Fi.",
  "install-cad.error.incorrect-password.re-enter": "Inserisci di nuovo la password",
  "install-cad.error.incorrect-password.change-network": "Cambia rete",
  "install-cad.error.something-went-wrong": "Qualcosa è andato storto",
  "install-cad.error.incorrect-password.try-again-body": "Riprova o scegli un'altra rete Wi-Fi.",
  "install-cad.error.incorrect-password.try-again": "Riprova",
  "install-cad.connect-complete.title": "La configurazione del ponte è completa",
  "install-cad.connect-complete.body":
    "Ora puoi vedere quanta energia consuma la tua casa e tenere d'occhio la spesa. Possono volerci fino a 15 minuti.",
  "install-cad.connect-complete.next": "Esci dalla configurazione",
  "install-cad.sync-unsuccessful.title": "Sincronizzazione non riuscita",
  "install-cad.sync-unsuccessful.body": "Purtroppo il ponte non è riuscito a sincronizzarsi con Corvel.",
  "install-cad.sync-unsuccessful.try-again": "Riprova",
  "install-cad.sync-unsuccessful.help": "Aiuto",
  "install-cad.already-registered.title": "Ponte già registrato",
  "install-cad.already-registered.body":
    "Contatta la nostra assistenza clienti. Siamo aperti dalle 8 alle 21, sette giorni su sette.",
  "install-cad.already-registered.help": "Aiuto",
  "install-cad.already-registered.modal-title": "Contatta la nostra assistenza clienti",
  "install-cad.already-registered.modal-content":
    "Controlla prima che il cavo sia ben collegato al ponte e all'alimentatore USB. Poi controlla che la presa sia accesa. Se ancora non vedi luci, contatta la nostra assistenza.",
  "install-cad.already-registered.modal-button-1": "Avvia la chat",
  "install-cad.already-registered.modal-button-2": "Esci dalla configurazione",
  "install-cad.already-registered.cancel": "Annulla",
};
