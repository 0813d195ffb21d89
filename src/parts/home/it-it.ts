export default {
  "home.loading": "Caricamento della tua casa…",
  "home.not-loaded": "Non siamo riusciti a raggiungere la tua casa",
  "home.try-again": "Riprova",
  "home.empty": "In questa casa non ci sono ancora dispositivi",
  "home.none": "Non hai ancora una casa",
  "home.add-home": "Aggiungi una nuova casa",
};
