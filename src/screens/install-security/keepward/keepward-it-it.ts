/**
 * Gives the Italian wording of the journey's own texts, keyed by the ids that messages.ts defines.
 * A key has to equal its id letter for letter, and since the object's type is inferred from what
 * is written here, a mistyped key raises no error in this place. Each id defined there has its
 * entry here, so a text that is added, renamed or removed has to change in both. The title of the
 * device list and the short instruction read the same but stay separate entries, so that either
 * can change alone. Values are plain sentences without placeholders.
 */
export const keepwardTexts = {
  "install-keepward.location-check.title": "È questo il tuo indirizzo?",
  "install-keepward.location-check.content":
    "Prima di configurare Keepward, controlla che l'indirizzo di questa casa sia giusto:",
  "install-keepward.yes": "Sì",
  "install-keepward.no": "No",
  "install-keepward.pro-install-question.title": "È un professionista a installare Keepward?",
  "install-keepward.pro-install-question.content":
    "Puoi montare tutti i dispositivi da solo: ti mostriamo come si fa. Se preferisci, può farlo uno dei nostri esperti.",
  "install-keepward.install-myself": "No, lo installo io",
  "install-keepward.buy-pro-install": "No, ma vorrei un professionista",
  "install-keepward.pro-install-intro.title": "L'installatore penserà a tutto",
  "install-keepward.pro-install-intro.content":
    "Fino ad allora non devi fare niente. Intanto scopri che cosa può fare Keepward per te.",
  "install-keepward.pro-install-intro.learn-more": "Scopri Keepward",
  "install-keepward.pro-install-intro.shop": "Visita il nostro negozio",
  "install-keepward.install-myself-intro.title": "Configuriamo Keepward",
  "install-keepward.install-myself-intro.content-1":
    "Ti guidiamo passo dopo passo, un dispositivo alla volta.",
  "install-keepward.install-myself-intro.content-2":
    "Tieni i dispositivi a portata di mano e controlla che l'hub sia collegato.",
  "install-keepward.get-started": "Inizia",
  "install-keepward.select-hub.title": "Quale hub vuoi configurare?",
  "install-keepward.select-hub.content": "Keepward funziona con questi hub.",
  "install-keepward.select-hub.replace-content":
    "Il tuo hub non può far funzionare Keepward. Sostituiscilo con uno di questi: i tuoi dispositivi verranno trasferiti.",
  "install-keepward.firmware-fail.title": "Il tuo hub non è pronto per Keepward",
  "install-keepward.firmware-fail.content":
    "Gli serve un software più recente, che riceve da solo. Lascia l'hub collegato e riprova domani.",
  "install-keepward.help": "Aiuto",
  "install-keepward.devices-list.title": "Che cosa vuoi configurare?",
  "install-keepward.devices-list.existing": "Dispositivi che hai già",
  "install-keepward.devices-list.existing-subtext": "Aggiungili a Keepward",
  "install-keepward.devices-list.more": "Altro per la tua casa",
  "install-keepward.devices-list.exit": "Esci",
  "install-keepward.existing-devices.title": "Quale dispositivo vuoi aggiungere a Keepward?",
  "install-keepward.existing-devices.none":
    "In questa casa non ci sono altri dispositivi che possono far parte di Keepward.",
  "install-keepward.list.instruction": "Che cosa vuoi configurare?",
};
