/**
 * Maps message ids of the charging history to their Italian texts. The keys have to equal the ids
 * declared in messages.ts, and {value} must keep its name, because the usage card fills it in by
 * that name.
 */
export default {
  "ev-charger.usage-card.total-label-default": "Totale di oggi",
  "ev-charger.usage-card.total-label-single": "Prezzo unico",
  "ev-charger.usage-card.total-label-off-peak": "Totale fascia economica",
  "ev-charger.usage-card.total-label-peak": "Totale fascia piena",
  "ev-charger.usage-card.average-label-default": "Media al giorno",
  "ev-charger.usage-card.total-label-period": "Totale",
  "ev-charger.usage-card.average-label-day": "Media al giorno",
  "ev-charger.usage-card.average-label-week": "Media al giorno",
  "ev-charger.usage-card.average-label-year": "Media al mese",
  "ev-charger.control-page.kwh": "{value} kWh",
  "ev-charger.control-page.gbp": "£",
  "ev-charger.history.not-read": "Impossibile caricare le ricariche della tua auto.",
};
