export default {
  "energy-display.period.day.short": "G",
  "energy-display.period.week.short": "S",
  "energy-display.period.month.short": "M",
  "energy-display.period.year.short": "A",
};
