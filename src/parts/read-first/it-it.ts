export default {
  "read-first.not-read": "Non siamo riusciti a leggere la tua scelta.",
  "read-first.figures-not-read": "Impossibile leggere questi dati.",
  "read-first.offline": "Il telefono non è connesso a Internet.",
  "read-first.later": "Riprova tra qualche minuto.",
  "read-first.try-again": "Riprova",
};
