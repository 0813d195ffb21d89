export default {
  "leak-sensor.low-flow-feature.offline":
    "Il tuo sensore di perdite ora può avvisarti anche di un gocciolamento costante. Inizierà quando tornerà online.",
};
