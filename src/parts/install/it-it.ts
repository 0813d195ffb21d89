export default {
  "install-hub.a11y.hub-id": "ID hub",
  "install-hub.a11y.hub-id-hint": "Tre lettere o cifre, poi tre cifre",
  "device-type.bulb": "{amount, plural, one {Luce} other {Luci}}",
  "device-type.tuneable-light":
    "{amount, plural, one {Luce bianca da fredda a calda} other {Luci bianche da fredde a calde}}",
  "device-type.colour-light": "{amount, plural, one {Luce colorata} other {Luci colorate}}",
  "device-type.candle": "{amount, plural, one {Lampadina a candela} other {Lampadine a candela}}",
  "device-type.spotlight": "{amount, plural, one {Faretto} other {Faretti}}",
  "device-type.hue-light": "{amount, plural, one {Luce Hue} other {Luci Hue}}",
  "device-type.plug": "{amount, plural, one {Presa} other {Prese}}",
  "device-type.signal-booster": "{amount, plural, one {Ripetitore di segnale} other {Ripetitori di segnale}}",
  "device-type.contact-sensor":
    "{amount, plural, one {Sensore per porte e finestre} other {Sensori per porte e finestre}}",
  "device-type.motion-sensor": "{amount, plural, one {Sensore di movimento} other {Sensori di movimento}}",
  "device-type.siren": "{amount, plural, one {Sirena} other {Sirene}}",
  "device-type.keypad": "{amount, plural, one {Tastierino} other {Tastierini}}",
  "device-type.button": "{amount, plural, one {Pulsante} other {Pulsanti}}",
  "device-type.thermostat": "{amount, plural, one {Termostato} other {Termostati}}",
  "device-type.receiver": "{amount, plural, one {Ricevitore} other {Ricevitori}}",
  "device-type.valve": "{amount, plural, one {Valvola termostatica} other {Valvole termostatiche}}",
  "device-type.hub": "{amount, plural, one {Hub} other {Hub}}",
  "install-devices.discovery.title": "Ricerca dei dispositivi",
  "install-devices.discovery.content":
    "Accendi il nuovo dispositivo e tienilo vicino all'hub. Può volerci un minuto prima che compaia qui.",
  "install-devices.discovery.finished-title": "La ricerca è terminata",
  "install-devices.discovery.finished-content":
    "Continua con ciò che è stato trovato, oppure cerca di nuovo se manca qualcosa.",
  "install-devices.discovery.nothing-content": "Non abbiamo trovato nuovi dispositivi.",
  "install-devices.discovery.continue": "Continua",
  "install-devices.discovery.search-again": "Cerca di nuovo",
  "install-devices.discovery.help": "Aiutami a trovarlo",
};
