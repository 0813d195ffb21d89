/*
 * Holds the Italian wording for setting up a camera, from choosing its type to finishing, with the
 * errors on the way, as one flat object from message id to text. The guide's entries are merged
 * in, and a few sentences that serve two messages stand as constants above the object. Indoor and
 * outdoor cameras mostly have separate ids, often told apart by “outdoor” in the id, so a change
 * to one wording usually has a counterpart to look at. Names in braces and pairs of double
 * asterisks are part of the texts and have to survive an edit.
 */
import guide from "./guide-it-it";

/**
 * Used for the indoor page about plugging in and for the outdoor page about connecting, so an edit
 * shows on both. The asterisks must stay in pairs around the words that ask for a tap.
 */
const lightNotBlue = "Se l'anello luminoso della telecamera non lampeggia in blu **tocca qui**.";
/**
 * The third reset instruction for both kinds of camera. It can be shared because it mentions no
 * button; the second instruction can't, as the pinhole is under the indoor camera and on the back
 * of the outdoor one.
 */
const ringBlue = "La telecamera si riavvia da sola, poi l'anello luminoso lampeggia in blu.";
/**
 * Second paragraph of both completion pages. The sentence leaves out its subject and relies on the
 * paragraph before it, which names the camera; placed elsewhere, it would no longer say whose
 * software is meant.
 */
const updating =
  "Ora aggiorna il suo software. Può volerci qualche minuto, durante il quale la telecamera può essere offline.";
/**
 * Shared by the camera errors and the platform error. The name in braces must stay as it is,
 * untranslated, since a value is matched to it by that name. The value lands in the middle of the
 * sentence, so it has to read on from “disponibili”: “dalle 9 alle 17” would give “siamo
 * disponibili dalle 9 alle 17.”
 */
const contact = "Contatta la nostra assistenza clienti: siamo disponibili {supportHours}.";

/**
 * The guide is spread first, so an entry below with the same id would win over it. Ids are looked
 * up literally and keep their uneven spelling, such as “button-findCamera” beside
 * “button-find-camera”, or “rename-your-camera” for the paragraphs under a “name-your-camera”
 * title. The numbers in subtitles follow each overview: indoors Bluetooth is step 1, outdoors it
 * is step 2, because preparing the camera and its screw comes first. Moving a step means changing
 * the overview and the subtitles together. The last two ids belong to the leak sensor, not to the
 * camera.
 */
export default {
  ...guide,
  "install-camera.select-camera-type.title": "Telecamera",
  "install-camera.select-camera-type.subtitle": "Scegli il tipo di telecamera da configurare",
  "install-camera.select-camera-type.outdoor": "Vistel Outdoor",
  "install-camera.select-camera-type.indoor": "Vistel",
  "install-camera.exit.title": "Uscire dalla configurazione?",
  "install-camera.exit.description":
    "La telecamera non sarà pronta all'uso. Puoi ricominciare in qualsiasi momento.",
  "install-camera.exit.button-dont-quit": "Non uscire",
  "install-camera.exit.button-quit": "Esci",
  "install-camera.onboarding-intro.title": "Corvel Vistel",
  "install-camera.onboarding-intro.content1": "Stai tranquillo anche quando sei via.",
  "install-camera.onboarding-intro.content2":
    "Corvel Vistel inizia a registrare quando rileva un movimento o un suono, e può mandarti una notifica sullo smartphone.",
  "install-camera.onboarding-intro.button-start": "Inizia",
  "install-camera.onboarding-intro-outdoor.title": "Vistel Outdoor",
  "install-camera.onboarding-intro-outdoor.content1":
    "Proteggi la tua casa con la nostra telecamera intelligente per esterni.",
  "install-camera.onboarding-intro-outdoor.content2":
    "Corvel Vistel Outdoor manda una notifica al tuo smartphone quando rileva movimenti, suoni o persone, e ti aiuta a sorvegliare l'esterno della casa ovunque tu sia.",
  "install-camera.onboarding-intro-outdoor.button-start": "Inizia",
  "install-camera.privacy-policy.title-indoor": "Corvel Vistel",
  "install-camera.privacy-policy.title-outdoor": "Vistel Outdoor",
  "install-camera.privacy-policy.description":
    "Questo dispositivo è uno strumento avanzato di sorveglianza a distanza che raccoglie dati.",
  "install-camera.privacy-policy.link": "Per i dettagli leggi la nostra **informativa sulla privacy**.",
  "install-camera.privacy-policy.button-accept": "Accetta",
  "install-camera.privacy-policy.button-decline": "Rifiuta",
  "install-camera.privacy-policy.button-accept-a11y": "Pulsante Accetta",
  "install-camera.privacy-policy.button-decline-a11y": "Pulsante Rifiuta",
  "install-camera.install-process-overview.instruction-1-title": "Bluetooth",
  "install-camera.install-process-overview.instruction-1-subtitle": "Connetti la telecamera al telefono.",
  "install-camera.install-process-overview.instruction-2-title": "Wi-Fi",
  "install-camera.install-process-overview.instruction-2-subtitle": "Connetti la telecamera a Internet.",
  "install-camera.install-process-overview.instruction-3-title": "Posizione e nome",
  "install-camera.install-process-overview.instruction-3-subtitle": "Trova un posto per la telecamera.",
  "install-camera.install-process-overview.button-next": "Avanti",
  "install-camera.outdoor-install-process-overview.title": "Panoramica della configurazione",
  "install-camera.outdoor-install-process-overview.content1": "I passi per configurare la tua Vistel Outdoor",
  "install-camera.outdoor-install-process-overview.instruction-1-title": "Prepara la telecamera",
  "install-camera.outdoor-install-process-overview.instruction-1-subtitle":
    "Allenta la vite di sicurezza e collegala alla presa.",
  "install-camera.outdoor-install-process-overview.instruction-2-title": "Bluetooth",
  "install-camera.outdoor-install-process-overview.instruction-2-subtitle":
    "Connetti la telecamera al telefono.",
  "install-camera.outdoor-install-process-overview.instruction-3-title": "Wi-Fi",
  "install-camera.outdoor-install-process-overview.instruction-3-subtitle":
    "Connetti la telecamera a Internet.",
  "install-camera.outdoor-install-process-overview.instruction-4-title": "Nome",
  "install-camera.outdoor-install-process-overview.instruction-4-subtitle": "Dai un nome alla telecamera.",
  "install-camera.outdoor-install-process-overview.button-next": "Avanti",
  "install-camera.security-screw.subtitle": "1. Prepara la telecamera",
  "install-camera.security-screw.title": "Allenta la vite di sicurezza",
  "install-camera.security-screw.content1":
    "Allenta la vite sotto la telecamera con il cacciavite della confezione e toglila dal supporto.",
  "install-camera.security-screw.content2":
    "Poi collega la telecamera a una presa vicino a te. La monterai sul muro più tardi.",

  "install-camera.bluetooth-plugin-your-corvel-screen.subtitle": "1. Bluetooth",
  "install-camera.bluetooth-plugin-your-corvel-screen.title": "Collega la tua Corvel Vistel alla presa",
  "install-camera.bluetooth-plugin-your-corvel-screen.content1":
    "Quando la telecamera è accesa e l'anello luminoso lampeggia in blu, tocca “Avanti”.",
  "install-camera.bluetooth-plugin-your-corvel-screen.content2": lightNotBlue,
  "install-camera.connect-vistel-outdoor.subtitle": "2. Bluetooth",
  "install-camera.connect-vistel-outdoor.title": "Connetti Vistel Outdoor",
  "install-camera.connect-vistel-outdoor.content1":
    "Quando l'anello luminoso lampeggia in blu, puoi cercare la telecamera. Tieni il telefono vicino alla telecamera durante la configurazione.",
  "install-camera.connect-vistel-outdoor.content2": lightNotBlue,
  "install-camera.connect-vistel-outdoor.button-find-camera": "Trova la telecamera",
  "install-camera.bluetooth-plugin-connect-to-corvel-vistel.subtitle": "1. Bluetooth",
  "install-camera.bluetooth-plugin-connect-to-corvel-vistel.title": "Connettiti a Corvel Vistel",
  "install-camera.bluetooth-plugin-connect-to-corvel-vistel.content1":
    "La telecamera è pronta per connettersi al telefono tramite Bluetooth.",
  "install-camera.bluetooth-plugin-connect-to-corvel-vistel.content2":
    "Tieni il telefono vicino alla telecamera durante la configurazione.",
  "install-camera.bluetooth-plugin-connect-to-corvel-vistel.button-findCamera": "Trova la telecamera",
  "install-camera.bluetooth-select-device.subtitle": "1. Bluetooth",
  "install-camera.bluetooth-select-device.title": "Scegli il dispositivo",
  "install-camera.bluetooth-select-device.button-refresh": "Aggiorna",
  "install-camera.bluetooth-select-device-outdoor.subtitle": "2. Bluetooth",
  "install-camera.bluetooth-select-device-outdoor.title": "Scegli il dispositivo",
  "install-camera.bluetooth-select-device-outdoor.button-refresh": "Aggiorna",
  "install-camera.connecting-to-bluetooth.title": "Connessione al Bluetooth",
  "install-camera.connecting-to-corvel.title": "Connessione a Corvel",
  "install-camera.bluetooth-cant-find-corvel-vistel.subtitle": "1. Bluetooth",
  "install-camera.bluetooth-cant-find-corvel-vistel.title": "Non troviamo Corvel Vistel",
  "install-camera.bluetooth-cant-find-corvel-vistel.content1":
    "Tieni il telefono o il tablet vicino a Corvel Vistel e cerca di nuovo.",
  "install-camera.bluetooth-cant-find-corvel-vistel.button-refresh": "Aggiorna",
  "install-camera.bluetooth-cant-find-corvel-vistel-outdoor.subtitle": "2. Bluetooth",
  "install-camera.bluetooth-cant-find-corvel-vistel-outdoor.title": "Non troviamo Vistel Outdoor",
  "install-camera.bluetooth-cant-find-corvel-vistel-outdoor.content1":
    "Controlla che il Bluetooth sia attivo e tieni il telefono vicino alla telecamera durante la configurazione.",
  "install-camera.bluetooth-cant-find-corvel-vistel-outdoor.button-refresh": "Aggiorna",
  "install-camera.bluetooth-disconnected.title": "Il Bluetooth è disconnesso",
  "install-camera.bluetooth-disconnected.content1":
    "Il telefono è vicino alla telecamera e la luce blu lampeggia? Altrimenti tieni premuto il pulsante di accensione per 10 secondi.",
  "install-camera.bluetooth-pairing-failed.title": "Abbinamento Bluetooth non riuscito",
  "install-camera.bluetooth-pairing-failed.content1": "Non riusciamo a stabilire una connessione Bluetooth.",
  "install-camera.other-camera.title": "Questa è un'altra telecamera",
  "install-camera.other-camera.content1":
    "Non è quella di cui stai cambiando il Wi-Fi. Controlla che la luce blu della tua lampeggi, e scegli quella.",
  "install-camera.turn-bluetooth-on.title": "Attiva il Bluetooth",
  "install-camera.turn-bluetooth-on.content1":
    "Usiamo il Bluetooth per connettere la telecamera al telefono durante la configurazione.",
  "install-camera.turn-bluetooth-on.content2":
    "Puoi attivare il Bluetooth nelle impostazioni del telefono o del tablet.",
  "install-camera.turn-bluetooth-on.content3":
    "Il Bluetooth deve restare attivo durante la configurazione della telecamera.",
  "install-camera.location-service-disabled.title": "Ricerca Bluetooth non riuscita",
  "install-camera.location-service-disabled.content1": "Attiva i servizi di localizzazione e riprova.",
  "install-camera.restart-pairing-mode-help.title": "Riavvia l'abbinamento",
  "install-camera.restart-pairing-mode-help.subtitle": "La luce non lampeggia in blu?",
  "install-camera.restart-pairing-mode-help.content1":
    "Tieni premuto il pulsante di accensione sotto la telecamera finché l'anello luminoso non lampeggia in blu.",
  "install-camera.restart-pairing-mode-help.content2": "Se non ha funzionato **tocca qui**.",
  "install-camera.restart-pairing-mode-help-outdoor.title": "Riavvia l'abbinamento",
  "install-camera.restart-pairing-mode-help-outdoor.subtitle": "La luce non lampeggia in blu?",
  "install-camera.restart-pairing-mode-help-outdoor.content1":
    "Tieni premuto il pulsante di accensione sul retro della telecamera finché l'anello luminoso non lampeggia in blu.",
  "install-camera.restart-pairing-mode-help-outdoor.content2": "Se non ha funzionato **tocca qui**.",
  "install-camera.reset-corvel-vistel-help.title": "Ripristina Corvel Vistel",
  "install-camera.reset-corvel-vistel-help.subtitle": "Ancora non funziona?",
  "install-camera.reset-corvel-vistel-help.instruction-1-title": "Controlla l'alimentazione",
  "install-camera.reset-corvel-vistel-help.instruction-1-subtitle":
    "Assicurati che la telecamera sia accesa.",
  "install-camera.reset-corvel-vistel-help.instruction-2-title": "Ripristina Corvel Vistel",
  "install-camera.reset-corvel-vistel-help.instruction-2-subtitle":
    "Con una graffetta tieni premuto il pulsante di ripristino nel forellino sotto la telecamera finché l'anello luminoso non lampeggia due volte in giallo.",
  "install-camera.reset-corvel-vistel-help.instruction-3-title": "Riavvio della telecamera",
  "install-camera.reset-corvel-vistel-help.instruction-3-subtitle": ringBlue,
  "install-camera.reset-corvel-vistel-help.button-contact": "Contattaci",
  "install-camera.reset-corvel-vistel-help-outdoor.title": "Ripristina Vistel Outdoor",
  "install-camera.reset-corvel-vistel-help-outdoor.subtitle": "Ancora non funziona?",
  "install-camera.reset-corvel-vistel-help-outdoor.instruction-1-title": "Controlla l'alimentazione",
  "install-camera.reset-corvel-vistel-help-outdoor.instruction-1-subtitle":
    "Assicurati che la telecamera sia accesa.",
  "install-camera.reset-corvel-vistel-help-outdoor.instruction-2-title": "Ripristina Vistel Outdoor",
  "install-camera.reset-corvel-vistel-help-outdoor.instruction-2-subtitle":
    "Con una graffetta tieni premuto il pulsante di ripristino nel forellino sul retro della telecamera finché l'anello luminoso non lampeggia due volte in giallo.",
  "install-camera.reset-corvel-vistel-help-outdoor.instruction-3-title": "Riavvio della telecamera",
  "install-camera.reset-corvel-vistel-help-outdoor.instruction-3-subtitle": ringBlue,
  "install-camera.reset-corvel-vistel-help-outdoor.button-contact": "Contattaci",

  "install-camera.connect-to-wifi.title": "Connettiti al Wi-Fi",
  "install-camera.connect-to-wifi.content1": "Ora dobbiamo connettere la telecamera a Internet.",
  "install-camera.connect-to-wifi.content2": "Tieni a portata di mano la password del Wi-Fi.",
  "install-camera.connect-to-wifi.button-find-wifi": "Trova il Wi-Fi",
  "install-camera.connect-to-wifi-outdoor.title": "Connettiti al Wi-Fi",
  "install-camera.connect-to-wifi-outdoor.content1": "Ora dobbiamo connettere la telecamera a Internet.",
  "install-camera.connect-to-wifi-outdoor.content2": "Tieni a portata di mano la password del Wi-Fi.",
  "install-camera.connect-to-wifi-outdoor.button-find-wifi": "Trova il Wi-Fi",
  "install-camera.unable-to-connect-wifi.title": "Non riusciamo a connetterci al tuo Wi-Fi",
  "install-camera.unable-to-connect-wifi.connect":
    "Controlla che la password del Wi-Fi sia giusta e che il punto di accesso sia disponibile, poi riprova",
  "install-camera.unable-to-connect-wifi.try-again-button": "Riprova",
  "install-camera.camera-error.corvelVistelAlreadyRegistered": "Telecamera già registrata",
  "install-camera.camera-error.corvelVistelNotRegistered": "Corvel Vistel non è registrata",
  "install-camera.camera-error.corvelVistelNotReserved": "La telecamera non è stata riconosciuta",
  "install-camera.camera-error.cantConnectCorvel": "La telecamera non riesce a connettersi a Corvel",
  "install-camera.camera-error.cameraNotResponding": "La telecamera non risponde",
  "install-camera.camera-error.timeout": "La telecamera ci mette troppo a connettersi",
  "install-camera.camera-error.noInternet": "Il tuo Wi-Fi non è connesso a Internet",
  "install-camera.camera-error.server": "Il nostro servizio non è disponibile in questo momento",
  "install-camera.camera-error.domainName": "La telecamera non trova il nostro servizio",
  "install-camera.camera-error.certificate": "La telecamera non riesce a connettersi in modo sicuro",
  "install-camera.camera-error.camera": "C'è un problema con la telecamera",
  "install-camera.camera-error.date": "L'ora della telecamera è sbagliata",
  "install-camera.camera-error.unknown": "Qualcosa è andato storto",
  "install-camera.camera-error.sorryEncounteredIssue": "Ci dispiace, si è verificato un problema.",
  "install-camera.camera-error.pleaseCheckYourConnection": "Controlla la connessione a Internet e riprova.",
  "install-camera.camera-error.content1": contact,
  "install-camera.camera-error.button-contact-us": "Contattaci",
  "install-camera.camera-error.your-unique-camera-id": "L'ID unico della tua telecamera: {uuid}",
  "install-camera.camera-error.more-info.button": "Altre informazioni",
  "install-camera.camera-error.more-info.title": "Informazioni sulla telecamera",
  "install-camera.camera-error.more-info.subtitle": "Contatta il nostro servizio clienti.",
  "install-camera.camera-error.more-info.description":
    "Queste informazioni aiutano a capire qual è il problema.",
  "install-camera.camera-error.more-info.camera-id": "ID della telecamera",
  "install-camera.camera-error.more-info.serial-number": "Numero di serie",
  "install-camera.camera-error.more-info.firmware": "Firmware",
  "install-camera.camera-error.more-info.last-status": "Ultimo stato",
  "install-camera.platform-error.title": "Errore della piattaforma",
  "install-camera.platform-error.content1": contact,
  "install-camera.platform-error.button-contact-us": "Contattaci",

  "install-camera.find-a-good-spot.title": "Trova un buon posto",
  "install-camera.find-a-good-spot.subtitle": "3. Posizione e nome",
  "install-camera.find-a-good-spot.content1":
    "Scegli un punto da cui si vede bene la zona da sorvegliare, non troppo lontano dal router Wi-Fi.",
  "install-camera.find-a-good-spot.content2":
    "Prima di fissare la telecamera, controlla la qualità della diretta.",
  "install-camera.find-a-good-spot.button-next": "Avanti",
  "install-camera.name-your-camera.title": "Dai un nome alla telecamera",
  "install-camera.rename-your-camera.content1": "Ora puoi scegliere un nome per la telecamera.",
  "install-camera.rename-your-camera.content2":
    "La telecamera si chiama Vistel. Qui sotto puoi cambiare il nome.",
  "install-camera.name-your-camera-outdoor.title": "Dai un nome alla tua Vistel Outdoor",
  "install-camera.rename-your-camera-outdoor.content1": "Ora puoi scegliere un nome per la telecamera.",
  "install-camera.rename-your-camera-outdoor.content2":
    "La telecamera si chiama Vistel Outdoor. Qui sotto puoi cambiare il nome.",
  "install-camera.fitting.title": "Montaggio",
  "install-camera.fitting.content1":
    "Se hai prenotato un'installazione puoi finire qui: il tecnico farà il resto quando arriva.",
  "install-camera.fitting.content2": "Per un aiuto con il montaggio tocca “Continua”.",
  "install-camera.fitting.button-continue": "Continua",
  "install-camera.fitting.button-finish": "Fine",
  "install-camera.fitting.alert-title": "Finito",
  "install-camera.fitting.alert-description":
    "Prima dell'installazione ti consigliamo di leggere la guida al montaggio. La trovi nelle impostazioni della telecamera.",
  "install-camera.fitting.alert-button": "OK",
  "install-camera.help-fitting.title": "Aiuto per il montaggio",
  "install-camera.help-fitting.content1":
    "Puoi far installare la tua Corvel Vistel Outdoor da un esperto, oppure montarla da solo con la guida nell'app.",
  "install-camera.help-fitting.button-seeFittingGuide": "Vedi la guida al montaggio",
  "install-camera.help-fitting.button-findAnExpert": "Trova un installatore",
  "install-camera.test-and-setup.title": "Zone di attività",
  "install-camera.test-and-setup.content1":
    "Con le zone di attività scegli che cosa deve sorvegliare la telecamera.",
  "install-camera.test-and-setup.content2":
    "La telecamera rileva movimenti e persone solo in queste zone. Ciò che sta fuori non viene sorvegliato.",
  "install-camera.test-and-setup.content3":
    "Per creare le zone di attività apri il rilevamento nelle impostazioni della telecamera.",
  "install-camera.complete.title": "La tua Corvel Vistel è pronta",
  "install-camera.complete.content1": "Trovi la telecamera nella dashboard.",
  "install-camera.complete.content2": updating,
  "install-camera.complete.button-finish": "Fine",
  "install-camera.complete-outdoor.title": "La tua Vistel Outdoor è pronta",
  "install-camera.complete-outdoor.content1": "Trovi la telecamera nella dashboard.",
  "install-camera.complete-outdoor.content2": updating,
  "install-camera.complete-outdoor.button-finish": "Fine",
  "install-camera.security.indoor.complete.title": "Configurazione di Corvel Vistel completata",
  "install-camera.security.outdoor.complete.title": "Configurazione di Corvel Vistel Outdoor completata",
  "install-camera.security.install-another-device": "Installa un altro dispositivo",
  "install-camera.security.not-in-alarm":
    "Non fa ancora parte di Keepward. Aggiungila da “Dispositivi che hai già”.",
  "install-camera.security.exit-keep-ward-setup": "Esci dalla configurazione di Keepward",
  "install-leak-sensor.button-done": "Fatto",
  "install-leak-sensor.button-next": "Avanti",
};
