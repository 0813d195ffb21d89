export default {
  "camera.settings.firmware.update.success-message": "Firmware di Corvel Optic aggiornato",
  "camera.settings.firmware.update.generic-error-title": "Aggiornamento non riuscito",
  "camera.settings.firmware.update.generic-error-message":
    "Non siamo riusciti a completare l'aggiornamento del firmware. Riprova.",
  "camera.settings.firmware.update.generic-cta": "Aggiorna ora",
};
