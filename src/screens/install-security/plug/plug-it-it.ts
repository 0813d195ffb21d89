/**
 * Maps the ids of the plug messages to their Italian texts, so "install-plug.location.kitchen"
 * turns "Kitchen" into "Cucina". The keys are plain strings that must match the ids letter for
 * letter, including the underscore in "floor_lamp" beside the hyphens elsewhere. Double asterisks
 * and line breaks are kept where the English has them, because they belong to the text. The room
 * names are read by the signal booster's pages too, so their wording has to suit both devices. An
 * id that changes in the messages has to change here in the same step.
 */
export const plugTexts = {
  "install-plug.get-started": "Inizia",
  "install-plug.learn-more": "Scopri di più",
  "install-plug.next": "Avanti",
  "install-plug.get-started.title": "Accendi e spegni ciò che vuoi, ovunque tu sia",
  "install-plug.get-started.content":
    "\nAccendi lampade, bollitore o TV prima ancora di arrivare a casa, oppure controlla di averli spenti dopo essere uscito.\n\nSe hai **più** prese smart, configurale una alla volta.\n",
  "install-plug.placement.title": "Dove posizionarla",
  "install-plug.placement.content":
    "Puoi usare la presa smart Corvel con una lampada vicino a una finestra, per scoraggiare gli intrusi mentre sei fuori.",
  "install-plug.power.title": "Collega la presa smart alla corrente e accendila",
  "install-plug.power.content":
    "Una volta collegata, la luce LED sulla parte anteriore della presa smart inizierà a lampeggiare in ambra. Controlla che l'interruttore della presa a muro sia **acceso.**",
  "install-plug.amber-light": "La luce ambra lampeggia",
  "install-plug.no-light": "Nessuna luce",
  "install-plug.help.get-in-touch":
    "Contatta il nostro servizio di assistenza tecnica per ricevere altro aiuto.",
  "install-plug.help.call-us": "Chiamaci",
  "install-plug.location.living-room": "Soggiorno",
  "install-plug.location.hallway": "Ingresso",
  "install-plug.location.kitchen": "Cucina",
  "install-plug.location.bedroom": "Camera da letto",
  "install-plug.location-type.floor_lamp": "Lampada da terra",
  "install-plug.location-type.desk_lamp": "Lampada da scrivania",
  "install-plug.location-type.table_lamp": "Lampada da tavolo",
  "install-plug.location.title": "Quale posto hai scelto per la presa smart?",
  "install-plug.location.content": "Scegli la stanza in cui si trova.",
  "install-plug.location-type.title": "Quale apparecchio collegherai alla presa smart?",
  "install-plug.location.other": "Altro",
  "install-plug.location.next": "Avanti",
};
