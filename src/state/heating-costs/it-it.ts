/**
 * Gives the heating-cost messages their Italian texts, under the ids that `heatingCostMessages`
 * declares.
 */
export default {
  "heating-costs.budget-updated": "Il budget è stato aggiornato",
  "heating-costs.monthly-budgets-updated": "I budget mensili sono stati aggiornati",
  "heating-costs.notification-preferences-error":
    "Si è verificato un problema con le impostazioni delle notifiche. Riprova più tardi.",
};
