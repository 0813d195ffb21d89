export default {
  "install-hub.introduction.title": "Configuriamo il tuo hub",
  "install-hub.introduction.description":
    "L'hub collega i tuoi dispositivi Corvel tra loro e con questa app. Bastano circa cinque minuti.",
  "install-hub.introduction.start": "Inizia",
  "install-hub.save": "Continua",
  "install-hub.instructions.ok": "OK",
  "install-hub.instructions.power": "Alimentazione",
  "install-hub.instructions.power-description": "Collega l'hub a una presa e al tuo router",
  "install-hub.instructions.hub-id": "ID hub",
  "install-hub.instructions.hub-id-description": "Inserisci l'ID che trovi sotto l'hub",
  "install-hub.instructions.devices": "Dispositivi",
  "install-hub.instructions.devices-description": "Aggiungi luci, prese, sensori e riscaldamento",
  "install-hub.connect.title": "Collega il tuo hub",
  "install-hub.connect.description":
    "Inserisci l'hub in una presa e collegalo al router con il cavo della confezione. È pronto quando la spia è verde.",
  "install-hub.connect.done": "Fatto",
  "install-hub.hub-id.title": "Inserisci il tuo ID hub",
  "install-hub.hub-id.description": "I sei caratteri si trovano sotto l'hub.",
  "install-hub.hub-id.enter": "Invia",
};
