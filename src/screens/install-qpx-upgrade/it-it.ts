/**
 * Italian texts for the pages that replace a thermostat, keyed by the message ids that the
 * journey's messages.ts defines. Each id there has its entry here, and the two must stay letter
 * for letter the same, since the id is the only link between them. The placeholder {zone} has to
 * remain as it is in the translated sentences, because the pages pass the zone's name under
 * exactly that key.
 */
export default {
  "install-qpx-upgrade.overview.title": "Sostituisci un termostato",
  "install-qpx-upgrade.overview.text-1":
    "Un nuovo termostato prende il posto di quello vecchio. Il ricevitore resta dov'è.",
  "install-qpx-upgrade.overview.text-2":
    "La zona conserva il nome, il programma e il suo posto nella dashboard.",
  "install-qpx-upgrade.overview.label-1": "Prepara il nuovo termostato",
  "install-qpx-upgrade.overview.instruction-1": "Inserisci le batterie e tienilo vicino all'hub.",
  "install-qpx-upgrade.overview.label-2": "Lascia quello vecchio alla parete",
  "install-qpx-upgrade.overview.instruction-2": "Potrai toglierlo quando il nuovo funziona.",
  "install-qpx-upgrade.overview.button": "Avvia la ricerca",
  "install-qpx-upgrade.overview.unfinished":
    "La sostituzione del termostato di {zone} è stata interrotta. Continua per completarla.",
  "install-qpx-upgrade.overview.resume": "Continua",
  "install-qpx-upgrade.searching": "Ricerca del nuovo termostato. Possono volerci alcuni minuti.",
  "install-qpx-upgrade.replace.title": "Abbiamo trovato il tuo nuovo termostato",
  "install-qpx-upgrade.replace.choice": "Scegli il termostato di cui prende il posto.",
  "install-qpx-upgrade.replace.text": "Il vecchio termostato di {zone} sarà rimosso dalla tua casa.",
  "install-qpx-upgrade.replace.button": "Sostituisci",
  "install-qpx-upgrade.upgrading":
    "Sostituzione del termostato in corso. Tieni aperta l'app, ci vogliono fino a cinque minuti.",
  "install-qpx-upgrade.failure.title": "Non è stato possibile sostituire il termostato",
};
