export default {
  "start-failure.text": "Impossibile avviare Corvel.",
  "start-failure.try-again": "Riprova",
};
