/**
 * Gives the Italian texts for a bulb's set-up, as a flat table from message id to wording. The ids
 * are those in `messages.ts` next to it and must match letter for letter:
 * `install-bulb.power-on.button` is "It's fitted" there and "È montata" here. This is a plain
 * object, so the compiler doesn't notice a misspelt or forgotten id in it. The `\n\n` splits the
 * opening text into two paragraphs, as in the English one.
 */
export const bulbTexts = {
  "install-bulb.get-started.title": "La luce come piace a te",
  "install-bulb.get-started.content":
    "Personalizza la luce di ogni stanza e imposta dei programmi per accenderla e spegnerla automaticamente.\n\nSe hai più lampadine, configurale una alla volta. ",
  "install-bulb.get-started.button": "Inizia",
  "install-bulb.get-started.learn-more": "Scopri di più",
  "install-bulb.placement-instructions.title": "Dove posizionarla",
  "install-bulb.placement-instructions.content":
    "Se vuoi scoraggiare i malintenzionati, metti le luci nelle stanze in modo che sembri che tu sia a casa.",
  "install-bulb.placement-instructions.next": "Avanti",
  "install-bulb.power-on.title": "Montaggio e accensione",
  "install-bulb.power-on.content":
    "Assicurati che la luce sia spenta, togli la vecchia lampadina e monta la lampadina Corvel. Poi riaccendi la corrente.",
  "install-bulb.power-on.button": "È montata",
  "complete-bulb-install.select-location.title": "Quale posto hai scelto per la lampadina?",
  "complete-bulb-install.select-location.other": "Altro",
  "complete-bulb-install.other-location.title": "Posto",
  "complete-bulb-install.other-location.next": "Avanti",
  "complete-bulb-install.select-location-type.title": "Scegli il tipo di luce",
  "complete-bulb-install.select-location-type.spotlights": "Faretti",
  "complete-bulb-install.other-location-type.title": "Quale posto hai scelto per la lampadina?",
};
