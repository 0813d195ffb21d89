export default {
  "water-usage-insights-modal.new-feature": "Nuova funzione",
  "water-usage-insights-modal.title": "Analisi del consumo d'acqua",
  "water-usage-insights-modal.subtitle":
    "Tieni sotto controllo il consumo d'acqua e scopri come usarne meno (e risparmiare) con la nuova funzione di monitoraggio.",
  "water-usage-insights-modal.view": "Vedi il consumo d'acqua",
};
