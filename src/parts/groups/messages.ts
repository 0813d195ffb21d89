import { defineMessages } from "@/texts/messages";

export const groupsMessages = defineMessages({
  groupsTitle: { id: "device-grouping.groups.title", defaultMessage: "Groups" },
  newGroup: { id: "groups.new-group", defaultMessage: "New group" },
  lightGroup: { id: "groups.light-group", defaultMessage: "Lights" },
  trvGroup: { id: "groups.trv-group", defaultMessage: "Radiator valves" },
  noGroupedDevices: { id: "groups.no-grouped-devices", defaultMessage: "No groups yet" },
  groupsEmpty: {
    id: "groups.empty",
    defaultMessage: "Lights or radiator valves in a group are controlled as one.",
  },
  createGroupButton: { id: "groups.create-group-button", defaultMessage: "Create a group" },
  lightsSelection: {
    id: "groups.lights-selection",
    defaultMessage: "{count, plural, one {light} other {lights}}",
  },
  trvsSelection: {
    id: "groups.trvs-selection",
    defaultMessage: "{count, plural, one {radiator valve} other {radiator valves}}",
  },
  a11yHintEditGroup: { id: "groups.a11y-hint-edit-group", defaultMessage: "Double tap to edit the group" },
});
