export default {
  "heating-cost-tracker.adjust-budget": "Modifica il budget",
  "heating-cost-tracker.a11y-adjust-budget-hint":
    "Tocca due volte per scegliere un altro budget per questo mese",
  "heating-cost-tracker.a11y-heating-target":
    "Hai speso {currency}{value} di un budget di {currency}{budget}. {status}. {hint}",
  "heating-cost-tracker.a11y-heating-target-hint": "Tocca due volte per modificare il budget",
  "heating-cost-tracker.budget-current": "{value}",
  "heating-cost-tracker.budget-total": "di {currency}{value}",
  "heating-cost-tracker.status.no-figures": "Ancora nessun dato",
  "heating-cost-tracker.status.over-budget": "{currency}{amount} oltre il budget",
  "heating-cost-tracker.status.may-go-over-budget": "Potresti superare il budget",
  "heating-cost-tracker.status.on-track": "Tutto in linea",
  "heating-cost-tracker.status.within-budget": "Entro il budget",
  "heating-cost-tracker.not-loaded": "Al momento non possiamo mostrarti quanto costa il riscaldamento.",
  "heating-cost-tracker.no-tariff":
    "Dicci la tua tariffa del gas e ti mostreremo quanto costa il riscaldamento.",
  "heating-cost-tracker.add-tariff": "Aggiungi la tariffa del gas",

  "time-carousel.days-left": "{days, plural, one {{days} giorno rimasto} other {{days} giorni rimasti}}",
  "time-carousel.not-started-yet": "Non ancora iniziato",
  "time-carousel.a11y-month-header": "Obiettivo del riscaldamento",
  "time-carousel.a11y-month-header-hint":
    "{days, plural, one {Questo mese resta {days} giorno} other {Questo mese restano {days} giorni}}",

  "heating-cost-track.savings-summary-card.savings-target": "Il tuo obiettivo di risparmio",
  "heating-cost-track.savings-summary-card.tap-adjust": "Tocca per modificare",
  "heating-cost-track.savings-summary-card.savings-so-far": "Risparmi finora",
  "heating-cost-track.savings-summary-card.savings-since": "da {month}",
  "heating-cost-track.savings-summary-card.months-target":
    "{months, plural, one {obiettivo di {months} mese} other {obiettivo di {months} mesi}}",
  "heating-cost-track.savings-summary-card.months-target-achieved":
    "{months, plural, one {obiettivo di {months} mese raggiunto} other {obiettivo di {months} mesi raggiunto}}",
  "heating-cost-track.savings-summary-card.subtitle": "in {numberOfMonths} mesi",
  "heating-cost-track.savings-summary-card.a11y-message":
    "Risparmi di quest'anno. Da {since} hai risparmiato {currency}{savings}, su un obiettivo di {currency}{savingsTarget}. Tocca due volte per scoprire come risparmiare di più.",

  "hct.year-summary.title": "Spesa e budget del riscaldamento",
  "hct.year-summary.loading-data": "Caricamento dei dati...",
  "hct.year-summary.total-spend": "Spesa totale",
  "hct.year-summary.total-budget": "Budget totale",
  "hct.year-summary.avg-month": "Media al mese",
  "hct.year-summary.legend-budget": "Budget",
  "hct.year-summary.legend-spend": "Spesa",
  "hct.year-summary.legend-overspend": "Oltre il budget",
  "hct.year-summary.a11y-year-summary-headline":
    "Altri dettagli sull'andamento dell'anno rispetto al budget. Hai speso in tutto £{total} per il riscaldamento {year}, in media £{avg} al mese.",
  "hct.year-summary.a11y-year-summary-headline-total":
    "Altri dettagli sull'andamento dell'anno rispetto al budget. Hai speso in tutto £{total} per il riscaldamento {year}.",
  "hct.year-summary.a11y-year-summary-headline-future": "Budget totale di £{total}, in media £{avg} al mese.",
  "hct.year-summary.a11y-year-summary-this-year": "quest'anno",
  "hct.year-summary.a11y-year-summary-year": "nel {year}",
  "hct.year-summary.a11y-year-summary-chart-placeholder": "{placeholder}.",
  "hct.year-summary.a11y-year-summary-chart":
    "{date}: budget £{budget}, spesa effettiva {soFar}, £{actual}, ",
  "hct.year-summary.a11y-year-summary-chart-no-actual": "{date}: budget £{budget}, ",
  "hct.year-summary.a11y-year-summary-chart-so-far": "finora",

  "heating-cost-track.spend-breakdown.title": "Il riscaldamento in breve",
  "heating-cost-track.spend-breakdown.total-hours": "Ore totali di riscaldamento",
  "heating-cost-track.spend-breakdown.all-zones": "Tutte le zone sommate",
  "heating-cost-track.spend-breakdown.heating-hours-of-zone": "{zone}: acceso per",
  "heating-cost-track.spend-breakdown.hours-used": "Hai usato",
  "heating-cost-track.spend-breakdown.cost": "Costo",
  "heating-cost-track.spend-breakdown.average-outside": "Temperatura esterna media",
  "heating-cost-track.spend-breakdown.heating-hours": "Acceso per",
  "heating-cost-track.spend-breakdown.day-with-temperatures": "{day}, min {low}, max {high}",
  "heating-cost-track.spend-breakdown.coldest-day": "Giorno più freddo: {title}",
  "heating-cost-track.spend-breakdown.warmest-day": "Giorno più caldo: {title}",

  "heating-cost-tracker.cold-weather": "Freddo",
  "heating-cost-tracker.cold-weather-body":
    "Questo mese fa più freddo del solito, quindi il riscaldamento può costare {currencySymbol}{difference} più del tuo budget.",
  "heating-cost-tracker.feedback.title": "Te lo aspettavi?",
  "heating-cost-tracker.feedback.yes": "Sì",
  "heating-cost-tracker.feedback.no": "No",
  "heating-cost-tracker.feedback.toast": "Grazie per il tuo parere",
  "hct-insights.reduce-temperature.text": "Abbassa la temperatura",
  "hct-insights.reduce-temperature.subtext":
    "Abbiamo notato che imposti spesso una temperatura superiore a 22 gradi, che…",
  "hct-insights.set-schedule-text.text": "Imposta un programma",
  "hct-insights.set-schedule.subtext":
    "Abbiamo notato che di solito non imposti un programma per il riscaldamento…",

  "hct.heating-history-card.title": "Cronologia del riscaldamento",
  "hct.heating-history-card.text":
    "Guarda la spesa per il riscaldamento in dettaglio nella cronologia del riscaldamento",
  "hct.heating-history-card.a11y-label": "Vai alla cronologia del riscaldamento",
  "hct.heating-history-card.a11y-hint": "Tocca due volte per confrontarla con l'uso del riscaldamento",

  "heating-cost-track.carbon-savings-card.description":
    "Risparmiare denaro significa risparmiare anche emissioni di carbonio. Scopri di più...",
  "heating-cost-track.carbon-savings-card.co2-saved": "CO2 risparmiata",
  "heating-cost-track.update-tariff.title": "Devi aggiornare i dati della tariffa?",
  "heating-cost-track.update-tariff.description":
    "Tocca Controlla ora per confermare che abbiamo i dati giusti della tua tariffa del gas. Se sono cambiati, aggiornali: ricalcoleremo la previsione e il budget.",
  "heating-cost-track.update-tariff.dismiss-btn": "Ignora",
  "heating-cost-track.update-tariff.check-now-btn": "Controlla ora",
  "schedule-assist.card.not-started.title": "Schedule Assist (Beta)",
  "schedule-assist.card.not-started.body":
    "Ti consiglieremo piccole modifiche al programma attuale, o ti aiuteremo a crearne uno nuovo, per risparmiare sul riscaldamento",
};
