import { askLine, followLine, hasLine } from "./line";
import { permissionService, permissionStatuses } from "./permissions";
import { inPhoneLanguage, isIos, phoneProfile } from "./profile";

/** How the phone looks after the fences, also while the app doesn't run. */
export interface GeolocationConfig {
  desiredAccuracy: number;
  /** Metres between two looks at the position. */
  distanceFilter: number;
  disableMotionActivityUpdates: boolean;
  stopOnTerminate: boolean;
  startOnBoot: boolean;
  /** Whether a new fence around the phone counts as entered. */
  geofenceInitialTriggerEntry: boolean;
  forceReloadOnGeofence: boolean;
  enableHeadless: boolean;
  disableLocationAuthorizationAlert: boolean;
  saveBatteryOnBackground: boolean;
  reset: boolean;
}

export interface GeofenceDefinition {
  identifier: string;
  /** In metres. */
  radius: number;
  latitude?: number;
  longitude?: number;
  notifyOnEntry: boolean;
  notifyOnExit: boolean;
  extras?: Readonly<Record<string, unknown>>;
}

export const ENTER_ACTION = "ENTER";
export const EXIT_ACTION = "EXIT";

export interface GeofenceEvent {
  identifier: string;
  action: typeof ENTER_ACTION | typeof EXIT_ACTION;
}

export interface GeofenceNotificationPayload {
  title: string;
  body: string;
  triggeringNodeId: string;
}

export interface PhonePosition {
  coords: { latitude: number; longitude: number; accuracy: number };
}

type Reason = "unknown" | "denied" | "disabled";

const texts: Record<"en" | "it", Record<Reason, string>> = {
  en: {
    unknown: "The phone can't tell where it is.",
    denied: "The phone doesn't let the app know where it is.",
    disabled: "The phone's location services are off.",
  },
  it: {
    unknown: "Il telefono non riesce a stabilire dove si trova.",
    denied: "Il telefono non permette all'app di sapere dove si trova.",
    disabled: "I servizi di localizzazione del telefono sono disattivati.",
  },
};

class PositionError extends Error {
  constructor(readonly reason: Reason) {
    super(inPhoneLanguage(texts)[reason]);
    this.name = "PositionError";
  }
}

const hasReason = (reason: Reason) => (error: unknown) =>
  error instanceof PositionError && error.reason === reason;

/** The version of Android from which on the place of a phone in the background is a permission of its own. */
export const ANDROID_10 = 29;

const isGranted = async (name: "location" | "backgroundLocation") =>
  (await permissionService().check(name)) === permissionStatuses.GRANTED;

/** An iPhone has one permission for the whole. */
const mayLocate = () => isGranted(isIos() ? "backgroundLocation" : "location");

/** Without it, the phone reports no crossing. */
async function mayWatch(): Promise<boolean> {
  if (!(await mayLocate())) return false;
  return isIos() || phoneProfile.get().version < ANDROID_10 || isGranted("backgroundLocation");
}

/** As long as a user would wait for the phone to find out where it is. */
const LONGEST_SEARCH = 15_000;

const ask = async (request: string, content: object = {}) => askLine("geofences", { request, ...content });

// No browser watches geofences, so only the simulated phone has this service.

/** Where the phone is, and the fences that it watches for the app. */
export const Geolocation = {
  DESIRED_ACCURACY_LOW: 100,

  isAvailable: hasLine,
  /** Whether the user lets the phone watch where it is, also while the app is closed. */
  isPermitted: mayWatch,

  async ready(config: GeolocationConfig): Promise<void> {
    await ask("ready", { config });
  },

  /** Tells every crossing, as long as the user lets the phone watch. Answers the function that ends it. */
  onGeofence(listener: (event: GeofenceEvent) => void): () => void {
    return followLine("geofences", async (event: GeofenceEvent) => {
      if (await mayWatch()) listener(event);
    });
  },

  /** Takes the place of those with the same identifiers. */
  async addGeofences(definitions: readonly GeofenceDefinition[]): Promise<void> {
    await ask("addGeofences", { definitions });
  },

  async startGeofences(): Promise<void> {
    await ask("startGeofences");
  },

  async stop(): Promise<void> {
    await ask("stop");
  },

  async removeGeofences(): Promise<void> {
    await ask("removeGeofences");
  },

  /** Has the phone keep what it would show to somebody who arrives, and to somebody who leaves. */
  async addNotifications(
    arriving?: GeofenceNotificationPayload,
    leaving?: GeofenceNotificationPayload,
  ): Promise<void> {
    await ask("addNotifications", { arriving, leaving });
  },

  /** Whether the phone's location services are on. */
  isLocationEnabled: async () => (await ask("isLocationEnabled")) === true,

  async getCurrentPosition(): Promise<PhonePosition> {
    if (!(await Geolocation.isLocationEnabled())) throw new PositionError("disabled");
    if (!(await mayLocate())) throw new PositionError("denied");
    const silence = new Promise<null>((resolve) => setTimeout(() => resolve(null), LONGEST_SEARCH));
    const answer = (await Promise.race([
      ask("getCurrentPosition"),
      silence,
    ])) as Partial<PhonePosition> | null;
    if (!answer?.coords) throw new PositionError("unknown");
    return { coords: answer.coords };
  },

  isLocationUnknown: hasReason("unknown"),
  isPermissionDenied: hasReason("denied"),
  isLocationDisabled: hasReason("disabled"),
};
