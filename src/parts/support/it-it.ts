export default {
  "device-offline.title": "Offline",
  "device-offline.introduction":
    "Non riusciamo a raggiungere questo dispositivo. Di solito aiutano questi passi:",
  "device-offline.check-power":
    "Controlla che il dispositivo sia alimentato o che la batteria non sia scarica.",
  "device-offline.check-distance": "Avvicinalo all'hub. Muri spessi e metallo indeboliscono il segnale.",
  "device-offline.restart": "Spegnilo, aspetta un momento e riaccendilo.",
  "device-offline.refresh": "Trascina questa pagina verso il basso per cercarlo di nuovo.",
  "device-offline.hub-introduction":
    "Il tuo hub è offline, e con lui tutto ciò che controlla. Di solito aiutano questi passi:",
  "device-offline.check-hub-power": "Controlla che l'hub sia collegato alla presa e che la spia sia accesa.",
  "device-offline.check-router":
    "Controlla che la connessione a Internet funzioni e che l'hub sia collegato al router.",
  "manage-device.call": "Chiama",
  "manage-device.email": "E-mail",
  "keepward.install-tavik2.call-us-modal.title": "Chiamaci",
  "keepward.install-tavik2.call-us.help-text":
    "Contatta la nostra assistenza tecnica: ti aiuterà ad andare avanti.",
  "keepward.install-tavik2.call-us.call-us": "Chiamaci",
  "keepward.install-tavik2.call-us.not-now": "Non ora",
  "live-chat.out-of-hours": "Fuori orario",
  "live-chat.out-of-hours-message":
    "Al momento siamo chiusi. Riprova durante gli orari di apertura: {workingTime}",
};
