export default {
  "tip.feedback.title.plural": "Questi consigli ti sono stati utili?",
  "tip.feedback.title.singular": "Questo consiglio ti è stato utile?",
  "tip.feedback.toast": "Grazie per il tuo parere",
  "tip.feedback.yes-button": "Pulsante Sì",
  "tip.feedback.no-button": "Pulsante No",

  "saving-tips.how-to-save": "Come risparmiare sul riscaldamento",
  "saving-tips.how-to-save-body":
    "Piccoli cambiamenti nel modo di scaldare la casa possono fare una grande differenza su quanto spendi.",
  "saving-tips.title": "I miei consigli per risparmiare",
  "saving-tips.schedule.title": "Riscalda secondo un programma",
  "saving-tips.schedule.body":
    "Tieni calda la casa solo quando c'è qualcuno a goderselo. **Vai al tuo programma** e togli le ore di cui non hai bisogno.",
  "saving-tips.comfort.title": "Trova il tuo comfort",
  "saving-tips.comfort.body":
    "La maggior parte delle persone sta bene tra 18 e 21 gradi. Abbassa il riscaldamento di un grado per una settimana e vedi se te ne accorgi.",
  "saving-tips.sleep.title": "Dormi al fresco",
  "saving-tips.sleep.body":
    "Sotto un piumone caldo il riscaldamento serve a poco. Lascialo scendere mezz'ora prima di andare a letto.",
  "saving-tips.empty.title": "Non scaldare una casa vuota",
  "saving-tips.empty.body":
    "**Attiva la posizione** e ti avviseremo se hai lasciato acceso il riscaldamento, così puoi abbassarlo mentre sei in viaggio.",
  "saving-tips.valve.title": "Riscalda stanza per stanza",
  "saving-tips.valve.body":
    "Con le valvole termostatiche ogni stanza ha il suo programma e nessuna viene scaldata per niente. **Vedi le valvole**",
};
