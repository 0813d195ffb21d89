/**
 * Gives the Italian texts for the valve pages, by the ids that messages.ts declares. The keys here
 * are plain strings, so an id that is renamed there has to be renamed here as well. Placeholders
 * such as {orientation} must keep their exact names, because the value is filled in by name; only
 * the words around them are translated.
 */
export default {
  "trv-orientation.description":
    "La valvola termostatica deve sapere com'è montata per misurare bene la temperatura. Scegli l'immagine che somiglia al tuo radiatore.",
  "trv-orientation.vertical": "Verticale",
  "trv-orientation.horizontal": "Orizzontale",
  "trv-orientation.button-hint": "Tocca due volte se la valvola termostatica è montata così: {orientation}",
  "trv.about-calibration.title": "La calibrazione",
  "trv.about-calibration.picture":
    "Il piccolo perno di metallo che sporge dove la valvola si avvita al radiatore",
  "trv.about-calibration.paragraph1":
    "Una valvola termostatica preme su un piccolo perno per far entrare meno acqua calda nel radiatore, e lo rilascia per farne entrare di più.",
  "trv.about-calibration.paragraph2":
    "Non ci sono due perni uguali. Durante la calibrazione la valvola termostatica impara esattamente quanto premere sul tuo, così la stanza si scalda senza sprechi.",
  "trv.about-calibration.paragraph3":
    "Il radiatore viene spento per un'ora perché si raffreddi. Poi il calore aumenta lentamente finché la valvola ha trovato il punto giusto. In tutto possono volerci fino a quattro ore.",
  "trv.about-calibration.paragraph4":
    "Lascia acceso il riscaldamento finché la calibrazione non è finita. Non serve tenere aperta l'app: ti avviseremo qui.",
};
