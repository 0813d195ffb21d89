export default {
  "trv-child-lock.description":
    "Blocca la valvola termostatica perché nessuno possa cambiare la temperatura con la manopola. Puoi sempre controllarla dall'app.",
  "trv-child-lock.toggle-text": "Blocco bambini",
  "trv-orientation.description":
    "La valvola termostatica deve sapere com'è montata per misurare bene la temperatura. Scegli l'immagine che somiglia al tuo radiatore.",
  "trv-orientation.vertical": "Verticale",
  "trv-orientation.horizontal": "Orizzontale",
  "trv-orientation.button-hint": "Tocca due volte se la valvola termostatica è montata così: {orientation}",
  "trv-group.name": "Gruppo di valvole termostatiche",
};
