export default {
  "water-usage-insights-modal.new-feature": "Nuova funzione",
  "water-usage-insights-modal.title": "Analisi del consumo d'acqua",
  "water-usage-insights-modal.subtitle":
    "Tieni sotto controllo il consumo d'acqua e scopri come usarne meno (e risparmiare) con la nuova funzione di monitoraggio.",
  "water-usage-insights-modal.view": "Vedi il consumo d'acqua",
  "leak-sensor.duration.minutes": "{count, plural, one {# minuto} other {# minuti}}",
  "leak-sensor.duration.hours": "{count, plural, one {# ora} other {# ore}}",
  "leak-sensor.duration.high": "Flusso costante più lungo",
  "leak-sensor.duration.low": "Gocciolamento costante più lungo",
  "leak-sensor.high-modal.title": "Che cos'è un flusso costante?",
  "leak-sensor.high-modal.content":
    "L'acqua scorre senza interruzione, come da un tubo rotto o da un rubinetto lasciato aperto. Una lunga doccia, un bagno o un'innaffiatura del giardino sono uguali per il sensore. Scegli un tempo più lungo di quello per cui di solito lasciate scorrere l'acqua, così ti avvisiamo solo di ciò che è insolito.",
  "leak-sensor.low-modal.title": "Che cos'è un gocciolamento costante?",
  "leak-sensor.low-modal.content":
    "Un po' d'acqua scorre di continuo, come da un rubinetto che gocciola, da uno sciacquone che non si chiude o da una piccola perdita. Raramente fa danni subito, ma spreca acqua e con le settimane può rovinare la casa. Scegli per quanto può durare prima che ti avvisiamo.",
};
