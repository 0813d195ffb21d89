export default {
  "security.mode-not-taken": "L'allarme non ha cambiato modalità come volevi. Controllalo.",
};
