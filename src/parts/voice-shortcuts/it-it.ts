/**
 * Italian texts for the Siri button, keyed by message id.
 */
export default {
  "siri.add-button.add": "Aggiungi a Siri",
  "siri.add-button.added": "Aggiunto a Siri",
};
