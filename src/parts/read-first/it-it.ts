export default {
  "read-first.not-read": "Non siamo riusciti a leggere la tua scelta.",
  "read-first.try-again": "Riprova",
};
