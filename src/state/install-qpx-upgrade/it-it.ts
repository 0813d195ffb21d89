export default {
  "install-qpx-upgrade.error": "Il termostato non è stato sostituito in tempo. Riprova.",
  "install-qpx-upgrade.schedule-error":
    "Non è stato possibile copiare il programma sul nuovo termostato. Impostalo di nuovo.",
};
