export default {
  "general.try-again": "Spiacenti, qualcosa non va. Aggiorna e riprova.",
  "manage-details.invalid-entry": "Il dato inserito non è valido o esiste già.",
  "manage-details.verify.error": "Qualcosa è andato storto",
};
