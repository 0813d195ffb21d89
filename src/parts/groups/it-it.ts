export default {
  "device-grouping.groups.title": "Gruppi",
  "groups.new-group": "Nuovo gruppo",
  "groups.light-group": "Luci",
  "groups.trv-group": "Valvole termostatiche",
  "groups.no-grouped-devices": "Ancora nessun gruppo",
  "groups.empty": "Le luci o le valvole termostatiche di un gruppo si controllano insieme.",
  "groups.create-group-button": "Crea un gruppo",
  "groups.lights-selection": "{count, plural, one {luce} other {luci}}",
  "groups.trvs-selection": "{count, plural, one {valvola termostatica} other {valvole termostatiche}}",
  "groups.a11y-hint-edit-group": "Tocca due volte per modificare il gruppo",
};
