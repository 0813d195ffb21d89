/**
 * Holds the Italian texts of the notification page and the gas tariff page, keyed by the ids that
 * messages.ts gives to its descriptors. An id has to be spelled the same in both files, as that
 * string is what joins a text to its descriptor. The a11y group has a whole sentence for each
 * combination of the three notifications, because the wording changes with their number: weekly
 * alone takes "è attivo", weekly with the budget status takes "sono attivi", and none takes "è
 * attiva". Units such as p/kWh stand in the titles, as they do in English.
 */
export default {
  "heating-cost-settings.title": "Impostazioni di Spendmark",
  "heating-cost-settings.notifications": "Notifiche",
  "heating-cost-settings.notifications-body":
    "Ricevi una notifica nell'app quando ci sono novità su quanto costa il riscaldamento.",
  "heating-cost-settings.enabled": "Notifiche di Spendmark",
  "heating-cost-settings.status-change": "Stato del budget",
  "heating-cost-settings.status-change-body":
    "Quando superi il budget, rischi di superarlo o sei di nuovo in linea",
  "heating-cost-settings.end-of-month": "Riepilogo di fine mese",
  "heating-cost-settings.end-of-month-body": "Com'è andato il mese rispetto al budget",
  "heating-cost-settings.weekly": "Aggiornamento settimanale",
  "heating-cost-settings.weekly-body": "Quanto hai speso finora questo mese",
  "heating-cost-settings.savings-target": "Obiettivo di risparmio",
  "heating-cost-settings.gas-tariff": "Tariffa del gas",
  "heating-cost-settings.a11y.all-on":
    "Stato del budget, riepilogo di fine mese e aggiornamento settimanale sono attivi",
  "heating-cost-settings.a11y.status-end-of-month-on":
    "Stato del budget e riepilogo di fine mese sono attivi",
  "heating-cost-settings.a11y.status-on": "Lo stato del budget è attivo",
  "heating-cost-settings.a11y.status-weekly-on": "Stato del budget e aggiornamento settimanale sono attivi",
  "heating-cost-settings.a11y.end-of-month-weekly-on":
    "Riepilogo di fine mese e aggiornamento settimanale sono attivi",
  "heating-cost-settings.a11y.end-of-month-on": "Il riepilogo di fine mese è attivo",
  "heating-cost-settings.a11y.weekly-on": "L'aggiornamento settimanale è attivo",
  "heating-cost-settings.a11y.all-off": "Nessuna notifica è attiva",

  "heating-tariff-info.title": "Tariffa del gas",
  "heating-tariff-info.gas-unit-rate": "Prezzo unitario del gas (p/kWh)",
  "heating-tariff-info.standing-charge": "Quota fissa (p/giorno)",
  "heating-tariff-info.standing-charge-none": "Nessuna quota fissa",
  "heating-tariff-info.standing-charge-not-specified": "Non specificata",
  "heating-tariff-info.annual-consumption": "Consumo annuo di gas (kWh)",
  "heating-tariff-info.not-read": "Al momento non possiamo mostrare la tariffa del gas.",
  "heating-tariff-info.closed": "Solo chi gestisce questa casa può cambiare la tariffa del gas.",
};
