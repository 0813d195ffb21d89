export default {
  "install-zones.warning":
    "Abbiamo difficoltà a trovare le nuove zone di riscaldamento, ma continuiamo a provare.",
  "install-zones.end-hub-discovery-fail":
    "Non è stato possibile disattivare la ricerca di dispositivi del tuo hub",
  "install-zones.rename-fail": "Non è stato possibile rinominare i termostati.",
};
