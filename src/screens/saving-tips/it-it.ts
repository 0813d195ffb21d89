export default {
  "heating-history.set-schedule-tips.title": "Imposta un programma",
  "heating-history.set-schedule-tips.body-text":
    "Abbiamo notato che di solito non imposti un programma per il riscaldamento. È semplice e ti assicura di scaldare la casa solo quando ne hai davvero bisogno.\n\nCon un programma potresti ridurre le ore di riscaldamento e spendere meno. Tocca qui sotto per iniziare.",
  "heating-history.set-schedule-tips.no-button": "Pulsante No",
  "heating-history.set-schedule-tips.set-schedule": "Imposta programma",

  "heating-history.reduce-temp-tips.title": "Abbassa la temperatura desiderata",
  "heating-history.reduce-temp-tips.body-text":
    "Abbiamo notato che imposti spesso la temperatura sopra i 22 gradi, e questo incide molto su quanto spendi per il riscaldamento.\n\nPerché non provi ad abbassarla di un grado e vedere se stai ancora bene? Potresti risparmiare circa £60 all'anno, secondo l'**Energy Savings Trust**.",
  "heating-history.reduce-temp-tips.no-button": "Pulsante No",
  "heating-history.reduce-temp-tips.adjust-schedule": "Modifica programma",
};
