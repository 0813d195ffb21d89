import { call, put, select } from "typed-redux-saga";
import { postMimicMode } from "@/api/device-service";
import type { APIError } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { encodeMimicMode, findFakeOccupancyNode, type MimicMode } from "@/nodes/hub/mimic-mode";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { pollNodeExists } from "@/state/nodes/actions";
import {
  changeOverHttp,
  changesOf,
  updateMimicMode as updateOverChannel,
} from "@/state/nodes/device-requests";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { selectAllNodes } from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { getRequestedMimicMode } from "./selectors";

interface SaveOptions {
  /** The user hears nothing of a failure. */
  isQuiet?: boolean;
}

/** Without the channel, the platform has an address for mimic mode. */
function* saveOverHttp(settings: Partial<MimicMode>, options?: SaveOptions) {
  const nodes = yield* select(selectAllNodes);
  const changes = changesOf(encodeMimicMode(settings, findFakeOccupancyNode(nodes), nodes));
  let saved: Partial<MimicMode> & { poll?: string } = {};
  const send = async () => {
    const answer = await postMimicMode(settings);
    saved = answer[0] ?? saved;
    return answer;
  };
  const error = yield* run(changeOverHttp(changes, send, undefined, options));
  return error ? ([null, error] as const) : ([saved, null] as const);
}

/** Sends the settings. They show at once, and as they were when the home refuses them. */
export function* saveMimicMode(settings: Partial<MimicMode>, options?: SaveOptions) {
  if (!(yield* select(getWebsocketConnected))) return yield* call(saveOverHttp, settings, options);
  const [data, error] = yield* call(updateOverChannel, settings, options);
  return data ? ([data[0], null] as const) : ([null, error as APIError] as const);
}

const padTime = (time: string) => time.padStart("00:00".length, "0");

export function* startMimicModeSaga({ payload }: ReturnType<typeof actions.startMimicMode>) {
  const { enabled, start, end, items } = payload;
  const before = yield* select(getRequestedMimicMode);
  const consumers = items.filter(({ include }) => include).map(({ id }) => id);
  const settings = { enabled, start: padTime(start), end: padTime(end), consumers };
  yield* put(actions.updateMimicMode(settings));
  const [saved, error] = yield* call(saveMimicMode, settings);
  if (!saved) {
    captureException(new Error("Save Mimic Mode: empty response"), {
      tags: { mimic_mode: "no response received when saving mimic mode" },
    });
    if (!error.alertRequested) yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
    yield* put(actions.mimicModeFailed(before));
    return;
  }
  const { poll: pollForNodeCreation = "", ...details } = saved;
  yield* put(actions.gotMimicDetails({ ...details, pollForNodeCreation }));
  if (pollForNodeCreation) {
    yield* put(pollNodeExists({ id: pollForNodeCreation, nextAction: () => actions.mimicModeCreated() }));
  }
}

export function* stopMimicModeSaga() {
  const before = yield* select(getRequestedMimicMode);
  yield* put(actions.updateMimicMode({ enabled: false }));
  const [saved] = yield* call(saveMimicMode, { enabled: false }, { isQuiet: true });
  yield* put(saved ? actions.gotMimicDetails({ enabled: false }) : actions.mimicModeFailed(before));
}

/** A node that was created over HTTP isn't reported. */
function* showSettingsSaga() {
  yield* put(refreshNodes66());
}

export const mimicModeSagas = [
  watchLatest(actions.startMimicMode, startMimicModeSaga),
  watchLatest(actions.stopMimicMode, stopMimicModeSaga),
  watchEvery(actions.mimicModeCreated, showSettingsSaga),
];
