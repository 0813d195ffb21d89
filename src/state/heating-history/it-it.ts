export default {
  "heating-history.get-measurements.error":
    "Qualcosa è andato storto durante il caricamento della cronologia, riprova più tardi.",
};
