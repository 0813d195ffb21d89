export default {
  "camera.download.completed": "La registrazione è tra i tuoi download.",
  "camera.download.unable-to-load-resource": "Non siamo riusciti a scaricare questa registrazione. Riprova.",
  "camera.download.concurrent-limit": "Attendi la fine dell'altro download.",
  "camera.download.photos-denied":
    "Per conservare le registrazioni sul telefono, consenti a Corvel di usare le foto nelle impostazioni del telefono.",
};
