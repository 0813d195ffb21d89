/**
 * Maps the ids of the siren messages to Italian, covering introduction, box contents, fitting
 * guide and choice of room. Each key must equal its message id, and the numbers in the guide's
 * keys tie a translation to its step, so "content-3" has to go on describing the drilling. Double
 * asterisks stay around the matching words: "**Call us**" becomes "**Chiamaci**" in the text that
 * opens the call modal. Figures are written the Italian way, which makes "2.5 metres" into "2,5
 * metri"; a changed height has to be corrected in both languages.
 */
export const sirenTexts = {
  "install-siren.intro.title": "Sirena",
  "install-siren.intro.content":
    "La sirena Corvel allontana gli intrusi con suono e luce, e fa capire a tutti che qualcosa non va.",
  "install-siren.intro.get-started": "Inizia",
  "install-siren.intro.learn-more": "Scopri di più",
  "install-siren.intro.watch-the-video": "Guarda il video",
  "install-siren.placement.title": "Dove posizionarla",
  "install-siren.placement.content":
    "Fissa la sirena in alto su un muro esterno, dove tutti la vedono e nessuno la raggiunge. Il cavo ha bisogno di una presa all'interno.",
  "install-siren.placement.next": "Avanti",
  "install-siren.fitting-intro.title": "Montiamo la sirena",
  "install-siren.fitting-intro.content":
    "La nostra guida ti mostra ogni passaggio. Saltala se vuoi montare la sirena più tardi: per ora le serve solo la **batteria**.",
  "install-siren.fitting-intro.guide": "Guida al montaggio",
  "install-siren.fitting-intro.skip": "Salta",
  "install-siren.box.title": "Contenuto della confezione",
  "install-siren.box.content": "Manca qualcosa? **Chiamaci**",
  "install-siren.box.next": "Avanti",
  "install-siren.box.siren": "Sirena",
  "install-siren.box.wall-mount": "Supporto da parete",
  "install-siren.box.power-adaptor": "Alimentatore",
  "install-siren.box.cable": "Cavo",
  "install-siren.box.screws": "Viti",
  "install-siren.box.wall-plugs": "Tasselli",
  "install-siren.guide.subtitle-1": "Prima di iniziare",
  "install-siren.guide.tip-1": "Fai tenere la scala a qualcuno e lavora in una giornata asciutta.",
  "install-siren.guide.tip-2": "Assicurati che dietro al punto da forare non passino tubi o cavi.",
  "install-siren.guide.tip-3": "Collega l'alimentatore per ultimo, quando tutto è al suo posto.",
  "install-siren.guide.subtitle-2": "Trova la posizione",
  "install-siren.guide.content-2":
    "Appoggia il supporto al muro, ad almeno **2,5 metri** da terra. Usa la livella e segna i fori.",
  "install-siren.guide.subtitle-3": "Pratica i fori",
  "install-siren.guide.content-3":
    "Fora i punti segnati e inserisci un tassello in ciascuno. Pratica un altro foro nel muro per il cavo.",
  "install-siren.guide.subtitle-4": "Infila il cavo",
  "install-siren.guide.content-4":
    "Fai passare il cavo attraverso il muro e attraverso il foro al centro del supporto.",
  "install-siren.guide.subtitle-5": "Fissa il supporto",
  "install-siren.guide.content-5": "Avvita il supporto al muro finché non si muove più.",
  "install-siren.guide.subtitle-6": "Collega la batteria",
  "install-siren.guide.content-6":
    "Apri il retro della sirena e collega la batteria. La tiene pronta quando manca la corrente.",
  "install-siren.guide.subtitle-7": "Monta la sirena",
  "install-siren.guide.content-7":
    "Collega il cavo alla sirena e premila sul supporto finché non senti un clic.",
  "install-siren.guide.subtitle-8": "Sistema il cavo",
  "install-siren.guide.content-8":
    "Fissa il cavo lungo il muro all'interno e collega l'alimentatore alla presa.",
  "install-siren.guide.complete": "Montaggio completato",
  "install-siren.location.title": "Quale posto hai scelto per la sirena?",
  "install-siren.location.content": "Diventerà il nome del dispositivo.",
  "install-siren.location.other": "Altro",
  "install-siren.location-form.title": "Indica dove stai posizionando la sirena",
  "install-siren.location-form.button": "Avanti",
};
