/**
 * Holds the Italian texts of heating control and hot water, keyed by message id. Apart from the
 * text for joining a zone, the keys are the ids that messages and hotWaterMessages define, so an
 * id has to change in both places. Names in braces are filled in by the caller and must stay as
 * they are in the English text, while the words around them may move. With 1 hour and 30 minutes,
 * boost-remaining reads "Boost, ancora 1 ora e 30 minuti". The texts for a schedule not in use
 * quote the label "Programma", so they have to follow modes.schedule when that is reworded.
 */
export default {
  "screens.heating-control.heating-history": "Cronologia del riscaldamento",
  "screens.heating-control.backplate-removed.title": "Il termostato non è sulla parete",
  "screens.heating-control.backplate-removed.body-one":
    "Non può controllare il riscaldamento finché non torna sulla sua base.",
  "screens.heating-control.backplate-removed.body-two":
    "Spingilo sulla base finché non scatta, aspetta che si accenda lo schermo e controlla di nuovo.",
  "screens.heating-control.backplate-removed.refresh": "Controlla di nuovo",
  "screens.heating-control.backplate-removed.try-again":
    "Il termostato non è ancora sulla sua base. Riprova tra un momento.",
  "screens.heating-control.info.protect": "Protezione",
  "screens.heating-control.info.reached": "Raggiunta",
  "screens.heating-control.info.heating": "Riscalda",
  "screens.heating-control.modes.manual": "Manuale",
  "screens.heating-control.modes.schedule": "Programma",
  "screens.heating-control.modes.off": "Spento",
  "screens.heating-control.boost": "Boost",
  "screens.heating-control.stop-boost": "Ferma",
  "screens.heating-control.boost-duration": "Durata",
  "screens.heating-control.boost-duration.hours": "Ore",
  "screens.heating-control.boost-duration.minutes": "Minuti",
  "screens.heating-control.boost-duration.change": "Tocca due volte per cambiare la durata del boost",
  "screens.heating-control.boost-remaining":
    "Boost, ancora {hours, plural, one {# ora} other {# ore}} e {minutes, plural, one {# minuto} other {# minuti}}",
  "screens.heating-control.advance-to": "Anticipa a",
  "screens.heating-control.advance": "Anticipa a {nextTarget} dalle {nextStartTime} alle {nextEndTime}",
  "screens.heating-control.advance-hint": "Tocca due volte per iniziare subito il prossimo evento",
  "screens.heating-control.advanced": "Il riscaldamento è passato al prossimo evento del suo programma",
  "screens.heating-control.schedule.ready-by-active":
    "La tua casa sarà calda entro gli orari di questo programma",
  "screens.heating-control.schedule.active": "Il riscaldamento segue questo programma",
  "screens.heating-control.schedule.off":
    "Questo programma non è in uso. Per seguirlo scegli Programma sotto Controllo.",
  "screens.heating-control.schedule.after-boost": "Questo programma riprende quando il boost è finito.",
  "screens.heating-control.schedule.off-in-boost":
    "Questo programma non è in uso. Per seguirlo scegli Programma sotto Controllo quando il boost è finito.",
  "screens.heating-control.heat-on-demand": "Heat On Demand",
  "screens.heating-control.autoboost.active": "Attivo",
  "screens.heating-control.autoboost.one":
    "**{trvName}** alza questo termostato finché non è abbastanza caldo.",
  "screens.heating-control.autoboost.two":
    "**{firstTrvName}** e **{secondTrvName}** alzano questo termostato finché non sono abbastanza caldi.",
  "screens.heating-control.autoboost.many":
    "Le tue **valvole termostatiche** alzano questo termostato finché non sono abbastanza calde.",
  "screens.heating-control.autoboost.popup-body":
    "**{trvName}** è più freddo di quanto vuoi, quindi per ora ha alzato il termostato **{thermostatName}**. Puoi cambiarlo alla voce Heat On Demand nelle sue impostazioni.",
  "screens.heating-control.autoboost.turned-off": "Heat On Demand è disattivato",
  "hotwater.title": "Acqua calda",
  "hotwater.mode-selector": "Selettore della modalità dell'acqua calda",
  "hotwater.next-event-on": "Anticipa a: Acceso {nextStartTime} - {nextEndTime}",
  "hotwater.next-event-off": "Anticipa a: Spento {nextStartTime} - {nextEndTime}",
  "hotwater.schedule-active": "L'acqua calda segue questo programma",
  "hotwater.advanced": "L'acqua calda è passata al prossimo evento del suo programma",
  "hotwater.boost-duration-with-type": "Tocca due volte per cambiare la durata del boost dell'acqua calda",
  "product-cell.hotwater": "Acqua calda",
  "install-trv.join-zone.alert-error":
    "Spiacenti, non ha funzionato. Puoi scegliere una zona più tardi nelle Impostazioni.",
  "heating.troubleshooting-close-modal.title": "Vuoi interrompere la risoluzione dei problemi?",
  "heating.troubleshooting-close-modal.description": "La prossima volta dovrai ricominciare da capo.",
  "heating.troubleshooting-close-modal.quit": "Interrompi",
  "heating.troubleshooting-close-modal.close": "Continua",
};
