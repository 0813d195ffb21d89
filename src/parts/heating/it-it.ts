export default {
  "heating-alerts.banner.title": "Avviso sul riscaldamento",
  "heating-alerts.banner.description":
    "Aiutaci a capire perché la tua casa non è efficiente come al solito, seguendo alcune semplici istruzioni. Potrebbe essere solo una finestra aperta.",
  "heating-alerts.banner.description-multizone":
    "Aiutaci a capire perché il riscaldamento di {name} non è efficiente come al solito, seguendo alcune semplici istruzioni. Potrebbe essere solo una finestra aperta.",
  "heating-alerts.banner.start": "Vai alla risoluzione",
  "heating-alerts.banner.remind": "Ricordamelo più tardi",
  "heating-alerts.banner.ignore": "Ignora",
  "heating-alerts.delay":
    "{hours, plural, =0 {{minutes, plural, one {# minuto} other {# minuti}}} one {# ora} other {# ore}}",
  "timer.remaining": "rimanenti",
  "swipe-picker.target-temperature": "Temperatura desiderata",
  "trv.info-bar-temperature": "La temperatura della stanza è {temperature}.",
  "device-offline.link-description": "Ecco alcuni link per tornare presto online.",
  "device-offline.no-thermostat-signal-label": "Nessun segnale",
  "device-offline.no-thermostat-signal-text": "Il termostato mostra “No Signal”",
  "device-offline.no-radio-frequency-label": "Nessun RF",
  "device-offline.no-radio-frequency-text": "Il termostato mostra “No RF”",
  "device-offline.receiver-status-label": "Luce rossa sul ricevitore",
  "device-offline.receiver-status-text": "Il ricevitore ha una luce di stato rossa",
  "device-offline.hub-offline-label": "Hub offline",
  "device-offline.hub-offline-text": "Il tuo hub ha perso la connessione",
  "device-offline.thermostat-offline-label": "Termostato offline",
  "device-offline.thermostat-offline-text": "Il termostato è offline, ma gli altri dispositivi sono online",
  "cost-tracker-bar.title": "Spendmark",
  "cost-tracker-bar.spent-budget": "Spesi {currency}{spent} su un budget di {currency}{budget}",
  "cost-tracker-bar.a11y":
    "Spendmark. Spesi {currency}{value} su un budget di {currency}{budget} questo mese.",
  "heating.forecast.banner.building-forecast": "Stiamo preparando la previsione... ",
  "heating.forecast.spendmark": "Spendmark",
  "heating.forecast.spendmark.title": "Stiamo preparando la previsione",
  "heating.forecast.spendmark.body":
    "A nessuno piace aspettare, ma per calcolare un budget preciso a Corvel serve circa un mese di dati sul tuo riscaldamento. Ti avviseremo con una notifica quando sarà pronto.\n\nNel frattempo, mentre Corvel impara a conoscere le tue abitudini, puoi già usare alcune nuove funzioni e vantaggi. Tocca “Scopri” per vedere che cosa puoi fare subito con Warm Wise.",
  "heating.forecast.spendmark.cta": "Scopri",
};
