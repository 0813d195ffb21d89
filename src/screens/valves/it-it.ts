export default {
  "trv-control.low-batteries.title": "Batterie quasi scariche",
  "trv-control.low-batteries.description":
    "Le batterie della valvola termostatica “{name}” si stanno scaricando. Quando saranno scariche, non potrai più controllare la temperatura del radiatore.",
  "trv-control.low-batteries.ok-button": "Ok",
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
    "Infine rimetti il coperchio finché non senti un clic. Poi tocca 'Aggiorna'",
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
  "trv-control.batteries-replaced.ok-btn": "Ok",
  "trv-control.batteries-not-found.title": "Batterie nuove non trovate",
  "trv-control.batteries-not-found.description": "Non è stato possibile riconoscere le batterie nuove.",
  "trv-control.batteries-not-found.ensure-text": "Controlla che:",
  "trv-control.batteries-not-found.check1": "• le batterie siano inserite nel verso giusto",
  "trv-control.batteries-not-found.check2": "• siano 2 batterie alcaline AA",
  "trv-control.batteries-not-found.check3": "• non siano batterie ricaricabili o al litio",
  "trv-control.batteries-not-found.try-again-btn": "Riprova",
  "trv-control.batteries-not-found.cancel-btn": "Annulla",
  "trv-control.install-mode.title": "Modalità di installazione",
  "trv-control.install-mode.body1":
    "La valvola termostatica è in modalità di installazione, pronta per essere montata sul radiatore o tolta.",
  "trv-control.install-mode.body2": "Esci dalla modalità di installazione per controllare il radiatore.",
  "trv-control.install-mode.button": "Esci dalla modalità di installazione",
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
};
