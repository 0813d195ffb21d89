export default {
  "schedule-assist.title": "Schedule Assist",
  "schedule-assist.error.currently-calculating-title": "Calcolo in corso",
  "schedule-assist.error.currently-calculating-body": "C'è già un calcolo “in corso”. Riprova più tardi.",
  "schedule-assist.toast.new-schedule-created": "Nuovo programma creato",
  "schedule-assist.applying.title": "Applicazione del nuovo programma",
  "schedule-assist.applying.error":
    "Si è verificato un errore durante l'applicazione del programma. Riprova più tardi.",
  "schedule-assist.applying.not-applied":
    "{name} non segue i consigli che hai scelto, perché l'app è stata chiusa troppo presto. Sceglili di nuovo.",
};
