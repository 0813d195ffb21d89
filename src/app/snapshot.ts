import { isPlainObject } from "@reduxjs/toolkit";
import type { SessionTokens } from "@/api/session-access";
import { createEvent, log } from "@/log/log";
import { withoutSecrets } from "@/nodes/secrets";
import type { Node } from "@/nodes/types";
import { appInfo } from "@/phone/app-info";
import { appState } from "@/phone/app-state";
import { AppSettingsRecordFactory } from "@/state/app-settings/records";
import { initialState as application } from "@/state/application/reducer";
import { initialState as persistence } from "@/state/persistence/reducer";
import { initialState as pin } from "@/state/pin/reducer";
import { type RootState, rootReducer } from "@/state/root-reducer";
import { ProfilePictureRecord, UserDetailsRecord, UserRecord } from "@/state/user/records";
import { SNAPSHOT_KEY } from "@/storage/move-old-data";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { deserialise, type RecordType, serialise } from "./record-serialiser";

/**
 * Between launches the app keeps part of its store on the phone, so that the last known home shows at once. Each
 * slice is kept as a text of its own, and only the texts of changed slices are made anew.
 */
const VERSION = `${appInfo.version}/${appInfo.buildNumber}`;
const WRITE_PAUSE = 1000;

const STATE_ALLOW_LIST = [
  "appSettings",
  "application",
  "cookies",
  "demoMode",
  "firmwareUpdate",
  "homes",
  "pin",
  "user",
  "persistence",
  "featureFlags",
  "nodes",
] as const satisfies readonly (keyof RootState)[];
type PersistedSlice = (typeof STATE_ALLOW_LIST)[number];

const records = [
  AppSettingsRecordFactory,
  ProfilePictureRecord,
  UserDetailsRecord,
  UserRecord,
] as unknown as RecordType[];

type Queries = RootState["nodes"]["queries"];

/** Some attributes of nodes work as keys to the home. */
const dropSecrets = (queries: Queries) =>
  Object.fromEntries(
    Object.entries(queries).map(([key, query]) => [
      key,
      Array.isArray(query?.data) ? { ...query, data: (query.data as Node[]).map(withoutSecrets) } : query,
    ]),
  );

/** What a slice leaves out of the snapshot: flags of the running app, which start afresh, and secrets. */
const FILTERS: { [S in PersistedSlice]?: (slice: RootState[S]) => RootState[S] } = {
  application: ({
    readyState: _,
    loggingIn,
    loggingInError,
    loginAttempts,
    isAccessibilityEnabled,
    token,
    accessToken,
    refreshToken,
    ...slice
  }) => ({
    ...application,
    ...slice,
  }),
  homes: (slice) => ({
    ...slice,
    // A picture that was just sent shows from its own data until the service has an address for it.
    homeItems: slice.homeItems.map((home) =>
      home.homePicture?.url.startsWith("data:") ? { ...home, homePicture: undefined } : home,
    ),
    isSwitching: false,
    switchingForNotification: false,
    isRenaming: false,
    isLeaving: false,
    isUploadingPicture: false,
  }),
  pin: ({ pinLockEnabled, biometryEnabled }) => ({ ...pin, pinLockEnabled, biometryEnabled }),
  persistence: (slice) => ({ ...slice, rehydrationCompleted: persistence.rehydrationCompleted }),
  // Who is subscribed to what ends with the run.
  nodes: ({ queries }) => ({ queries: dropSecrets(queries) }) as RootState["nodes"],
  user: (slice) => slice.deleteIn(["userDetails", "pin"]),
};

const filter = <S extends PersistedSlice>(name: S, slice: RootState[S]): RootState[S] =>
  FILTERS[name]?.(slice) ?? slice;

const storage = () => PersistenceManager.instanceOf(StorageInstanceId.SNAPSHOT);

/** Earlier versions kept the session here. It is taken over once and never written again. */
function oldTokensOf(stored: unknown): Partial<SessionTokens> {
  const { token, accessToken, refreshToken } = stored as Partial<SessionTokens>;
  return token ? { token, accessToken, refreshToken } : {};
}

/** What the last run left. A snapshot that can't be read counts as none. */
export function readSnapshot(): Partial<RootState> {
  try {
    const texts: Record<string, string> = JSON.parse(storage().getString(SNAPSHOT_KEY) ?? "{}");
    const initial = rootReducer(undefined, { type: "corvel/snapshot" });
    const slices = STATE_ALLOW_LIST.flatMap((name) => {
      const stored = texts[name] && deserialise(texts[name], records);
      if (!stored) return [];
      // A field that is new since takes its initial value.
      const slice = isPlainObject(stored) ? { ...initial[name], ...stored } : stored;
      const filtered = filter(name, slice as RootState[typeof name]);
      return [[name, name === "application" ? { ...filtered, ...oldTokensOf(stored) } : filtered]];
    });
    return Object.fromEntries(slices);
  } catch (error) {
    log.event(createEvent(error, { location: "readSnapshot" }));
    return {};
  }
}

interface ReadableStore {
  getState(): RootState;
  subscribe(listener: () => void): () => void;
}

/** Writes the snapshot a moment after each change of a persisted slice. */
export function keepSnapshot({ getState, subscribe }: ReadableStore): void {
  const texts = new Map<PersistedSlice, string>();
  let written = getState();
  let timer: ReturnType<typeof setTimeout> | undefined;

  const write = () => {
    clearTimeout(timer);
    timer = undefined;
    const state = getState();
    for (const name of STATE_ALLOW_LIST) {
      if (texts.has(name) && state[name] === written[name]) continue;
      texts.set(name, serialise(filter(name, state[name])));
    }
    written = state;
    storage().set(SNAPSHOT_KEY, JSON.stringify({ ...Object.fromEntries(texts), version: VERSION }));
  };

  // Nobody knows whether an app in the background comes back.
  appState.subscribe((next) => {
    if (next === "background" && timer) write();
  });
  subscribe(() => {
    const state = getState();
    if (!timer && STATE_ALLOW_LIST.some((name) => state[name] !== written[name])) {
      timer = setTimeout(write, WRITE_PAUSE);
    }
  });
}
