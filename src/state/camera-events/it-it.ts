export default {
  "camera.timeline.events.motion": "Movimento",
  "camera.timeline.events.audio": "Suono",
  "camera.timeline.events.smart.motion": "Persona",
  "camera.timeline.no-events-for-day": "Quel giorno la telecamera non ha notato niente.",
  "camera.timeline.events.delete-success": "Evento eliminato",
  "camera.timeline.events.rename-success": "Evento rinominato",
  "camera.timeline.events.rename-error": "Non siamo riusciti a rinominare questo evento. Riprova.",
};
