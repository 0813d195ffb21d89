const HUB_OFFLINE =
  "Spiacenti, il tuo hub non comunica con noi e risulta offline: controlla la connessione. <a>Serve aiuto?</a>";

export default {
  "devices.hub-offline-error": HUB_OFFLINE,
  "devices.hub-offline-error-na": HUB_OFFLINE,
};
