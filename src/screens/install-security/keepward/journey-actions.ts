/*
 * Does the journey's work outside its own pages: opening and closing screens, and asking for
 * two-factor authentication. The chart names an action and journeyActions maps that name to a
 * function, which gets the context, the event and a step with send. Work that ends later reports
 * back by sending another event, which is how the security steps reach success or failure.
 */
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import type { Opening } from "@/navigation/screen-props";
import { closeVerification } from "@/parts/install/secure-account/close-verification";
import { tellFailedAttempt } from "@/parts/install/secure-account/failed-attempt";
import { mfaJourneyEntries } from "@/state/analytics/screen-names";
import { setMFA } from "@/state/application/actions";
import { getHubId } from "@/state/devices/selectors";
import {
  actions,
  type KeepwardContext,
  secureAccountTransitions,
} from "@/state/install-security/keepward-journey";
import { type Effect, type Implementations, update } from "@/state/journeys/chart";
import { helpOfflineHub } from "./offline-hub";

type Step = Effect<KeepwardContext>;

const closeModal = () => corvelNavigate.dismissModal();

/**
 * Returns a step that opens the screen when the chart runs it, not when the table below is built.
 * The type of Opening ties the further arguments to the chosen screen.
 */
const opens =
  <Id extends ScreenId>(screen: Id, ...opening: Opening<Id>): Step =>
  () =>
    void corvelNavigate.showModal(screen, ...opening);

/** What a hub's own journey does at its end. */
const host = {
  // Another device needs just the hub's modal gone, which uncovers this journey, while an exit
  // takes down all modals at once.
  onInstallAnotherDevice: () => void closeModal(),
  onExit: () => void corvelNavigate.dismissAllModals(),
};

// The account's security.

const { SECURE_SUCCESS, SECURE_FAILURE, PHONE_VERIFIED } = secureAccountTransitions;

/**
 * With two-factor authentication already on, it neither asks the service nor sends an event.
 */
const enableMFA: Step = ({ dispatch, isMFAEnabled }, _, { send }) => {
  if (isMFAEnabled) return;
  dispatch?.(
    setMFA(
      true,
      () => send(SECURE_SUCCESS),
      () => send(SECURE_FAILURE),
    ),
  );
};

const verifyPhone: Step = ({ dispatch, mobile }, _, { send }) => {
  // The event waits until closing has resolved, so the result page doesn't come up while the
  // number's proof is still being closed.
  const closeAndSend = (event: string) => () => void closeVerification().then(() => send(event));
  void corvelNavigate.showModal(screenIds.accountVerifyNumber, {
    mobile,
    onGoBack: closeVerification,
    onPhoneVerified() {
      // Even if setMFA answered at once, closeAndSend waits for a promise, so PHONE_VERIFIED
      // reaches the chart before success or failure does.
      dispatch?.(setMFA(true, closeAndSend(SECURE_SUCCESS), closeAndSend(SECURE_FAILURE)));
      send(PHONE_VERIFIED);
    },
    entryPoint: mfaJourneyEntries.keepward,
  });
};

const retryMFA: Step = ({ dispatch }, _, { send }) => {
  // A further failure is told separately, because SECURE_FAILURE alone would lead to the same page
  // that the user retried from.
  const fail = () => {
    dispatch?.(tellFailedAttempt());
    send(SECURE_FAILURE);
  };
  dispatch?.(setMFA(true, () => send(SECURE_SUCCESS), fail));
};

export const journeyActions: Implementations<KeepwardContext>["actions"] = {
  [actions.CANCEL_INSTALLATION]: () => void closeModal(),
  [actions.EXIT_INSTALLATION]: () => void corvelNavigate.pushOrPopToRoute(screenIds.postAuth),
  [actions.SET_LOCATION]: update((_, { location }) => ({ location })),

  [actions.ENABLE_MFA]: enableMFA,
  [actions.VERIFY_PHONE]: verifyPhone,
  // The choice is made when the action runs: a verified number goes straight to the request, any
  // other has to be proved first.
  [actions.GO_TO_MFA]: (context, event, step) =>
    (context.isPhoneVerified ? enableMFA : verifyPhone)(context, event, step),
  [actions.RETRY_MFA]: retryMFA,

  [actions.OPEN_INSTALL_TAVIK_2_JOURNEY]: opens(screenIds.installSecurityTavik2, host),
  [actions.OPEN_MIGRATE_TAVIK_1_TO_TAVIK_2_JOURNEY]: opens(screenIds.installSecurityTavik1ToTavik2, host),
  [actions.OPEN_INSTALL_QUENTA_JOURNEY]: opens(screenIds.installQuenta),
  [actions.OPEN_UPGRADE_TO_QUENTA_JOURNEY]: opens(screenIds.installQuenta, { isUpgradingHub: true }),

  [actions.SELECT_NEW_DEVICE]: (_, { journeyType, model }) =>
    void corvelNavigate.showModal(screenIds.installSecurityDevices, { journeyType, model }),
  [actions.SELECT_EXISTING_DEVICE]: (_, { device }) =>
    void corvelNavigate.showModal(screenIds.installSecurityDevices, { device, existingDevice: true }),
  [actions.TROUBLESHOOT_HUB_OFFLINE]({ getState }) {
    const state = getState?.();
    // helpOfflineHub comes first and opens its own page if it has one. For an offline "TAVIK2"
    // with troubleshooting switched off it returns false, and the hub's settings open instead.
    // Without a hub id nothing opens.
    if (!state || helpOfflineHub(state)) return;
    const id = getHubId(state);
    if (id) void corvelNavigate.push(screenIds.settings, { id });
  },
};
