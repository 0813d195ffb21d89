/*
 * Pairs the id of each text with its English wording, in one object for heating control and a
 * second for what is particular to hot water. Code refers to a text by its property, while
 * translations such as the Italian ones are keyed by the id, so a property can be renamed alone
 * but an id can't. The names in braces are a contract with the callers that supply the values.
 * Plural forms are chosen by number: 1 hour and 30 minutes give "Boost, 1 hour and 30 minutes
 * remaining", and 0 hours takes the "other" form, "0 hours". Double asterisks set off product
 * names and have to stay in pairs.
 */
import { defineMessages } from "@/texts/messages";

/** The words of heating control. Hot water and valves share most of them. */
export const messages = defineMessages({
  infoProtect: { id: "screens.heating-control.info.protect", defaultMessage: "Protect" },
  infoReached: { id: "screens.heating-control.info.reached", defaultMessage: "Reached" },
  infoHeating: { id: "screens.heating-control.info.heating", defaultMessage: "Heating" },

  modeManual: { id: "screens.heating-control.modes.manual", defaultMessage: "Manual" },
  modeSchedule: { id: "screens.heating-control.modes.schedule", defaultMessage: "Schedule" },
  modeOff: { id: "screens.heating-control.modes.off", defaultMessage: "Off" },

  boost: { id: "screens.heating-control.boost", defaultMessage: "Boost" },
  stopBoost: { id: "screens.heating-control.stop-boost", defaultMessage: "Stop" },
  boostDurationLabel: { id: "screens.heating-control.boost-duration", defaultMessage: "Duration" },
  boostDurationPickerLabelHours: {
    id: "screens.heating-control.boost-duration.hours",
    defaultMessage: "Hours",
  },
  boostDurationPickerLabelMinutes: {
    id: "screens.heating-control.boost-duration.minutes",
    defaultMessage: "Minutes",
  },
  changeBoostDuration: {
    id: "screens.heating-control.boost-duration.change",
    defaultMessage: "Double tap to change the boost duration",
  },
  boostRemaining: {
    id: "screens.heating-control.boost-remaining",
    defaultMessage:
      "Boost, {hours, plural, one {# hour} other {# hours}} and {minutes, plural, one {# minute} other {# minutes}} remaining",
  },

  backplateRemovedTitle: {
    id: "screens.heating-control.backplate-removed.title",
    defaultMessage: "Your thermostat is off the wall",
  },
  backplateRemovedBodyOne: {
    id: "screens.heating-control.backplate-removed.body-one",
    defaultMessage: "It can't control your heating until it's back on its backplate.",
  },
  backplateRemovedBodyTwo: {
    id: "screens.heating-control.backplate-removed.body-two",
    defaultMessage:
      "Push it onto the backplate until it clicks, wait for its display to come on, and check again.",
  },
  backplateRemovedRefreshButton: {
    id: "screens.heating-control.backplate-removed.refresh",
    defaultMessage: "Check again",
  },
  backplateRemovedTryAgainAlert: {
    id: "screens.heating-control.backplate-removed.try-again",
    defaultMessage: "Your thermostat is still off its backplate. Please try again in a moment.",
  },

  advanceTo: { id: "screens.heating-control.advance-to", defaultMessage: "Advance to" },
  advance: {
    id: "screens.heating-control.advance",
    defaultMessage: "Advance to {nextTarget} {nextStartTime} to {nextEndTime}",
  },
  advanceHint: {
    id: "screens.heating-control.advance-hint",
    defaultMessage: "Double tap to start the next event now",
  },
  advanced: {
    id: "screens.heating-control.advanced",
    defaultMessage: "Your heating has moved on to the next event in its schedule",
  },

  readyByActive: {
    id: "screens.heating-control.schedule.ready-by-active",
    defaultMessage: "Your home will be warm by the times in this schedule",
  },
  heatingScheduleActive: {
    id: "screens.heating-control.schedule.active",
    defaultMessage: "Your heating is following this schedule",
  },
  heatingHistoryGraphsVoiceOver: {
    id: "screens.heating-control.heating-history",
    defaultMessage: "Heating history",
  },
  scheduleOff: {
    id: "screens.heating-control.schedule.off",
    defaultMessage: "This schedule isn't in use. Choose Schedule under Control to follow it.",
  },
  scheduleAfterBoost: {
    id: "screens.heating-control.schedule.after-boost",
    defaultMessage: "This schedule goes on once the boost has ended.",
  },
  scheduleOffInBoost: {
    id: "screens.heating-control.schedule.off-in-boost",
    defaultMessage:
      "This schedule isn't in use. To follow it, choose Schedule under Control once the boost has ended.",
  },

  heatOnDemand: { id: "screens.heating-control.heat-on-demand", defaultMessage: "Heat On Demand" },
  autoboostActive: { id: "screens.heating-control.autoboost.active", defaultMessage: "Active" },
  oneTrvAutoboosting: {
    id: "screens.heating-control.autoboost.one",
    defaultMessage: "**{trvName}** is boosting this thermostat until it is warm enough.",
  },
  twoTrvsAutoboosting: {
    id: "screens.heating-control.autoboost.two",
    defaultMessage:
      "**{firstTrvName}** and **{secondTrvName}** are boosting this thermostat until they are warm enough.",
  },
  manyTrvsAutoboosting: {
    id: "screens.heating-control.autoboost.many",
    defaultMessage: "Your **Radiator Valves** are boosting this thermostat until they are warm enough.",
  },
  autoboostPopupBody: {
    id: "screens.heating-control.autoboost.popup-body",
    defaultMessage:
      "**{trvName}** is colder than you want it, so it has turned your **{thermostatName}** thermostat up for now. You can change this under Heat On Demand in its settings.",
  },
  turnedOff: { id: "screens.heating-control.autoboost.turned-off", defaultMessage: "Heat On Demand is off" },
  troubleshootingCloseModalTitle: {
    id: "heating.troubleshooting-close-modal.title",
    defaultMessage: "Quit troubleshooting?",
  },
  troubleshootingCloseModalDescription: {
    id: "heating.troubleshooting-close-modal.description",
    defaultMessage: "You'll have to begin again next time.",
  },
  troubleshootingCloseModalQuitBtn: {
    id: "heating.troubleshooting-close-modal.quit",
    defaultMessage: "Quit",
  },
  troubleshootingCloseModalCloseBtn: {
    id: "heating.troubleshooting-close-modal.close",
    defaultMessage: "Go on",
  },
});

/**
 * On and off have a text each for the next event, because the state is a word within the sentence
 * here, where the heating text takes its target through {nextTarget}. A caller therefore picks the
 * message by the state of the event and fills in just the two times. The title and the product
 * cell differ in English by a capital letter alone and are the same words in Italian, yet they
 * keep separate ids so that either can be reworded. The duration hint names hot water, which the
 * shared changeBoostDuration leaves out.
 */
export const hotWaterMessages = defineMessages({
  title: { id: "hotwater.title", defaultMessage: "Hot Water" },
  modeSelector: { id: "hotwater.mode-selector", defaultMessage: "Hot water mode selector" },
  nextEventOn: {
    id: "hotwater.next-event-on",
    defaultMessage: "Advance to: On {nextStartTime} - {nextEndTime}",
  },
  nextEventOff: {
    id: "hotwater.next-event-off",
    defaultMessage: "Advance to: Off {nextStartTime} - {nextEndTime}",
  },
  advanced: {
    id: "hotwater.advanced",
    defaultMessage: "Your hot water has moved on to the next event in its schedule",
  },
  scheduleActive: {
    id: "hotwater.schedule-active",
    defaultMessage: "Your hot water is following this schedule",
  },
  hotwater: { id: "product-cell.hotwater", defaultMessage: "Hot water" },
  boostDurationWithType: {
    id: "hotwater.boost-duration-with-type",
    defaultMessage: "Double tap to change the hot water boost duration",
  },
});
