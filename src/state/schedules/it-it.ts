export default {
  "days.monday": "Lunedì",
  "days.tuesday": "Martedì",
  "days.wednesday": "Mercoledì",
  "days.thursday": "Giovedì",
  "days.friday": "Venerdì",
  "days.saturday": "Sabato",
  "days.sunday": "Domenica",
};
