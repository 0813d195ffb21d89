/**
 * Holds the Italian texts of the flow under the ids that messages.ts defines, one for each id
 * there. An id changed on one side must be changed on the other too, or the text no longer finds
 * its message. The names in braces, {currency} and {savings}, are filled in by code and must stay
 * as they are, while the words around them are free. The name Schedule Assist is the same in both
 * languages. The hint, the amount and "a settimana" are separate texts shown one after another, so
 * they have to read as one sentence in that order.
 */
export default {
  "schedule-assist.intro.hero.tag-line": "Inizia a risparmiare oggi",
  "schedule-assist.intro.hero.title": "Schedule Assist",
  "schedule-assist.intro.hero.sub-title": "Risparmia con poche piccole modifiche al tuo programma.",
  "schedule-assist.intro.body.title":
    "Rivedendo il tuo programma e con qualche ritocco possiamo aiutarti a risparmiare sul riscaldamento.",
  "schedule-assist.intro.body.line1":
    "Faremo alcuni calcoli per suggerirti modifiche e ridurre la spesa. Nulla cambia davvero finché non sei d'accordo.",
  "schedule-assist.intro.body.line2": "Tocca il pulsante qui sotto per vedere quali modifiche puoi fare.",
  "schedule-assist.beta.body":
    "Questa è una versione beta. Alcune cose potrebbero non funzionare come previsto. La miglioriamo regolarmente, per stime e risparmi più precisi e per nuovi consigli.",
  "schedule-assist.intro.body.action": "Continua",
  "schedule-assist.intro.a11y.back.message": "Torna indietro",
  "schedule-assist.intro.a11y.back.hint": "Tocca due volte per uscire da Schedule Assist",
  "schedule-assist.calculating.title": "Calcolo dei costi del programma...",
  "schedule-assist.calculating.paragraph1": "Potrebbero volerci un paio di minuti.",
  "schedule-assist.calculating.paragraph2":
    "Tocca il pulsante qui sotto e ti avviseremo quando sarà completo.",
  "schedule-assist.calculating.button": "Controlla più tardi",
  "schedule-assist.error-screen.title": "Qualcosa è andato storto...",
  "schedule-assist.error-screen.body":
    "Al momento non riusciamo a completare la tua richiesta. Riprova o torna più tardi.",
  "schedule-assist.error-screen.action": "Chiudi",
  "schedule-assist.results.costs": "{currency}{savings}",
  "schedule-assist.results.current-cost": "Il tuo programma costa circa",
  "schedule-assist.results.revised-cost": "Con questi consigli costa circa",
  "schedule-assist.results.per-week": "a settimana",
  "schedule-assist.results.choose-tips": "Scegli i consigli per vedere quanto puoi risparmiare",
  "schedule-assist.results.saving": "Risparmi {currency}{savings}",
  "schedule-assist.results.no-saving": "Questi consigli non fanno risparmiare",
  "schedule-assist.results.no-tips":
    "Non abbiamo trovato nulla da migliorare. Il tuo programma va bene così.",
  "schedule-assist.results.apply": "Applica il nuovo programma",
  "schedule-assist.results.outdated-title": "Questi consigli non sono più validi",
  "schedule-assist.results.outdated-body":
    "Sono stati calcolati per un programma diverso da quello attuale di questa zona.",
  "schedule-assist.results.calculate-again": "Calcola di nuovo",
};
