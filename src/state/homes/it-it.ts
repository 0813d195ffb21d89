export default {
  "homes.name-change-error": "Non è stato possibile cambiare il nome della casa",
  "homes.not-added": "Non è stato possibile aggiungere la nuova casa",
  "homes.not-empty":
    "Come proprietario puoi lasciare solo una casa in cui non ci sono dispositivi né altre persone.",
  "homes.access-ended": "Non hai più accesso a {name}.",
  "pictures.upload-error": "Spiacenti, il caricamento non è riuscito. Aspetta un momento e riprova.",
};
