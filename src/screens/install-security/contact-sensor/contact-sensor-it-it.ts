/**
 * Gives the Italian texts for a door or window sensor's set-up, as a flat table from message id to
 * wording. Ids must match the messages exactly, since nothing in this plain object checks them.
 * The two test subtitles can't be swapped: `initial-subtitle` is for loose parts and speaks of the
 * hub's range, `subtitle` is for a sensor already fixed and speaks of the parts' position. The
 * guide's titles start at `step-2`, because its first section goes under the guide's own title,
 * while the contents run from 1 to 5. Keep each step's title and content on the same number.
 */
export const contactSensorTexts = {
  "install-contact-sensor.intro.title": "Sensore per finestre o porte",
  "install-contact-sensor.intro.content-1":
    "Il sensore può avvisarti quando qualcosa viene aperto o chiuso e funziona in armonia con gli altri prodotti Corvel.",
  "install-contact-sensor.intro.content-2": "Se hai più sensori, configurali uno alla volta.",
  "install-contact-sensor.intro.get-started": "Inizia",
  "install-contact-sensor.intro.learn-more": "Scopri di più",
  "install-contact-sensor.location-tips.title": "Dove posizionarlo",
  "install-contact-sensor.location-tips.content": "Questo sensore è adatto solo agli ambienti interni.",
  "install-contact-sensor.location-tips.next": "Avanti",
  "install-contact-sensor.power.title": "Togli la linguetta della batteria",
  "install-contact-sensor.power.content":
    "Quando hai tolto la linguetta, la luce LED sul davanti del sensore inizia a lampeggiare in ambra.",
  "install-contact-sensor.power.button-1": "La luce ambra lampeggia",
  "install-contact-sensor.power.button-2": "Nessuna luce",
  "complete-contact-sensor.location.living-room": "Soggiorno",
  "complete-contact-sensor.location.hallway": "Ingresso",
  "complete-contact-sensor.location.kitchen": "Cucina",
  "complete-contact-sensor.location.bedroom": "Camera da letto",
  "complete-contact-sensor.location-type.front-door": "Porta d'ingresso",
  "complete-contact-sensor.location-type.back-door": "Porta sul retro",
  "complete-contact-sensor.location-type.internal": "Porta interna",
  "complete-contact-sensor.location.title": "Quale stanza hai scelto per il sensore?",
  "complete-contact-sensor.location-type.title": "Su che cosa fisserai il sensore?",
  "complete-contact-sensor.location.other": "Altro",
  "complete-contact-sensor.next": "Avanti",
  "complete-contact-sensor.test.title": "Prova il sensore",
  "complete-contact-sensor.test.initial-subtitle":
    "Prima di fissare il sensore, avvicina le due parti nel punto in cui andranno e poi allontanale. Se il sensore è a portata dell'hub, la luce lampeggia.",
  "complete-contact-sensor.test.subtitle":
    "Ora che il sensore è fissato, apri e chiudi la porta o la finestra. Se le due parti sono al posto giusto, la luce lampeggia ogni volta.",
  "complete-contact-sensor.test.button-1": "La luce lampeggia",
  "complete-contact-sensor.test.button-2": "Nessuna luce",
  "complete-contact-sensor.test.button-3": "Prova più tardi",
  "complete-contact-sensor.fitting-intro.title": "Montiamo il sensore",
  "complete-contact-sensor.fitting-intro.guide": "Guida al montaggio",
  "complete-contact-sensor.fitting-intro.skip": "Salta",
  "complete-contact-sensor.guide.content-1":
    "Il sensore ha due parti: quella grande va sul telaio, quella piccola sulla porta o sulla finestra. Non servono attrezzi.",
  "complete-contact-sensor.guide.step-2": "Prepara la superficie",
  "complete-contact-sensor.guide.content-2":
    "Pulisci i punti in cui andranno le due parti. Devono essere puliti, asciutti e senza polvere.",
  "complete-contact-sensor.guide.step-3": "Trova la posizione",
  "complete-contact-sensor.guide.content-3":
    "Scegli il lato che si apre, non quello dei cardini. Appoggia la parte grande al telaio e quella piccola alla porta o alla finestra.",
  "complete-contact-sensor.guide.step-4": "Allinea le due parti",
  "complete-contact-sensor.guide.content-4":
    "Chiudi la porta o la finestra. Le due parti devono essere alla stessa altezza e il più vicino possibile, senza toccarsi.",
  "complete-contact-sensor.guide.step-5": "Attaccale",
  "complete-contact-sensor.guide.content-5":
    "Togli la pellicola dagli adesivi e premi ogni parte per 30 secondi.",
};
