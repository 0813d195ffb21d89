export default {
  "user.pins.not-matching": "I nuovi PIN non coincidono. Controlla e riprova.",
  "user.pins.wish-dropped": "Ciò che hai chiesto fuori dall'app non è stato fatto. Riprova.",
  "user.pin-changed": "Il tuo PIN è stato cambiato",
  "user.pin-not-changed": "Il tuo PIN non è stato cambiato. Riprova.",
  "user.pin-error": "Troppi tentativi errati, accedi di nuovo",
};
