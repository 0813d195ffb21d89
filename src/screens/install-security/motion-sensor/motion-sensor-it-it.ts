export const motionSensorTexts = {
  "install-motion-sensor.get-started.title": "Sensore di movimento",
  "install-motion-sensor.get-started.content":
    "Il sensore può avvisarti quando rileva un movimento e funziona in armonia con gli altri prodotti Corvel.\n\nSe hai più sensori, configurali uno alla volta.",
  "install-motion-sensor.get-started.get-started": "Inizia",
  "install-motion-sensor.get-started.learn-more": "Scopri di più",
  "install-motion-sensor.placement-instructions.title": "Dove posizionarlo",
  "install-motion-sensor.placement-instructions.content":
    "Ricorda che gli animali possono attivare il sensore di movimento. Se vuoi evitarlo, mettilo dove non li può vedere.",
  "install-motion-sensor.placement-instructions.get-started": "Avanti",
  "install-motion-sensor.power-on.title": "Togli la linguetta della batteria",
  "install-motion-sensor.power-on.content":
    "Quando hai tolto la linguetta, la luce LED sul davanti del sensore inizia a lampeggiare in ambra.",
  "install-motion-sensor.power-on.amber-light-flashing": "La luce ambra lampeggia",
  "install-motion-sensor.power-on.no-light": "Nessuna luce",
  "complete-motion-sensor.select-location.living-room": "Soggiorno",
  "complete-motion-sensor.select-location.hallway": "Ingresso",
  "complete-motion-sensor.select-location.kitchen": "Cucina",
  "complete-motion-sensor.select-location.bedroom": "Camera da letto",
  "complete-motion-sensor.select-location.title": "Quale posto hai scelto per il sensore?",
  "complete-motion-sensor.select-location.content": "Diventerà il nome del dispositivo.",
  "complete-motion-sensor.select-location.other": "Altro",
  "complete-motion-sensor.fitting-intro.title": "Montiamo il sensore",
  "complete-motion-sensor.fitting-intro.fitting-guide": "Guida al montaggio",
  "complete-ms.fitting-guide.subtitle1": "Guida al montaggio",
  "complete-ms.fitting-guide.content1":
    "Segui queste indicazioni per fissare il sensore. Prima di fissarlo, controlla che in quel punto abbia segnale.",
  "complete-ms.fitting-guide.subtitle2": "Il posto giusto",
  "complete-ms.fitting-guide.content2":
    "L'ideale è un angolo della stanza, a circa 1,8 metri dal pavimento. Lascia almeno 20 mm sotto il soffitto.",
  "complete-ms.fitting-guide.subtitle3": "Prepara la superficie",
  "complete-ms.fitting-guide.content3":
    "La superficie deve essere pulita, senza polvere né umidità, e la vernice non deve staccarsi.",
  "complete-ms.fitting-guide.subtitle4": "Adesivi",
  "complete-ms.fitting-guide.content4":
    "Attacca l'adesivo sul retro del sensore. Usa entrambe le strisce, così resta ben fissato al muro.",
  "complete-ms.fitting-guide.fitting-complete": "Montaggio completato",
};
