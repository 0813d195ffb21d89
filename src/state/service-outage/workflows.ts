import { call, delay, put, race, select, take } from "typed-redux-saga";
import { userAgent } from "@/api/request";
import { anything, listOf, record, type Shape, text } from "@/api/shapes";
import { appState } from "@/phone/app-state";
import { showDialog } from "@/phone/dialogs";
import { openLink } from "@/phone/open-link";
import { alertTypes, type CallToAction, dismissAlert, requestAlert } from "@/state/alerts/actions";
import { SERVICE_OUTAGE_ALERT_ID } from "@/state/alerts/ids";
import { logOut } from "@/state/application/actions";
import { getIsLoggedIn, getLocale } from "@/state/application/selectors";
import { safeGetConfig } from "@/state/config/workflows";
import { getDeviceItems } from "@/state/devices/selectors";
import { receiveNodesData } from "@/state/hub/actions";
import { getProductItems } from "@/state/products/selectors";
import { watchLatest } from "@/state/workflow-runner";
import { defineMessages } from "@/texts/messages";
import {
  learnMoreExternalUrl,
  learnMoreNotification,
  type OutageMessage,
  receiveServiceOutage,
  serviceOutageEtag,
} from "./actions";
import { matchesPattern } from "./pattern";
import { getServiceOutageEtag } from "./selectors";

const CHECK_INTERVAL = 10 * 60_000;
const LONGEST_READ = 30_000;

const messages = defineMessages({
  learnMore: { id: "service-outage-alert.learn-more", defaultMessage: "Learn more" },
  close: { id: "service-outage-alert.close", defaultMessage: "Close" },
});

interface OutageFile extends OutageMessage {
  /** Only users with such a product or device are concerned. */
  matches?: unknown[];
}
const outageFile: Shape<OutageFile> = record(
  {},
  { message: text, title: text, detail: text, url: text, matches: listOf(anything) },
);

/** The published message, unless there is none or it is the one that was read last. */
async function readMessage(address: string, known: string) {
  const headers = known ? { "If-None-Match": known, "User-Agent": userAgent() } : undefined;
  const response = await fetch(address, { headers, signal: AbortSignal.timeout(LONGEST_READ) });
  const etag = response.headers.get("etag") ?? "";
  if (!response.ok || (known && etag === known)) return undefined;
  const body = await response.text();
  return { etag, file: body ? outageFile(JSON.parse(body)) : {} };
}

function* fetchOutage(region: string) {
  const base = yield* safeGetConfig("platformIncidentMessagesUrl");
  if (!base) return undefined;
  const known = yield* select(getServiceOutageEtag);
  try {
    const read = yield* call(readMessage, `${base}${region}.json`, known);
    if (read) yield* put(serviceOutageEtag({ etag: read.etag }));
    return read?.file;
  } catch {
    // A message that can't be read is no reason to bother the user.
    return undefined;
  }
}

function* concernsUser({ matches }: OutageFile) {
  if (!matches) return true;
  if (!(yield* select(getIsLoggedIn))) return false;
  const items = [...(yield* select(getDeviceItems)), ...(yield* select(getProductItems))];
  return matches.some((pattern) => items.some((item) => matchesPattern(pattern, item)));
}

function toCta({ title, detail, url }: OutageMessage): CallToAction[] {
  if (title || detail) {
    const payload = { title, message: detail };
    return [{ type: learnMoreNotification.type, payload, label: messages.learnMore }];
  }
  return url ? [{ type: learnMoreExternalUrl.type, payload: { url }, label: messages.learnMore }] : [];
}

/** Shows what the operators of the service have published, and takes it away once it is withdrawn. */
export function* checkServiceOutageStatusSaga() {
  const locale = (yield* select(getLocale)) || "en-GB";
  const file = yield* fetchOutage(locale.split("-").at(-1)?.toLowerCase() ?? "");
  if (!file) {
    yield* put(dismissAlert(SERVICE_OUTAGE_ALERT_ID));
    return;
  }
  const { matches: _, ...outage } = file;
  if (!outage.message || !(yield* concernsUser(file))) return;
  yield* put(receiveServiceOutage(outage));
  yield* put(
    requestAlert({
      id: SERVICE_OUTAGE_ALERT_ID,
      // As it is, whatever signs it holds.
      text: {
        id: "already-translated-service-outage.message",
        defaultMessage: "{message}",
        values: { message: outage.message },
      },
      type: alertTypes.ERROR,
      isGeneric: true,
      isPersistent: true,
      dismissLabel: messages.close,
      cta: toCta(outage),
      suppressTracking: true,
    }),
  );
}

/** Now and then while the app is in front, and as soon as a user's devices are known. */
function* watchOutages() {
  while (true) {
    if (appState.get() === "active") yield* call(checkServiceOutageStatusSaga);
    if (yield* select(getIsLoggedIn)) {
      yield* race([delay(CHECK_INTERVAL), take(logOut.type)]);
      continue;
    }
    const { products } = yield* race({ pause: delay(CHECK_INTERVAL), products: take(receiveNodesData.type) });
    // A message for owners of certain devices was passed over before these were known.
    if (products) yield* put(serviceOutageEtag({ etag: "" }));
  }
}

function* learnMoreSaga({ payload }: ReturnType<typeof learnMoreNotification>) {
  void showDialog({ title: payload.title ?? "", message: payload.message });
  yield* put(dismissAlert(SERVICE_OUTAGE_ALERT_ID));
}

function* learnMoreURLSaga({ payload }: ReturnType<typeof learnMoreExternalUrl>) {
  openLink(payload.url);
  yield* put(dismissAlert(SERVICE_OUTAGE_ALERT_ID));
}

export const serviceOutageSagas = [
  watchOutages,
  watchLatest(learnMoreNotification, learnMoreSaga),
  watchLatest(learnMoreExternalUrl, learnMoreURLSaga),
];
