import { call, put } from "typed-redux-saga";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { loadCode } from "@/phone/installed-app";
import { requestErrorAlert } from "@/state/alerts/actions";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { loginSuccess, logOut } from "@/state/application/actions";
import { receiveTemplates } from "@/state/automations/editor-actions";
import { loadHomePart } from "@/state/home-part-loader";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { endDemoMode, startDemoMode } from "./actions";

/** First-use hints that a visitor needn't see. */
const SETTINGS = {
  "seen-water-usage-insights": true,
  "quenta-analytics-sharing-modal-viewed": true,
  "quenta-sensors-first-event-viewed": true,
  "quenta-sensors-first-time-unmute-done": true,
  "quenta-sensors-help-requested": false,
  "discover-new-features": { hue: true, actions2: true, groups: true },
  "quenta-sensors-does-not-have-smoke-co": true,
  "first-time-customisation-modal": true,
  "schedule-stop-tooltip": true,
};

const loadSampleHome = () => import("@/api/demo-service");

/** Signs a visitor in to a sample home that lives on the phone. */
export function* startDemoModeSaga() {
  try {
    const { demoAccount, demoTemplates, resetDemo } = yield* call(loadSampleHome);
    yield* call(loadHomePart);
    resetDemo();
    const { homes, actions, ...account } = demoAccount;
    yield* put(loginSuccess({ ...account, isMFAEnabled: false }));
    yield* put(receiveAppSettings(SETTINGS));
    yield* put(receiveTemplates({ templates: demoTemplates }));
    yield* put(receiveNodesSuccess({ userData: account, homes, actions, homeId: homes.homes[0]?.id }));
    yield* call(corvelNavigate.goHome);
  } catch {
    // The sample home isn't on the phone yet, and there is no network to fetch it.
    yield* put(endDemoMode());
    yield* put(requestErrorAlert(generic.NETWORK_ERROR));
    // For the next press.
    loadCode(loadSampleHome).catch(() => undefined);
  }
}

/** Leaves nothing of the visit. It needs no network, since no service knows of it. */
function* endDemoModeSaga() {
  yield* call(() => corvelNavigate.goToAuth());
  yield* put(logOut());
}

export const demoModeSagas = [
  watchEvery(startDemoMode, startDemoModeSaga),
  watchEvery(endDemoMode, endDemoModeSaga),
];
