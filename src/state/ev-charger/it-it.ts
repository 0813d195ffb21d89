export default {
  "ev-charger.error-schedule": "Impossibile salvare la programmazione della ricarica. Riprova.",
  "ev-charger.error-half-schedule":
    "È stata salvata solo una parte della programmazione della ricarica. Sceglila di nuovo.",
  "ev-charger.error-setting": "Impossibile salvare questa impostazione. Riprova.",
  "ev-charger.error-notifications":
    "Impossibile salvare come ricevi gli avvisi della stazione di ricarica. Riprova.",
  "ev-charger.error-efficiency": "Impossibile salvare il consumo della tua auto. Riprova.",
};
