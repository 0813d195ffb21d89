import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { anyScreen } from "@/navigation/screen-props";
import { trackAction, trackView } from "@/state/analytics/actions";
import { phoneSettings } from "@/state/install/phone-settings";
import { type ChartState, type Effect, type JourneyContext, update } from "@/state/journeys/chart";
import { followDeviceNetwork } from "@/state/journeys/device-network";
import { defineJourney } from "@/state/journeys/journey";
import * as actions from "./actions";
import { getAnalyticsScreenName } from "./analytics";

interface Context extends JourneyContext {
  /** Of the sensor, once the platform knows it. */
  deviceId: string;
  /** The sensor is set up already, and gets another network. */
  changeWifi: boolean;
  /** A network's name and password have gone out. */
  hasSentCredentials: boolean;
  /** Why the sensor couldn't join that network: "password" or "network". */
  failure?: string;
}

export const initialContext: Context = {
  dispatch: null,
  deviceId: "",
  changeWifi: false,
  hasSentCredentials: false,
};

type State = ChartState<Context>;
type Ways = NonNullable<State["on"]>;

const to = (target: string, ...more: (string | ReturnType<typeof update<Context>>)[]) => ({
  target,
  actions: ["navigatePushOrPop", "trackEvent", ...more],
});
/** A step that leads back to one, and on to another. */
const step = (back: string, next: string, ways: Ways = {}): State => ({
  entry: "trackState",
  on: { BACK: to(back), NEXT: to(next), ...ways },
});

const changesWifi = { guard: "CHANGE_WIFI" };
/** Where the user gets the sensor ready. */
const toBeginning = [{ ...to("CHANGE_WIFI_INTRO"), ...changesWifi }, to("POWER_UP")];
const reconnect: Ways = { CONNECTING_ERROR_RECONNECT: to("CONNECTING_ERROR_RECONNECT") };
const failure = (next: string): State => ({
  entry: "trackState",
  on: { BACK: toBeginning, NEXT: to(next) },
});

const states: Record<string, State> = {
  START_INSTALLATION: {
    on: { CHECK_SUPPORT: [{ target: "CHANGE_WIFI_INTRO", ...changesWifi }, { target: "INTRO" }] },
  },
  INTRO: {
    entry: "trackState",
    on: { NEXT: to("PRIVACY_POLICY"), BACK: { target: "FINISHED", actions: "navigatePop" } },
  },
  PRIVACY_POLICY: step("INTRO", "POWER_UP"),
  POWER_UP: step("PRIVACY_POLICY", "CONNECT_ACCESS_POINT", { HELP: { actions: "trackEvent" } }),
  CONNECT_ACCESS_POINT: {
    entry: ["trackState", "startSensorPoll"],
    exit: "stopSensorPoll",
    on: {
      ...reconnect,
      BACK: toBeginning,
      NEXT: to(
        "CONNECT_WIFI_INTRO",
        update(({ hasSentCredentials }, { reason }) => ({
          failure: hasSentCredentials ? reason : undefined,
        })),
      ),
      GO_TO_SETTINGS: { actions: "openWifiSettings" },
    },
  },
  CONNECT_WIFI_INTRO: {
    exit: "stopRegistration",
    on: {
      ...reconnect,
      ERROR: to("ERROR_NO_WIFI"),
      NEXT: [
        { ...to("ERROR_INCORRECT_PASSWORD"), guard: "WRONG_PASSWORD" },
        { ...to("ERROR_CANT_FIND_WIFI"), guard: "MISSING_NETWORK" },
        to("CONNECT_WIFI"),
      ],
    },
  },
  CONNECT_WIFI: {
    entry: "trackState",
    on: {
      ...reconnect,
      BACK: toBeginning,
      ERROR: to("ERROR_NO_WIFI"),
      NEXT: to("CONNECT_WIFI_FORM"),
    },
  },
  CONNECT_WIFI_FORM: {
    entry: "trackState",
    on: {
      ...reconnect,
      BACK: to("CONNECT_WIFI"),
      NEXT: to(
        "CONNECTING_INFO_WIFI",
        update<Context>(() => ({ hasSentCredentials: true, failure: undefined })),
      ),
    },
  },
  CONNECTING_INFO_WIFI: {
    entry: ["trackState", "startPlatformPoll"],
    exit: "stopPlatformPoll",
    on: {
      ...reconnect,
      ERROR: to("ERROR_ALREADY_REGISTERED"),
      NEXT: [
        { ...to("CHANGE_WIFI_COMPLETE"), ...changesWifi },
        to(
          "CONNECTING_COMPLETE",
          update((_, { deviceId }) => ({ deviceId })),
        ),
      ],
    },
  },
  CONNECTING_COMPLETE: { entry: "trackState", on: { NEXT: to("FIND_MY_STOP_TAP") } },
  FIND_MY_STOP_TAP: step("CONNECTING_COMPLETE", "ATTACH_CLIP"),
  ATTACH_CLIP: step("FIND_MY_STOP_TAP", "FLUSH_TOILET"),
  FLUSH_TOILET: step("ATTACH_CLIP", "CLIP_ON_PIPE", { LATER: to("CLIP_ON_PIPE") }),
  CLIP_ON_PIPE: step("FLUSH_TOILET", "NOTIFICATIONS_LEAK", { NEXT_AND_TRACK: to("NOTIFICATIONS_LEAK") }),
  NOTIFICATIONS_LEAK: step("CLIP_ON_PIPE", "NOTIFICATIONS_CONSTANT"),
  NOTIFICATIONS_CONSTANT: step("NOTIFICATIONS_LEAK", "NOTIFICATIONS_DRIP"),
  NOTIFICATIONS_DRIP: step("NOTIFICATIONS_CONSTANT", "NOTIFICATIONS_SETUP"),
  NOTIFICATIONS_SETUP: step("NOTIFICATIONS_DRIP", "NOTIFICATIONS_LEAK_DONE"),
  NOTIFICATIONS_LEAK_DONE: step("NOTIFICATIONS_SETUP", "COMPLETE"),
  COMPLETE: {
    entry: ["trackState", "finishOnboarding"],
    on: {
      EXIT: { target: "FINISHED", actions: "navigatePopToRoot" },
      INSTALL_ANOTHER: { target: "FINISHED", actions: ["trackEvent", "navigatePopToInstallDevices"] },
    },
  },
  CONNECTING_ERROR_RECONNECT: failure("CONNECT_ACCESS_POINT"),
  ERROR_NO_WIFI: failure("CONNECT_ACCESS_POINT"),
  ERROR_CANT_FIND_WIFI: failure("CONNECT_WIFI"),
  ERROR_INCORRECT_PASSWORD: failure("CONNECT_WIFI_FORM"),
  // Its button opens the ways to the support.
  ERROR_ALREADY_REGISTERED: {
    entry: "trackState",
    on: { BACK: toBeginning, NEXT: { actions: "trackEvent" } },
  },
  CHANGE_WIFI_INTRO: {
    on: {
      NEXT: to("CONNECT_ACCESS_POINT"),
      BACK: { target: "FINISHED", actions: "navigatePop" },
      HELP: { actions: "trackEvent" },
    },
  },
  CHANGE_WIFI_COMPLETE: { on: { EXIT: { target: "FINISHED", actions: "leaveSettingsPage" } } },
  FINISHED: { type: "final" },
};

const tell =
  (toAction: (context: Context) => Parameters<NonNullable<Context["dispatch"]>>[0]): Effect<Context> =>
  (context) =>
    context.dispatch?.(toAction(context));

/** The settings page on which the change has begun goes, too. */
function leaveSettingsPage(): void {
  const stack = corvelNavigate.screenIdStack;
  const opener = stack[stack.indexOf(screenIds.secondarySettings) - 1];
  void (opener && stack.indexOf(opener) > 0 ? corvelNavigate.popTo(opener) : corvelNavigate.popToRoot());
}

/** Sets up a leak sensor over its own network, or gives one that is set up another network. */
export const installLeakSensorMachine = defineJourney<Context, { deviceId: string }>(
  { id: "installLeakSensorMachine", initial: "START_INSTALLATION", context: initialContext, states },
  {
    entry: screenIds.installLeakSensor,
    // A device's settings begin the change.
    getEntry: ({ changeWifi }) => (changeWifi ? screenIds.secondarySettings : screenIds.installLeakSensor),
    routeMap: {
      INTRO: screenIds.installLeakSensor,
      PRIVACY_POLICY: screenIds.installLeakSensorPrivacyPolicy,
      POWER_UP: screenIds.installLeakSensorPowerUp,
      CONNECT_ACCESS_POINT: screenIds.installLeakSensorConnectAccessPoint,
      CONNECT_WIFI_INTRO: screenIds.installLeakSensorConnectWifiIntro,
      CONNECT_WIFI: screenIds.installLeakSensorConnectWifi,
      CONNECT_WIFI_FORM: screenIds.installLeakSensorConnectWifiForm,
      CONNECTING_INFO_WIFI: screenIds.installLeakSensorConnectWifiInfo,
      CONNECTING_COMPLETE: screenIds.installLeakSensorConnectingComplete,
      FIND_MY_STOP_TAP: screenIds.installLeakSensorFindMyStopTap,
      ATTACH_CLIP: screenIds.installLeakSensorAttachClip,
      FLUSH_TOILET: screenIds.installLeakSensorFlushToilet,
      CLIP_ON_PIPE: screenIds.installLeakSensorClipOnPipe,
      NOTIFICATIONS_LEAK: screenIds.installLeakSensorNotificationsLeak,
      NOTIFICATIONS_CONSTANT: screenIds.installLeakSensorNotificationsConstantFlow,
      NOTIFICATIONS_DRIP: screenIds.installLeakSensorNotificationsDrip,
      NOTIFICATIONS_SETUP: screenIds.installLeakSensorNotificationsSetup,
      NOTIFICATIONS_LEAK_DONE: screenIds.installLeakSensorNotificationsLeakDone,
      COMPLETE: screenIds.installLeakSensorComplete,
      CONNECTING_ERROR_RECONNECT: screenIds.installLeakSensorErrorSyncUnsuccessful,
      ERROR_NO_WIFI: screenIds.installLeakSensorErrorNoWifi,
      ERROR_CANT_FIND_WIFI: screenIds.installLeakSensorErrorCantFindWifi,
      ERROR_INCORRECT_PASSWORD: screenIds.installLeakSensorErrorIncorrectPassword,
      ERROR_ALREADY_REGISTERED: screenIds.installLeakSensorErrorAlreadyRegistered,
      // It is open already.
      CHANGE_WIFI_INTRO: anyScreen(screenIds.secondarySettings),
      CHANGE_WIFI_COMPLETE: screenIds.installLeakSensorChangeWifiComplete,
    },
    getProps: ({ deviceId }) => ({ deviceId }),
    guards: {
      CHANGE_WIFI: ({ changeWifi }) => changeWifi,
      WRONG_PASSWORD: (context) => context.failure === "password",
      MISSING_NETWORK: (context) => context.failure === "network",
    },
    actions: {
      trackState({ dispatch }, _, { state }) {
        const name = getAnalyticsScreenName(state);
        if (name) dispatch?.(trackView(name));
      },
      trackEvent({ dispatch }, { trackingEvent }, { state }) {
        if (!trackingEvent) return;
        // The last event of all comes with the end.
        const name = getAnalyticsScreenName(state === "FINISHED" ? "COMPLETE" : state);
        if (name) dispatch?.(trackAction(name, trackingEvent));
      },
      startSensorPoll: tell(() => actions.startPollLeakSensorData()),
      stopSensorPoll: tell(() => actions.stopPollLeakSensorData()),
      stopRegistration: tell(() => actions.stopDeviceRegistration()),
      startPlatformPoll: tell(({ changeWifi }) =>
        actions.startPollDevicePlatformStatus({ isUpdate: changeWifi }),
      ),
      stopPlatformPoll: tell(() => actions.stopPollDevicePlatformStatus()),
      finishOnboarding: tell(({ deviceId }) => actions.finishOnboarding({ deviceId })),
      openWifiSettings: () => void phoneSettings.wifi(),
      leaveSettingsPage,
    },
  },
);

export const createInstallLeakSensorService = (context: Partial<Context>) =>
  installLeakSensorMachine.create(context);
export const { send } = installLeakSensorMachine;

/** Whether the phone is in the network that every sensor opens. */
export const isConnectedToLeak = followDeviceNetwork(installLeakSensorMachine, "QLK_");
