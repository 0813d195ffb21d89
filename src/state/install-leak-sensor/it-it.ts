export default {
  "install-leak-sensor.permissions-prompt":
    "Per trovare la rete Wi-Fi giusta per il sensore di perdite, l'app ha bisogno dell'autorizzazione per la posizione. I telefoni Android funzionano così: non guardiamo dove ti trovi.",
  "install-leak-sensor.permissions-prompt.ok": "OK",
};
