/**
 * Maps message ids to their Italian texts. The keys must equal the ids in the code, such as those
 * of the troubleshooting messages. Placeholders in braces keep their exact names, and these
 * differ: the completed calibration uses {name}, the incomplete one {trvName}. The double
 * asterisks are markup and stay in pairs. Some texts quote a button, so they have to change
 * together with it: the advice on flat batteries says to tap “Aggiorna”, which is the label under
 * its refreshBtn key, and the steps for replacing batteries do the same.
 */
export default {
  "trv-control.low-batteries.title": "Batterie quasi scariche",
  "trv-control.low-batteries.description":
    "Le batterie della valvola termostatica “{name}” si stanno scaricando. Quando saranno scariche, non potrai più controllare la temperatura del radiatore.",
  "trv-control.low-batteries.ok-button": "OK",
  "trv-control.help-change-btr-button": "Serve aiuto per cambiare le batterie?",
  "trv-control.flat-battery.title": "Batterie scariche",
  "trv-control.flat-battery.text1":
    "Le batterie della valvola termostatica “{name}” sono scariche e la valvola non può controllare il radiatore.",
  "trv-control.flat-battery.text2":
    "Perché la stanza non si raffreddi troppo, abbiamo lasciato la valvola un po' aperta. Il radiatore si scalderà ogni volta che il riscaldamento è acceso.",
  "trv-control.flat-battery.text3":
    "Per controllare di nuovo la valvola termostatica, cambia le batterie e poi tocca ‘Aggiorna’.",
  "trv-control.flat-battery.needHelpBtn": "Serve aiuto per cambiare le batterie?",
  "trv-control.flat-battery.refreshBtn": "Aggiorna",
  "trv-control.flat-battery.tip":
    "Nota: dopo il cambio delle batterie può volerci fino a 1 minuto prima che la valvola termostatica risponda. Ti avviseremo quando sarà pronta.",
  "trv-control.batteries-replacing.title": "Cambiare le batterie",
  "trv-control.batteries-replacing.text1": "Tieni premuta la linguetta",
  "trv-control.batteries-replacing.text2": "Sfila il coperchio dalla valvola termostatica",
  "trv-control.batteries-replacing.text3":
    "Togli le batterie vecchie e inserisci quelle nuove. La valvola termostatica usa 2 batterie alcaline AA.",
  "trv-control.batteries-replacing.text4":
    "Infine rimetti il coperchio finché non senti un clic. Poi tocca “Aggiorna”",
  "trv-control.batteries-replacing.refreshBtn": "Aggiorna",
  "trv-control.batteries-replacing.tip":
    "Nota: dopo il cambio delle batterie può volerci fino a 1 minuto prima che la valvola termostatica risponda. Ti avviseremo quando sarà pronta.",
  "trv-control.batteries-replacing.picture":
    "Una valvola termostatica aperta con due batterie, una con il più in alto e una con il più in basso",
  "trv-control.batteries-checking.title": "Controllo delle batterie…",
  "trv-control.batteries-checking.content":
    "Dopo il cambio delle batterie può volerci fino a 1 minuto prima che la valvola termostatica funzioni normalmente. Ti avviseremo quando sarà pronta.",
  "trv-control.batteries-replaced.title": "Batterie cambiate",
  "trv-control.batteries-replaced.content":
    "Le batterie della valvola termostatica “{name}” sono state cambiate e la valvola funziona di nuovo correttamente.",
  "trv-control.batteries-replaced.ok-btn": "OK",
  "trv-control.batteries-not-found.title": "Batterie nuove non trovate",
  "trv-control.batteries-not-found.description": "Non è stato possibile riconoscere le batterie nuove.",
  "trv-control.batteries-not-found.ensure-text": "Controlla che:",
  "trv-control.batteries-not-found.check1": "• le batterie siano inserite nel verso giusto",
  "trv-control.batteries-not-found.check2": "• siano 2 batterie alcaline AA",
  "trv-control.batteries-not-found.check3": "• non siano batterie ricaricabili o al litio",
  "trv-control.batteries-not-found.try-again-btn": "Riprova",
  "trv-control.batteries-not-found.cancel-btn": "Annulla",
  "trv-offline.intro":
    "Non riusciamo a raggiungere la valvola termostatica “{name}”. Rimettiamola online insieme, un passo alla volta. Devi esserle vicino.",
  "trv-offline.check-display": "Gira un po' la sua manopola. Il display si accende?",
  "trv-offline.change-batteries": "Allora le batterie sono scariche. Metti quelle nuove.",
  "trv-offline.batteries": "La valvola termostatica usa 2 batterie alcaline AA.",
  "trv-offline.change-batteries-help": "Come si cambiano le batterie?",
  "trv-offline.restart":
    "Riavviamo la valvola termostatica. Togli una batteria, aspetta 10 secondi e rimettila.",
  "trv-offline.wait-for-restart":
    "La valvola termostatica impiega fino a 3 minuti per connettersi all'hub. Andiamo avanti appena è tornata.",
  "trv-offline.reset":
    "È ancora offline. Colleghiamola di nuovo all'hub. Per farlo dovrai resettarla mentre l'hub la cerca. Prima leggi come si fa.",
  "trv-offline.reset-help": "Come si resetta?",
  "trv-offline.ready": "Va bene, iniziamo",
  "trv-offline.wait-for-reset":
    "Resetta ora la valvola termostatica. L'hub la cerca per 3 minuti. Andiamo avanti appena è tornata.",
  "trv-offline.back-online": "Ottimo, la valvola termostatica “{name}” è di nuovo online!",
  "trv-offline.still-offline":
    "Ci dispiace, la valvola termostatica non è tornata online. Il nostro servizio clienti può aiutarti.",
  "trv-offline.go-to-dashboard": "Vai alla dashboard",
  "trv-control.install-mode.title": "Modalità di installazione",
  "trv-control.install-mode.body1":
    "La valvola termostatica è in modalità di installazione, pronta per essere montata sul radiatore o tolta.",
  "trv-control.install-mode.body2": "Esci dalla modalità di installazione per controllare il radiatore.",
  "trv-control.install-mode.button": "Esci dalla modalità di installazione",
  "trv-control.install-mode.of-group": "{name} è in modalità di installazione e non riscalda",
  "trv-control.install-mode.toast":
    "La valvola termostatica può impiegare fino a cinque minuti per uscire dalla modalità di installazione",
  "trv.settling-in-action-sheet.title": "Assestamento",
  "trv.settling-in-action-sheet.body-copy-1":
    "La valvola termostatica deve imparare esattamente quanto aprirsi e chiudersi per il tuo radiatore. Questa è la calibrazione.",
  "trv.settling-in-action-sheet.body-copy-2":
    "Può richiedere fino a quattro ore e il riscaldamento deve essere acceso. Il radiatore prima si raffredda, quindi scegli un momento in cui puoi farne a meno.",
  "trv.settling-in-action-sheet.body-copy-3":
    "Fino ad allora la valvola termostatica funziona, ma può aprirsi e chiudersi un po' più lentamente.",
  "trv.settling-in-action-sheet-calibrate-now": "Calibra ora",
  "a11y.calibrate-now": "Tocca due volte per calibrare ora",
  "trv.settling-in-action-sheet-skip-for-now": "Non ora",
  "trv.settling-in-action-sheet-find-out-more": "Ulteriori informazioni",
  "trv-control.calibration-banner.text": "La valvola termostatica non è calibrata",
  "trv-control.calibration-banner.button": "Calibra",
  "trv-control.calibration-banner.hint":
    "Tocca due volte per sapere a che cosa serve la calibrazione e avviarla",
  "trv.calibrating.title": "Calibrazione in corso...",
  "trv.calibrating.paragraph1": "Perché la calibrazione riesca, il riscaldamento deve essere acceso.",
  "trv.calibrating.paragraph2":
    "Spegneremo il radiatore per un'ora perché si raffreddi e poi aumenteremo lentamente il calore. In tutto possono volerci fino a quattro ore. Ti avviseremo quando sarà finita.",
  "trv.calibrating.stop": "Interrompi la calibrazione",
  "trv.calibrating.stop-modal.title": "Interrompere la calibrazione?",
  "trv.calibrating.stop-modal.help-text":
    "Se interrompi la calibrazione torni al controllo normale, ma le valvole termostatiche possono impiegare un po' più di tempo ad aprirsi e chiudersi. Se vuoi, puoi riavviare la calibrazione più tardi.",
  "trv.calibrating.stop-modal.button": "Interrompi",
  "a11y.stop-calibration-button": "Tocca due volte per interrompere la calibrazione",
  "trv.calibration-complete.title": "Calibrazione completata",
  "trv.calibration-complete.paragraph1": "La valvola termostatica '**{name}**' è calibrata.",
  "trv.calibration-complete.paragraph2":
    "Ora sa esattamente quanto aprirsi e chiudersi per mantenere nella stanza la temperatura che scegli.",
  "trv.calibration-complete.button": "OK",
  "trv.calibration-incomplete.title": "Calibrazione incompleta",
  "trv.calibration-incomplete.unsuccessful": "Calibrazione non riuscita",
  "trv.calibration-incomplete.paragraph1":
    "La valvola termostatica '**{trvName}**' non è riuscita a completare la calibrazione.",
  "trv.calibration-incomplete.paragraph2":
    "Con la calibrazione la valvola termostatica impara esattamente quanto premere sul perno, per regolare bene il flusso di acqua calda nel radiatore.",
  "trv.calibration-incomplete.paragraph3":
    "Non preoccuparti. Puoi cercare il problema per scoprire che cosa è andato storto. Altrimenti chiudi questa pagina e riprova la calibrazione.",
  "trv.calibration-incomplete.try-again-later": "Fatto",
  "trv.calibration-incomplete.low-battery-paragraph1":
    "La valvola termostatica '**{trvName}**' non è riuscita a completare la calibrazione perché le batterie sono troppo scariche.",
  "trv.calibration-incomplete.low-battery-paragraph2":
    "Con la calibrazione la valvola termostatica impara esattamente quanto premere sul perno, per regolare bene il flusso di acqua calda nel radiatore.",
  "trv.calibration-incomplete.low-battery-paragraph3": "Cambia le batterie e riprova la calibrazione.",
  "trv.calibration-incomplete.button-ok": "OK",
  "trv.calibration-incomplete.button-help": "Serve aiuto per cambiare le batterie?",
  "trv.calibration-incomplete.button-more": "Ulteriori informazioni",
  "trv.calibration-incomplete.button-troubleshooting": "Cerca il problema",
  "trv.about-calibration.paragraph5":
    "Se la calibrazione non riesce, spesso il riscaldamento era spento o il perno è bloccato. Accendi il riscaldamento, controlla che il perno si muova liberamente e ripeti la calibrazione.",
  "trv.about-calibration.faq": "**Scopri di più sulla calibrazione**",
  "trv.calibration.troubleshooting.begin.title": "Scopriamo perché non è stato possibile calibrare “{name}”",
  "trv.calibration.troubleshooting.begin.button": "Inizia",
  "trv.calibration.troubleshooting.yes": "Sì",
  "trv.calibration.troubleshooting.no": "No",
  "trv.calibration.troubleshooting.done": "Fatto",
  "trv.calibration.troubleshooting.calibrate-again": "Calibra di nuovo",
  "trv.calibration.troubleshooting.live-chat": "Chat dal vivo",
  "trv.calibration.troubleshooting.close": "Chiudi",
  "trv.calibration.troubleshooting.heating":
    "Il riscaldamento è rimasto sempre acceso durante la calibrazione della valvola?",
  "trv.calibration.troubleshooting.heating-not-active":
    "Per imparare quanto aprirsi, la valvola ha bisogno di acqua calda. Accendi il riscaldamento e la valvola, lasciali accesi per le prossime quattro ore e calibra di nuovo.",
  "trv.calibration.troubleshooting.pin":
    "Togli la valvola dal radiatore e premi il piccolo perno che sta sotto con il lato piatto di una moneta. Entra e torna fuori da solo?",
  "trv.calibration.troubleshooting.pin-picture": "Una moneta preme sul perno di un radiatore",
  "trv.calibration.troubleshooting.pin-stuck":
    "Il perno è bloccato. Dagli qualche colpetto di lato e premilo una decina di volte con la moneta. Non tirarlo fuori, o può uscire acqua. Ora si muove?",
  "trv.calibration.troubleshooting.pin-freed":
    "Era questo. Rimetti la valvola sul radiatore e calibra di nuovo.",
  "trv.calibration.troubleshooting.pin-stays-stuck":
    "Allora forse il perno va sostituito. Rimetti la valvola al suo posto e parlane con noi.",
  "trv.calibration.troubleshooting.orientation":
    "Rimetti la valvola al suo posto. Quale delle immagini qui sotto somiglia al tuo radiatore? Sceglila, se non è già scelta.",
  "trv.calibration.troubleshooting.wrong-orientation":
    "Era questo: la valvola pensava di essere montata nell'altro verso. Ora che lo sa, calibra di nuovo.",
  "trv.calibration.troubleshooting.oxidation":
    "Togli la valvola ancora una volta. C'è una crosta bianca o verde sul perno o intorno alla filettatura?",
  "trv.calibration.troubleshooting.oxidation-picture": "Un perno con una crosta verde intorno",
  "trv.calibration.troubleshooting.has-oxidation":
    "La crosta impedisce alla valvola di premere il perno. Toglila con un panno asciutto, rimetti la valvola al suo posto e calibra di nuovo.",
  "trv.calibration.troubleshooting.diaphragm":
    "Guarda la valvola da sotto. La membrana rotonda al centro è strappata o fuori posto?",
  "trv.calibration.troubleshooting.diaphragm-picture":
    "Una valvola vista da sotto, con la membrana rotonda al centro",
  "trv.calibration.troubleshooting.diaphragm-issue":
    "Una valvola con la membrana rotta non può premere il perno. Parlane con noi: ti aiuteremo.",
  "trv.calibration.troubleshooting.no-cause":
    "Non abbiamo scoperto che cosa è andato storto. Rimetti la valvola al suo posto e parlane con noi.",

  "trv-child-lock.description":
    "Blocca la valvola termostatica perché nessuno possa cambiare la temperatura con la manopola. Puoi sempre controllarla dall'app.",
  "trv-child-lock.toggle-text": "Blocco bambini",
};
