export default {
  "devices.group.removed": "Gruppo rimosso",
  "devices.group.remove-error": "Non è stato possibile rimuovere il gruppo. Riprova.",
  "groups.errors.conflict-status-error":
    "Non è stato possibile salvare le modifiche al gruppo, perché una luce può far parte di un solo gruppo alla volta. Riprova.",
  "groups.errors.offline-light": "Per creare un gruppo, almeno una delle luci deve essere online.",
  "groups.errors.offline-trv": "Per creare un gruppo, almeno una delle valvole deve essere online.",
};
