export default {
  "install-hue-bridge.quit-title": "Uscire dall'installazione?",
  "install-hue-bridge.quit-text":
    "Il tuo Philips Hue Bridge non verrà collegato. Puoi ricominciare in qualsiasi momento.",
  "install-hue-bridge.quit-stay": "Resta",
  "install-hue-bridge.quit": "Esci",
  "install-hue-bridge.linked-meanwhile":
    "Il tuo Philips Hue Bridge è stato collegato prima che uscissi. Resta nella tua casa.",
};
