export default {
  "mimic-mode.setting-heading": "Simulazione di presenza",
  "mimic-mode.setting-description":
    "Imita le tue abitudini di illuminazione per far sembrare che tu sia in casa.",
  "mimic-mode.setting-keepward-description":
    "Imita le tue abitudini di illuminazione per far sembrare che tu sia in casa quando Keepward è su **Fuori**.",
  "mimic-mode.controlled-devices.heading": "Luci controllate",
  "mimic-mode.controlled-devices.description":
    "Durante la simulazione di presenza le lampadine scelte non si possono controllare a mano.",
  "mimic-mode.lights": "Scegli le luci",
  "mimic-mode.selected": "{count, plural, one {scelta} other {scelte}}",
  "mimic-mode.choose-times.heading": "Abitudini di illuminazione",
  "mimic-mode.choose-times.description": "Scegli a che ora accendi e spegni di solito le luci.",
  "mimic-mode.switch-lights-on": "Accensione",
  "mimic-mode.switch-lights-off": "Spegnimento",
  "mimic-mode.validation.heading": "La simulazione deve durare di più",
  "mimic-mode.validation.description": "Scegli orari di accensione e spegnimento distanti almeno 90 minuti.",
  "mimic-mode.upgrade-hub-title": "È ora di aggiornare il tuo Hub",
  "mimic-mode.upgrade-hub-content":
    "Questa è una delle tante nuove funzioni che richiedono una versione più recente del nostro Hub. Chiamaci al {phoneNumber} per averla.",
  "actions.upgrade-hub-content-no-number-version":
    "Questa è una delle tante nuove funzioni che richiedono una versione più recente del nostro Hub.",
  "mimic-mode.call-now": "Chiama ora",
  "mimic-mode.ok": "OK",
  "mimic-mode.a11y-toggle": "Interruttore della simulazione di presenza",
  "mimic-mode.voiceover-double-tap-change-lights": "tocca due volte per cambiare l'elenco delle luci",
  "bulb-picker.title": "Scegli le luci",

  "mimic-mode.heading": "Simulazione di presenza",
  "mimic-mode.activate-description":
    "Attiva la simulazione di presenza per gestire le luci e far sembrare che tu sia in casa quando sei fuori.",
  "mimic-mode.activate-description-hue":
    "Le routine e i timer delle lampadine Philips Hue impostati fuori dall'app Corvel restano attivi. Ti consigliamo di disattivarli per evitare conflitti.",
  "mimic-mode.products-heading": "Scegli le luci per la simulazione di presenza.",
  "mimic-mode.validation.start": "Scegli orari di accensione e spegnimento distanti almeno 90 minuti.",
  "mimic-mode.validation.items": "Scegli almeno 1 lampadina per la simulazione di presenza.",
  "mimic-mode.bulb-on": "Lampadina accesa",
  "mimic-mode.bulb-off": "La lampadina si accenderà più tardi",
  "mimic-mode.bulb-off.on-soon": "La lampadina si accenderà tra poco",
  "mimic-mode.a11y-header": "Simulazione di presenza, titolo di livello 2",
  "mimic-mode.in.keep-ward.away":
    "Imita le tue abitudini di illuminazione per far sembrare che tu sia in casa quando Keepward è su **Fuori**.",
  "mimic-mode.buy-lights-upsell.title": "Acquista luci",
};
