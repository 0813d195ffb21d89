export default {
  "install-tavik1-upgrade.alerts.not-found":
    "Non riusciamo a trovare il tuo hub: controlla il suo ID e la connessione a Internet.",
  "install-tavik1-upgrade.alerts.offline":
    "Controlla che entrambi gli hub siano alimentati e connessi a Internet, poi riprova",
};
