/**
 * Maps the ids of the signal booster messages to Italian. The keys have two beginnings,
 * "install-signal-booster" for the introduction and "complete-signal-booster" for the choice of a
 * room, and each must match its message id exactly. Room names are missing on purpose, since they
 * are translated under the plug's ids: "Hallway" becomes "Ingresso" there. The blank line inside
 * the first content separates two paragraphs, as in English.
 */
export const signalBoosterTexts = {
  "install-signal-booster.get-started.title": "Un segnale forte in ogni stanza",
  "install-signal-booster.get-started.content":
    "Con il ripetitore di segnale Corvel tutti i tuoi prodotti Corvel si collegano all'hub, ovunque si trovino.\n\nSe hai più sensori, configurali uno alla volta.",
  "install-signal-booster.get-started.button": "Inizia",
  "install-signal-booster.learn-more.button": "Scopri di più",
  "install-signal-booster.placement-instructions.title": "Dove posizionarlo",
  "install-signal-booster.placement-instructions.content":
    "Posizionalo a metà strada tra l'hub Corvel e i prodotti Corvel che hanno problemi di connessione.",
  "install-signal-booster.placement-instructions.next": "Avanti",
  "install-signal-booster.power-on.title": "Collega il ripetitore alla corrente e accendilo",
  "install-signal-booster.power-on.content":
    "Una volta collegato, la luce LED sulla parte anteriore inizierà a lampeggiare in ambra. Controlla che l'interruttore della presa a muro sia acceso.",
  "install-signal-booster.power-on.button": "La luce ambra lampeggia",
  "complete-signal-booster.select-location.title": "Quale posto hai scelto per il ripetitore di segnale?",
  "complete-signal-booster.select-location.content": "Diventerà il nome del dispositivo.",
  "complete-signal-booster.select-location.other": "Altro",
};
