import { put, select } from "typed-redux-saga";
import { postMimicMode } from "@/api/device-service";
import type { APIError } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { encodeMimicMode, findFakeOccupancyNode, type MimicMode } from "@/nodes/hub/mimic-mode";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { nodeRequested, pollNodeExists } from "@/state/nodes/actions";
import type { Operation } from "@/state/nodes/commit";
import {
  changeOverHttp,
  changesOf,
  updateMimicMode as updateOverChannel,
} from "@/state/nodes/device-requests";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { selectAllNodes } from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import { inTurn, waitForNode } from "@/state/schedules/in-turn";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { messages } from "./messages";
import { getRequestedMimicMode } from "./selectors";

interface SaveOptions {
  /** The caller tells the user of a failure. */
  isQuiet?: boolean;
}

type Saved = [data: Partial<MimicMode> & { poll?: string }, error: null] | [data: null, error: APIError];

/** Without the channel, the platform has an address for mimic mode. */
const saveOverHttp =
  (settings: Partial<MimicMode>, options?: SaveOptions): Operation<Saved> =>
  async (dispatch, getState) => {
    const nodes = selectAllNodes(getState());
    const changes = changesOf(encodeMimicMode(settings, findFakeOccupancyNode(nodes), nodes));
    let saved: Partial<MimicMode> & { poll?: string } = {};
    const send = async () => {
      const answer = await postMimicMode(settings);
      saved = answer[0] ?? saved;
      return answer;
    };
    const error = await dispatch(changeOverHttp(changes, send, undefined, options));
    if (error) return [null, error];
    // What is created over HTTP isn't reported.
    if (saved.poll) dispatch(nodeRequested(saved.poll));
    return [saved, null];
  };

const save =
  (settings: Partial<MimicMode>, options?: SaveOptions): Operation<Saved> =>
  async (dispatch, getState) => {
    if (!getWebsocketConnected(getState())) return dispatch(saveOverHttp(settings, options));
    const [data, error] = await dispatch(updateOverChannel(settings, options));
    return data ? [data[0], null] : [null, error as APIError];
  };

const create =
  (settings: Partial<MimicMode>, options?: SaveOptions): Operation<Saved> =>
  async (dispatch) => {
    const answer = await dispatch(save(settings, options));
    if (answer[0]?.poll) await dispatch(waitForNode(findFakeOccupancyNode));
    return answer;
  };

/**
 * Sends the settings. They show at once, and as they were when the home refuses them. The first save has the home create
 * what holds them; others wait for that, whatever becomes of the workflow that has asked for it.
 */
export const saveMimicMode =
  (settings: Partial<MimicMode>, options?: SaveOptions): Operation<Saved> =>
  (dispatch, getState) =>
    findFakeOccupancyNode(selectAllNodes(getState()))
      ? dispatch(save(settings, options))
      : dispatch(inTurn("mimic-mode", create(settings, options)));

const padTime = (time: string) => time.padStart("00:00".length, "0");

export function* startMimicModeSaga({ payload }: ReturnType<typeof actions.startMimicMode>) {
  const { enabled, start, end, items } = payload;
  const before = yield* select(getRequestedMimicMode);
  const consumers = items.filter(({ include }) => include).map(({ id }) => id);
  const settings = { enabled, start: padTime(start), end: padTime(end), consumers };
  yield* put(actions.updateMimicMode(settings));
  const [saved, error] = yield* run(saveMimicMode(settings));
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
  const [saved] = yield* run(saveMimicMode({ enabled: false }, { isQuiet: true }));
  if (saved) {
    yield* put(actions.gotMimicDetails({ enabled: false }));
    return;
  }
  yield* put(requestErrorAlert(messages.stopFailed));
  yield* put(actions.mimicModeFailed(before));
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
