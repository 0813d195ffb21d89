import type { UnknownAction } from "@reduxjs/toolkit";
import { call, delay, put, race, type SagaGenerator, select, take } from "typed-redux-saga";
import { APIError, isBusy, isUndecided, UnansweredError } from "@/api/request";
import { encode } from "@/nodes/encode";
import { type AlertRequest, requestAlert } from "@/state/alerts/actions";
import { isForbidden } from "@/state/alerts/tell-failure";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getHub } from "@/state/devices/selectors";
import { switchHome } from "@/state/homes/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { type SearchFailure, stopAcquireDevices } from "@/state/install-devices/actions";
import { END_HUB_DISCOVERY_FAIL_ALERT } from "@/state/install-devices/alerts";
import { getPatchHubInterval } from "@/state/install-devices/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { commit } from "@/state/nodes/commit";
import { selectNodesOfHome } from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import { waitUntil } from "@/state/waiting";

// New devices join a home while its hub is open for them. Every set-up that waits for one searches in this way.

/** The platform tells when devices were created in whole seconds. */
export const inWholeSeconds = (time: number) => new Date(Math.floor(time / 1000) * 1000);

/** The hub on which a search began. The user may look at another home before it ends. */
export interface SearchingHub {
  id: string;
  homeId: string;
}

/** The hub of the home that the user looks at now. */
export function* findHubToSearch(): SagaGenerator<SearchingHub | undefined> {
  const device = yield* select(getHub);
  return device && { id: device.id, homeId: yield* select(getCurrentHomeId) };
}

/** Answers why the hub hasn't taken it. The caller tells the user; the home needn't be read again for it. */
export function* setDiscovery({ id, homeId }: SearchingHub, discovery: boolean) {
  const nodes = (yield* select(selectNodesOfHome, homeId)) ?? [];
  const items = encode(id, "hub", { discovery }, nodes);
  const results = yield* run(commit(items, { homeId, isQuiet: true, shouldInvalidateCache: false }));
  return results.length === 0 ? new Error("The hub isn't known") : results[0]?.error;
}

function isOfService(error: unknown): boolean {
  // Of a service in trouble, nobody may be able to tell what it has done.
  if (error instanceof UnansweredError) return isOfService(error.cause);
  return isBusy(error) || (error instanceof APIError && (error.code ?? 0) >= 500);
}
/** Why the home can't be asked: by the service's own fault, or it is out of reach. */
export const toReadFailure = (error: unknown): SearchFailure => (isOfService(error) ? "SERVICE" : "HOME");
/** Why a search can't begin or go on. Else its hub refuses. */
export function toSearchFailure(error: unknown): SearchFailure {
  if (isUndecided(error)) return toReadFailure(error);
  return isForbidden(error) ? "NOT_ALLOWED" : "HUB";
}

/** A hub without an answer may soon search no more. */
const SHORT_PAUSE = 3000;

/** A hub searches for a minute only, so it is asked again and again. Returns once it refuses. */
function* keepHubInDiscoveryModeSaga(hub: SearchingHub, refused: (error: unknown) => UnknownAction) {
  const interval = yield* select(getPatchHubInterval);
  let pause = interval;
  while (true) {
    yield* delay(pause);
    yield* waitUntil(getIsOnline);
    const error = yield* call(setDiscovery, hub, true);
    pause = error ? Math.min(interval, SHORT_PAUSE) : interval;
    if (error && !isUndecided(error)) {
      yield* put(refused(error));
      return;
    }
  }
}

interface Search<Found> {
  /** Looks for what is wanted. The search ends with it. */
  look: () => Generator<unknown, Found, unknown>;
  /** Tells that the hub has stopped searching by itself. */
  refused?: (error: unknown) => UnknownAction;
  /** What the user is told when the hub goes on searching. */
  cannotEnd?: AlertRequest;
}

interface EndOfSearch<Found> {
  isOpened: boolean;
  /** Why the hub couldn't be opened. */
  refusal?: unknown;
  found?: Found;
}

function* openAndLook<Found>({
  look,
  refused = () => stopAcquireDevices(),
  cannotEnd = END_HUB_DISCOVERY_FAIL_ALERT,
}: Search<Found>): SagaGenerator<EndOfSearch<Found>> {
  const hub = yield* findHubToSearch();
  if (!hub) return { isOpened: false };
  let isOpened = true;
  try {
    const refusal = yield* call(setDiscovery, hub, true);
    isOpened = !refusal;
    if (!isOpened) return { isOpened, refusal };
    const { found } = yield* race({
      found: call(look),
      isRefused: call(keepHubInDiscoveryModeSaga, hub, refused),
      isLeft: take(switchHome.type),
    });
    return { isOpened, found: found as Found | undefined };
  } finally {
    if (isOpened && (yield* select(getIsLoggedIn))) {
      const error = yield* call(setDiscovery, hub, false);
      if (error) yield* put(requestAlert(cannotEnd));
    }
  }
}

/**
 * Holds the home's hub open for new devices while something is looked for. However that ends, the hub is closed again,
 * except by a sign-out.
 */
export function* searchThroughHub<Found>(search: Search<Found>): SagaGenerator<EndOfSearch<Found>> {
  // As a task of its own: a caller that is cancelled would go on once the hub is closed.
  return yield* call(openAndLook<Found>, search);
}
