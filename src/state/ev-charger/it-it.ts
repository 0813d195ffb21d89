export default {
  "ev-charger.error-schedule": "Impossibile salvare la programmazione della ricarica. Riprova.",
  "ev-charger.error-setting": "Impossibile salvare questa impostazione. Riprova.",
  "ev-charger.error-notifications":
    "Impossibile salvare come ricevi gli avvisi della stazione di ricarica. Riprova.",
  "ev-charger.error-efficiency": "Impossibile salvare il consumo della tua auto. Riprova.",
};
