export default {
  "heat-sage.status.title": "Stato della caldaia",
  "heat-sage.status.ok.title": "Tutto a posto",
  "heat-sage.status.ok": "La tua caldaia funziona come deve",
  "heat-sage.status.ok.description":
    "Teniamo d'occhio la tua caldaia giorno e notte. Se smette di funzionare, te lo diciamo qui.",
  "heat-sage.status.failure.title": "Richiede attenzione",
  "heat-sage.status.failure": "La tua caldaia potrebbe aver smesso di funzionare",
  "heat-sage.status.failure.description":
    "Abbiamo trovato un problema alla tua caldaia il {date} alle {time}.",
  "heat-sage.status.failure.advice":
    "Cerca un codice di errore sul suo display e segui i passi del suo manuale. Se non basta, chiama un tecnico.",
  "heat-sage.insights.failure": "Non siamo riusciti a caricare per quanto tempo la caldaia è stata accesa.",
  "heat-sage.insights.failure.retry": "Riprova",
  "heat-sage.status.notification-settings":
    "Ti avvisiamo quando la tua caldaia ha bisogno di attenzione. Scegli come vuoi essere avvisato.",
  "heat-sage.status.notification-settings-info":
    "Puoi cambiare email e numero di telefono nei **dettagli dell'account**.",
  "heat-sage-full.system-check.refused":
    "Spiacenti, non siamo riusciti ad avviare il controllo della tua caldaia. Riprova.",
};
