export default {
  "tavik1-upgrade-offer.title": "Passa al nuovo Corvel Hub",
  "tavik1-upgrade-offer.upgradeButton": "Cambia il tuo hub",
  "tavik1-upgrade-offer.thanksButton": "No, grazie",
};
