/**
 * Italian title and text of the message about a lost Bluetooth connection, by message id.
 */
export default {
  "install-camera.bluetooth-connection-lost.title": "Connessione Bluetooth persa",
  "install-camera.bluetooth-connection-lost.content1":
    "Il telefono è vicino alla telecamera e la luce blu della telecamera lampeggia? In caso contrario, tieni premuto il pulsante di accensione per 10 secondi.",
};
