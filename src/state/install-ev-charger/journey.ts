import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { byWorkflow, type Effect, type JourneyContext, update } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import { finishInstall, registerCharger } from "./actions";
import { type FailureReason, failureReasons, initialState, states, transitions } from "./names";

export interface ChargerSetUp extends JourneyContext {
  /** As it stands on the charger. */
  chargerId: string;
  pin: string;
  failureReason: FailureReason | "";
  /** Of the new product. The service may not have named it. */
  id: string;
  /** The home has the new product already. */
  isThere: boolean;
}
export const initialContext: ChargerSetUp = {
  dispatch: null,
  chargerId: "",
  pin: "",
  failureReason: "",
  id: "",
  isThere: false,
};

const push = (target: string) => ({ target, actions: "navigatePush" });
const pop = (target: string) => ({ target, actions: "navigatePop" });
const REGISTRATION = "REGISTRATION_SERVICE";

const setChargerId = update<ChargerSetUp>((_, { chargerId }) => ({ chargerId }));
const setPin = update<ChargerSetUp>((_, { pin }) => ({ pin }));
const setFailureReason = update<ChargerSetUp>((_, { data }) => ({
  failureReason: (data as Partial<ChargerSetUp> | undefined)?.failureReason ?? failureReasons.SYNC_ERROR,
  pin: "",
}));
const resetContext = update<ChargerSetUp>(() => ({ chargerId: "", pin: "", failureReason: "" }));
/** The PIN has done its work. */
const setProduct = update<ChargerSetUp>((_, { data }) => {
  const { id = "", isThere = false } = data as Partial<ChargerSetUp>;
  return { id, isThere, pin: "" };
});

const { BACK, ACCEPT, PAIR_CHARGER, TRY_AGAIN, DONE } = transitions;

/** The user goes on to the tariff, by which the car can charge. There is no way back to pages that are over. */
const enterTariff: Effect<ChargerSetUp> = ({ dispatch, id }) => {
  dispatch?.(finishInstall());
  const props = { isOnboarding: true, id: id || undefined };
  const { evmcTariffConfig } = screenIds;
  void (corvelNavigate.isScreenInStack(evmcTariffConfig)
    ? corvelNavigate.pushOrPopToRoute(evmcTariffConfig, props)
    : corvelNavigate.push(evmcTariffConfig, props, { popGesture: false, isDismissable: false }));
};

/** Adds the charger of a car by its ID and PIN. */
export const installEVCharger = defineJourney<ChargerSetUp, { context: ChargerSetUp }>(
  {
    id: "installEVCharger",
    initial: initialState,
    context: initialContext,
    states: {
      [states.INTRO]: {
        screen: screenIds.installEVCharger,
        on: {
          [transitions.ENTER_CHARGER_ID]: push(states.ACCEPT_TS_CS),
          // The journey ends with its first page.
          [BACK]: { actions: "navigatePopToRoot" },
        },
      },
      [states.ACCEPT_TS_CS]: {
        screen: screenIds.installEVChargerAcceptTSCS,
        on: { [ACCEPT]: push(states.ENTER_CHARGER_ID), [BACK]: pop(states.INTRO) },
      },
      [states.ENTER_CHARGER_ID]: {
        screen: screenIds.installEVChargerEnterId,
        on: {
          [transitions.ENTER_PIN]: { target: states.ENTER_PIN, actions: [setChargerId, "navigatePush"] },
          [BACK]: pop(states.ACCEPT_TS_CS),
        },
      },
      [states.ENTER_PIN]: {
        screen: screenIds.installEVChargerEnterPin,
        on: {
          [PAIR_CHARGER]: { target: states.REGISTERING, actions: setPin },
          [BACK]: pop(states.ENTER_CHARGER_ID),
        },
      },
      [states.REGISTERING]: {
        invoke: {
          src: REGISTRATION,
          onDone: { target: states.PAIRING_COMPLETE, actions: [setProduct, "navigatePush"] },
          onError: { target: states.SETUP_FAILURE, actions: [setFailureReason, "navigatePush"] },
        },
      },
      [states.SETUP_FAILURE]: {
        screen: screenIds.installEVChargerSetupFailure,
        on: { [TRY_AGAIN]: { target: states.ENTER_CHARGER_ID, actions: [resetContext, "navigatePopTo"] } },
      },
      [states.PAIRING_COMPLETE]: {
        screen: screenIds.installEVChargerPairingComplete,
        on: { [DONE]: { target: states.END_INSTALLATION, actions: enterTariff } },
      },
      [states.END_INSTALLATION]: { type: "final" },
    },
  },
  {
    entry: screenIds.installEVCharger,
    getProps: (context) => ({ context }),
    services: {
      async [REGISTRATION](context, event, step) {
        const { chargerId, pin } = context;
        if (!chargerId || !pin) throw { failureReason: failureReasons.WRONG_INPUT };
        const register = byWorkflow<ChargerSetUp>(({ resolve, reject }) =>
          registerCharger({ chargerId, pin, resolve, reject }),
        );
        return register(context, event, step);
      },
    },
  },
);
