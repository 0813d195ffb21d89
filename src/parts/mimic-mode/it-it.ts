/**
 * Holds the Italian texts for mimic mode under the ids that messages.ts defines with English
 * defaults. An id must stay letter for letter the same in both, even where it looks irregular, as
 * with "a11y-hint.stop-mimic-mode", which lacks the usual prefix. The asterisks around "Fuori"
 * match those around "Away" in the English text, so a new wording has to keep the pair. The 90
 * minutes and the 1 bulb are written into the texts and not passed as values, so another limit
 * means new texts in both languages.
 */
export default {
  "mimic-mode.heading": "Simulazione di presenza",
  "mimic-mode.activate-description":
    "Attiva la simulazione di presenza per gestire le luci e far sembrare che tu sia in casa quando sei fuori.",
  "mimic-mode.activate-description-hue":
    "Le routine e i timer delle lampadine Philips Hue impostati fuori dall'app Corvel restano attivi. Ti consigliamo di disattivarli per evitare conflitti.",
  "mimic-mode.products-heading": "Scegli le luci per la simulazione di presenza.",
  "mimic-mode.validation.start": "Scegli orari di accensione e spegnimento distanti almeno 90 minuti.",
  "mimic-mode.validation.items": "Scegli almeno 1 lampadina per la simulazione di presenza.",
  "mimic-mode.active": "Simulazione attiva",
  "mimic-mode.bulb-on": "Lampadina accesa",
  "mimic-mode.bulb-off": "La lampadina si accenderà più tardi",
  "mimic-mode.bulb-off.on-soon": "La lampadina si accenderà tra poco",
  "mimic-mode.first-time-modal-title": "Fai sembrare che tu sia in casa quando sei fuori",
  "mimic-mode.first-time-modal-body-1":
    "Con la simulazione di presenza le luci si accendono e si spengono in modo vario.",
  "mimic-mode.first-time-modal-body-2":
    "La simulazione di presenza si attiva dalle impostazioni di qualsiasi lampadina o gruppo",
  "mimic-mode.first-time-modal-ok": "Ok",
  "mimic-mode.a11y-header": "Simulazione di presenza, titolo di livello 2",
  "mimic-mode.stop": "Interrompi la simulazione",
  "a11y-hint.stop-mimic-mode": "Tocca due volte per interrompere la simulazione di presenza",
  "mimic-mode.in.keep-ward.away":
    "Imita le tue abitudini di illuminazione per far sembrare che tu sia in casa quando Keepward è su **Fuori**.",
  "mimic-mode.buy-lights-upsell.title": "Acquista luci",
};
