/**
 * Italian texts for the pages of the hub replacement, stored flat under the message ids that
 * messages.ts declares, where the English defaults are. An id has to be spelled the same in both
 * files, since it is all that ties a translation to its message. The placeholder {supportHours}
 * must stay untranslated, because the page for a failed move fills it in by that name. An id's
 * last word is no guide to the text: transferring-hub-complete.button-contact is “Fine”, on the
 * button that ends the journey. The six characters named for the hub ID have to agree with the
 * length that the entry page demands.
 */
export default {
  "install-tavik1-to-tavik2.get-started.title": "Sostituzione dell'hub",
  "install-tavik1-to-tavik2.get-started.content-one": "Stai passando al nostro hub avanzato con cavo.",
  "install-tavik1-to-tavik2.get-started.warning-text":
    "Durante la sostituzione lascia entrambi gli hub accesi e connessi a Internet.",
  "install-tavik1-to-tavik2.get-started.button-start": "Inizia",
  "install-tavik1-to-tavik2.power.subtitle": "Passo 1. Alimentazione",
  "install-tavik1-to-tavik2.power.title": "Collega il nuovo hub",
  "install-tavik1-to-tavik2.power.content-one":
    "Collega il nuovo hub alla corrente, poi al router con il cavo fornito.",
  "install-tavik1-to-tavik2.power.content-two":
    "Metti l'hub in uno spazio aperto, non in un armadio o sopra il router.",
  "install-tavik1-to-tavik2.power.button-done": "Fatto",
  "install-tavik1-to-tavik2.enter-hub-id.subtitle": "Passo 2. ID hub",
  "install-tavik1-to-tavik2.enter-hub-id.title": "Inserisci il tuo ID hub",
  "install-tavik1-to-tavik2.enter-hub-id.content-one":
    "L'ID hub è formato dai 6 caratteri che trovi sotto l'hub.",
  "install-tavik1-to-tavik2.enter-hub-id.button-enter": "Invia",
  "install-tavik1-to-tavik2.transferring.title": "Sostituzione dell'hub",
  "install-tavik1-to-tavik2.transferring.content-one":
    "Ci vorranno circa 20 minuti. Ti avviseremo quando avremo finito.",
  "install-tavik1-to-tavik2.transferring.warning-text":
    "Puoi lasciare l'app mentre prepariamo tutto, ma lascia entrambi gli hub accesi e connessi a Internet.",
  "install-tavik1-to-tavik2.transferring-hub-complete.title": "Sostituzione dell'hub completata",
  "install-tavik1-to-tavik2.transferring-hub-complete.content-one":
    "Il tuo nuovo hub è pronto. I dispositivi Corvel potrebbero impiegare fino a 5 minuti per tornare online.",
  "install-tavik1-to-tavik2.transferring-hub-complete.content-two":
    "Ora puoi scollegare il vecchio hub da Internet e dalla corrente.",
  "install-tavik1-to-tavik2.transferring-hub-complete.button-contact": "Fine",
  "install-tavik1-to-tavik2.transferring-hub-failed.title": "Sostituzione dell'hub non riuscita",
  "install-tavik1-to-tavik2.transferring-hub-failed.content-one": "Contatta la nostra assistenza clienti.",
  "install-tavik1-to-tavik2.transferring-hub-failed.content-two": "Siamo aperti: {supportHours}.",
  "install-tavik1-to-tavik2.transferring-hub-failed.button-contact": "Contattaci",
};
