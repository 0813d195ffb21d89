export default {
  "camera.settings.reboot.title": "Riavvia",
  "camera.settings.reboot.content-1":
    "Il riavvio della telecamera richiede qualche minuto. Nel frattempo non potrai usarla.",
  "camera.settings.reboot.alert.description": "Vuoi davvero riavviare la telecamera?",
  "camera.settings.reboot.reboot-button": "Riavvia",
  "camera.settings.reboot.cancel-button": "Annulla",
  "a11y.reboot-button": "Tocca due volte per riavviare la telecamera",
  "camera.settings.reset.content-1":
    "Se la telecamera non funziona come dovrebbe, ripristinarla può aiutare.",
  "camera.settings.reset.content-2":
    "Il ripristino della telecamera richiede qualche minuto. Nel frattempo non potrai usarla.",
  "camera.settings.reset.content-3": "Dopo, controlla le impostazioni della telecamera.",
  "camera.settings.reset.title": "Ripristina",
  "camera.settings.reset.alert.description": "Vuoi davvero ripristinare la telecamera?",
  "camera.settings.reset.cancel-button": "Annulla",
  "camera.settings.reset.reset-button": "Ripristina",
  "a11y.reset-button": "Tocca due volte per ripristinare la telecamera",
  "camera.settings.video.quality.title": "Qualità",
  "camera.settings.video.quality-description":
    "Un video a risoluzione più alta richiede una connessione a Internet più veloce.",
  "camera.settings.video.quality.720p": "720p",
  "camera.settings.video.quality.1080p": "1080p",
  "camera.settings.video.invert-image.title": "Ruota l'immagine",
  "camera.settings.video.invert-image-description": "Capovolge il video.",
  "camera.settings.video.night-vision.title": "Visione notturna",
  "camera.settings.video.night-vision-description": "Permette alla telecamera di riprendere meglio al buio.",
  "camera.settings.camera.include-audio.title": "Registra l'audio",
  "camera.settings.video.include-audio-description": "Registra l'audio nelle dirette e nelle registrazioni.",
  "camera.settings.camera.show-diagnostics.title": "Mostra la diagnostica WebRTC",
  "camera.settings.video.show-diagnostics-description": "Mostra la diagnostica WebRTC sopra la diretta",
  "timezone-picker.none-found": "Questo fuso orario non esiste.",

  "camera.settings.device-options.ring-light.cell.title": "Anello luminoso",
  "camera.settings.device-options.ring-light.cell.description": "Ti mostra quando cambia lo stato.",
  "camera.settings.device-options.dot-light.cell.title": "Spia",
  "camera.settings.device-options.dot-light.cell.description": "Ti fa conoscere lo stato attuale.",
  "camera.settings.device-options.status-chimes.cell.title": "Suoni di stato",
  "camera.settings.device-options.status-chimes.cell.description":
    "Riproduce segnali e suoni attraverso la telecamera. Se li disattivi, non potrai più riprodurre un suono né usare questa telecamera come sirena in Keepward.",
  "camera.settings.device-options.timezone.cell.title": "Fuso orario",
  "camera.settings.device-options.disable-all-sounds-description":
    "Questo disattiva tutti i segnali e i suoni, e la telecamera non farà più da sirena in Keepward.",
  "camera.settings.device-options.disable-all-sounds-title": "Disattivare tutti i suoni della telecamera?",
  "camera.settings.device-options.disable-all-sounds-button": "Disattiva tutti i suoni",
};
