export default {
  "burn-durations.month": "Mese",
  "burn-durations.week": "Settimana",
  "burn-durations.day": "Giorno",
  "burn-durations.week-number": "Settimana {number}",
  "burn-durations.duration": "{hours} h {minutes} min",
  "burn-durations.installed": "Il controllo è stato montato",
  "burn-durations.incomplete": "{duration} o più",
  "burn-durations.since-service": "Dall'ultima manutenzione",
};
