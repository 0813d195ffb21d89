export default {
  "install-hub.a11y.hub-id": "ID hub",
  "install-hub.a11y.hub-id-hint": "Tre lettere o cifre, poi tre cifre",
};
