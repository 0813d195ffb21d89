export default {
  "closed-control.no-right": "Puoi vedere i dispositivi di questa casa, ma non modificarli.",
  "closed-control.offline": "Questo dispositivo è offline. Potrai modificarlo quando sarà di nuovo online.",
};
