export default {
  "unavailable-page.title": "Non ancora disponibile",
  "unavailable-page.text":
    "Questa pagina non fa ancora parte dell'app. I tuoi dispositivi continuano a funzionare come prima.",
};
