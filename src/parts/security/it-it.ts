/**
 * Gives the Italian texts for the ids that use-task.ts defines; the count picks the verb, so one
 * device gives "reagisce" and two give "reagiscono".
 */
export default {
  "security-task.silent": "Resta muta finché non scegli in quali modalità suona.",
  "security-task.idle": "Non fa nulla per l'allarme finché non scegli in quali modalità aiuta.",
  "security-task.choose-modes": "Scegli le modalità",
  "security-task.sos":
    "Quando qualcuno preme SOS, {count, plural, one {reagisce} other {reagiscono}}: {devices}.",
  "security-task.sos.silent": "Quando qualcuno preme SOS, nessun dispositivo reagisce.",
  "security-task.choose-answer": "Scegli che cosa fa SOS",
};
