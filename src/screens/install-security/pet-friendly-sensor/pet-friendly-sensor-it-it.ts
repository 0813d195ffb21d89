/**
 * Gives the Italian words for the sensor's introduction and completion, by the ids of the English
 * messages. Each id there has its row here, so a text added or renamed there needs the same here.
 * The marks around "2 metri" and the line breaks in the welcome text match the English and should
 * survive a new translation. The names of places are more than labels: when these words are shown,
 * choosing the living room sends "Soggiorno" as the device's name, while analytics still get the
 * key LIVING_ROOM.
 */
export const petFriendlySensorTexts = {
  "install-pf-sensor.get-started": "Inizia",
  "install-pf-sensor.learn-more": "Scopri di più",
  "install-pf-sensor.get-started.title": "Sensore di movimento per case con animali",
  "install-pf-sensor.get-started.content":
    "\nIl sensore può avvisarti quando rileva un movimento, ma gli animali fino a 36 kg non lo attivano.\n\nSe hai più sensori, configurali uno alla volta.\n",
  "install-pf-sensor.power.title": "Togli la linguetta della batteria",
  "install-pf-sensor.power.content":
    "Quando hai tolto la linguetta, la luce LED sul davanti del sensore inizia a lampeggiare in ambra.",
  "install-pf-sensor.amber-light": "La luce ambra lampeggia",
  "install-pf-sensor.no-light": "Nessuna luce",
  "complete-pf-sensor.location.living-room": "Soggiorno",
  "complete-pf-sensor.location.hallway": "Ingresso",
  "complete-pf-sensor.location.kitchen": "Cucina",
  "complete-pf-sensor.location.bedroom": "Camera da letto",
  "complete-pf-sensor.location.title": "Quale posto hai scelto per il sensore?",
  "complete-pf-sensor.location.content": "Diventerà il nome del dispositivo.",
  "complete-pf-sensor.location.other": "Altro",
  "complete-pf-sensor.fitting-intro.title": "Montiamo il sensore",
  "complete-pf-sensor.fitting-intro.guide": "Guida al montaggio",
  "complete-pf-sensor.fitting-intro.skip": "Salta",
  "complete-pf-sensor.light.title": "Vuoi vedere quando il sensore rileva un movimento?",
  "complete-pf-sensor.light.body":
    "Una luce sul sensore può lampeggiare ogni volta. Puoi cambiare idea nelle impostazioni del sensore.",
  "complete-pf-sensor.light.yes": "Sì",
  "complete-pf-sensor.light.no": "No",
  "complete-pf-sensor.guide.content-1":
    "Segui questi passaggi, così il sensore vede le persone e ignora i tuoi animali.",
  "complete-pf-sensor.guide.title-2": "Trova la posizione",
  "complete-pf-sensor.guide.content-2":
    "Scegli un angolo da cui il sensore vede tutta la stanza, a circa **2 metri** dal pavimento.",
  "complete-pf-sensor.guide.title-3": "Attenzione ai mobili",
  "complete-pf-sensor.guide.content-3":
    "Tieni il sensore lontano da mensole, scale e divani da cui un animale potrebbe avvicinarsi.",
  "complete-pf-sensor.guide.title-4": "Prepara la superficie",
  "complete-pf-sensor.guide.content-4": "Pulisci il muro. Deve essere pulito, asciutto e senza polvere.",
  "complete-pf-sensor.guide.title-5": "Attaccalo",
  "complete-pf-sensor.guide.content-5":
    "Togli la pellicola dagli adesivi e premi il sensore al muro per 30 secondi. Il pulsante resta di lato.",
  "complete-pf-sensor.guide.complete": "Montaggio completato",
};
