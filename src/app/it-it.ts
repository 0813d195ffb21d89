export default {
  "start-failure.starting": "Corvel si sta avviando",
  "start-failure.text": "Impossibile avviare Corvel.",
  "start-failure.try-again": "Riprova",
};
