import { typeNames } from "@/nodes/profile";
import { alertTypes } from "@/state/alerts/actions";
import { trackingEvents, trackingScreenNames } from "@/state/boiler-monitor/tracking";
import {
  trackingActions as alertEvents,
  trackingScreens as alertScreens,
} from "@/state/heating-alerts/constants";
import { getIsHeatingFailing } from "@/state/heating-control/zone-readers";
import { getProductItemById } from "@/state/products/selectors";
import type { Tracker, TrackerTable } from "./middleware";

/** Reports an event whose names come with the action. */
const named: Tracker[] = [{ values: ({ screenId, eventId }) => ({ screenId, eventId }) }];

/** Reports an event of the live chat on the screen that has opened it. */
const chat = (eventId: string, eventAttributes?: object): Tracker[] => [
  { values: ({ screenId }) => ({ screenId, eventId, ...(eventAttributes && { eventAttributes }) }) },
];

const isOfBoilerMonitor = ({ deviceType }: { deviceType?: string }) => deviceType === typeNames.HEAT_SAGE;

interface Channels {
  email?: boolean;
  push?: boolean;
  sms?: boolean;
}

/** The ways in which the user wants to hear of the boiler, as one word. */
const getNotificationsEventName = (channels: Channels) =>
  (["email", "push", "sms"] as const).filter((name) => channels[name]).join("-") || "none";

const errorAlerts: TrackerTable = {
  "corvel/alerts/REQUEST_ALERT": [
    {
      condition: ({ suppressTracking, type }) => !suppressTracking && type === alertTypes.ERROR,
      values: ({ text, title }) => ({
        eventId: "errorAlert",
        error: { message: text?.defaultMessage ?? title?.defaultMessage ?? "" },
      }),
    },
  ],
};

const quickActions: TrackerTable = {
  "corvel/actions/ATTEMPT_EDIT_ACTION": [
    {
      values: ({ templateId }) => ({
        screenId: "actions.rename",
        eventId: "saveAction",
        eventAttributes: { actionTemplateId: templateId },
      }),
    },
  ],
  "corvel/actions/SAVE_ACTION_NAME": [
    { values: () => ({ screenId: "actions.rename", eventId: "action.rename" }) },
  ],
};

const signIn: TrackerTable = {
  "corvel/application/LOGIN_SUCCESS": [
    {
      values: ({ user = {} }) => ({
        screenId: "screen.login",
        eventId: "login",
        userId: user.id ?? "",
        defaultCountry: user.country ?? "",
        defaultCity: user.city ?? "",
        interactionType: "manual",
      }),
    },
    { values: ({ user = {} }) => ({ eventId: "Event 1", eVar1: user.username }) },
  ],
};

const boilerMonitor: TrackerTable = {
  "corvel/dashboard/CELL_SHORT_PRESS": [
    {
      condition: isOfBoilerMonitor,
      values: () => ({ screenId: "dashboard", eventId: trackingEvents.TAP_HSG_DASHBOARD_CELL }),
    },
  ],
  "corvel/notification-alerts/SET_NOTIFICATIONS": [
    {
      condition: isOfBoilerMonitor,
      values: (channels) => ({
        screenId: trackingScreenNames.NOTIFICATIONS,
        eventId: trackingEvents.NOTIFICATION_UPDATE,
        notificationPreferences: getNotificationsEventName(channels),
      }),
    },
  ],
};

const heatingAlerts: TrackerTable = {
  "corvel/dashboard/CELL_SHORT_PRESS": [
    {
      condition: ({ deviceType, customisationId: id }, state) =>
        deviceType === typeNames.HEATING && Boolean(id) && getIsHeatingFailing(state, { id }),
      values: () => ({
        screenId: alertScreens.dashboardMordell,
        eventId: alertEvents.tapHeatingWithAlert,
      }),
    },
  ],
};

const bulbEvent = (eventId: string) => ({ screenId: "bulbs", eventId });

const bulbs: TrackerTable = {
  "corvel/lightbulbs/brightness": [
    { values: ({ brightness }) => bulbEvent(`bulbs.control-button.change-brightness.${brightness}`) },
  ],
  "corvel/color-picker/color-changed": [
    {
      values: ({ isCustomRange, valueInRange, hsv }) =>
        bulbEvent(
          `bulbs.control-button.change-color.${isCustomRange ? `temperature.${valueInRange}` : `color.${hsv.h}`}`,
        ),
    },
  ],
  "corvel/lightbulbs/toggle": [
    {
      values: ({ productId }, state) => {
        const isOn = getProductItemById(state, { id: productId })?.state.status === "ON";
        return bulbEvent(`bulbs.control-button-${isOn ? "OFF" : "ON"}`);
      },
    },
  ],
};

const geolocation: TrackerTable = {
  "corvel/geolocation/TOGGLE_GEOLOCATION": [
    {
      condition: ({ isActive }) => isActive,
      values: () => ({ screenId: "geolocation", eventId: "setGeolocation" }),
    },
  ],
};

const installation: TrackerTable = {
  "corvel/install-devices/TRACK_INSTALL_DEVICE": named,
  "corvel/install-leak-sensor/TRACK_STOP_TAP": named,
  "corvel/install-leak-sensor/TRACK_GO_TO_PHONE_SETTINGS": named,
  "corvel/install-leak-sensor/TRACK_CONNECT": named,
};

const liveChat: TrackerTable = {
  "corvel/live-chat/CALL_US": chat("callUs"),
  "corvel/live-chat/TRY_LATER": chat("chatTryLater", { reason: "chat-no-agents-available" }),
  "corvel/live-chat/START": chat("chatStart"),
};

const analyticsActions: TrackerTable = {
  "corvel/analytics/TRACK_VIEW": [
    {
      trackView: true,
      values: ({ screenId, values }) => ({ ...values, eventId: "screenView", eventType: "estate", screenId }),
    },
  ],
  "corvel/analytics/TRACK_ACTION": [
    { values: ({ screenId, eventId, values }) => ({ ...values, eventId, screenId }) },
  ],
};

/** What is reported of the actions that pass through the store. */
export const trackerTables: TrackerTable[] = [
  errorAlerts,
  quickActions,
  signIn,
  boilerMonitor,
  heatingAlerts,
  bulbs,
  geolocation,
  installation,
  liveChat,
  analyticsActions,
];
