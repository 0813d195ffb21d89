/**
 * Gives the Italian texts of the beta labs screen, keyed by message id. The keys equal the ids
 * declared in messages.ts, so an id that is renamed there has to be renamed here too.
 */
export default {
  "beta-labs.header.body":
    "Questo è il Beta Lab di Corvel, dove puoi provare in anteprima le funzioni della nostra app. Scopri per primo le novità sperimentali e aiutaci a migliorare l'esperienza per tutti.",
  "beta-labs.header.note":
    "Nota: queste funzioni sono tutte in fase beta, quindi potrebbero non funzionare ancora alla perfezione! Puoi disattivarle quando vuoi e ci farebbe piacere ricevere il tuo parere.",
  "beta-labs.header.list-title": "Ultime funzioni beta",
  "beta-labs.dashboard.title": "Nuova schermata iniziale",
  "beta-labs.dashboard.description":
    "Abbiamo lavorato a una nuova schermata iniziale che mostra i tuoi dispositivi e le informazioni utili in modo fresco e intuitivo!",
};
