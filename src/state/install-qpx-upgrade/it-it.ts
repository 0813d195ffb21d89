export default {
  "install-qpx-upgrade.error": "Il termostato non è stato sostituito in tempo. Riprova.",
  "install-qpx-upgrade.schedule-error":
    "Non è stato possibile copiare il programma sul nuovo termostato. Impostalo di nuovo.",
  "install-qpx-upgrade.name-error":
    "Il nuovo termostato non ha preso il nome del vecchio. Dagli di nuovo un nome.",
  "install-qpx-upgrade.unfinished-alert":
    "Il termostato di {zone} è sostituito solo a metà. Finché non hai finito, la zona riscalda senza programma.",
  "install-qpx-upgrade.unfinished-alert-unnamed":
    "Il termostato è sostituito solo a metà. Finché non hai finito, la sua zona riscalda senza programma.",
  "install-qpx-upgrade.finish": "Finisci ora",
};
