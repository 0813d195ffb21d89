/** The Italian texts of the guided set-up. */
export const guided = {
  "install-trv.intro.content-one": "Controlla la temperatura stanza per stanza.",
  "install-trv.intro.content-two":
    "Con la nostra valvola termostatica intelligente non dovrai più riscaldare una stanza vuota.",
  "install-trv.intro.start": "Inizia",

  "install-trv.not-supported.title": "Il tuo hub non supporta questa valvola",
  "install-trv.not-supported.paragraph1":
    "Le valvole termostatiche non funzionano con la prima generazione di hub Corvel.",
  "install-trv.not-supported.paragraph2":
    "Per usarle, sostituisci l'hub con uno più recente. Gli altri dispositivi possono passare a quello nuovo.",
  "install-trv.not-supported.paragraph3": "Trovi il passaggio a un nuovo hub nelle impostazioni del tuo hub.",

  "install-trv.in-the-box.title": "Nella confezione",
  "install-trv.in-the-box.things-included": "La confezione contiene:",
  "install-trv.in-the-box.radiator-control": "Valvola termostatica",
  "install-trv.in-the-box.ra-adaptor": "Adattatore RA",
  "install-trv.in-the-box.m30-adaptor": "Adattatore M30",
  "install-trv.in-the-box.key": "Chiave esagonale",
  "install-trv.in-the-box.adaptor-guide": "Guida agli adattatori",
  "install-trv.in-the-box.batteries": "2 batterie AA",
  "install-trv.in-the-box.next": "Avanti",

  "install-trv.before-you-start.title": "Prima di iniziare",
  "install-trv.before-you-start.suggestion":
    "Per semplificare, ti consigliamo di installare una valvola termostatica alla volta.",
  "install-trv.before-you-start.paragraph1":
    "Montare la valvola è semplice. Se il radiatore ha già un corpo valvola compatibile, non serve svuotarlo.",
  "install-trv.before-you-start.paragraph2":
    "Per saperne di più sulla compatibilità e per consigli sulle prestazioni, tocca “Altre informazioni”.",
  "install-trv.before-you-start.more-information": "Altre informazioni",
  "install-trv.before-you-start.warning-text":
    "Fai attenzione se il riscaldamento è acceso: il radiatore e i tubi possono scottare.",
  "install-trv.before-you-start.next": "Avanti",

  "install-trv.old-control.subtitle": "Passo 1: Prepara il radiatore",
  "install-trv.old-control.title": "Togli la vecchia testina",
  "install-trv.old-control.paragraph1":
    "Gira la vecchia testina sul numero più alto. Poi svita in senso antiorario l'anello che sta sotto e sfilala.",
  "install-trv.old-control.warning-text":
    "Togli solo la testina, non il corpo valvola che sta sotto. **La tua è diversa?**",
  "install-trv.old-control.warning-text-a11y": "Tocca due volte per un aiuto a togliere la vecchia testina",
  "install-trv.old-control.next": "Avanti",
  "install-trv.old-control.help-title": "Se la testina non si toglie",
  "install-trv.old-control.help-content-one":
    "Alcune testine sono fissate da una piccola vite o da un fermo invece che da un anello. Allenta la vite, o premi il fermo, e tira.",
  "install-trv.old-control.help-content-two":
    "Se l'anello è stretto, avvolgilo in un panno e giralo con una pinza.",
  "install-trv.old-control.help-disclaimer":
    "Non svitare mai il corpo valvola dal tubo o dal radiatore. Uscirebbe acqua calda.",
  "install-trv.old-control.help-leaking-title": "Perde acqua?",
  "install-trv.old-control.help-leaking-content":
    "Rimetti la vecchia testina e girala sullo 0. Se esce ancora acqua, spegni il riscaldamento e chiama un idraulico.",
  "install-trv.old-control.help-manual-title": "Manuale",
  "install-trv.old-control.help-manual-content": "**Leggi di più** nella guida della valvola termostatica.",
  "install-trv.old-control.help-read-more-a11y-message":
    "Leggi di più nella guida della valvola termostatica",
  "install-trv.old-control.help-read-more-a11y-hint": "Tocca due volte per aprire la guida fuori dall'app",

  "install-trv.pin-check.subtitle": "Passo 1: Prepara il radiatore",
  "install-trv.pin-check.title": "Controlla il perno della valvola",
  "install-trv.pin-check.paragraph1":
    "In mezzo al corpo valvola c'è un piccolo perno. Fa entrare l'acqua calda nel radiatore.",
  "install-trv.pin-check.paragraph2":
    "Premilo con qualcosa di piatto e duro, per esempio una moneta. Deve muoversi di qualche millimetro e tornare su.",
  "install-trv.pin-check.tip-text":
    "Ci vuole un po' di forza. Se hai un secondo radiatore, confronta come si muove il suo perno.",
  "install-trv.pin-check.next": "Avanti",
  "install-trv.pin-check.more-information": "Altre informazioni",
  "install-trv.pin-check.valve-is-stuck": "Il perno non si muove",
  "install-trv.pin-check.more-title": "A cosa serve il perno",
  "install-trv.pin-check.more-paragraph1":
    "La valvola termostatica preme il perno per chiudere il radiatore e lo lascia per aprirlo.",
  "install-trv.pin-check.more-paragraph2":
    "Dopo un'estate senza riscaldamento un perno può bloccarsi. Allora il radiatore resta freddo, oppure non si raffredda mai.",
  "install-trv.pin-check.more-paragraph3": "Per questo conviene controllare il perno adesso, finché lo vedi.",
  "install-trv.pin-check.stuck-title": "Come sbloccare il perno",
  "install-trv.pin-check.stuck-paragraph1":
    "Batti piano sul lato del corpo valvola e premi il perno con una moneta una decina di volte.",
  "install-trv.pin-check.stuck-paragraph2":
    "Se ancora non si muove, mettici una goccia di olio leggero, aspetta qualche minuto e riprova.",
  "install-trv.pin-check.stuck-paragraph3":
    "Non tirare fuori il perno e non afferrarlo con una pinza, o potrebbe uscire acqua.",
  "install-trv.pin-check.stuck-paragraph4": "Se niente aiuta, un tecnico può sostituire il corpo valvola.",
  "install-trv.pin-check.contact-engineer": "Prenota un tecnico",

  "install-trv.valve-shape.title": "Forma della valvola",
  "install-trv.valve-shape.description": "Scegli la valvola che assomiglia alla tua.",
  "install-trv.valve-shape.round-top": "Testa rotonda",
  "install-trv.valve-shape.large-hexagonal-top": "Grande testa esagonale",
  "install-trv.valve-shape.plastic-cap": "Cappuccio di plastica (RA)",
  "install-trv.valve-shape.has-two-ears": "Ha due “orecchie”",
  "install-trv.valve-shape.angled-sides": "Il perno ha i lati inclinati",
  "install-trv.valve-shape.button-a11y-hint": "Tocca due volte per scegliere",
  "install-trv.valve-shape.m30": "Filettatura",
  "install-trv.valve-shape.m30-a11y": "tocca due volte per usare la valvola M30",
  "install-trv.valve-shape.ra": "RA",
  "install-trv.valve-shape.ra-a11y": "tocca due volte per usare la valvola RA",
  "install-trv.valve-shape.giacomini": "Giacomini",
  "install-trv.valve-shape.giacomini-a11y": "tocca due volte per usare la valvola Giacomini",
  "install-trv.valve-shape.caleffi": "Caleffi",
  "install-trv.valve-shape.caleffi-a11y": "tocca due volte per usare la valvola Caleffi",
  "install-trv.valve-shape.other": "Altro",
  "install-trv.other-valves.title": "Altri tipi di valvola",
  "install-trv.other-valves.paragraph1":
    "La valvola con la testa rotonda è la più comune. Se non l'hai ancora fatto, prova l'adattatore per teste rotonde (M30).",
  "install-trv.other-valves.paragraph2":
    "Se la tua valvola non assomiglia a nessuna di quelle della schermata precedente, non abbiamo un adattatore adatto.",
  "install-trv.other-valves.paragraph3":
    "In questo caso il corpo valvola va sostituito con uno dei tipi standard che la valvola termostatica supporta. Un idraulico può aiutarti.",
  "install-trv.other-valves.more-information": "Altre informazioni",
  "install-trv.other-valves.contact": "Contattaci",
  "install-trv.other-valves.exit-install": "Esci dall'installazione",

  "install-trv.adaptor-guide.screw-thread-title": "La tua valvola ha una filettatura?",
  "install-trv.adaptor-guide.has-a-screw-thread": "Sì, ce l'ha",
  "install-trv.adaptor-guide.has-no-screw-thread": "No, non ce l'ha",
  "install-trv.adaptor-guide.title": "Prova l'adattatore M30",
  "install-trv.adaptor-guide.description":
    "Prendi l'adattatore M30 dalla confezione. È quello sottile con un foro rotondo. Appoggialo sulla valvola del radiatore senza girarlo.",
  "install-trv.adaptor-guide.on-top-of-screw-thread": "Resta sopra la filettatura",
  "install-trv.adaptor-guide.on-top-of-screw-thread-a11y":
    "Tocca due volte se l'adattatore resta sopra la filettatura",
  "install-trv.adaptor-guide.over-screw-thread": "Scende oltre la filettatura",
  "install-trv.adaptor-guide.over-screw-thread-a11y":
    "Tocca due volte se l'adattatore scende oltre la filettatura",
  "install-trv.adaptor-guide.tight-fit": "È ben stretto",
  "install-trv.adaptor-guide.tight-fit-a11y": "Tocca due volte se l'adattatore è ben stretto",
  "install-trv.adaptor-guide.loose-fit": "È largo",
  "install-trv.adaptor-guide.loose-fit-a11y": "Tocca due volte se l'adattatore è largo",

  "install-trv.adaptor-not-included.title": "Ti serve l'adattatore {adaptor}",
  "install-trv.adaptor-not-included.paragraph1":
    "Non è nella confezione della valvola termostatica, ma puoi ordinarlo nel nostro negozio.",
  "install-trv.adaptor-not-included.paragraph2": "Se hai già l'adattatore, vai avanti.",
  "install-trv.adaptor-not-included.next": "Ho l'adattatore",
  "install-trv.adaptor-not-included.shop": "Vai al negozio",

  "install-trv.adaptor-overview.m30.title": "Adattatore M30",
  "install-trv.adaptor-overview.m30.body1": "Prendi l'adattatore M30 dalla confezione.",
  "install-trv.adaptor-overview.m30.description": "È quello sottile con un foro rotondo in mezzo.",
  "install-trv.adaptor-overview.m28.title": "Adattatore M28",
  "install-trv.adaptor-overview.m28.body1": "Prendi l'adattatore M28.",
  "install-trv.adaptor-overview.m28.body2": "È quello più grande con un perno scorrevole.",
  "install-trv.adaptor-overview.ra.title": "Adattatore RA",
  "install-trv.adaptor-overview.ra.body1": "Prendi l'adattatore RA dalla confezione.",
  "install-trv.adaptor-overview.ra.body2": "È l'unico con una vite a brugola.",
  "install-trv.adaptor-overview.caleffi.title": "Adattatore Caleffi",
  "install-trv.adaptor-overview.caleffi.body1": "Monta l'adattatore Caleffi.",
  "install-trv.adaptor-overview.caleffi.body2":
    "Prima infila l'adattatore Caleffi sulla valvola del radiatore, con il lato esagonale verso di te.",
  "install-trv.adaptor-overview.caleffi.body3":
    "Controlla che sia allineato con la parte esagonale della valvola, poi premi forte finché non scatta in posizione.",
  "install-trv.adaptor-overview.giacomini.title": "Adattatore Giacomini",
  "install-trv.adaptor-overview.giacomini.body1": "Monta l'adattatore Giacomini.",
  "install-trv.adaptor-overview.giacomini.body2":
    "Prima infila l'adattatore Giacomini sulla valvola del radiatore. Premi forte finché non scatta bene in posizione.",
  "install-trv.adaptor-overview.next": "Avanti",

  "install-trv.fit-m30-adaptor.title": "Monta l'adattatore M30",
  "install-trv.fit-m30-adaptor.paragraph1":
    "Metti l'adattatore M30 sulla filettatura e giralo in senso orario finché non è ben fissato.",
  "install-trv.fit-m30-adaptor.next": "Avanti",
  "install-trv.fit-m30-adaptor-angled.title": "Monta l'adattatore M30",
  "install-trv.fit-m30-adaptor-angled.paragraph1":
    "Fai scendere l'adattatore M30 oltre i lati inclinati. Poi giralo in senso orario finché non è dritto e ben fissato.",
  "install-trv.fit-m30-adaptor-angled.next": "Avanti",
  "install-trv.fit-ra-adaptor.title": "Monta l'adattatore RA",
  "install-trv.fit-ra-adaptor.paragraph1":
    "Se la valvola del radiatore ha un cappuccio di plastica, toglilo. Premi l'adattatore RA finché non scatta nella scanalatura.",
  "install-trv.fit-ra-adaptor.paragraph2": "Poi stringi la sua vite con la chiave esagonale.",
  "install-trv.fit-ra-adaptor.next": "Avanti",
  "install-trv.fit-m28-adaptor.title": "Monta l'adattatore M28",
  "install-trv.fit-m28-adaptor.description":
    "Metti l'adattatore M28 sulla valvola del radiatore, con il suo perno scorrevole sul perno della valvola. Giralo in senso orario finché non è ben fissato.",
  "install-trv.fit-m28-adaptor.more-help": "**L'adattatore non si fissa**",
  "install-trv.fit-m28-adaptor.next": "Avanti",
  "install-trv.fit-giacomini-adaptor.title": "Monta l'adattatore M30",
  "install-trv.fit-giacomini-adaptor.body":
    "Poi prendi l'adattatore M30 e avvitalo in senso orario finché non è ben fissato.",
  "install-trv.fit-giacomini-adaptor.next": "Avanti",
  "install-trv.fit-caleffi-adaptor.title": "Monta l'adattatore M30",
  "install-trv.fit-caleffi-adaptor.body":
    "Poi prendi l'adattatore M30 e avvitalo in senso orario finché non è ben fissato.",
  "install-trv.fit-caleffi-adaptor.next": "Avanti",

  "install-trv.insert-batteries.title": "Inserisci le batterie",
  "install-trv.insert-batteries.subtitle": "Passo 2: Alimentazione",
  "install-trv.insert-batteries.instruction1": "(1) Tieni premuta la linguetta",
  "install-trv.insert-batteries.instruction2": "(2) Sfila il coperchio dalla valvola termostatica",
  "install-trv.insert-batteries.instruction3":
    "(3) Inserisci le batterie e rimetti il coperchio. Sentirai un clic.",
  "install-trv.insert-batteries.next": "Avanti",

  "install-trv.fit-onto-radiator.title": "Montala sul radiatore",
  "install-trv.fit-onto-radiator.subtitle": "Passo 3: Fissa e collega",
  "install-trv.fit-onto-radiator.paragraph1":
    "Metti la valvola termostatica sull'adattatore, con lo schermo verso di te.",
  "install-trv.fit-onto-radiator.paragraph2":
    "Tienila ferma e gira in senso orario l'anello alla sua base finché non è ben fissata.",
  "install-trv.fit-onto-radiator.next": "Avanti",

  "install-trv.check-the-screen.title": "Controlla lo schermo",
  "install-trv.check-the-screen.subtitle": "Tocca il pulsante sotto lo schermo della valvola termostatica.",
  "install-trv.check-the-screen.paragraph1":
    "Deve mostrare una “M”. Allora la valvola è pronta per essere montata e collegata all'hub.",
  "install-trv.check-the-screen.paragraph2":
    "Mostra qualcos'altro, o niente? **Ripristina la valvola termostatica**.",
  "install-trv.check-the-screen.next": "Mostra una “M”",

  "install-trv.no-device-found.title": "Nessun dispositivo trovato",
  "install-trv.no-device-found.check-batteries-title": "Controlla le batterie",
  "install-trv.no-device-found.check-batteries-subtitle":
    "Assicurati che la valvola termostatica sia accesa e che le batterie siano inserite.",
  "install-trv.no-device-found.check-screen-title": "Controlla lo schermo",
  "install-trv.no-device-found.check-screen-subtitle":
    "Tocca il pulsante sotto lo schermo della valvola termostatica. Se lo schermo non mostra una “M”, **tocca qui**.",
  "install-trv.no-device-found.check-screen-subtitle-hint":
    "Tocca due volte per altri aiuti se lo schermo della valvola termostatica non mostra una M",
  "install-trv.no-device-found.check-signal-strength-title": "Controlla il segnale",
  "install-trv.no-device-found.check-signal-strength-subtitle":
    "Controlla il collegamento tra l'hub e la valvola termostatica seguendo **queste istruzioni**.",
  "install-trv.no-device-found.check-signal-strength-subtitle-hint":
    "Tocca due volte per controllare il collegamento tra l'hub e la valvola termostatica",
  "install-trv.no-device-found.try-again": "Riprova",
  "install-trv.no-device-found.try-again-a11y": "tocca due volte per riprovare",
  "install-trv.no-device-found.contact": "Contattaci",
  "install-trv.no-device-found.contact-a11y": "tocca due volte per vedere come contattarci",
  "install-trv.no-device-found.step": "Passo",

  "install-trv.select-zone.title": "Scegli una zona",
  "install-trv.select-zone.body": "Ora scegli la zona di riscaldamento in cui sarà {name}:",
  "install-trv.select-zone.none-option": "Nessuna di queste",
  "install-trv.select-zone.button-text": "Avanti",

  "install-trv.enable-hod.title": "Heat On Demand",
  "install-trv.enable-hod.paragraph1":
    "Permetti alle valvole termostatiche di accendere il riscaldamento. Potrebbero scaldarsi anche altri radiatori della casa. **Scopri di più**.",
  "install-trv.enable-hod.paragraph2": "Attivare Heat On Demand?",
  "install-trv.enable-hod.enable": "Attiva",
  "install-trv.enable-hod.later": "Più tardi",

  "install-trv.complete.title": "Tutto fatto",
  "install-trv.complete.paragraph1": "{trvName} è collegata a Corvel.",
  "install-trv.complete.paragraph2":
    "La trovi nella dashboard, dove puoi impostare la temperatura e un programma.",
  "install-trv.complete.paragraph1-multiple": "{trvCount} valvole termostatiche sono collegate a Corvel.",
  "install-trv.complete.paragraph2-multiple":
    "Le trovi nella dashboard, dove puoi impostare le temperature e i programmi.",
  "install-trv.complete.paragraph1-no-trvs":
    "I nuovi dispositivi sono collegati a Corvel, ma tra loro non c'è una valvola termostatica.",
  "install-trv.complete.paragraph2-no-trvs":
    "Per cercare di nuovo la valvola termostatica, montane un'altra.",
  "install-trv.complete.finish": "Fine",
  "install-trv.complete.finish-a11y": "Tocca due volte per andare alla dashboard",
  "install-trv.complete.fit-another": "Monta un'altra valvola",
  "install-trv.complete.fit-another-a11y": "Tocca due volte per installare un'altra valvola termostatica",
};
