export default {
  "install-devices.alerts.start-hub-discovery-fail":
    "Non è stato possibile avviare la ricerca di dispositivi del tuo hub",
  "install-devices.alerts.end-hub-discovery-fail":
    "Non è stato possibile disattivare la ricerca di dispositivi del tuo hub",
  "install-devices.alerts.warning":
    "Abbiamo difficoltà a trovare i nuovi dispositivi, ma continuiamo a provare",
};
