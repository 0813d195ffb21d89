export default {
  "install-hub.alert.unexpected-error":
    "Il tuo ID hub non è stato riconosciuto, riprova. Se sei sicuro di averlo inserito correttamente, contattaci per attivare l'hub.",
  "install-hub.alerts.hub-pairing-issue":
    "Questo hub non può essere abbinato. Controlla che l'ID hub sia inserito correttamente. Se il problema continua, segui il link per altre informazioni.",
  "install-hub.alerts.contact": "Contattaci",
  "install-hub.alerts.help": "Aiuto",
  "install-hub.alerts.dismiss": "Chiudi",
};
