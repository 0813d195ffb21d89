import { defineMessages } from "@/texts/messages";

export const messages = defineMessages({
  name: { id: "groups.edit.name", defaultMessage: "Name of the group" },
  invalidName: {
    id: "groups.invalid-group-name",
    defaultMessage: "Please enter a name of up to 40 characters",
  },
  newLightGroup: { id: "groups.edit.new-light-group", defaultMessage: "New group of lights" },
  newTrvGroup: { id: "groups.edit.new-trv-group", defaultMessage: "New group of radiator valves" },
  lights: { id: "groups.edit.lights", defaultMessage: "Lights" },
  trvs: { id: "groups.edit.trvs", defaultMessage: "Radiator valves" },
  noneFree: { id: "groups.edit.none-free", defaultMessage: "None of them is free." },
  inOtherGroups: { id: "groups.edit.in-other-groups", defaultMessage: "In other groups" },
  movesHere: {
    id: "groups.edit.moves-here",
    defaultMessage: "What you tick here leaves its present group.",
  },
  gone: { id: "groups.edit.gone", defaultMessage: "This group is no longer in your home." },
  save: { id: "groups.edit.save", defaultMessage: "Save" },
  noBulbsTitle: { id: "groups.no-bulbs.title", defaultMessage: "No bulbs" },
  noBulbsText: {
    id: "groups.no-bulbs.text",
    defaultMessage: "You can purchase Corvel Lights from our webshop online.",
  },
});
