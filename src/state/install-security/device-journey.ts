import { isUndecided } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { DeviceItem } from "@/nodes/types";
import { now } from "@/phone/clock";
import { dismissAllAlerts } from "@/state/alerts/actions";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import {
  type Chart,
  type Child,
  childFor,
  type Effect,
  type Implementations,
  type JourneyContext,
  type JourneyEvent,
  lasting,
  update,
} from "@/state/journeys/chart";
import type { RootState } from "@/state/root-reducer";
import { addExistingDeviceToSecurity, finishInstall, pair, stopPairing } from "./actions";
import { getCompleteDeviceMachines } from "./completions";
import { getDeviceIntroMachines } from "./intros";
import { getJourneyType, pairingTransitions } from "./vocabulary";

// Sets one kind of device up for the alarm: its introduction, the search for it, and what it needs once it is found.

/** How often the home is asked what has joined it, in milliseconds. */
export const PAIRING_INTERVAL = 5000;
const LONGEST_SEARCH = 180_000;
const MOST_FAILURES = 3;
/** A gap in the network, or a service in trouble, may end soon. */
const MOST_GAPS = 8;

export interface DeviceJourneyContext extends JourneyContext {
  getState?: () => RootState;
  userId?: string;
  /** What is set up: at first what was chosen, then what has joined. */
  selectedJourneyType: string;
  model?: string;
  selectedDevice?: DeviceItem;
  /** It was in the home before. */
  existingDevice: boolean;
  /** Since when new devices count. A search that is begun again finds what the one before has missed. */
  startTime?: number;
  error?: unknown;
  /** All that has joined. */
  devices: readonly DeviceItem[];
  /** What of it has been set up to the end, by id. */
  installed: readonly string[];
  /** How often something was to be saved. Only the last time counts. */
  saves: number;
  isSaving: boolean;
}
type Context = DeviceJourneyContext;

const kindOf = (device: DeviceItem) => ({
  journeyType: getJourneyType(device.type),
  model: device.props.model,
});
const select = (device: DeviceItem) => {
  const { journeyType: selectedJourneyType, model } = kindOf(device);
  return { selectedDevice: device, selectedJourneyType, model };
};
/** Whether it is what the user has chosen to set up. */
const isOfKind =
  ({ selectedJourneyType, model }: Context) =>
  (device: DeviceItem) =>
    getCompleteDeviceMachines(kindOf(device)) ===
    getCompleteDeviceMachines({ journeyType: selectedJourneyType, model });
/** Others that join meanwhile, such as a thermostat, have no part in the alarm. */
const hasCompletion = (device: DeviceItem) => getCompleteDeviceMachines(kindOf(device)) !== undefined;

/** Of what has joined, all that isn't set up yet. */
export const getDevicesLeft = ({ devices, installed }: Pick<Context, "devices" | "installed">) =>
  devices.filter(({ id }) => !installed.includes(id));

const leave: Effect<Context> = () => void corvelNavigate.dismissModal();
const goHome: Effect<Context> = () => void corvelNavigate.pushOrPopToRoute(screenIds.postAuth);
const out = { actions: leave };

const hasSeveral = ({ devices }: Context) => devices.length > 1;
const toList = { target: "PAIRING_LIST", guard: hasSeveral };

const SAVED = "SAVED";
const beginSaving = update<Context>(({ saves }) => ({ saves: saves + 1, isSaving: true }));
const whenSaved =
  ({ saves }: Context, send: (event: string, payload: object) => void) =>
  (error?: Error) =>
    send(SAVED, { save: saves, error });

const save: Effect<Context> = (context, { location, locationType, securityPlacement }, { send }) => {
  const { selectedDevice: device, dispatch } = context;
  if (!device) return;
  const place = { location, locationType, securityPlacement };
  // Whatever was refused before is chosen anew.
  dispatch?.(dismissAllAlerts());
  dispatch?.(finishInstall({ device, ...place, finished: whenSaved(context, send) }));
};
const join: Effect<Context> = (context, _, { send }) => {
  const { selectedDevice, dispatch } = context;
  if (!selectedDevice) return;
  const finished = whenSaved(context, send);
  dispatch?.(addExistingDeviceToSecurity({ deviceId: selectedDevice.id, finished }));
};

const isLast = ({ saves }: Context, event: JourneyEvent) => event.save === saves;
const isRefused = (context: Context, event: JourneyEvent) => isLast(context, event) && Boolean(event.error);
const endSaving = update<Context>(({ installed, selectedDevice }, { error }) => ({
  isSaving: false,
  ...(error && { installed: installed.filter((id) => id !== selectedDevice?.id) }),
}));
const countAsInstalled = update<Context>(({ installed, selectedDevice }) => ({
  installed: selectedDevice ? [...installed, selectedDevice.id] : installed,
}));
/** What is still being saved for another device says nothing of this one. */
const begin = update<Context>(({ saves }, { device }) => ({
  ...select(device),
  saves: saves + 1,
  isSaving: false,
}));

const ID = "securityDeviceMachine";

export const deviceJourney: Chart<Context> = {
  id: ID,
  initial: "SEARCH",
  context: {
    dispatch: null,
    selectedJourneyType: "",
    existingDevice: false,
    devices: [],
    installed: [],
    saves: 0,
    isSaving: false,
  },
  on: {
    [SAVED]: [
      // The home holds something else than what was chosen, so the user chooses again.
      {
        target: ".COMPLETION",
        guard: (context, event) => isRefused(context, event) && childMachine(context) !== undefined,
        actions: endSaving,
      },
      { guard: isRefused, ...out },
      { guard: isLast, actions: endSaving },
    ],
  },
  states: {
    // The introduction stays where the user has left it until the device is found.
    SEARCH: {
      initial: "INTRO",
      invoke: { src: "INTRO" },
      states: {
        INTRO: { on: { DONE: "PAIRING", BACK: out } },
        PAIRING: {
          entry: update<Context>(({ startTime = now() }) => ({ startTime })),
          invoke: { src: "DEVICE_PAIRING_SERVICE" },
          after: { [LONGEST_SEARCH]: "TIMEOUT" },
          on: {
            ADD_DEVICES: {
              target: `#${ID}.PAIRED`,
              guard: (_, { data }) => (data as DeviceItem[]).some(hasCompletion),
              actions: update<Context>((context, { data }) => {
                const devices = (data as DeviceItem[]).filter(hasCompletion);
                const found = devices.find(isOfKind(context)) ?? devices[0];
                return { devices, ...(found && select(found)) };
              }),
            },
            ERROR: {
              target: "ERROR",
              guard: (_, { error, failures }) => failures >= (isUndecided(error) ? MOST_GAPS : MOST_FAILURES),
              actions: update<Context>((_, { error }) => ({ error })),
            },
            BACK: "INTRO",
          },
        },
        ERROR: { on: { BACK: "PAIRING" } },
        TIMEOUT: { on: { BACK: "PAIRING" } },
      },
    },
    PAIRED: { on: { NEXT: [toList, { target: "COMPLETION" }] } },
    PAIRING_LIST: {
      on: {
        BACK: out,
        SELECT_DEVICE: { target: "COMPLETION", actions: begin },
      },
    },
    COMPLETION: {
      invoke: { src: "COMPLETION" },
      on: {
        FINISH_INSTALL: { actions: [beginSaving, save] },
        DONE: "DONE",
        BACK: [toList, out],
      },
    },
    /** Of a device that has nothing to be asked about. */
    JOIN: { entry: [beginSaving, join], always: "DONE" },
    DONE: {
      entry: countAsInstalled,
      on: { PAIRING_LIST: "PAIRING_LIST", INSTALL: out, DASHBOARD: { actions: goHome } },
    },
  },
};

/** What follows for the chosen device; nothing for one that has nothing to be asked about. */
export function childMachine(context: Context): Child | undefined {
  const { selectedJourneyType: journeyType, model, selectedDevice: device } = context;
  const chart = getCompleteDeviceMachines({ journeyType, model });
  const { dispatch, getState, userId, existingDevice } = context;
  return chart && { chart: { ...chart, context: { dispatch, getState, device, userId, existingDevice } } };
}

/** Asks the home again and again what has joined it, and the hub to go on searching. */
const searchThroughHub = lasting<Context>(({ dispatch, getState, startTime = 0 }, _, { send }) => {
  const getHome = () => {
    const state = getState?.();
    return state && getIsLoggedIn(state) ? getCurrentHomeId(state) : undefined;
  };
  const homeId = getHome();
  let failures = 0;
  let isLooking = false;
  const look = () => {
    // Of a slow hub, the next wish would wait for the one before, and the last of all for the search to end.
    if (isLooking) return;
    isLooking = true;
    dispatch?.(
      pair({
        startTime,
        callback([devices, error]) {
          isLooking = false;
          failures = error ? failures + 1 : 0;
          if (devices && devices.length > 0) send(pairingTransitions.ADD_DEVICES, { data: devices });
          if (error) send(pairingTransitions.ERROR, { error, failures });
        },
      }),
    );
  };
  const timer = setInterval(look, PAIRING_INTERVAL);
  return () => {
    clearInterval(timer);
    // Another home has another hub.
    if (homeId !== undefined && getHome() === homeId) dispatch?.(stopPairing());
  };
});

export const machineServices: Implementations<Context> = {
  services: {
    INTRO: childFor(({ selectedJourneyType: journeyType, model }) => {
      const chart = getDeviceIntroMachines({ journeyType, model });
      return chart && { chart };
    }),
    DEVICE_PAIRING_SERVICE: searchThroughHub,
    COMPLETION: childFor(childMachine),
  },
};

/** What the screen is opened with. */
export interface DeviceJourneyProps {
  journeyType?: string;
  model?: string;
  /** In place of a kind of device: one that is in the home already. */
  device?: DeviceItem;
  existingDevice?: boolean;
}

/** Where the journey begins, and with what. */
export function openDeviceJourney(props: DeviceJourneyProps): Chart<Context> {
  const { journeyType: selectedJourneyType = "", model, device, existingDevice = false } = props;
  const context: Context = {
    ...deviceJourney.context,
    selectedJourneyType,
    model,
    existingDevice,
    ...(device && select(device)),
  };
  if (!device || !existingDevice) return { ...deviceJourney, context };
  return { ...deviceJourney, context, initial: hasCompletion(device) ? "COMPLETION" : "JOIN" };
}
