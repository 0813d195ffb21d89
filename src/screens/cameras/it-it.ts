export default {
  "corvel-camera.tab.camera": "Telecamera",
  "corvel-camera.a11y-page": "Telecamera {current} di {total}",
  "camera.activity-zones.save": "Salva",
  "camera.activity-zones.limit":
    "{maxFrames, plural, one {C'è posto per una zona.} other {C'è posto per # zone.}}",
  "camera.activity-zones.remove": "Rimuovi la zona",
  "camera.activity-zones.grid": "Immagine",
  "camera.activity-zones.grid-hint": "Trascina sull'immagine, o premi Invio, per aggiungere una zona",
  "camera.activity-zones.draw": "Disegna una zona con il dito.",
  "camera.activity-zones.draw-while-off":
    "Disegna una zona con il dito. Varrà quando attiverai Zone di attività.",
  "camera.activity-zones.zone": "Zona {number}",
  "camera.activity-zones.zone-place": "colonna {column}, riga {row}, larghezza {width}, altezza {height}",
  "camera.activity-zones.zone-hint":
    "Le frecce la spostano, con Maiusc ne cambiano la grandezza, Canc la rimuove",
  "camera.activity-zones.count": "{count} di {maxFrames} zone",
};
