import { bulbTexts } from "./bulb/bulb-it-it";
import { contactSensorTexts } from "./contact-sensor/contact-sensor-it-it";
import { hubsTexts } from "./hubs/hubs-it-it";
import { keepwardTexts } from "./keepward/keepward-it-it";
import { keypadTexts } from "./keypad/keypad-it-it";
import { motionSensorTexts } from "./motion-sensor/motion-sensor-it-it";
import { petFriendlySensorTexts } from "./pet-friendly-sensor/pet-friendly-sensor-it-it";
import { plugTexts } from "./plug/plug-it-it";
import { signalBoosterTexts } from "./signal-booster/signal-booster-it-it";
import { sirenTexts } from "./siren/siren-it-it";

const isThere = "Se l'abbinamento è riuscito comunque, lo trovi sotto “Dispositivi che hai già”.";

export default {
  "install-security.other-place.title": "Posto",
  "install-security.other-place.next": "Avanti",
  ...keepwardTexts,
  ...hubsTexts,
  ...bulbTexts,
  ...keypadTexts,
  ...plugTexts,
  ...signalBoosterTexts,
  ...contactSensorTexts,
  ...motionSensorTexts,
  ...petFriendlySensorTexts,
  ...sirenTexts,
  "install-security.kind.siren": "Sirena",
  "install-security.kind.keypad": "Tastierino",
  "install-security.kind.motion-sensor": "Sensore di movimento",
  "install-security.kind.pet-friendly-sensor": "Sensore di movimento per case con animali",
  "install-security.kind.contact-sensor": "Sensore per finestre o porte",
  "install-security.kind.signal-booster": "Ripetitore di segnale",
  "install-security.kind.plug": "Presa smart",
  "install-security.kind.bulb": "Luce",
  "install-security.done.siren": "La sirena è pronta",
  "install-security.done.keypad": "Il tastierino è pronto",
  "install-security.done.motion-sensor": "Il sensore di movimento è pronto",
  "install-security.done.pet-friendly-sensor": "Il sensore di movimento è pronto",
  "install-security.done.contact-sensor": "Il sensore per finestre o porte è pronto",
  "install-security.done.signal-booster": "Il ripetitore di segnale è pronto",
  "install-security.done.plug": "La presa smart è pronta",
  "install-security.done.bulb": "La luce è pronta",
  "install-security.done.other": "Il dispositivo fa parte di Keepward",
  "install-security.done.install-another": "Installa un altro dispositivo",
  "install-security.done.set-up-another": "Configura un altro dispositivo",
  "install-security.done.exit": "Esci dalla configurazione di Keepward",
  "install-security.pairing.title": "Abbinamento all'hub: {device}",
  "install-security.pairing.content": "Potrebbe volerci qualche istante...",
  "install-security.paired.title": "Abbinamento riuscito: {device}",
  "install-security.paired.next": "Avanti",
  "install-security.found.title": "Quale dispositivo vuoi configurare?",
  "install-security.found.content": "Questi dispositivi sono stati abbinati al tuo hub.",
  "install-security.saving.title": "Configurazione del dispositivo",
  "install-security.timeout.title": "Non abbiamo trovato il dispositivo",
  "install-security.timeout.siren": `Ricollega la batteria della sirena e avvicinala all'hub. ${isThere}`,
  "install-security.timeout.keypad": `Togli e rimetti le batterie del tastierino e avvicinalo all'hub. ${isThere}`,
  "install-security.timeout.sensor": `Togli e rimetti la batteria del sensore e avvicinalo all'hub. ${isThere}`,
  "install-security.timeout.booster":
    "Scollega il ripetitore di segnale e collegalo più vicino all'hub. Se l'abbinamento è riuscito comunque, lo trovi nelle impostazioni dei dispositivi.",
  "install-security.timeout.bulb": `Spegni e riaccendi la luce e controlla che non sia troppo lontana dall'hub. ${isThere}`,
  "install-security.timeout.plug": `Scollega la presa smart e collegala più vicino all'hub. ${isThere}`,
  "install-security.timeout.try-again": "Riprova",
  "install-security.error.help": "Aiuto",
  "install-security.timeout.call-support": "Chiama l'assistenza",
  "install-security.book-engineer.title": "Prenota un tecnico",
  "install-security.book-engineer.content":
    "Uno dei nostri esperti monta i dispositivi per te e ti mostra come funzionano.",
  "install-security.book-engineer.book": "Prenota un appuntamento",
  "install-security.book-engineer.not-now": "Non ora",
};
