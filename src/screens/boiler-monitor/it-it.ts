export default {
  "heat-sage-closure.title": "Messaggio importante",
  "heat-sage-closure.note": "Il tuo dispositivo di controllo della caldaia ora è spento",
  "heat-sage-closure.description1":
    "Puoi essere tra i primi a passare senza costi al nuovo dispositivo di controllo della caldaia",
  "heat-sage-closure.description2":
    "Se sei già cliente CoverPlan, non devi fare nulla. Kelvane Energy ti contatterà presto per trovare una data comoda per te",
  "heat-sage-closure.description3":
    "Se vuoi rimuovere il dispositivo di controllo della caldaia dalla tua app Corvel, premi il pulsante qui sotto:",
  "heat-sage-closure.button": "Rimuovi il dispositivo Heat Sage",

  "heat-sage-full.usage.title": "Utilizzo",
  "heat-sage-full.event-log.title": "Registro eventi",
  "heat-sage-full.issue-resolved": "Problema risolto",
  "heat-sage-full.fault-name-issue-detected": "Problema rilevato: {name}",
  "heat-sage-full.fault-name-issue": "Problema: {name}",
  "heat-sage-full.tap-for-info": "Tocca per maggiori informazioni",
  "heat-sage-full.engineer-booked": "Tecnico prenotato",
  "heat-sage-full.get-started": "Inizia con HSG",
  "heat-sage-full.remind-me": "Ricordami come funziona",
  "heat-sage-full.system-check": "Controllo in corso",
  "heat-sage-full.system-check.text": "Ci vogliono circa 5 minuti",
  "heat-sage-full.event-log.empty": "Il controllo della caldaia non ha ancora trovato problemi.",
  "heat-sage-full.event-log.events": "{count, plural, one {# evento} other {# eventi}}",

  "heat-sage-full.fault.description": "Che cosa abbiamo notato",
  "heat-sage-full.fault.begin": "Risolvi il problema",
  "heat-sage-full.fault.contact": "Contattaci",
  "heat-sage-full.fault.book": "Prenota un tecnico",
  "heat-sage-full.fault.reschedule": "Cambia la visita",
  "heat-sage-full.fault.possible.open.heading": "Che cosa significa",
  "heat-sage-full.fault.possible.open.explanation":
    "La tua caldaia potrebbe avere questo problema: {name}. Spesso puoi risolverlo tu.",
  "heat-sage-full.fault.possible.open.heading2": "Che cosa fare ora",
  "heat-sage-full.fault.possible.open.action":
    "Rispondi ad alcune domande e ti mostriamo come. Bastano pochi minuti davanti alla caldaia.",
  "heat-sage-full.fault.possible.check.heading": "Stiamo controllando la tua caldaia",
  "heat-sage-full.fault.possible.check.explanation":
    "Ti sei occupato di questo problema: {name}. Stiamo guardando se è servito.",
  "heat-sage-full.fault.possible.check.heading2": "Che cosa fare ora",
  "heat-sage-full.fault.possible.check.action":
    "Dacci circa 5 minuti. Contattaci se nel frattempo la caldaia peggiora.",
  "heat-sage-full.fault.possible.booked.heading": "Un tecnico verrà da te",
  "heat-sage-full.fault.possible.booked.explanation":
    "Il tecnico controllerà se la tua caldaia ha questo problema: {name}. E lo risolverà.",
  "heat-sage-full.fault.possible.closed.heading": "Informazioni su questo evento",
  "heat-sage-full.fault.possible.closed.explanation":
    "Il controllo della caldaia ha segnalato questo problema: {name}.",
  "heat-sage-full.fault.possible.closed.heading2": "C'è ancora qualcosa che non va?",
  "heat-sage-full.fault.possible.closed.action":
    "Se la tua caldaia non funziona come deve, chiama un tecnico.",
  "heat-sage-full.fault.engineer.open.heading": "Che cosa significa",
  "heat-sage-full.fault.engineer.open.explanation":
    "La tua caldaia ha questo problema: {name}. Potrebbe non scaldare la casa o l'acqua.",
  "heat-sage-full.fault.engineer.open.heading2": "Che cosa fare ora",
  "heat-sage-full.fault.engineer.open.action":
    "Di solito serve un tecnico. Rispondi prima ad alcune domande, per escludere una causa semplice.",
  "heat-sage-full.fault.engineer.check.heading": "Stiamo controllando la tua caldaia",
  "heat-sage-full.fault.engineer.check.explanation":
    "Stiamo guardando se la tua caldaia ha ancora questo problema: {name}.",
  "heat-sage-full.fault.engineer.check.heading2": "Che cosa fare ora",
  "heat-sage-full.fault.engineer.check.action": "Dacci circa 5 minuti. Puoi già prenotare un tecnico adesso.",
  "heat-sage-full.fault.engineer.booked.heading": "Un tecnico verrà a risolverlo",
  "heat-sage-full.fault.engineer.booked.explanation":
    "Il tecnico sa di questo problema: {name}. Lascia libero l'accesso alla caldaia.",
  "heat-sage-full.fault.engineer.closed.heading": "Tutto fatto",
  "heat-sage-full.fault.engineer.closed.explanation":
    "La tua caldaia non ha più il problema ({name}) che abbiamo notato il {date}. Non devi fare nulla.",
  "heatsage.full.troubleshooting.book.zev.title": "Prenota la visita di un tecnico",
  "heatsage.full.troubleshooting.book.zev.body": "Puoi chiamarci al {phoneNumber}",
  "heatsage.full.troubleshooting.book.zev.call": "Chiama",
  "heatsage.full.troubleshooting.book.zev.write-body": "Puoi scriverci a {address}",
  "heatsage.full.troubleshooting.book.zev.write": "Invia un'email",

  "boiler-usage.time-scale.days.short": "G",
  "boiler-usage.time-scale.weeks.short": "S",
  "boiler-usage.time-scale.years.short": "A",
  "boiler-usage.time-scale.day": "Giorno",
  "boiler-usage.time-scale.week": "Settimana",
  "boiler-usage.time-scale.year": "Anno",
  "boiler-usage.measurement.combined": "Insieme",
  "boiler-usage.measurement.split": "Separati",
  "graphs.no-data.title": "Cronologia dell'utilizzo",
  "graphs.no-data.subtitle":
    "Quando avremo raccolto abbastanza dati, la cronologia del tuo utilizzo apparirà qui.",
  "boiler-usage.no-usage": "nessun utilizzo",
  "boiler-usage.no-data-available": "nessun dato disponibile",
  "boiler-usage.not-seeing-usage": "Non vedi l'uso dell'acqua?",
  "boiler-usage.not-seeing-usage-body":
    "Se hai un serbatoio per l'acqua calda, al momento non possiamo distinguere tra riscaldamento e acqua calda, ma ci stiamo lavorando. Il riscaldamento mostra l'insieme di riscaldamento e acqua calda.",
  "boiler-usage.legend.heating": "Riscaldamento",
  "boiler-usage.legend.hot-water": "Acqua calda",
  "heat-sage-full.usage.summary.total": "Totale",
  "heat-sage-full.usage.summary.avg-day": "Media al giorno",
  "heat-sage-full.usage.summary.avg-week": "Media a settimana",
  "heat-sage-full.usage.summary.avg-month": "Media al mese",
  "heat-sage-full.usage.summary.heating": "Riscaldamento",
  "heat-sage-full.usage.summary.hot-water": "Acqua calda",
  "heat-sage-full.usage.summary.today": "Oggi",
  "boiler-usage.previous-comparison.week.previous-comparison-down":
    "{percentage}% in meno della settimana scorsa",
  "boiler-usage.previous-comparison.year.previous-comparison-down": "{percentage}% in meno dell'anno scorso",
  "boiler-usage.previous-comparison.week.previous-comparison-up":
    "{percentage}% in più della settimana scorsa",
  "boiler-usage.previous-comparison.year.previous-comparison-up": "{percentage}% in più dell'anno scorso",
  "boiler-usage.previous-comparison.week.previous-comparison-similar":
    "Questa settimana è simile alla settimana scorsa",
  "boiler-usage.previous-comparison.year.previous-comparison-similar": "Quest'anno è simile all'anno scorso",
  "boiler-usage.previous-comparison.week.no-usage-trend": "Nessun utilizzo per tutta la settimana",
  "boiler-usage.previous-comparison.year.no-usage-trend": "Nessun utilizzo per tutto l'anno",

  "hsg-onboarding.title": "Conosci il controllo della tua caldaia",
  "hsg-onboarding.body": "Tre brevi passi e potremo occuparci insieme della tua caldaia.",
  "hsg-onboarding.how-it-works.title": "Come funziona",
  "hsg-onboarding.how-it-works.body":
    "Che cosa fa il controllo della caldaia, dove lo trovi nell'app e come ti avvisa.",
  "hsg-onboarding.intro.title": "Che cosa fa",
  "hsg-onboarding.intro.subtitle": "Qualcuno che tiene d'occhio la caldaia",
  "hsg-onboarding.control.title": "Nella tua app",
  "hsg-onboarding.control.subtitle": "Che cosa puoi vedere e dove",
  "hsg-onboarding.alerts.title": "Avvisi",
  "hsg-onboarding.alerts.subtitle": "Scegli come vuoi essere avvisato",
  "hsg-onboarding.do-it-later": "Lo faccio più tardi",
  "hsg-onboarding.intro1.title": "Tiene d'occhio la tua caldaia",
  "hsg-onboarding.intro1.body":
    "Il controllo segue la tua caldaia giorno e notte e si accorge quando qualcosa non va.",
  "hsg-onboarding.intro2.title": "Ti avvisa subito",
  "hsg-onboarding.intro2.body": "Ti diciamo appena la tua caldaia ha bisogno di attenzione, ovunque tu sia.",
  "hsg-onboarding.intro3.title": "Aiuta a risolvere i problemi",
  "hsg-onboarding.intro3.body": "Ti diciamo che cosa puoi fare da solo e mandiamo un tecnico quando serve.",
  "hsg-onboarding.control1.title": "Guarda come sta la tua caldaia",
  "hsg-onboarding.control1.body": "Il cerchio in alto è verde quando va tutto bene. Toccalo quando non lo è.",
  "hsg-onboarding.control2.title": "Guarda per quanto tempo è accesa",
  "hsg-onboarding.control2.body":
    "In Utilizzo trovi per quanto tempo la caldaia è stata accesa, per ogni giorno, settimana e anno.",
  "hsg-onboarding.control3.title": "Guarda che cosa è successo",
  "hsg-onboarding.control3.body":
    "Il registro eventi contiene tutti i problemi trovati dal controllo della caldaia.",
  "hsg-onboarding.saved.title": "Sappiamo come raggiungerti",
  "hsg-onboarding.saved.body": "Quando la tua caldaia ha bisogno di attenzione, ti avvisiamo in questi modi:",
};
