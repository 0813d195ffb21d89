/**
 * Supplies the Italian texts as one flat object from message id to text; the `install-quenta.`
 * keys match ids in messages.ts, so an id renamed there has to be renamed here. What stands in
 * braces is a name and not a word: `{supportHours}` must stay as it is, since SupportPage passes
 * the value under that name. The asterisks around “Informativa sulla privacy” mirror those in the
 * English text. Some sentences quote a button, such as “Avanti”, “Aggiorna” and “Trova l'hub”, and
 * must change together with the text of that button.
 */
export default {
  "upgrade-to-quenta.contact-us": "Contattaci",
  "upgrade-to-quenta.finish": "Fine",
  "upgrade-to-quenta.start": "Inizia",
  "upgrade-to-quenta.content-transfer-complete-one":
    "Il tuo Hub Orbit è pronto. I dispositivi Corvel potrebbero impiegare fino a 5 minuti per tornare online.",
  "upgrade-to-quenta.content-transfer-complete-two":
    "Ora puoi scollegare il vecchio hub da Internet e dalla corrente.",
  "upgrade-to-quenta.content-transferring-one":
    "Stiamo trasferendo i tuoi dispositivi Corvel sull'Hub Orbit. Possono volerci fino a 20 minuti.",
  "upgrade-to-quenta.content-transferring-two": "Ti avviseremo quando avremo finito.",
  "upgrade-to-quenta.content-transferring-failed-one":
    "Contatta la nostra assistenza clienti. Siamo aperti: {supportHours}.",
  "upgrade-to-quenta.hub-replacement": "Sostituzione dell'hub",
  "upgrade-to-quenta.hub-replacement-complete": "Sostituzione dell'hub completata",
  "upgrade-to-quenta.title-transferring-failed": "Sostituzione dell'hub non riuscita",
  "upgrade-to-quenta.warning-text":
    "Durante la sostituzione lascia entrambi gli hub accesi e connessi a Internet",
  "upgrade-to-quenta.warning-transferring-text":
    "Puoi lasciare l'app mentre prepariamo tutto, ma lascia entrambi gli hub accesi e connessi a Internet.",
  "upgrade-to-quenta.not-started":
    "La sostituzione non è ancora iniziata, e nella tua casa non è cambiato nulla.",
  "upgrade-to-quenta.upgrading-to": "Stai passando al nostro hub più avanzato di sempre.",
  "install-quenta.hub-of-home.title": "La tua casa ha già un Hub Orbit",
  "install-quenta.hub-of-home.content":
    "In una casa può essercene uno solo. Se gli serve un'altra rete Wi-Fi, vai alle sue impostazioni.",
  "install-quenta.hub-of-home.button-settings": "Impostazioni dell'hub",
  "install-quenta.other-hub.title": "Questo è un altro Hub Orbit",
  "install-quenta.other-hub.content":
    "Non è quello della tua casa. Controlla che la luce blu del tuo giri, e scegli quello.",
  "install-quenta.get-started.button-start": "Inizia",
  "install-quenta.get-started.content-one": "Hub Orbit è il cuore della tua casa smart.",
  "install-quenta.get-started.content-two":
    "Collega i tuoi dispositivi Corvel, riconosce i suoni importanti in casa e te li fa ascoltare nell'app.",
  "install-quenta.get-started.title": "Il nostro hub più avanzato di sempre",
  "install-quenta.privacy-policy.button-accept": "Accetta",
  "install-quenta.privacy-policy.button-decline": "Rifiuta",
  "install-quenta.privacy-policy.content-one":
    "Questo dispositivo è un avanzato strumento di monitoraggio a distanza che raccoglie dati.",
  "install-quenta.privacy-policy.content-two":
    "Per i dettagli consulta la nostra **Informativa sulla privacy**.",
  "install-quenta.privacy-policy.title": "Hub Orbit",
  "install-quenta.onboarding-steps-list.description.button-next": "Avanti",
  "install-quenta.onboarding-steps-list.description.bluetooth": "Collega Hub Orbit al telefono",
  "install-quenta.onboarding-steps-list.description.position-power": "Trova un posto per Hub Orbit",
  "install-quenta.onboarding-steps-list.description.wifi": "Connetti Hub Orbit a Internet",
  "install-quenta.onboarding-steps-list.title.bluetooth": "Bluetooth",
  "install-quenta.onboarding-steps-list.title.position-power": "Posizione e alimentazione",
  "install-quenta.onboarding-steps-list.title.wifi": "Wi-Fi",
  "install-quenta.position-power-intro.button-next": "Avanti",
  "install-quenta.position-power-intro.content-one":
    "Per coprire al meglio la casa, metti l'hub su un tavolo o una mensola in posizione centrale.",
  "install-quenta.position-power-intro.content-two": "Quando la luce blu dell'hub gira, tocca “Avanti”.",
  "install-quenta.position-power-intro.subtitle": "1. Posizione e alimentazione",
  "install-quenta.position-power-intro.title": "Collega Hub Orbit alla corrente",
  "install-quenta.bluetooth-connect-intro.button-find-hub": "Trova l'hub",
  "install-quenta.bluetooth-connect-intro.content-one":
    "Ora devi collegare Hub Orbit al telefono tramite Bluetooth.",
  "install-quenta.bluetooth-connect-intro.content-two":
    "Tieni il telefono vicino a Hub Orbit durante la configurazione.",
  "install-quenta.bluetooth-connect-intro.subtitle": "2. Bluetooth",
  "install-quenta.bluetooth-connect-intro.title": "Collegati a Hub Orbit",
  "install-quenta.connecting-to.title-bluetooth-connecting": "Connessione al Bluetooth",
  "install-quenta.connecting-to.title-corvel-connected": "Connesso a Corvel",
  "install-quenta.connecting-to.title-corvel-connecting": "Connessione a Corvel",
  "install-quenta.bluetooth-connection-failed.button-try-again": "Riprova",
  "install-quenta.bluetooth-connection-failed.description-solid-blue-light": "Spegni e riaccendi l'hub.",
  "install-quenta.bluetooth-connection-failed.description-spinning-blue-light":
    "Avvicinati all'hub e riprova.",
  "install-quenta.bluetooth-connection-failed.subtitle": "Connessione Bluetooth non riuscita",
  "install-quenta.bluetooth-connection-failed.title": "Controlla lo stato di Hub Orbit",
  "install-quenta.bluetooth-connection-failed.title-solid-blue-light": "La luce blu è fissa?",
  "install-quenta.bluetooth-connection-failed.title-spinning-blue-light": "La luce blu gira?",
  "install-quenta.location-service-enable.button-try-again": "Riprova",
  "install-quenta.location-service-enable.content-one": "Attiva i servizi di localizzazione e riprova.",
  "install-quenta.location-service-enable.title": "Ricerca Bluetooth non riuscita",
  "install-quenta.wifi-connect-intro.button-find-wifi": "Trova il Wi-Fi",
  "install-quenta.wifi-connect-intro.content-one": "Ora devi connettere Hub Orbit al tuo Wi-Fi.",
  "install-quenta.wifi-connect-intro.content-two":
    "Una volta connesso, registreremo l'hub e scaricheremo gli ultimi aggiornamenti.",
  "install-quenta.wifi-connect-intro.subtitle": "3. Wi-Fi",
  "install-quenta.wifi-connect-intro.title": "Connetti al Wi-Fi",
  "install-quenta.onboarding-complete.title": "Configurazione di Hub Orbit completata",
  "install-quenta.onboarding-complete.content-one":
    "Il tuo Corvel Hub Orbit è pronto! Ora puoi configurare gli altri dispositivi Corvel e attivare il riconoscimento dei suoni.",
  "install-quenta.onboarding-complete.button1": "Installa un dispositivo",
  "install-quenta.onboarding-complete.button2": "Esci dalla configurazione di Keepward",
  "install-quenta.onboarding-complete-classic.button-finish": "Fine",
  "install-quenta.onboarding-complete-classic.content-one":
    "Il tuo Hub Orbit è configurato e sta scaricando gli ultimi aggiornamenti; ti avviseremo quando avrà finito.",
  "install-quenta.onboarding-complete-classic.content-two":
    "Poi potrai configurare altri dispositivi Corvel e attivare il riconoscimento dei suoni.",
  "install-quenta.onboarding-complete-classic.title": "Completato",
  "install-quenta.wifi-password-change-complete.button-done": "Fatto",
  "install-quenta.wifi-password-change-complete.content-one": "Il tuo Wi-Fi è stato aggiornato",
  "install-quenta.wifi-password-change-complete.title": "Congratulazioni!",
  "install-quenta.onboarding-failed.button-contact-us": "Contattaci",
  "install-quenta.onboarding-failed.content":
    "Contatta la nostra assistenza clienti. Siamo aperti: {supportHours}",
  "install-quenta.onboarding-failed.title": "Connessione a Corvel non riuscita",
  "install-quenta.bluetooth-discovery.title": "Scegli il dispositivo",
  "install-quenta.bluetooth-discovery.subtitle": "2. Bluetooth",
  "install-quenta.bluetooth-discovery.button-refresh": "Aggiorna",
  "install-quenta.bluetooth-cant-find-device.title": "Hub Orbit non trovato",
  "install-quenta.bluetooth-cant-find-device.subtitle": "2. Bluetooth",
  "install-quenta.bluetooth-cant-find-device.content-one":
    "Controlla che la luce blu di Hub Orbit giri, tieni il telefono vicino all'hub e tocca “Aggiorna”.",
  "install-quenta.bluetooth-cant-find-device.button-refresh": "Aggiorna",
  "install-quenta.bluetooth-enable.title": "Attiva il Bluetooth",
  "install-quenta.bluetooth-enable.content-one":
    "Il telefono usa il Bluetooth per collegarsi a Hub Orbit durante la configurazione.",
  "install-quenta.bluetooth-enable.content-two":
    "Puoi attivare il Bluetooth nelle impostazioni del telefono.",
  "install-quenta.bluetooth-enable.content-three": "Poi chiudi questa pagina e tocca di nuovo “Trova l'hub”.",
  "install-quenta.cancel-installation.title": "Uscire dalla configurazione?",
  "install-quenta.cancel-installation.description":
    "Il tuo Hub Orbit non sarà pronto all'uso. Puoi ricominciare quando vuoi.",
  "install-quenta.cancel-installation.button-dont-quit": "Resta",
  "install-quenta.cancel-installation.button-quit": "Esci",
};
