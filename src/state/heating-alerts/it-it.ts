export default {
  "heating-alerts.title": "Avvisi sul riscaldamento",
  "heating-alerts.learn-more": "Scopri di più",
  "heating-alerts.info.title": "Che cos'è un avviso sul riscaldamento?",
  "heating-alerts.info.description-1":
    "Gli avvisi sul riscaldamento ti dicono se la tua casa non si scalda velocemente come al solito.",
  "heating-alerts.info.description-2":
    "Se hai Heat Sage, continuerà ad avvisarti se c'è un problema con la caldaia.",
  "heating-alerts.info.description-3":
    "Potrebbe esserci un problema con la caldaia, o forse è solo rimasta aperta una finestra.",
  "heating-alerts.info.description-4":
    "Quando ricevi un avviso sul riscaldamento, puoi aprire l'app Corvel per capire qual è il problema.",
  "heating-alerts.info.note-label": "Nota",
  "heating-alerts.button-done": "Fine",
  "heating-alerts.alert-text": "Abbiamo notato un problema con uno dei tuoi dispositivi.",
  "heating-alerts-banner.title": "Avviso sul riscaldamento",
  "heating-alerts-banner.remindMeLater": "Ricordamelo più tardi",
  "heating-alerts-banner.startTroubleshooting": "Sì",
  "heating-alerts-banner.dismissReminder": "Ignora",
  "heating-alerts-banner.dismissOk": "OK",
  "heating-alerts-banner.reminder":
    "Abbiamo notato che la tua casa non si scaldava come dovrebbe. Vuoi iniziare la risoluzione del problema?",
  "heating-alerts-banner.currentIssue":
    "Abbiamo notato che alle {time} la tua casa non si scaldava come dovrebbe. Vuoi iniziare la risoluzione del problema?",
  "heating-alerts-banner.recentIssue":
    "Abbiamo notato un problema con il riscaldamento alle {time}. Ti avviseremo se si ripete alla prossima accensione.",
  "heating-alerts-banner.today":
    "Abbiamo notato un problema con il riscaldamento oggi alle {time}. Ti avviseremo se si ripete.",
  "heating-alerts-banner.yesterday":
    "Abbiamo notato un problema con il riscaldamento ieri alle {time}. Ti avviseremo se si ripete.",
  "heating-alerts-banner.weekday":
    "Abbiamo notato un problema con il riscaldamento alle {time} di {weekday}. Ti avviseremo se si ripete.",
  "heating-alerts-tc.description":
    "Attivando gli avvisi sul riscaldamento accetti i nostri termini e condizioni.",
  "heating-alerts-tc.open": "Leggi i termini",
  "heating-alerts-tc.dismiss": "No, grazie",
  "heating-alerts-tc.agree": "Accetto",
};
