/**
 * Holds the Italian texts for the leak sensor, keyed by message id. The ids that begin with
 * "leak-sensor." are those messages.ts defines with English defaults, so an id has to be changed
 * in both places to stay matched. The two duration texts are ICU plurals: count picks the branch
 * and # prints the number, so for hours a count of 1 gives "1 ora" and 24 gives "24 ore". In
 * these, the braces, count, plural, one and other are syntax and stay as they are; only the words
 * inside the branches are translated. The pairs of \n in the troubleshooting text part its
 * paragraphs.
 */
export default {
  "leak-sensor.duration.minutes": "{count, plural, one {# minuto} other {# minuti}}",
  "leak-sensor.duration.hours": "{count, plural, one {# ora} other {# ore}}",
  "leak-sensor.duration.high": "Flusso costante più lungo",
  "leak-sensor.duration.low": "Gocciolamento costante più lungo",
  "leak-sensor.high-modal.title": "Che cos'è un flusso costante?",
  "leak-sensor.high-modal.content":
    "L'acqua scorre senza interruzione, come da un tubo rotto o da un rubinetto lasciato aperto. Una lunga doccia, un bagno o un'innaffiatura del giardino sono uguali per il sensore. Scegli un tempo più lungo di quello per cui di solito lasciate scorrere l'acqua, così ti avvisiamo solo di ciò che è insolito.",
  "leak-sensor.low-modal.title": "Che cos'è un gocciolamento costante?",
  "leak-sensor.low-modal.content":
    "Un po' d'acqua scorre di continuo, come da un rubinetto che gocciola, da uno sciacquone che non si chiude o da una piccola perdita. Raramente fa danni subito, ma spreca acqua e con le settimane può rovinare la casa. Scegli per quanto può durare prima che ti avvisiamo.",
  "install-leak-sensor.change-wifi.title": "Riconnetti il sensore di perdite Corvel",
  "install-leak-sensor.change-wifi.description":
    "Tieni premuto il pulsante del sensore per 10 secondi e controlla che la luce ambra lampeggi due volte, poi tocca il pulsante per iniziare.",
  "install-leak-sensor.change-wifi.get-started": "Inizia",
  "install-leak-sensor.change-wifi.no-light": "Nessuna luce",
  "install-leak-sensor.change-wifi.connected": "Sensore di perdite connesso",
  "install-leak-sensor.change-wifi.success": "Il Wi-Fi è stato aggiornato.",
  "install-leak-sensor.change-wifi.done": "Fatto",
  "install-leak-sensor.change-wifi.troubleshooting.title": "Non vedi la luce?",
  "install-leak-sensor.change-wifi.troubleshooting.content":
    "Controlla le batterie: separa la parte anteriore e quella posteriore del sensore facendo leva nella fessura alla base.\n\nAssicurati che i contatti di metallo tocchino entrambe le estremità delle batterie. Se c'è spazio, piegali verso l'interno.\n\nRiunisci le due metà e guarda se si accende la luce. Se non si accende, contatta l'assistenza.",
  "install-leak-sensor.change-wifi.troubleshooting.fixed": "Ora funziona",
  "install-leak-sensor.change-wifi.troubleshooting.live-chat": "Avvia la chat",
};
