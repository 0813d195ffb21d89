export default {
  "user.pins.not-matching": "I nuovi PIN non coincidono. Controlla e riprova.",
  "user.pins.wish-dropped": "Ciò che hai chiesto fuori dall'app non è stato fatto. Riprova.",
  "user.pins.alarm-to-home": "Lo sblocco mette anche l'allarme in modalità In casa.",
  "user.pins.stop-alarm": "Lo sblocco ferma anche l'allarme.",
  "user.pins.quick-action": "Lo sblocco avvia anche un'azione rapida.",
  "user.pin-changed": "Il tuo PIN è stato cambiato",
  "user.pin-not-changed": "Il tuo PIN non è stato cambiato. Riprova.",
  "user.pin-error": "Troppi tentativi errati, accedi di nuovo",
};
