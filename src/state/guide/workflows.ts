/*
 * Turns the wish for a tour into its start and notes started tours in the account's list. The
 * actions form a chain: startSecurityGuide picks a tour and puts startGuideIfNotSeen, which puts
 * startGuide when the tour is forced or unseen, and markGuideAsSeen answers that one. The list is
 * read and written through the app settings, so a start waits for them before it is noted.
 */
import { put, select, take } from "typed-redux-saga";
import { HOME_EDIT_SECURITY_MODES } from "@/api/rights";
import { trackView } from "@/state/analytics/actions";
import { receiveAppSettings, setAppSettings } from "@/state/app-settings/actions";
import { SEEN_GUIDES } from "@/state/app-settings/keys";
import { getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getHomePermissionKey, hasPermission } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { getHasCamerasInSecurity } from "@/state/security/selectors";
import { watchEvery, watchInTurn } from "@/state/workflow-runner";
import { startGuide, startGuideIfNotSeen, startSecurityGuide } from "./actions";
import { guideIds } from "./guides";
import { getHasSeenGuideWithId, getSeenGuides } from "./selectors";

/** Under this name analytics know every tour. */
const DASHBOARD_TOUR = "security.dashboard-tour";

export function* markGuideAsSeen({ payload }: ReturnType<typeof startGuide>) {
  yield* put(trackView(DASHBOARD_TOUR));
  // Before the settings have loaded, a written list would replace the one that the account holds.
  if (!(yield* select(getAppSettingsLoaded))) yield* take(receiveAppSettings.type);
  // Read after the wait, so that it holds what the settings brought. The whole list is written:
  // [a] becomes [a, b] after a start of b, while a forced repeat of a writes nothing.
  const seen = (yield* select(getSeenGuides)) ?? [];
  if (!seen.includes(payload.id)) yield* put(setAppSettings({ [SEEN_GUIDES]: [...seen, payload.id] }));
}

function* startGuideIfNotSeenSaga({ payload }: ReturnType<typeof startGuideIfNotSeen>) {
  const { id, force = false } = payload;
  // Until the settings have loaded, nobody knows which tours the user has seen: only a requested one starts.
  if (force || !(yield* select(getHasSeenGuideWithId, { id }))) yield* put(startGuide({ id }));
}

const getMayEditModes = (state: RootState) =>
  hasPermission(state, getHomePermissionKey(state, HOME_EDIT_SECURITY_MODES));

function* startSecurityGuideSaga({ payload }: ReturnType<typeof startSecurityGuide>) {
  const isWhole = (yield* select(getHasCamerasInSecurity)) && (yield* select(getMayEditModes));
  const id = isWhole ? guideIds.security : guideIds.securityWithoutCamera;
  // The id stands last, so that nothing in the payload replaces the chosen tour; whatever else the
  // payload holds goes along.
  yield* put(startGuideIfNotSeen({ ...payload, id }));
}

export const guideSagas = [
  watchInTurn(startGuide, markGuideAsSeen),
  watchEvery(startGuideIfNotSeen, startGuideIfNotSeenSaga),
  watchEvery(startSecurityGuide, startSecurityGuideSaga),
];
