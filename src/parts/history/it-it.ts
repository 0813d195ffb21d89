export default {
  "period-navigator.current": "Periodo: {period}",
  "period-navigator.previous": "Vedi il periodo precedente",
  "period-navigator.next": "Vedi il periodo successivo",
  "heating-history.view.day": "Giorno",
  "heating-history.view.week": "Settimana",
  "heating-history.view.year": "Anno",
  "heating-history.view.day.short": "G",
  "heating-history.view.week.short": "S",
  "heating-history.view.year.short": "A",
  "history.outside": "all'esterno da {min}° a {max}°",
  "hfm-status.heating-efficiency": "Efficienza del riscaldamento: {status}",
  "hfm-status.status-good": "Buona",
  "hfm-status.status-alert": "Avviso",
  "hfm-status.modal-title": "L'efficienza del riscaldamento è buona",
  "hfm-status.modal-description":
    "La tua casa raggiunge la temperatura desiderata nel tempo previsto da Corvel.\n\nTeniamo sempre d'occhio le temperature della tua casa, perché resti il più efficiente possibile e tu non debba preoccuparti.\n\nSe c'è un problema, ti avvisiamo subito.",
};
