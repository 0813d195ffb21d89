import { defineMessages } from "@/texts/messages";

/** What a screen reader says of controls that many screens share. */
export const a11yMessages = defineMessages({
  a11yContinue: { id: "a11y.continue", defaultMessage: "Continue" },
  a11yDoubleTapAccess: { id: "a11y.double-tap-access", defaultMessage: "Double tap to access" },
  a11yDoubleTapOpen: { id: "a11y.double-tap-open", defaultMessage: "Double tap to open" },
  a11yDoubleTapNextInstallStep: {
    id: "a11y.double-tap-next-install-step",
    defaultMessage: "Double tap to go to the next step",
  },
  a11yChecked: { id: "a11y.checked", defaultMessage: "checked" },
  a11yUnchecked: { id: "a11y.unchecked", defaultMessage: "not checked" },
  a11yDoubleTapEdit: { id: "a11y.double-tap-edit", defaultMessage: "Double tap to edit" },
  a11yDoubleTapActivate: { id: "a11y.double-tap-activate", defaultMessage: "Double tap to activate" },
  a11yProductPage: { id: "a11y.product-page", defaultMessage: "Double tap to open {productName}" },
  a11yProductPageOffline: {
    id: "a11y.product-page-offline",
    defaultMessage: "{productName} is offline. Double tap for help",
  },
  a11yToggleButton: { id: "a11y.toggle-button", defaultMessage: "Double tap to switch" },
  a11yDoubleTapSelect: { id: "a11y.double-tap-select", defaultMessage: "Double tap to select" },
  a11yCount: { id: "a11y.count", defaultMessage: "{count} of {total}" },
  a11yCurrentScreen: { id: "a11y.current-screen", defaultMessage: "Current screen" },
  a11yToggleOff: { id: "a11y.toggle-off", defaultMessage: "Double tap to switch off" },
  a11yToggleOn: { id: "a11y.toggle-on", defaultMessage: "Double tap to switch on" },
  a11yActive: { id: "a11y.active", defaultMessage: "active" },
  a11yAddAction: { id: "a11y.add-action", defaultMessage: "Add an action" },
  a11yAddActions: { id: "a11y.add-actions", defaultMessage: "Add actions" },
  a11yDisabled: { id: "a11y.disabled", defaultMessage: "Disabled" },
  a11yDoubleTapChange: { id: "a11y.double-tap-change", defaultMessage: "Double tap to change" },
  a11yDoubleTapCheck: { id: "a11y.double-tap-check", defaultMessage: "Double tap to check" },
  a11yDoubleTapClose: { id: "a11y.double-tap-close", defaultMessage: "Double tap to close" },
  a11yDoubleTapDelete: { id: "a11y.double-tap-delete", defaultMessage: "Double tap to delete" },
  a11yDoubleTapStop: { id: "a11y.double-tap-stop", defaultMessage: "Double tap to stop" },
  a11yDoubleTapUncheck: { id: "a11y.double-tap-uncheck", defaultMessage: "Double tap to uncheck" },
  a11yMoreInfo: { id: "a11y.more-info", defaultMessage: "More information" },
  a11ySelected: { id: "a11y.selected", defaultMessage: "selected" },
  a11ySwipeAdjust: { id: "a11y.swipe-adjust", defaultMessage: "Swipe up or down to adjust the value" },
  a11yValueSelector: { id: "a11y.value-selector", defaultMessage: "Value selector" },
  a11yArm: { id: "a11y.arm", defaultMessage: "Arm" },
  a11yDisarm: { id: "a11y.disarm", defaultMessage: "Disarm" },
  a11yBuildAction: { id: "a11y.build-action", defaultMessage: "Double tap to build an action" },
  a11yButtonConnect: { id: "a11y.button-connect", defaultMessage: "Double tap to connect" },
  // Its role already says that it is a button.
  a11yButtonWrapper: { id: "a11y.button-wrapper", defaultMessage: "{label}" },
  a11yCallButton: { id: "a11y.call-button", defaultMessage: "Double tap to call" },
  a11yClearText: { id: "a11y.clear-text", defaultMessage: "Clear text" },
  a11yClose: { id: "a11y.close", defaultMessage: "Close" },
  a11yCreateGroup: { id: "a11y.create-group", defaultMessage: "Double tap to create a group" },
  a11yDayCheckbox: { id: "a11y.day-checkbox", defaultMessage: "{day}" },
  a11yDevice: { id: "a11y.device", defaultMessage: "Device" },
  a11yDisabledButtonCheckbox: {
    id: "a11y.disabled-button-checkbox",
    defaultMessage: "Disabled. Tick the box first",
  },
  a11yDoItLater: { id: "a11y.do-it-later", defaultMessage: "I’ll do it later" },
  a11yDoubleGoBack: { id: "a11y.double-go-back", defaultMessage: "Double tap to go back" },
  a11yDoubleTapAccept: { id: "a11y.double-tap-accept", defaultMessage: "Double tap to accept" },
  a11yDoubleTapActionPerformed: {
    id: "a11y.double-tap-action-performed",
    defaultMessage: "Double tap to {type}",
  },
  a11yDoubleTapChangePassword: {
    id: "a11y.double-tap-change-password",
    defaultMessage: "Double tap to change your password",
  },
  a11yDoubleTapChangeStatusOff: {
    id: "a11y.double-tap-change-status-off",
    defaultMessage: "Double tap to turn off",
  },
  a11yDoubleTapChangeStatusOn: {
    id: "a11y.double-tap-change-status-on",
    defaultMessage: "Double tap to turn on",
  },
  a11yDoubleTapDecline: { id: "a11y.double-tap-decline", defaultMessage: "Double tap to decline" },
  a11yDoubleTapEditDashboard: {
    id: "a11y.double-tap-edit-dashboard",
    defaultMessage: "Double tap to edit your dashboard",
  },
  a11yDoubleTapEditSchedule: {
    id: "a11y.double-tap-edit-schedule",
    defaultMessage: "Double tap to edit the schedule",
  },
  a11yDoubleTapRefresh: { id: "a11y.double-tap-refresh", defaultMessage: "Double tap to refresh" },
  a11yDoubleTapSave: { id: "a11y.double-tap-save", defaultMessage: "Double tap to save" },
  a11yDoubleTapSaveDashboard: {
    id: "a11y.double-tap-save-dashboard",
    defaultMessage: "Double tap to save your dashboard",
  },
  a11yDoubleTapSelectDifferentDate: {
    id: "a11y.double-tap-select-different-date",
    defaultMessage: "Double tap to choose another date",
  },
  a11yDoubleTapStart: { id: "a11y.double-tap-start", defaultMessage: "Double tap to start" },
  a11yDoubleTapToAddQuickActions: {
    id: "a11y.double-tap-to-add-quick-actions",
    defaultMessage: "Double tap to add quick actions",
  },
  a11yDoubleTapToDoItLater: {
    id: "a11y.double-tap-to-do-it-later",
    defaultMessage: "Double tap to do it later",
  },
  a11yDoubleTapToGetStarted: {
    id: "a11y.double-tap-to-get-started",
    defaultMessage: "Double tap to get started",
  },
  a11yDoubleTapUnselect: { id: "a11y.double-tap-unselect", defaultMessage: "Double tap to unselect" },
  a11yDoubleTapViewSchedule: {
    id: "a11y.double-tap-view-schedule",
    defaultMessage: "Double tap to view the schedule",
  },
  a11yEventOptions: { id: "a11y.event-options", defaultMessage: "Options of this event" },
  a11yExternalLink: { id: "a11y.external-link", defaultMessage: "Double tap to open outside the app" },
  a11yGetStarted: { id: "a11y.get-started", defaultMessage: "Get started" },
  a11yCorvelLogo: { id: "a11y.corvel-logo", defaultMessage: "Corvel" },
  a11yIsChecked: { id: "a11y.is-checked", defaultMessage: "{checkboxLabel}, checked" },
  a11yIsNotChecked: { id: "a11y.is-not-checked", defaultMessage: "{checkboxLabel}, not checked" },
  a11yNamedTab: { id: "a11y.named-tab", defaultMessage: "{title} tab" },
  a11yNotVisible: { id: "a11y.not-visible", defaultMessage: "Hidden" },
  a11yStartBoost: { id: "a11y.start-boost", defaultMessage: "Double tap to start a boost" },
  a11yStopBoost: { id: "a11y.stop-boost", defaultMessage: "Double tap to stop the boost" },
  a11ySubmit: { id: "a11y.submit", defaultMessage: "Double tap to submit" },
  a11yTimespan: { id: "a11y.timespan", defaultMessage: "{day}, {startTime} to {endTime}" },
  a11yTitle: { id: "a11y.title", defaultMessage: "Title" },
  a11yToggleVisibility: { id: "a11y.toggle-visibility", defaultMessage: "Show or hide the text" },
  a11yUpdateSchedulebutton: {
    id: "a11y.update-schedulebutton",
    defaultMessage: "Double tap to change the schedule of {day}",
  },
  a11yVisible: { id: "a11y.visible", defaultMessage: "Shown" },
  editTextA11yMessage: { id: "a11y.edit-text-a11y-message", defaultMessage: "{message}. {role}" },
  secureEditTextA11yMessage: {
    id: "a11y.secure-edit-text-a11y-message",
    defaultMessage: "{message}. {quantity} characters. {role}",
  },
  editTextA11yRole: { id: "a11y.edit-text-a11y-role", defaultMessage: "Edit box" },
  menuBackVoiceover: { id: "menu.back-voiceover", defaultMessage: "Back" },
});

const { a11yChecked, a11yUnchecked, a11yToggleOff, a11yToggleOn } = a11yMessages;

/** What a toggle says of its state. */
export const toggleValueMessage = (isOn: boolean) => (isOn ? a11yChecked : a11yUnchecked);

/** What pressing a toggle does. */
export const toggleHintMessage = (isOn: boolean) => (isOn ? a11yToggleOff : a11yToggleOn);
