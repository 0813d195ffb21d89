export default {
  "devices.error": "Non è stato possibile leggere i tuoi dispositivi.",
  "device.name-changed": "Nome del dispositivo cambiato",
  "device.name-change-error": "Spiacenti, non è stato possibile cambiare il nome del dispositivo.",
  "device.removed": "Dispositivo rimosso",
  "device.remove-error": "Non è stato possibile rimuovere il dispositivo. Riprova.",
  "device.hub-rebooting": "Il tuo hub si sta riavviando. Tornerà tra qualche minuto.",
  "devices.hub-offline-error":
    "Spiacenti, il tuo hub non comunica con noi e risulta offline: controlla la connessione. <a>Serve aiuto?</a>",
  "devices.hub-offline-error-na":
    "Spiacenti, il tuo hub non comunica con noi e risulta offline: controlla la connessione. <a>Serve aiuto?</a>",
  "devices.needHelp": "Serve aiuto?",
  "devices.zone-rename-error": "Spiacenti, il tuo dispositivo non comunica con noi: controlla la connessione",
};
