/**
 * Gives the Italian wording of the support chats, as a plain map from message id to text. The keys
 * are the ids set in support-messages.ts, and they must match letter for letter, or the
 * translation belongs to no message. Sentences that several devices share are held once in
 * constants and put in when the module loads.
 */
const steps = "Segui alcuni semplici passaggi per trovare il problema";
/**
 * Shared by the three battery sensors. The plug has no such step.
 */
const removeBattery = "Togli la batteria per 10 secondi e poi rimettila";
/**
 * Used alone as a question and also as the end of the longer flash-colors text, so it has to stay
 * a whole sentence that can follow a full stop.
 */
const amberLight = "Vedi una luce ambra lampeggiante?";

/**
 * Two kinds of braces meet in the pf-sensor greeting. The one with a dollar sign is filled in
 * here, while {firstName} stays in the text for whoever formats the message: the value is "Ciao
 * {firstName}. Segui alcuni semplici passaggi per trovare il problema". The placeholder's name
 * must not be translated. The key ending in differentDevice is written unlike its neighbours
 * because the id is.
 */
export default {
  "install-motion-sensor.support.hello": steps,
  "install-motion-sensor.support.remove-battery": removeBattery,
  "install-motion-sensor.support.done": "Fatto",
  "install-motion-sensor.support.flashing-light": amberLight,
  "install-motion-sensor.support.yes": "Sì",
  "install-motion-sensor.support.no": "No",
  "install-pf-sensor.support.hello": `Ciao {firstName}. ${steps}`,
  "install-pf-sensor.support.remove-battery": removeBattery,
  "install-pf-sensor.support.done": "Fatto",
  "install-pf-sensor.support.flashing-light": amberLight,
  "install-pf-sensor.support.yes": "Sì",
  "install-pf-sensor.support.no": "No",
  "install-pf-sensor.support.hold-button": "Tieni premuto per 10 secondi il pulsante sul lato del sensore",
  "install-pf-sensor.support.flash-colors": `Lampeggerà in diversi colori e poi in ambra. ${amberLight}`,
  "install-contact-sensor.support.hello": steps,
  "install-contact-sensor.support.remove-battery": removeBattery,
  "install-contact-sensor.support.done": "Fatto",
  "install-contact-sensor.support.yes": "Sì",
  "install-contact-sensor.support.no": "No",
  "install-contact-sensor.support.flashing-light":
    "Vedi una luce verde lampeggiante quando avvicini le due parti del sensore?",
  "install-contact-sensor.support.move-closer": "Prova ad avvicinare il sensore all'hub e ripeti il test",
  "install-contact-sensor.support.light-again": "Hai visto una luce verde lampeggiante?",
  "install-contact-sensor.support.sensor-in-range": "Ora il sensore è a portata e può rilevare attività",
  "install-contact-sensor.support.test-in-range":
    "Puoi comunque installare il dispositivo in soggiorno, su una porta o finestra che sia a portata?",
  "install-contact-sensor.support.where": "Dove verrà fissato il sensore?",
  "install-contact-sensor.support.window": "Finestra",
  "install-contact-sensor.support.door": "Porta",
  "install-contact-sensor.support.new-location": "Vuoi installare il sensore in un altro posto?",
  "install-plug.support.hello": steps,
  "install-plug.support.wall-switch-on": "L'interruttore della presa a muro è acceso?",
  "install-plug.support.yes": "Sì",
  "install-plug.support.no": "No",
  "install-plug.support.flashing-light":
    "Vedi una luce ambra lampeggiante sulla tua presa smart, come qui sotto?",
  "install-plug.support.differentDevice": "Prova a collegare un altro apparecchio alla presa smart",
  "install-plug.support.once-connected":
    "Dopo averlo collegato, vedi una luce ambra lampeggiante sulla presa smart?",
  "install-plug.support.turn-on": "Accendi l'interruttore della presa a muro.",
  "install-plug.support.once-powered-on":
    "Dopo averla accesa, vedi una luce ambra lampeggiante sulla presa smart, come qui sotto?",
};
