import { defineMessages } from "./messages";

/** Words that many screens share. */
export const messages = defineMessages({
  addDevice: { id: "general.add-device", defaultMessage: "Add a device" },
  cameraSirenTitle: { id: "general.camera-siren-title", defaultMessage: "Cameras as sirens" },
  cancel: { id: "general.cancel", defaultMessage: "Cancel" },
  close: { id: "general.close", defaultMessage: "Close" },
  dismiss: { id: "general.dismiss", defaultMessage: "Dismiss" },
  done: { id: "general.done", defaultMessage: "Done" },
  loading: { id: "general.loading", defaultMessage: "Loading…" },
  next: { id: "general.next", defaultMessage: "Next" },
  no: { id: "general.no", defaultMessage: "No" },
  ok: { id: "general.ok", defaultMessage: "OK" },
  today: { id: "general.today", defaultMessage: "today" },
  networkOffline: { id: "general.network-offline", defaultMessage: "You're offline" },
  serverAway: { id: "general.server-away", defaultMessage: "We can't reach Corvel at the moment" },
  opensLater: {
    id: "general.opens-later",
    defaultMessage: "This page isn't on your phone yet. It opens as soon as the connection is back.",
  },
  yes: { id: "general.yes", defaultMessage: "Yes" },
  updating: { id: "general.updating", defaultMessage: "Updating…" },
  notUpdatedYet: { id: "general.not-updated-yet", defaultMessage: "Not updated yet" },
  updatedJustNow: { id: "general.updated-just-now", defaultMessage: "Updated just now" },
  updated30secs: { id: "general.updated-30-seconds", defaultMessage: "Updated 30 seconds ago" },
  updatedXMinutesAgo: {
    id: "general.updated-minutes",
    defaultMessage: "Updated {minutes, plural, one {# minute} other {# minutes}} ago",
  },
  updatedXHoursAgo: {
    id: "general.updated-hours",
    defaultMessage: "Updated {hours, plural, one {# hour} other {# hours}} ago",
  },
  updatedXDaysAgo: {
    id: "general.updated-days",
    defaultMessage: "Updated {days, plural, one {# day} other {# days}} ago",
  },
  updatedXWeeksAgo: {
    id: "general.updated-weeks",
    defaultMessage: "Updated {weeks, plural, one {# week} other {# weeks}} ago",
  },
});
