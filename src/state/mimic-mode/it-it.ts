export default {
  "mimic-mode.stop-failed": "Non è stato possibile interrompere la simulazione di presenza. Riprova.",
};
