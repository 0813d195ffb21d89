export default {
  "active-plugs.upgrade-firmware": "Aggiorna il firmware",
  "active-plugs.upgrade-firmware-title": "L'aggiornamento riavvierà questa presa",
  "active-plugs.upgrade-firmware-body":
    "L'aggiornamento del firmware spegnerà per poco questa presa, e i dispositivi collegati resteranno senza corrente. Può durare fino a 20 minuti.",
  "active-plugs.update": "Aggiorna",
  "active-plugs.another-device-title": "Un altro dispositivo si sta aggiornando",
  "active-plugs.another-device-body":
    "Un altro dispositivo Corvel sta già aggiornando il firmware. Questo dispositivo può aggiornarsi solo dopo. Riprova più tardi.",
};
