import { defineMessages } from "@/texts/messages";

/** What kinds of events, their settings and the values of these are called. */
export const actionDescriptionMessages = defineMessages({
  // Kinds.
  contact: { id: "action-events.contact", defaultMessage: "Contact sensor" },
  motion: { id: "action-events.motion", defaultMessage: "Motion sensor" },
  cameraSensor: { id: "action-events.camera-sensor", defaultMessage: "Camera sees something" },
  cameraAttribute: { id: "action-events.camera", defaultMessage: "Camera" },
  temperatureAttribute: { id: "action-events.temperature", defaultMessage: "Temperature" },
  sunriseSunset: { id: "action-events.sunrise-sunset", defaultMessage: "Sunrise or sunset" },
  quickAction: { id: "action-events.quick-action", defaultMessage: "Quick action" },
  lightDark: { id: "action-events.light-dark", defaultMessage: "Light or dark outside" },
  lightDarkAttribute: {
    id: "actions.light-dark-attribute",
    defaultMessage: "Goes by sunset and sunrise",
  },
  schedule: { id: "action-events.schedule", defaultMessage: "Schedule" },
  light: { id: "action-events.light", defaultMessage: "Light" },
  lightGroup: { id: "action-events.light-group", defaultMessage: "Group of lights" },
  plug: { id: "action-events.plug", defaultMessage: "Plug" },
  notification: { id: "action-events.notification", defaultMessage: "Notification" },
  heating: { id: "action-events.heating", defaultMessage: "Heating" },
  heatingAttribute: { id: "action-events.heating-attribute", defaultMessage: "Heating" },
  trvAttribute: { id: "action-events.trv", defaultMessage: "Radiator valve" },
  hotwaterAttribute: { id: "action-events.hot-water", defaultMessage: "Hot water" },

  // Which device.
  chooseContact: { id: "action-events.choose-contact", defaultMessage: "Which door or window?" },
  chooseMotion: { id: "action-events.choose-motion", defaultMessage: "Which motion sensor?" },
  chooseCamera: { id: "action-events.choose-camera", defaultMessage: "Which camera?" },
  chooseTemperature: { id: "action-events.choose-temperature", defaultMessage: "Where?" },
  chooseLight: { id: "action-events.choose-light", defaultMessage: "Which light?" },
  choosePlug: { id: "action-events.choose-plug", defaultMessage: "Which plug?" },
  chooseTrv: { id: "action-events.choose-trv", defaultMessage: "Which radiator valve?" },
  chooseHotwater: { id: "action-events.choose-hot-water", defaultMessage: "Which hot water?" },

  // What starts an automation that has nothing to set.
  whenMotion: { id: "action-events.when-motion", defaultMessage: "Notices motion" },
  whenCamera: { id: "action-events.when-camera", defaultMessage: "Sees something move" },
  whenTapped: { id: "action-events.when-tapped", defaultMessage: "When you tap it" },

  // Settings.
  whatHappens: { id: "action-events.what-happens", defaultMessage: "What happens" },
  opens: { id: "action-events.opens", defaultMessage: "Opens" },
  closes: { id: "action-events.closes", defaultMessage: "Closes" },
  condition: { id: "action-events.condition", defaultMessage: "Condition" },
  below: { id: "action-events.below", defaultMessage: "Falls below" },
  above: { id: "action-events.above", defaultMessage: "Rises above" },
  darkAttribute: { id: "actions.dark-attribute", defaultMessage: "When it's dark" },
  lightOutside: { id: "action-events.light-outside", defaultMessage: "When it's light" },
  darkFrom: { id: "action-events.dark-from", defaultMessage: "Dark from" },
  lightFrom: { id: "action-events.light-from", defaultMessage: "Light from" },
  sunset: { id: "action-events.sunset", defaultMessage: "Sunset" },
  sunrise: { id: "action-events.sunrise", defaultMessage: "Sunrise" },
  time: { id: "action-events.time", defaultMessage: "Time" },
  setTo: { id: "action-events.set-to", defaultMessage: "Set to" },
  setTargetTo: { id: "action-events.set-target-to", defaultMessage: "Target temperature" },
  duration: { id: "action-events.duration", defaultMessage: "For how long" },
  brightness: { id: "action-events.brightness", defaultMessage: "Brightness" },
  sameBrightness: { id: "action-events.same-brightness", defaultMessage: "Leave as it is" },
  turnOn: { id: "action-events.turn-on", defaultMessage: "Turn on" },
  turnOff: { id: "action-events.turn-off", defaultMessage: "Turn off" },
  cameraArmed: { id: "action-events.camera-armed", defaultMessage: "Start watching" },
  cameraPrivacy: { id: "action-events.camera-privacy", defaultMessage: "Switch to privacy" },
  heatingBoost: { id: "action-events.heating-boost", defaultMessage: "Boost" },
  heatingSchedule: { id: "action-events.heating-schedule", defaultMessage: "Schedule" },
  heatingManual: { id: "action-events.heating-manual", defaultMessage: "Manual" },
  heatingOff: { id: "action-events.heating-off", defaultMessage: "Off" },
  hotwaterManual: { id: "action-events.hot-water-manual", defaultMessage: "On" },
  push: { id: "action-events.push", defaultMessage: "Push notification" },
  email: { id: "action-events.email", defaultMessage: "Email" },
  sms: { id: "action-events.sms", defaultMessage: "Text message" },
  yes: { id: "action-events.yes", defaultMessage: "Yes" },
  no: { id: "action-events.no", defaultMessage: "No" },

  // An event with its settings in one line.
  lightAtFor: { id: "action-events.light-at-for", defaultMessage: "{mode} at {brightness} for {duration}" },
  lightAt: { id: "action-events.light-at", defaultMessage: "{mode} at {brightness}" },
  lightFor: { id: "action-events.light-for", defaultMessage: "{mode} for {duration}" },
  plugFor: { id: "action-events.plug-for", defaultMessage: "{status} for {duration}" },
  notifyMeByAll: {
    id: "action-events.notify-me-by",
    defaultMessage: "{push}{pushComma} {email}{emailComma} {text}",
  },
  heatingBoostDescription: {
    id: "action-events.heating-boost-to",
    defaultMessage: "{mode} to {temperature} for {duration}",
  },
  heatingManualDescription: {
    id: "action-events.heating-manual-at",
    defaultMessage: "{mode} at {temperature}",
  },
  hotwaterBoostDescription: { id: "action-events.hot-water-boost", defaultMessage: "{mode} for {duration}" },

  // Durations.
  durationStayOn: { id: "action-events.duration.stay-on", defaultMessage: "Stay on" },
  durationStayOff: { id: "action-events.duration.stay-off", defaultMessage: "Stay off" },
  duration30Seconds: { id: "action-events.duration.30-seconds", defaultMessage: "30 seconds" },
  duration1Minute: { id: "action-events.duration.1-minute", defaultMessage: "1 minute" },
  duration3Minutes: { id: "action-events.duration.3-minutes", defaultMessage: "3 minutes" },
  duration5Minutes: { id: "action-events.duration.5-minutes", defaultMessage: "5 minutes" },
  duration10Minutes: { id: "action-events.duration.10-minutes", defaultMessage: "10 minutes" },
  duration15Minutes: { id: "action-events.duration.15-minutes", defaultMessage: "15 minutes" },
  duration30Minutes: { id: "action-events.duration.30-minutes", defaultMessage: "30 minutes" },
  duration1Hour: { id: "action-events.duration.1-hour", defaultMessage: "1 hour" },
  duration2Hours: { id: "action-events.duration.2-hours", defaultMessage: "2 hours" },
  duration3Hours: { id: "action-events.duration.3-hours", defaultMessage: "3 hours" },
  duration4Hours: { id: "action-events.duration.4-hours", defaultMessage: "4 hours" },
  duration5Hours: { id: "action-events.duration.5-hours", defaultMessage: "5 hours" },
  duration6Hours: { id: "action-events.duration.6-hours", defaultMessage: "6 hours" },

  // How long before or after the sun rises or sets.
  offset1HourBefore: { id: "action-events.offset.1-hour-before", defaultMessage: "1 hour before" },
  offset50MinutesBefore: {
    id: "action-events.offset.50-minutes-before",
    defaultMessage: "50 minutes before",
  },
  offset40MinutesBefore: {
    id: "action-events.offset.40-minutes-before",
    defaultMessage: "40 minutes before",
  },
  offset30MinutesBefore: {
    id: "action-events.offset.30-minutes-before",
    defaultMessage: "30 minutes before",
  },
  offset20MinutesBefore: {
    id: "action-events.offset.20-minutes-before",
    defaultMessage: "20 minutes before",
  },
  offset10MinutesBefore: {
    id: "action-events.offset.10-minutes-before",
    defaultMessage: "10 minutes before",
  },
  atSunset: { id: "action-events.offset.at-sunset", defaultMessage: "At sunset" },
  atSunrise: { id: "action-events.offset.at-sunrise", defaultMessage: "At sunrise" },
  offset10MinutesAfter: { id: "action-events.offset.10-minutes-after", defaultMessage: "10 minutes after" },
  offset20MinutesAfter: { id: "action-events.offset.20-minutes-after", defaultMessage: "20 minutes after" },
  offset30MinutesAfter: { id: "action-events.offset.30-minutes-after", defaultMessage: "30 minutes after" },
  offset40MinutesAfter: { id: "action-events.offset.40-minutes-after", defaultMessage: "40 minutes after" },
  offset50MinutesAfter: { id: "action-events.offset.50-minutes-after", defaultMessage: "50 minutes after" },
  offset1HourAfter: { id: "action-events.offset.1-hour-after", defaultMessage: "1 hour after" },

  offset1HourBeforeSunset: {
    id: "action-events.offset.1-hour-before-sunset",
    defaultMessage: "1 hour before sunset",
  },
  offsetMinutesBeforeSunset: {
    id: "action-events.offset.minutes-before-sunset",
    defaultMessage: "{numMinutes} minutes before sunset",
  },
  offsetMinutesAfterSunset: {
    id: "action-events.offset.minutes-after-sunset",
    defaultMessage: "{numMinutes} minutes after sunset",
  },
  offset1HourAfterSunset: {
    id: "action-events.offset.1-hour-after-sunset",
    defaultMessage: "1 hour after sunset",
  },
  offset1HourBeforeSunrise: {
    id: "action-events.offset.1-hour-before-sunrise",
    defaultMessage: "1 hour before sunrise",
  },
  offsetMinutesBeforeSunrise: {
    id: "action-events.offset.minutes-before-sunrise",
    defaultMessage: "{numMinutes} minutes before sunrise",
  },
  offsetMinutesAfterSunrise: {
    id: "action-events.offset.minutes-after-sunrise",
    defaultMessage: "{numMinutes} minutes after sunrise",
  },
  offset1HourAfterSunrise: {
    id: "action-events.offset.1-hour-after-sunrise",
    defaultMessage: "1 hour after sunrise",
  },
});
