/**
 * Gives the Italian texts of the channel status screen, keyed by the ids in messages.ts.
 */
export default {
  "lqc.lqc-loading": "Caricamento...",
  "lqc.lqc-loading-error": "Caricamento non riuscito!",
  "lqc.lqc-nodes-error": "Non è stato possibile caricare i tuoi nodi!",
  "lqc.lqc-connecting": "Connessione all'hub",
  "lqc.lqc-connected": "Tutto connesso e pronto!",
  "lqc.lqc-loading-nodes": "Caricamento dei nodi",
};
