export default {
  "service-outage-alert.error": "Ops, qualcosa è andato storto.",
  "service-timeout.error":
    "Abbiamo problemi di sincronizzazione. Controlla la connessione o riprova più tardi.",
};
