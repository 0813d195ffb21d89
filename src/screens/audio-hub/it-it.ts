export default {
  "quenta.title": "Hub audio",
  "quenta.activity.monitoring-off": "Monitoraggio disattivato",
  "quenta.activity.none": "Nessuna attività",
  "quenta.activity.smoke-co": "Suona un allarme fumo o CO",
  "quenta.activity.glass-break": "Si rompe un vetro",
  "quenta.activity.dog-bark": "Un cane abbaia",
  "quenta.clip.incorrect-sound": "Segnala un suono sbagliato",
  "quenta.clip.incorrect-sound-confirmation":
    "Era un suono diverso da quello indicato? La tua segnalazione aiuta l'hub a distinguere i suoni.",
  "quenta.clip.delete": "Elimina",
  "quenta.clip.delete-title": "Eliminare questo suono?",
  "quenta.clip.delete-confirmation": "La registrazione e la sua voce andranno perse per sempre.",
  "quenta.clip.yes": "Sì",
  "quenta.clip.no": "No",
  "quenta.updating.title": "Il tuo hub si sta aggiornando",
  "quenta.updating.content":
    "Può richiedere fino a 20 minuti. Intanto puoi lasciare questa pagina e usare il telefono.",
  "quenta.updating.warning": "Non scollegare l'hub finché l'aggiornamento non è terminato.",
  "quenta.updating-failed.title": "L'aggiornamento richiede troppo tempo",
  "quenta.updating-failed.content":
    "Il tuo hub dovrebbe aver già finito. Contattaci, così possiamo aiutarti.",
  "quenta.updating-failed.contact": "Contattaci",
  "quenta.prompt.start.title": "Fai ascoltare il tuo hub",
  "quenta.prompt.start.text":
    "Può avvisarti quando suona un allarme fumo o CO, si rompe un vetro o abbaia un cane.",
  "quenta.prompt.start.button": "Inizia ad ascoltare",
  "quenta.prompt.test.title": "Prova il tuo allarme antincendio",
  "quenta.prompt.test.text":
    "Premi il pulsante di prova dell'allarme fumo o CO. Appena l'hub lo sente, compare qui.",
  "quenta.prompt.test.help": "Mi serve aiuto",
  "quenta.prompt.test.none": "Non ne ho",
  "quenta.prompt.rows.title": "Il tuo hub ha sentito qualcosa",
  "quenta.prompt.rows.text":
    "Tocca un suono per ascoltarlo. Il pulsante accanto ti permette di segnalare un suono sbagliato o di eliminarlo.",
  "quenta.prompt.rows.button": "Ho capito",
  "quenta.prompt.share.title": "Condividere i tuoi suoni?",
  "quenta.prompt.share.button": "Condividi",
  "quenta.prompt.share.later": "Non ora",
  "quenta.settings.group.privacy-settings.title": "Impostazioni della privacy",
  "quenta.settings.group.privacy-settings.description":
    "Per migliorare il riconoscimento dei suoni di questo dispositivo, vorremmo condividere tutte le tue registrazioni con il nostro fornitore di software audio.",
  "quenta.settings.group.privacy-settings.item.send-diagnostic-data": "Invia dati diagnostici",
};
