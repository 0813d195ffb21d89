export default {
  "install-camera.location-permission.title": "Autorizzazione negata",
  "install-camera.location-permission.content":
    "Senza l'autorizzazione alla posizione l'app non può configurare correttamente alcuni prodotti e funzioni Corvel. Vuoi davvero negare questa autorizzazione?",
  "install-camera.location-permission.buttonEnable": "Consenti",
  "install-camera.location-permission.buttonDeny": "Nega",
};
