export default {
  "install-ev-charger.pairing-complete.title": "La tua stazione di ricarica è collegata",
  "install-ev-charger.pairing-complete.body":
    "Ora indicaci la tua tariffa elettrica, così l'auto può caricarsi quando costa meno.",
  "install-ev-charger.pairing-complete.not-there-yet":
    "La tua stazione di ricarica non è ancora nell'app. Può volerci qualche minuto. Intanto puoi indicarci la tua tariffa elettrica.",
  "install-ev-charger.setup-complete.title": "La tua stazione di ricarica è pronta",
  "install-ev-charger.setup-complete.body": "Collega l'auto per caricarla la prima volta.",
  "install-ev-charger.finish": "Fine",
  "install-ev-charger.done.label": "La stazione di ricarica è configurata",
  "install-ev-charger.done.hint": "Tocca due volte per andare avanti",
};
