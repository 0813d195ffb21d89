export default {
  "text-size.title": "Dimensione del testo",
  "text-size.display-example": "Esempio:",
};
