export default {
  "unavailable-page.title": "Non ancora disponibile",
  "unavailable-page.text":
    "Questa pagina non fa ancora parte dell'app. I tuoi dispositivi continuano a funzionare come prima.",
  "product-page.controls-to-come": "I comandi di questo dispositivo arriveranno in seguito.",
  "product-page.schedule-not-in-use": "Al momento questo dispositivo non segue questo programma.",
};
