export default {
  "groups.edit.name": "Nome del gruppo",
  "groups.invalid-group-name": "Inserisci un nome di massimo 40 caratteri",
  "groups.edit.new-light-group": "Nuovo gruppo di luci",
  "groups.edit.new-trv-group": "Nuovo gruppo di valvole",
  "groups.edit.lights": "Luci",
  "groups.edit.trvs": "Valvole termostatiche",
  "groups.edit.none-free": "Nessuna è libera.",
  "groups.edit.in-other-groups": "In altri gruppi",
  "groups.edit.moves-here": "Ciò che selezioni qui lascia il suo gruppo attuale.",
  "groups.edit.save": "Salva",
  "groups.no-bulbs.title": "Nessuna lampadina",
  "groups.no-bulbs.text": "Puoi acquistare le luci Corvel nel nostro negozio online.",
};
