/**
 * Holds the Italian texts under the same ids that messages.ts declares, so an id has to change in
 * both places at once. In the description of the home's own impact, {savings} and the pairs of **
 * must survive any rewording, because the page fills and styles the text by them.
 */
export default {
  "heating-cost-track.carbon-savings.title": "Calcolatore del carbonio",
  "heating-cost-track.carbon-savings.your-impact": "Il tuo impatto",
  "heating-cost-track.carbon-savings.community": "Comunità",
  "heating-cost-track.carbon-savings.not-read": "Impossibile leggere i tuoi risparmi.",
  "heating-cost-track.carbon-savings.equivalent-impact": "Questa quantità di CO2e equivale a:",
  "heating-cost-track.carbon-savings.co2-saved.label": "chilogrammi di CO2e",
  "heating-cost-track.carbon-savings.faq-link.title": "Come calcoliamo questi risparmi",
  "heating-cost-track.carbon-savings.your-impact.description":
    "Da quando usi Warm Wise hai risparmiato in tutto **£{savings}**. Se convertiamo questa cifra in chilogrammi di CO2e, puoi cominciare a vederne l'impatto.",
  "heating-cost-track.carbon-savings.community-impact.description":
    "I risparmi sul riscaldamento della comunità Warm Wise hanno già permesso straordinarie riduzioni di carbonio!",
};
