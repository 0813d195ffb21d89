/*
 * Describes the journey as a chart: for each page, the events that it takes, where they lead and
 * what they set off. Guards read the store when an event arrives, while the facts about the
 * account are copied into the context on the way through the security pages. Actions given as
 * strings are only names, and whoever runs the chart must supply both them and getState. Other
 * journeys, such as those that install or migrate a hub, are opened by such actions, and the chart
 * stays on its page meanwhile.
 */
import { trackView } from "@/state/analytics/actions";
import { getIsMFAEnabled, getIsMfaActionRequired, getIsPhoneVerified } from "@/state/application/selectors";
import { getHubHasCapability, getHubId, getIsHubOnline } from "@/state/devices/selectors";
import {
  type Chart,
  type Effect,
  inStore,
  type StoreContext,
  type Transitions,
  update,
} from "@/state/journeys/chart";
import { namesOf } from "@/state/journeys/names";
import type { RootState } from "@/state/root-reducer";
import { getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { getUserMobile } from "@/state/user/selectors";
import { eventScreens } from "./tracking";

// Leads a household to its home alarm: from the address over the account's security and the hub to the devices.

export const states = namesOf(
  "INTRO",
  "LOCATION_CHECK",
  "SECURE_ACCOUNT",
  "SECURE_SUCCESS",
  "SECURE_FAILURE",
  "PRO_INSTALL_QUESTION",
  "INSTALL_MYSELF_INTRO",
  "SELECT_HUB",
  "DEVICES_LIST",
  "EXISTING_DEVICE",
  "PRO_INSTALL_INTRO",
  "BOOK_ENGINEER",
  "FIRMWARE_FAIL",
);
/**
 * Follows the list above, so a new page must be named there before the journey can be opened at
 * it.
 */
export type KeepwardState = keyof typeof states;

/** What the journey does between its pages. Whoever runs it brings what the names stand for. */
export const actions = {
  CANCEL_INSTALLATION: "cancelInstallation",
  SET_LOCATION: "setLocation",
  OPEN_INSTALL_QUENTA_JOURNEY: "openInstallQuentaJourney",
  OPEN_UPGRADE_TO_QUENTA_JOURNEY: "openUpgradeToQuentaJourney",
  EXIT_INSTALLATION: "exitInstallation",
  SELECT_NEW_DEVICE: "selectNewDevice",
  SELECT_EXISTING_DEVICE: "selectExistingDevice",
  OPEN_INSTALL_TAVIK_2_JOURNEY: "openInstallTavik2Journey",
  OPEN_MIGRATE_TAVIK_1_TO_TAVIK_2_JOURNEY: "openMigrateTavik1ToTavik2Journey",
  TROUBLESHOOT_HUB_OFFLINE: "troubleshootHubOffline",
  GO_TO_MFA: "GO_TO_MFA",
  ENABLE_MFA: "ENABLE_MFA",
  VERIFY_PHONE: "VERIFY_PHONE",
  RETRY_MFA: "RETRY_MFA",
} as const;

// What each page may tell the journey.

export const introTransitions = namesOf("BACK", "LOCATION_CHECK");
export const locationCheckTransitions = namesOf("BACK", "PRO_INSTALL_QUESTION");
/**
 * SECURE_SUCCESS and SECURE_FAILURE are events here, though pages bear the same names. They report
 * how switching on the second factor went.
 */
export const secureAccountTransitions = namesOf(
  "BACK",
  "GO_TO_MFA",
  "PHONE_VERIFIED",
  "SECURE_SUCCESS",
  "SECURE_FAILURE",
);
export const secureSuccessTransitions = namesOf("BACK", "PRO_INSTALL_QUESTION");
export const secureFailureTransitions = namesOf("BACK", "RETRY", "SECURE_SUCCESS");
export const proInstallQuestionTransitions = namesOf(
  "BACK",
  "INSTALL_MYSELF_INTRO",
  "PRO_INSTALL_INTRO",
  "BOOK_ENGINEER",
);
export const installMyselfIntroTransitions = namesOf("BACK", "SELECT_HUB", "DEVICES_LIST", "FIRMWARE_FAIL");
/**
 * Apart from BACK and DEVICES_LIST, these open another journey and leave the user on the hub page.
 */
export const selectHubTransitions = namesOf(
  "BACK",
  "DEVICES_LIST",
  "INSTALL_HUB",
  "INSTALL_QUENTA",
  "MIGRATE_TAVIK_1_TO_QUENTA",
  "MIGRATE_TAVIK_1_TO_TAVIK_2",
  "MIGRATE_TAVIK_2_TO_QUENTA",
);
export const devicesListTransitions = namesOf(
  "BACK",
  "INSTALL_MYSELF_INTRO",
  "SELECT_DEVICE",
  "EXISTING_DEVICE",
  "DASHBOARD",
);
export const existingDevicesTransitions = namesOf("BACK", "SELECT_DEVICE");
export const proInstallIntroTransitions = namesOf("BACK");
export const firmwareFailTransitions = namesOf("BACK");

/**
 * The account's fields are copies, not live values: readAccount refreshes them on entering
 * SECURE_ACCOUNT and at GO_TO_MFA. A change in the store between these moments isn't seen here.
 */
export interface KeepwardContext extends StoreContext {
  /** The confirmed address. */
  location?: string;
  /**
   * Once true, it stays true for the rest of the run, whatever the store says later.
   */
  isPhoneVerified: boolean;
  isMFAEnabled: boolean;
  mobile: string;
  /** Two-factor authentication is being switched on. */
  isSecuring: boolean;
}

/** A home gets its alarm with its first device, if the hub can run one. */
const lacksAlarm = inStore(
  (state) => !getIsSecurityHomeWithSecurityInstalled(state) && !getHubHasCapability(state, "SECURITY_LITE"),
);
/**
 * The order matters: the guarded way is tried first, and the second takes whoever is left.
 * FIRMWARE_FAIL needs both lacks at once, so a home whose alarm is already installed gets to its
 * devices even if the hub doesn't report SECURITY_LITE.
 */
const toDevices: Transitions<KeepwardContext> = [
  { target: states.FIRMWARE_FAIL, guard: lacksAlarm },
  { target: states.DEVICES_LIST },
];

/**
 * A home without a hub doesn't count as offline, so choosing a device there goes on to
 * SELECT_NEW_DEVICE rather than to the help with an offline hub.
 */
const isHubOffline = (state: RootState) => getHubId(state) !== undefined && !getIsHubOnline(state);

/**
 * PHONE_VERIFIED sets the flag in the context by itself, so the old value is kept with "or":
 * reading a store that doesn't know of it yet must not undo it. Without a store, nothing changes.
 * At GO_TO_MFA this has to run before beginSecuring, which decides by the values just read: a
 * verified phone without a second factor gives isSecuring true, while an unverified one leaves it
 * false until PHONE_VERIFIED.
 */
const readAccount = update<KeepwardContext>(({ getState, isPhoneVerified }) => {
  const state = getState?.();
  if (!state) return {};
  return {
    isMFAEnabled: getIsMFAEnabled(state),
    isPhoneVerified: isPhoneVerified || getIsPhoneVerified(state),
    mobile: getUserMobile(state),
  };
});
/**
 * Both SECURE_ACCOUNT and SECURE_FAILURE switch this off on entry, so neither page opens as if an
 * attempt were still under way.
 */
const securing = (isSecuring: boolean) => update<KeepwardContext>(() => ({ isSecuring }));
/** With the number proved, the service is asked at once. */
const beginSecuring = update<KeepwardContext>(({ isPhoneVerified, isMFAEnabled }) => ({
  isSecuring: isPhoneVerified && !isMFAEnabled,
}));

/** The first state has no page. */
const goOn: Effect<KeepwardContext> = ({ dispatch }, _, { send }) => {
  // Runs on entering INTRO, to which no page leads back, so the view is tracked once in a run. A
  // journey opened further on doesn't track it at all, nor does one whose dispatch is null.
  dispatch?.(trackView(eventScreens.install));
  send(introTransitions.LOCATION_CHECK);
};

/**
 * Both upgrades to QUENTA share one action name, so the name alone doesn't tell which model is
 * being replaced.
 */
const { CANCEL_INSTALLATION, SET_LOCATION, OPEN_UPGRADE_TO_QUENTA_JOURNEY } = actions;

/**
 * BACK leads to a fixed page, not to the one last seen: DEVICES_LIST goes back to
 * INSTALL_MYSELF_INTRO even when it was reached from SELECT_HUB, and PRO_INSTALL_QUESTION goes
 * back to LOCATION_CHECK even after SECURE_SUCCESS. An event without a target runs its actions and
 * keeps the page. At LOCATION_CHECK, SET_LOCATION stands on both ways because just one of them is
 * taken, and the address must be kept either way.
 */
export const keepwardJourney: Chart<KeepwardContext> = {
  id: "keepwardMachine",
  initial: states.INTRO,
  context: { dispatch: null, isPhoneVerified: false, isMFAEnabled: false, mobile: "", isSecuring: false },
  states: {
    INTRO: {
      entry: goOn,
      on: { BACK: { actions: CANCEL_INSTALLATION }, LOCATION_CHECK: "LOCATION_CHECK" },
    },
    LOCATION_CHECK: {
      on: {
        BACK: { actions: CANCEL_INSTALLATION },
        PRO_INSTALL_QUESTION: [
          { target: "SECURE_ACCOUNT", guard: inStore(getIsMfaActionRequired), actions: SET_LOCATION },
          { target: "PRO_INSTALL_QUESTION", actions: SET_LOCATION },
        ],
      },
    },
    SECURE_ACCOUNT: {
      entry: [readAccount, securing(false)],
      on: {
        BACK: "LOCATION_CHECK",
        GO_TO_MFA: { actions: [readAccount, beginSecuring, actions.GO_TO_MFA] },
        PHONE_VERIFIED: { actions: update(() => ({ isPhoneVerified: true, isSecuring: true })) },
        SECURE_SUCCESS: "SECURE_SUCCESS",
        SECURE_FAILURE: "SECURE_FAILURE",
      },
    },
    SECURE_SUCCESS: { on: { BACK: "LOCATION_CHECK", PRO_INSTALL_QUESTION: "PRO_INSTALL_QUESTION" } },
    SECURE_FAILURE: {
      entry: securing(false),
      on: {
        BACK: "SECURE_ACCOUNT",
        RETRY: { actions: [securing(true), actions.RETRY_MFA] },
        // Another try has failed. The page says so.
        SECURE_FAILURE: { actions: securing(false) },
        SECURE_SUCCESS: "SECURE_SUCCESS",
      },
    },
    PRO_INSTALL_QUESTION: {
      on: {
        BACK: "LOCATION_CHECK",
        INSTALL_MYSELF_INTRO: "INSTALL_MYSELF_INTRO",
        PRO_INSTALL_INTRO: "PRO_INSTALL_INTRO",
        BOOK_ENGINEER: "BOOK_ENGINEER",
      },
    },
    PRO_INSTALL_INTRO: { on: { BACK: "PRO_INSTALL_QUESTION" } },
    // Nothing leads here yet: engineers are booked on a page of the web.
    BOOK_ENGINEER: { on: { BACK: "PRO_INSTALL_QUESTION" } },
    INSTALL_MYSELF_INTRO: {
      on: {
        BACK: "PRO_INSTALL_QUESTION",
        SELECT_HUB: "SELECT_HUB",
        DEVICES_LIST: toDevices,
        FIRMWARE_FAIL: "FIRMWARE_FAIL",
      },
    },
    SELECT_HUB: {
      on: {
        BACK: "INSTALL_MYSELF_INTRO",
        DEVICES_LIST: toDevices,
        INSTALL_HUB: { actions: actions.OPEN_INSTALL_TAVIK_2_JOURNEY },
        INSTALL_QUENTA: { actions: actions.OPEN_INSTALL_QUENTA_JOURNEY },
        MIGRATE_TAVIK_1_TO_QUENTA: { actions: OPEN_UPGRADE_TO_QUENTA_JOURNEY },
        MIGRATE_TAVIK_2_TO_QUENTA: { actions: OPEN_UPGRADE_TO_QUENTA_JOURNEY },
        MIGRATE_TAVIK_1_TO_TAVIK_2: { actions: actions.OPEN_MIGRATE_TAVIK_1_TO_TAVIK_2_JOURNEY },
      },
    },
    FIRMWARE_FAIL: { on: { BACK: "INSTALL_MYSELF_INTRO" } },
    DEVICES_LIST: {
      on: {
        BACK: "INSTALL_MYSELF_INTRO",
        INSTALL_MYSELF_INTRO: "INSTALL_MYSELF_INTRO",
        SELECT_DEVICE: [
          // Nothing can join it.
          { guard: inStore(isHubOffline), actions: actions.TROUBLESHOOT_HUB_OFFLINE },
          { actions: actions.SELECT_NEW_DEVICE },
        ],
        EXISTING_DEVICE: "EXISTING_DEVICE",
        DASHBOARD: { actions: actions.EXIT_INSTALLATION },
      },
    },
    EXISTING_DEVICE: {
      on: { BACK: "DEVICES_LIST", SELECT_DEVICE: { actions: actions.SELECT_EXISTING_DEVICE } },
    },
  },
};

/** The journey may begin further on. */
export const openKeepwardJourney = (initial: KeepwardState = states.INTRO): Chart<KeepwardContext> => ({
  ...keepwardJourney,
  initial,
});

/**
 * Covers all events of the hub page, BACK and DEVICES_LIST included, so the type alone doesn't
 * keep those two out of the table below.
 */
type HubEvent = keyof typeof selectHubTransitions;

/** The two hubs that can run an alarm. */
export const hubChoices = {
  QUENTA: {
    TAVIK1: selectHubTransitions.MIGRATE_TAVIK_1_TO_QUENTA,
    TAVIK2: selectHubTransitions.MIGRATE_TAVIK_2_TO_QUENTA,
    none: selectHubTransitions.INSTALL_QUENTA,
  },
  TAVIK2: {
    TAVIK1: selectHubTransitions.MIGRATE_TAVIK_1_TO_TAVIK_2,
    none: selectHubTransitions.INSTALL_HUB,
  },
} satisfies Record<string, Partial<Record<string, HubEvent>> & { none: HubEvent }>;

/** How the home gets the chosen hub: in the place of the one that it has, if that can be done. */
export function getHubEvent(choice: keyof typeof hubChoices, model = "none"): HubEvent {
  // The wider type lets any model be looked up, also one for which the chosen hub has no entry.
  const events: Partial<Record<string, HubEvent>> = hubChoices[choice];
  // QUENTA with TAVIK1 gives MIGRATE_TAVIK_1_TO_QUENTA. TAVIK2 for a home that has a TAVIK2 finds
  // no entry and gives INSTALL_HUB, as does a home without a hub.
  return events[model] ?? hubChoices[choice].none;
}
