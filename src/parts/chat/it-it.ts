/**
 * Italian texts of the chat, keyed by the ids of the message definitions, so an id that changes
 * there has to change here too.
 */
export default {
  "application.ts.tooltip.tip": "Suggerimento:",
  "application.ts.tooltip.efficiency-tip": "Suggerimento per l'efficienza:",
  "troubleshooting.a11y.picture": "Immagine",
  "troubleshooting.a11y.picture-hint": "Tocca due volte per ingrandirla",
  "troubleshooting.a11y.video": "Video",
  "troubleshooting.a11y.video-hint": "Tocca due volte per guardarlo",
  "troubleshooting.a11y.thumb-up": "Pollice in su",
  "troubleshooting.a11y.thumb-down": "Pollice in giù",
  "troubleshooting.troubleshoot": "Risolvi il problema",
};
