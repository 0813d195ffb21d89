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
};
