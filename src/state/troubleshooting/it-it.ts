export default {
  "troubleshooting.a11y.redo-label": "Cambia la risposta",
  "troubleshooting.a11y.redo-hint": "Tocca due volte per rispondere di nuovo a questa domanda",
  "troubleshooting.a11y.select-option-hint": "Tocca due volte per dare questa risposta",
  "troubleshooting.progress-bar-label": "Attendi un momento",
  "troubleshooting.inactivity-threshold":
    "Non ti sentiamo da un po' e dopo {minutes} minuti senza risposta terminiamo qui. Vuoi andare avanti?",
  "troubleshooting.yes": "Sì",
  "troubleshooting.no": "No",
};
