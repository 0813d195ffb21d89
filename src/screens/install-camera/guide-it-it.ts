/**
 * Gives the Italian wording of the fitting guide, from the overview through the live test, the
 * placing, the contents of the box and the tools to the drilling steps. Each key equals the id of
 * a message in guide-messages.ts, so an id changed there has to be changed here as well. The live
 * test uses two prefixes: "test-live-stream.content2" is the line with the useful tips, while
 * "test-live-stream2.content2" is the second paragraph. Double asterisks stand in the same
 * messages as in the English defaults, and the numbers in the drilling keys tie each title to its
 * content.
 */
export default {
  "install-camera.fitting-guide.screen-title": "Guida al montaggio",
  "install-camera.fitting-guide.title": "Panoramica",
  "install-camera.fitting-guide.item.title-1": "Prova la diretta",
  "install-camera.fitting-guide.item.description-1": "Controlla il segnale Wi-Fi",
  "install-camera.fitting-guide.item.title-2": "Dove metterla",
  "install-camera.fitting-guide.item.description-2": "La posizione migliore",
  "install-camera.fitting-guide.item.title-3": "Nella confezione",
  "install-camera.fitting-guide.item.description-3": "Che cosa è incluso",
  "install-camera.fitting-guide.item.title-4": "Attrezzi consigliati",
  "install-camera.fitting-guide.item.description-4": "Che cosa ti serve",
  "install-camera.fitting-guide.item.title-5": "Fori e installazione",
  "install-camera.fitting-guide.item.description-5": "Istruzioni per il montaggio",
  "install-camera.fitting-guide.button-follow": "Segui la guida passo per passo",
  "install-camera.test-live-stream.title": "Prova la diretta",
  "install-camera.test-live-stream2.content1":
    "Per essere sicuro che la telecamera funzioni bene, tocca il **pulsante “In diretta”** qui sopra e guarda la diretta.",
  "install-camera.test-live-stream2.content2":
    "Per controllare che il Wi-Fi la raggiunga, metti la telecamera il più vicino possibile a dove la monterai, poi prova la diretta.",
  "install-camera.test-live-stream2.content3": "Sei soddisfatto della diretta?",
  "install-camera.test-live-stream.content2":
    "Se il video non parte o va a scatti, prova questi **consigli utili**.",
  "install-camera.test-live-stream.button-next": "Avanti",
  "install-camera.test-live-stream.signal-alert-weak":
    "Qui il segnale è debole: prima di installare la telecamera segui i consigli qui sotto.",
  "install-camera.test-live-stream.signal-alert-very-weak":
    "Qui il segnale è molto debole: trova un altro posto con i consigli qui sotto e riprova.",
  "install-camera.fitting-intro.title": "Dove metterla",
  "install-camera.fitting-intro.content1":
    "Se vuoi montare la tua Corvel Vistel Outdoor su un muro, segui la guida: ti accompagna in ogni passo.",
  "install-camera.fitting-intro.content2":
    "Inclina la telecamera tra **30° e 40°** perché rilevi meglio ciò che succede.",
  "install-camera.fitting-intro.content3":
    "Installa la telecamera fuori portata, ma abbastanza in basso da vedere bene i volti e parlare con le persone. **(2-2,7 m)**.",
  "install-camera.fitting-intro.content4":
    "Se vuoi sorvegliare una zona precisa, mettila al centro dell'inquadratura.",
  "install-camera.fitting-intro.content5":
    "**Evita** i posti esposti al sole diretto, vicini a lampade da muro o coperti da ostacoli come gli alberi.",
  "install-camera.fitting-intro.content6": "Trovi altri consigli su dove mettere la telecamera **qui**",
  "install-camera.fitting-intro.view-guide": "Vedi la guida",
  "install-camera.fitting-intro.skip": "Salta la guida",
  "install-camera.box.camera": "Vistel Outdoor",
  "install-camera.box.wall-mount": "Supporto da muro",
  "install-camera.box.screwdriver": "Cacciavite",
  "install-camera.box.clip-wall-plug": "Tasselli per i fermacavi",
  "install-camera.box.mount-screw": "Viti per il supporto",
  "install-camera.box.clip-screw": "Viti per i fermacavi",
  "install-camera.box.cable-clip": "Fermacavi",
  "install-camera.box.wall-grommet": "Passacavo per il muro",
  "install-camera.box.cable-pin": "Chiodini per il cavo",
  "install-camera.drilling.title-1": "Segna i fori",
  "install-camera.drilling.content-1":
    "Tieni il supporto dove vuoi la telecamera e segna i suoi fori sul muro. Assicurati che dietro non passino tubi o cavi.",
  "install-camera.drilling.title-2": "Fai i fori",
  "install-camera.drilling.content-2":
    "Scegli una punta adatta al muro e dello stesso spessore dei tasselli.",
  "install-camera.drilling.title-3": "Inserisci i tasselli",
  "install-camera.drilling.content-3": "Devono essere a filo del muro. In una parete di legno non servono.",
  "install-camera.drilling.title-4": "Avvita il supporto al muro",
  "install-camera.drilling.content-4": "Stringi le viti finché il supporto non si muove più.",
  "install-camera.drilling.title-5": "Porta il cavo all'interno",
  "install-camera.drilling.content-5":
    "Se il cavo attraversa il muro, fai il foro inclinato verso l'esterno e chiudilo con il passacavo.",
  "install-camera.drilling.title-6": "Metti la telecamera sul supporto",
  "install-camera.drilling.content-6":
    "Stringi la vite di sicurezza sotto la telecamera, così nessuno può portarla via.",
  "install-camera.drilling.title-7": "Sistema il cavo",
  "install-camera.drilling.content-7":
    "Fissalo al muro con i fermacavi, collegalo alla presa e gira la telecamera verso ciò che vuoi vedere.",
};
