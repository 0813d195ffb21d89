export default {
  "homeKit.permission-prompt-title": "Corvel deve accedere ai dati della tua casa",
  "homeKit.permission-prompt-body":
    "Per aggiungere l'hub all'app Casa, consenti a Corvel di usare HomeKit nelle impostazioni del telefono.",
  "homeKit.os-prompt-title": "Aggiorna il tuo iPhone",
  "homeKit.os-prompt-body": "Per aggiungere l'hub all'app Casa serve un iPhone con iOS 12 o successivo.",
  "homeKit.icloud-prompt-title": "Accedi a iCloud",
  "homeKit.icloud-prompt-body":
    "L'app Casa conserva la tua casa in iCloud. Accedi a iCloud nelle impostazioni del telefono e attiva lì il portachiavi iCloud e Casa.",
  "homeKit.no-wifi-prompt-title": "Connettiti al tuo Wi-Fi",
  "homeKit.no-wifi-prompt-body":
    "Il telefono deve essere sulla stessa rete dell'hub. Connettilo al Wi-Fi e riprova.",
  "homeKit.no-wifi-vpn-prompt-body":
    "Il telefono deve essere sulla stessa rete dell'hub. Se usa una VPN, disattivala e riprova.",
  "homeKit.timeout-prompt-title": "L'hub non è stato aggiunto",
  "homeKit.timeout-prompt-body":
    "Controlla che l'hub sia online e che il telefono sia sulla stessa rete, poi riprova.",
  "homeKit.open-settings": "Apri le impostazioni",
  "homeKit.more-info": "Maggiori informazioni",
  "homeKit.cancel": "Annulla",
  "homeKit.ok": "OK",
};
