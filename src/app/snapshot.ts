import { isPlainObject, type UnknownAction } from "@reduxjs/toolkit";
import type { SessionTokens } from "@/api/session-access";
import { record, secret } from "@/api/shapes";
import { devConsole, TAGS } from "@/log/dev-console";
import { createEvent, log } from "@/log/log";
import { appInfo } from "@/phone/app-info";
import { appState } from "@/phone/app-state";
import { initialState as application } from "@/state/application/reducer";
import { getIsSignedOut } from "@/state/application/selectors";
import { initialState as persistence } from "@/state/persistence/reducer";
import { phoneReducer } from "@/state/phone-reducer";
import type { RootState } from "@/state/root-reducer";
import { SNAPSHOT_KEY } from "@/storage/old-data";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import { deserialise, plainForm, quote, serialise, type ValueForm } from "./snapshot-text";

/**
 * Between launches the app keeps part of its store on the phone, so that the last known home shows at once. Each
 * slice is kept as a text of its own, and only what has changed is made into text anew.
 */
const VERSION = `${appInfo.version}/${appInfo.buildNumber}`;
const WRITE_PAUSE = 1000;

type SliceName = keyof RootState;

/** The kept slices of one part of the store. */
export interface SnapshotPart {
  reducer: (state: undefined, action: UnknownAction) => Partial<RootState>;
  /** What of each slice is kept: neither flags of the running app, which start afresh, nor secrets. */
  filters: { [S in SliceName]?: (slice: RootState[S]) => RootState[S] };
  form: ValueForm;
}

export const phonePart: SnapshotPart = {
  reducer: phoneReducer,
  form: plainForm,
  filters: {
    application: ({
      readyState: _,
      locale,
      loggingIn,
      loggingInError,
      loginAttempts,
      isMFALoginChallengeRequested,
      isEmailOTPLoginChallengeRequested,
      settingMFAError,
      isAccessibilityEnabled,
      isInfoWidgetRequestFinished,
      token,
      accessToken,
      refreshToken,
      ...slice
    }) => ({ ...application, ...slice }),
    demoMode: (slice) => slice,
    persistence: (slice) => ({ ...slice, rehydrationCompleted: persistence.rehydrationCompleted }),
  },
};

const namesOf = ({ filters }: SnapshotPart) => Object.keys(filters) as SliceName[];

function filter<S extends SliceName>({ filters }: SnapshotPart, name: S, slice: RootState[S]): RootState[S] {
  return (filters[name] as (slice: RootState[S]) => RootState[S])(slice);
}

const LARGEST = 1024 * 1024;

/** Tells developers how large each slice is, so that one that grows too far is noticed. */
function measure(name: string, quoted: readonly string[]): void {
  if (!appInfo.isDevelopmentBuild) return;
  const bytes = new TextEncoder().encode(JSON.parse(`"${quoted.join("")}"`)).length;
  const write = bytes > LARGEST ? devConsole.error : devConsole.debug;
  write(TAGS.REDUX_PERSIST, `"${name}" ${Math.floor((bytes / 1024) * 100) / 100} kB`);
}

const storage = () => PersistenceManager.instanceOf(StorageInstanceId.SNAPSHOT);

type Texts = Record<string, string | undefined>;
let lastRead: { stored?: string; texts: Texts } = { texts: {} };

/** The kept slices as texts. What can't be read counts as nothing. */
function readTexts(): Texts {
  try {
    const stored = storage().getString(SNAPSHOT_KEY);
    if (stored !== lastRead.stored) lastRead = { stored, texts: JSON.parse(stored ?? "{}") };
    return lastRead.texts;
  } catch (error) {
    log.event(createEvent(error, { location: "readSnapshot" }));
    return {};
  }
}

/** A slice that only earlier versions have kept. */
export function readOldSlice(name: string): unknown {
  try {
    return JSON.parse(readTexts()[name] ?? "null");
  } catch {
    return null;
  }
}

const sessionTokens = record({ token: secret, accessToken: secret, refreshToken: secret });

/** Earlier versions kept the session here. It is taken over once and never written again. */
function oldTokensOf(stored: unknown): Partial<SessionTokens> {
  const found = sessionTokens(stored);
  if (!found) return {};
  const { token, accessToken, refreshToken } = found;
  return { token, accessToken, refreshToken };
}

/** What the last run left of a part. A snapshot that can't be read counts as none. */
export function readSnapshot(part: SnapshotPart): Partial<RootState> {
  try {
    const texts = readTexts();
    const initial = part.reducer(undefined, { type: "corvel/snapshot" });
    const slices = namesOf(part).flatMap((name) => {
      const stored = texts[name] && deserialise(texts[name], part.form);
      if (!stored) return [];
      // A field that is new since takes its initial value.
      const slice = isPlainObject(stored) ? { ...initial[name], ...stored } : stored;
      const kept = filter(part, name, slice as RootState[typeof name]);
      return [[name, name === "application" ? { ...kept, ...oldTokensOf(stored) } : kept]];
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

/** Writes the snapshot a moment after each change of a kept slice. Parts may join while the app runs. */
export function keepSnapshot({ getState, subscribe }: ReadableStore, parts: readonly SnapshotPart[]): void {
  // Texts of the last run. Those of parts that haven't joined yet are written back until the user signs out.
  let left = readTexts();
  /** The text of each slice, quoted, in parts. */
  const texts = new Map<string, readonly string[]>();
  let written = {} as RootState;
  /** What has reached the disk. */
  let stored = written;
  let isFailing = false;
  /** A full disk refuses every write, and is reported once. */
  const reportFailure = (error: unknown) => {
    if (!isFailing) log.event(createEvent(error, { location: "keepSnapshot", key: SNAPSHOT_KEY }));
    isFailing = true;
  };
  let timer: ReturnType<typeof setTimeout> | undefined;

  const write = () => {
    clearTimeout(timer);
    timer = undefined;
    const state = getState();
    if (getIsSignedOut(state)) left = {};
    for (const part of parts) {
      for (const name of namesOf(part)) {
        if (state[name] === written[name]) continue;
        const text = serialise(filter(part, name, state[name]), part.form);
        measure(name, text);
        texts.set(name, text);
      }
    }
    written = state;
    const others = Object.entries({ ...left, version: VERSION }).flatMap(([name, text = ""]) =>
      texts.has(name) ? [] : [[name, [quote(text)]] as const],
    );
    const slices = [...others, ...texts].flatMap(([name, text], place) => [
      `${place > 0 ? '",' : "{"}"${quote(name)}":"`,
      ...text,
    ]);
    storage().set(SNAPSHOT_KEY, [...slices, '"}']);
    storage()
      .flush()
      .then(() => {
        stored = state;
      })
      .catch(reportFailure);
  };
  const hasChanged = (state: RootState) =>
    parts.some((part) => namesOf(part).some((name) => state[name] !== written[name]));

  // The phone may end an app in the background without notice.
  appState.subscribe((next) => {
    if (next === "background" && (timer || stored !== written)) write();
  });
  subscribe(() => {
    if (!timer && hasChanged(getState())) timer = setTimeout(write, WRITE_PAUSE);
  });
}
