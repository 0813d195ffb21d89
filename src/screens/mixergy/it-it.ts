export default {
  "mixergy-control.header": "Mixergy",
  "mixergy-control.cancel-boost": "Annulla il boost",
  "mixergy-control.water-level-boost.water-level": "Livello dell'acqua calda: {value}%",
  "mixergy-control.water-level-boost.boost-level": "Boost fino al {value}%",
  "mixergy-control.water-level-boost.scheduled-heating": "Riscaldamento programmato fino al {value}%",
  "mixergy-control.legend.min-temp": "Temp. minima {value}° C",
  "mixergy-control.legend.hot-temp": "Temp. calda {value}° C",
  "mixergy-control.slider": "Acqua calda da scaldare",
  "mixergy.offline.title": "Mixergy offline",
  "mixergy.offline.highlight":
    "Il tuo serbatoio ha perso la connessione, ma non preoccuparti: avrai comunque acqua calda e potrai regolarlo a mano con l'indicatore sul suo fianco.",
  "mixergy.offline.body":
    "\nIl serbatoio seguirà il programma impostato prima di andare offline. Se è mancata la corrente per un momento, l'acqua calda sarà mantenuta tra il 30% e il 100%.\n\nQui sotto trovi la guida di Mixergy e i contatti dell'assistenza Mixergy.\n",
  "mixergy.offline.user-guide": "Guida di Mixergy",
  "mixergy.offline.contact-support": "Contatta l'assistenza Mixergy",
  "mixergy.settings.mixergy": "Mixergy",
  "mixergy.settings.linked": "Collegato all'account Corvel",
  "mixergy.settings.mixergy-tank": "Serbatoio Mixergy",
};
