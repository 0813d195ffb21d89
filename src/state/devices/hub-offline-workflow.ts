import { call, delay, put, race, select } from "typed-redux-saga";
import { screenIds } from "@/navigation/screen-ids";
import { isPresent } from "@/nodes/readers";
import type { DeviceItem } from "@/nodes/types";
import { steadyNow } from "@/phone/clock";
import { type AlertText, alertTypes, dismissAlert, requestAlert } from "@/state/alerts/actions";
import { HUB_OFFLINE_ALERT_ID } from "@/state/alerts/ids";
import { getAlertById } from "@/state/alerts/selectors";
import { getConfig, getConfigText } from "@/state/config/selectors";
import { getIsUserTypeFamily } from "@/state/homes/selectors";
import { getHubNode } from "@/state/hub/node-selectors";
import { selectAreNodesRead } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsNorthAmericaUser } from "@/state/user/selectors";
import { waitUntil } from "@/state/waiting";
import { watchEvery } from "@/state/workflow-runner";
import { messages as general } from "@/texts/general";
import { restartHub, updateHubOfflineBanner } from "./actions";
import { deviceFeedbackMessages as messages } from "./feedback-messages";
import { getHub } from "./selectors";
import { isValidHubModel } from "./troubleshooting";

/** What the user is told of an offline hub, with a link to what helps. */
function getHubOfflineText(state: RootState, { id, props }: DeviceItem): AlertText {
  const hrefAt = (key: string) => getConfigText(state, `supportLinks:${key}`);
  if (getIsNorthAmericaUser(state)) return { ...messages.hubOfflineErrorNA, href: hrefAt("hubOfflineNA") };
  const text = { ...messages.hubOfflineError, href: hrefAt("hubOffline") };
  const isGuided =
    getConfig(state, "features:hubOfflineTroubleshootingEnabled") === true &&
    isValidHubModel(props.model) &&
    !getIsUserTypeFamily(state);
  if (!isGuided) return text;
  const linkHref = screenIds.troubleshootingHeatingOrHubOffline;
  return { ...text, isInternalLink: true, linkHref, passProps: { productId: id } };
}

/** Says once that the hub is offline, for all that is offline with it, until it is back. */
export function* updateHubOfflineBannerSaga({ hub }: { hub: DeviceItem }) {
  if (!hub.props.online) {
    const text = yield* select(getHubOfflineText, hub);
    yield* put(
      requestAlert({
        id: HUB_OFFLINE_ALERT_ID,
        text,
        type: alertTypes.ERROR,
        isPersistent: true,
        // It takes room from what the dashboard shows.
        dismissLabel: general.close,
      }),
    );
  } else if (yield* select(getAlertById, HUB_OFFLINE_ALERT_ID)) {
    yield* put(dismissAlert(HUB_OFFLINE_ALERT_ID));
  }
}

/** The hub that is offline, as far as this run of the app knows. Every action asks for it, so no device is decoded. */
function getOfflineHubId(state: RootState): string | undefined {
  const hub = selectAreNodesRead(state) ? getHubNode(state) : undefined;
  return hub && !isPresent(hub.featureAttributes) ? hub.id : undefined;
}

/** Most hubs that go are back in a moment. */
const PATIENCE = 10_000;
/** The user has read that a restart takes a few minutes. */
const RESTART_TIME = 300_000;
/** When the user has last had each hub restart. */
const restarts = new Map<string, number>();

function* waitForReturn(id: string) {
  yield* delay(PATIENCE);
  const restartedAt = restarts.get(id) ?? Number.NEGATIVE_INFINITY;
  return yield* delay(Math.max(0, restartedAt + RESTART_TIME - steadyNow()));
}

function* watchHub() {
  let shownId: string | undefined;
  while (true) {
    const id = yield* waitUntil(getOfflineHubId, (next) => next !== shownId);
    // Another home's hub, or none, says nothing about the one before.
    if (shownId) yield* put(dismissAlert(HUB_OFFLINE_ALERT_ID));
    shownId = undefined;
    if (!id) continue;
    const { isOver } = yield* race({
      isOver: call(waitForReturn, id),
      isBack: call(waitUntil, getOfflineHubId, (next: string | undefined) => next !== id),
    });
    // It may be there already, for somebody who has pressed something meanwhile.
    yield* put(updateHubOfflineBanner());
    if (isOver) shownId = id;
  }
}

export const hubOfflineSagas = [
  // biome-ignore lint/correctness/useYield: it only notes the time
  watchEvery(restartHub, function* noteRestart({ payload: { id } }) {
    restarts.set(id, steadyNow());
  }),
  watchEvery(updateHubOfflineBanner, function* updateBanner() {
    const hub = yield* select(getHub);
    if (hub) yield* updateHubOfflineBannerSaga({ hub });
  }),
  watchHub,
];
