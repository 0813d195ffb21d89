export default {
  "install-leak-sensor.title.get-started": "Inizia",
  "install-leak-sensor.title.find-out-more": "Scopri di più",
  "install-leak-sensor.title.light-not-flashing": "La luce non lampeggia",
  "install-leak-sensor.title.device-timed-out": "Il dispositivo non risponde",
  "install-leak-sensor.title.install": "2. Installa",
  "install-leak-sensor.title.connect": "1. Connetti",
  "install-leak-sensor.title.connection-error": "Errore di connessione",
  "install-leak-sensor.title.registration-error": "Errore di registrazione",
  "install-leak-sensor.title.low-water-flow": "Flusso d'acqua basso",
  "install-leak-sensor.title.high-low-water-usage": "Consumo d'acqua elevato",
  "install-leak-sensor.title.setup-notifications": "3. Personalizza",
  "install-leak-sensor.help-button": "Serve aiuto?",
  "install-leak-sensor.troubleshooting":
    "Se nulla di tutto questo aiuta, chiama Corvel. Siamo aperti {openingHours}.",
  "install-leak-sensor.button-connect": "Trova la rete Wi-Fi",
  "install-leak-sensor.button-try-again": "Riprova",
  "install-leak-sensor.button-join-another-network": "Accedi a un'altra rete",
  "install-leak-sensor.intro.title": "Sensore di perdite Corvel",
  "install-leak-sensor.intro.content-one":
    "Ti avvisa se in casa scorre una quantità d'acqua insolita, poi ti aiuta a capire il problema e a trovare un idraulico se ti serve.",
  "install-leak-sensor.intro.content-two":
    "Può anche aiutarti a tenere d'occhio il consumo d'acqua e a scoprire cose utili.",
  "install-leak-sensor.intro.get-started": "Inizia",
  "install-leak-sensor.power-up.title": "Accendi il sensore di perdite",
  "install-leak-sensor.power-up.content-one":
    "Togli la linguetta della batteria sul lato del sensore: dovrebbe lampeggiare una luce ambra. Dicci che cosa mostra la luce:",
  "install-leak-sensor.power-up.amber-light-flashing": "La luce ambra lampeggia",
  "install-leak-sensor.power-up.no-light": "Nessuna luce",
  "install-leak-sensor.power-up.troubleshooting.title": "Non vedi la luce?",
  "install-leak-sensor.power-up.troubleshooting.content":
    "Controlla le batterie: separa la parte anteriore e quella posteriore del sensore facendo leva nella fessura alla base.\n\nAssicurati che i contatti di metallo tocchino entrambe le estremità delle batterie. Se c'è spazio, piegali verso l'interno.\n\nRiunisci le due metà e guarda se si accende la luce. Se non si accende, contatta l'assistenza.",
  "install-leak-sensor.power-up.troubleshooting.fixed": "Ora funziona",
  "install-leak-sensor.power-up.troubleshooting.live-chat": "Avvia la chat",
  "install-leak-sensor.privacy.title": "La tua privacy",
  "install-leak-sensor.privacy.one":
    "Il sensore di perdite misura come scorre l'acqua in un tubo di casa tua. Ecco che cosa facciamo con ciò che ci dice.",
  "install-leak-sensor.privacy.two":
    "**Che cosa raccogliamo.** Quando scorre l'acqua, per quanto tempo, e se sembra un gocciolamento, un flusso costante o un uso normale.",
  "install-leak-sensor.privacy.three":
    "Il sensore ci dice anche come stanno le batterie e quanto è buona la connessione.",
  "install-leak-sensor.privacy.four":
    "**Perché lo usiamo.** Per avvisarti delle perdite, per mostrarti il consumo d'acqua e perché il sensore impari a distinguere meglio le une dall'altro.",
  "install-leak-sensor.privacy.five":
    "**Il tuo Wi-Fi.** Il nome e la password della rete di casa vanno direttamente al sensore. Noi non li conserviamo.",
  "install-leak-sensor.privacy.six":
    "**Chi li vede.** Tu e le persone con cui condividi la casa nell'app. Non li vendiamo mai.",
  "install-leak-sensor.privacy.seven":
    "**Per quanto li conserviamo.** Finché il sensore appartiene alla tua casa. Se lo rimuovi dall'app, anche la sua cronologia sparisce.",
  "install-leak-sensor.privacy.eight":
    "**I tuoi diritti.** Puoi chiederci in ogni momento che cosa sappiamo di te, e farlo correggere o cancellare.",
  "install-leak-sensor.privacy.nine":
    "L'informativa completa sulla privacy è nel menu dell'app, alla voce Aiuto.",
  "install-leak-sensor.privacy.accept": "Accetta",
  "install-leak-sensor.connect-ap.title": "Connettiti al sensore di perdite",
  "install-leak-sensor.connect-ap.body":
    "Nelle impostazioni del telefono connettiti alla rete **QLK_ABC123** con la password qui sotto, poi torna all'app.",
  "install-leak-sensor.connect-ap.copy": "Copia",
  "install-leak-sensor.connect-ap.copied": "Copiata",
  "install-leak-sensor.connect-ap.go-to-settings": "Vai alle impostazioni",
  "install-leak-sensor.connect-wifi-intro.title": "Ricerca di una rete Wi-Fi",
  "install-leak-sensor.connect-wifi-intro.body":
    "Ora colleghiamo il sensore di perdite al Wi-Fi di casa. Potrebbe volerci un momento...",
  "install-leak-sensor.connect-wifi-info.title": "Sincronizzazione con Corvel",
  "install-leak-sensor.connect-wifi-info.body": "Potrebbe volerci un momento...",
  "install-leak-sensor.connect-complete.title": "Sincronizzazione riuscita",
  "install-leak-sensor.connect-complete.body":
    "Il sensore di perdite Corvel è connesso. Continua per montarlo sul tubo.",
  "install-leak-sensor.connect-complete.next": "Avanti",
  "install-leak-sensor.connect-access-point.status-searching": "Ricerca del sensore di perdite",
  "install-leak-sensor.connect-access-point.status-searching-2":
    "Il telefono cerca la connessione Wi-Fi del sensore",
  "install-leak-sensor.connect-access-point.status-connecting": "Connessione...",
  "install-leak-sensor.connect-access-point.status-configuring": "Sensore connesso. Configurazione...",
  "install-leak-sensor.connect-access-point.status-failed-permission":
    "Non possiamo trovare la rete Wi-Fi perché manca l'autorizzazione per la posizione. Attivala nelle impostazioni dell'app per completare la configurazione.",
  "install-leak-sensor.connect-access-point.status-failed-not-found": "Sensore di perdite non trovato",
  "install-leak-sensor.connect-access-point.status-failed-connection":
    "Impossibile connettersi al sensore di perdite",
  "install-leak-sensor.stop-tap.title": "Trova il rubinetto generale",
  "install-leak-sensor.stop-tap.content-one":
    "Il sensore va sul tubo dell'acqua fredda vicino al rubinetto generale: spesso sotto il lavello, all'ingresso, in garage o in cantina.",
  "install-leak-sensor.stop-tap.content-two": "Dov'è il tuo rubinetto generale?",
  "install-leak-sensor.stop-tap.inside": "Dentro casa",
  "install-leak-sensor.stop-tap.outside": "Fuori casa",
  "install-leak-sensor.attach-clip.title": "Attacca la clip al sensore",
  "install-leak-sensor.attach-clip.content-one": "La clip deve stringere bene il tubo.",
  "install-leak-sensor.attach-clip.bullet-one": "Piccola per tubi da 15 mm",
  "install-leak-sensor.attach-clip.bullet-two": "Grande per tubi da 22 mm",
  "install-leak-sensor.attach-clip.content-two":
    "Scelta la clip, appoggiala sul sensore di ottone e girala finché le frecce sono allineate, come si vede a destra nell'immagine qui sopra.",
  "install-trv.attach-clip.next": "Avanti",
  "install-leak-sensor.flush-toilet.title": "Tira lo sciacquone",
  "install-leak-sensor.flush-toilet.content-one":
    "Prima tira lo sciacquone o apri un rubinetto freddo per un minuto. Il tubo si raffredda e il sensore impara prima come scorre la tua acqua.",
  "install-leak-sensor.flush-toilet.content-two": "Poi chiudi di nuovo tutti i rubinetti.",
  "install-leak-sensor.flush-toilet.next": "Fatto, avanti",
  "install-leak-sensor.flush-toilet.later": "Lo farò più tardi",
  "install-leak-sensor.clip-on-pipe.title": "Aggancia il sensore al tubo",
  "install-leak-sensor.clip-on-pipe.content-one": "Spingi il sensore sul tubo finché la clip scatta.",
  "install-leak-sensor.clip-on-pipe.content-two": "Il posto migliore è:",
  "install-leak-sensor.clip-on-pipe.content-three":
    "• un tratto piano e pulito di tubo di rame\n• dopo il rubinetto generale e prima di ogni altro\n• lontano da dadi, curve e tubi caldi",
  "install-leak-sensor.clip-on-pipe.flat": "È su un tubo piano di rame",
  "install-leak-sensor.clip-on-pipe.no-access": "Non arrivo al tubo",
  "install-leak-sensor.clip-on-pipe.plastic": "Il mio tubo è di plastica",
  "install-leak-sensor.clip-on-pipe.sheet-title": "Buono a sapersi",
  "install-leak-sensor.clip-on-pipe.no-access-text":
    "Va bene anche un altro tratto del tubo dell'acqua fredda, purché ci passi l'acqua di tutta la casa. Puoi agganciare il sensore anche più tardi.",
  "install-leak-sensor.clip-on-pipe.plastic-text":
    "Il sensore sente come si raffredda il tubo, e attraverso la plastica non ci riesce bene. Cerca un tratto di rame, come quello del rubinetto generale.",
  "install-leak-sensor.clip-on-pipe.sheet-next": "Avanti",
  "install-leak-sensor.notifications.title": "Avvisi di perdite",
  "install-leak-sensor.notifications.body":
    "Il sensore distingue un gocciolamento da un rubinetto lasciato aperto. Scegli quando l'uno o l'altro merita un avviso.",
  "install-leak-sensor.notifications.set-thresholds": "Imposta gli avvisi",
  "install-leak-sensor.notifications.done":
    "Gli avvisi sono impostati. Puoi cambiarli quando vuoi nelle impostazioni del sensore.",
  "install-leak-sensor.notifications.next": "Avanti",
  "install-leak-sensor.notifications.high.title": "Flusso costante",
  "install-leak-sensor.notifications.high.body":
    "Avvisami se l'acqua scorre per più di così. **Che cos'è un flusso costante?**",
  "install-leak-sensor.notifications.low.title": "Gocciolamento costante",
  "install-leak-sensor.notifications.low.body":
    "Avvisami se l'acqua gocciola per più di così. **Che cos'è un gocciolamento costante?**",
  "install-leak-sensor.notifications.how": "Come vuoi sapere delle perdite?",
  "install-leak-sensor.complete.title": "Tutto fatto",
  "install-leak-sensor.complete.body":
    "Il sensore di perdite ora sorveglia la tua acqua. Dopo il primo aggiornamento mostrerà quanta ne usi.",
  "install-leak-sensor.complete.install-another": "Configura un altro dispositivo",
  "install-leak-sensor.complete.exit": "Vai alla mia casa",
  "install-leak-sensor.error.no-wifi": "Nessuna rete Wi-Fi trovata",
  "install-leak-sensor.error.no-wifi.body": "Controlla la connessione a Internet e riprova",
  "install-leak-sensor.error.no-wifi.try-again": "Riprova",
  "install-leak-sensor.error.no-wifi.advanced": "Avanzate",
  "install-leak-sensor.error.no-wifi.other-network": "Avanzate",
  "install-leak-sensor.error.no-wifi.other-network-body":
    "Il sensore di perdite Corvel funziona solo con reti Wi-Fi a 2,4 GHz.",
  "install-leak-sensor.error.no-wifi.other-network-name": "Nome della rete",
  "install-leak-sensor.error.no-wifi.other-network-password": "Password",
  "install-leak-sensor.error.no-wifi.other-network-next": "Avanti",
  "install-leak-sensor.error.cant-find-wifi.title": "Impossibile trovare la rete Wi-Fi “{ssid}”",
  "install-leak-sensor.error.cant-find-wifi.body":
    "Assicurati che il router Wi-Fi sia acceso e connesso a Internet",
  "install-leak-sensor.error.incorrect-password": "Password errata",
  "install-leak-sensor.error.incorrect-password.body":
    "Inserisci di nuovo la password o scegli un'altra rete Wi-Fi.",
  "install-leak-sensor.error.incorrect-password.re-enter": "Reinserisci la password",
  "install-leak-sensor.error.incorrect-password.change-network": "Cambia rete",
  "install-leak-sensor.error.already-registered": "Sensore di perdite già registrato",
  "install-leak-sensor.error.already-registered-body":
    "Contatta l'assistenza clienti. Siamo aperti dalle 8 alle 21, sette giorni su sette",
  "install-leak-sensor.error.sync-unsuccessful": "Sincronizzazione non riuscita",
  "install-leak-sensor.error.sync-unsuccessful.body":
    "Purtroppo il sensore di perdite non è riuscito a sincronizzarsi con Corvel",
  "install-leak-sensor.error.help": "Aiuto",
};
