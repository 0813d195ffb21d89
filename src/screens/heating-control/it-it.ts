export default {
  "secondary-settings.heating-autoboost.title": "Heat On Demand",
  "secondary-settings.heating-autoboost.ready-by-enabled":
    "Spiacenti, Heat On Demand non può essere attivo insieme a Ready By",
  "secondary-settings.heating-autoboost.heat-on-demand":
    "Con Heat On Demand attivo, le valvole termostatiche alzano temporaneamente il termostato quando serve calore.",
  "secondary-settings.heating-autoboost.temperature":
    "Scegli la temperatura massima per la tua casa. Le valvole termostatiche non alzeranno il termostato oltre questo valore.",
  "secondary-settings.heating-autoboost.temperature-picker": "Temperatura del termostato",
  "secondary-settings.heating-autoboost.off-message":
    "Heat on demand ora è disattivato. Le valvole termostatiche non alzeranno il termostato. I radiatori si scalderanno solo se il riscaldamento è già acceso.",
  "secondary-settings.heating-autoboost.faq-link":
    "Per saperne di più su Heat On Demand, visita la nostra **pagina delle domande frequenti.**",
  "secondary-settings.heating-autoboost.disable-hod-hint":
    "tocca due volte per disattivare heat on demand per il termostato {thermostatName}",
  "secondary-settings.heating-autoboost.enable-hod-hint":
    "tocca due volte per attivare heat on demand per il termostato {thermostatName}",
  "secondary-settings.heating-autoboost.enabled": "Attivo",
  "secondary-settings.heating-autoboost.disabled": "Disattivato",
  "secondary-settings.trv-autoboost.title": "Heat On Demand",
  "secondary-settings.trv-autoboost.enabled":
    "La valvola alzerà automaticamente il termostato scelto finché '**{trvName}**' non avrà raggiunto la sua temperatura.",
  "secondary-settings.trv-autoboost.disabled":
    "Heat on Demand è disattivato per questo termostato. Puoi attivarlo nelle **impostazioni del termostato**.",
  "secondary-settings.trv-autoboost.zone-offline":
    "Heat on demand non funzionerà finché il termostato '**{zoneName}**' non sarà di nuovo online.",
  "secondary-settings.trv-autoboost.no-zone":
    "La valvola '**{trvName}**' non alzerà nessun termostato. Scegli un termostato dall'elenco qui sopra se vuoi che lo alzi automaticamente.",
  "secondary-settings.trv-autoboost.thermostat": "Termostato",
  "secondary-settings.trv-autoboost.boost-this-thermostat": "Alza questo termostato",
  "secondary-settings.trv-autoboost.none": "Nessuno",
  "secondary-settings.trv-autoboost.faq-link":
    "Se vuoi sapere meglio come funziona Heat On Demand, visita la nostra **pagina delle domande frequenti.**",
  "secondary-settings.trv-autoboost.double-tab-to-select-thermostat":
    "Tocca due volte per scegliere un termostato",
  "secondary-settings.ready-by.explanation":
    "Con Ready By il riscaldamento parte in anticipo su ogni evento del programma, così la casa è calda all'ora che hai scelto.",
  "secondary-settings.ready-by.heat-on-demand-enabled":
    "Spiacenti, Ready By non può essere attivo insieme a Heat On Demand. Prima disattiva Heat On Demand.",

  "pull-to-refresh.title": "Trascina verso il basso per aggiornare",
};
