export default {
  "service-outage-alert.learn-more": "Scopri di più",
  "service-outage-alert.close": "Chiudi",
};
