export default {
  "home-profile-settings.title": "Profilo della casa",
  "home-profile-settings.contentTitle": "La tua casa",
  "home-profile-settings.contentDescription":
    "Con informazioni aggiornate possiamo offrirti previsioni e consigli migliori.",
  "home-profile-settings.typeOfHome": "Tipo di casa",
  "home-profile-settings.numberOfBedrooms": "Numero di camere da letto",
  "home-profile-settings.numberOfOccupants": "Numero di abitanti",
  "home-profile-settings.yearOfConstruction": "Anno di costruzione",
  "home-profile-settings.mainHeatingSource": "Riscaldamento principale",
  "home-profile-settings.hotWaterHeatSource": "Riscaldamento dell'acqua",
  "home-profile-settings.cookerType": "Tipo di cucina",
  "home-profile-settings.confirmButton": "Conferma",
  "home-profile-settings.not-read": "Al momento non possiamo mostrare il profilo della casa.",

  "home-profile-questionnaire.start": "Parlaci della tua casa",
  "home-profile-questionnaire.saving": "Salvataggio delle risposte…",
  "home-profile-questionnaire.failed": "Non è stato possibile salvare le risposte",
  "home-profile-questionnaire.failed-body": "Sono ancora qui. Riprova, o torna indietro per controllarle.",
  "home-profile-questionnaire.retry": "Riprova",
  "home-profile-questionnaire.back": "Torna indietro",
  "home-profile-questionnaire.complete": "Grazie",
  "home-profile-questionnaire.complete-body":
    "Il profilo della casa è completo. Puoi modificare ogni risposta quando qualcosa cambia.",
};
