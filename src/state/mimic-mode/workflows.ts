import isEmpty from "lodash/isEmpty";
import isEqual from "lodash/isEqual";
import pickBy from "lodash/pickBy";
import { put, select } from "typed-redux-saga";
import { postMimicMode } from "@/api/device-service";
import { dataOf } from "@/api/held";
import type { APIError } from "@/api/request";
import { captureException } from "@/log/crash-reports";
import { CONSUMER, encodeMimicMode, findFakeOccupancyNode, type MimicMode } from "@/nodes/hub/mimic-mode";
import { fakeOccupancy } from "@/nodes/hub/synthetic-nodes";
import { requestErrorAlert } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { nodeRequested, pollNodeExists } from "@/state/nodes/actions";
import type { Operation } from "@/state/nodes/commit";
import { deliverCreation } from "@/state/nodes/delivery";
import {
  askPlatform,
  changesOf,
  deliverOnPresent,
  linkedBy,
  updateMimicMode as updateOverChannel,
} from "@/state/nodes/device-requests";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { selectAllNodes } from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { inTurn, waitForNode } from "@/state/schedules/in-turn";
import { watchEvery, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { messages } from "./messages";
import { getMimicSettings, getRequestedMimicMode } from "./selectors";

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
    const node = findFakeOccupancyNode(nodes);
    const changes = changesOf(encodeMimicMode(settings, node, nodes));
    let poll: string | undefined;
    const create =
      (homeId: string): Operation<unknown> =>
      async () => {
        const send = () => dataOf(postMimicMode(settings, homeId));
        const { NODE_TYPE: nodeType } = fakeOccupancy;
        const saved = await dispatch(
          deliverCreation(homeId, { nodeType }, send, (id): { poll?: string } => ({ poll: id })),
        );
        poll = saved.poll;
      };
    const update = deliverOnPresent(changes, nodes, ([change], homeId) => {
      const consumers = settings.consumers && change && { consumers: linkedBy(change, CONSUMER) };
      return postMimicMode({ ...settings, ...consumers }, homeId);
    });
    const error = await dispatch(askPlatform(changes, node ? update : create, undefined, options));
    if (error) return [null, error];
    // What is created over HTTP isn't reported.
    if (poll) dispatch(nodeRequested(poll));
    return [{ ...settings, poll }, null];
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
      : dispatch(inTurn("mimic-mode", () => create(settings, options)));

const getHasMimicNode = (state: RootState) => findFakeOccupancyNode(selectAllNodes(state)) !== undefined;

const padTime = (time: string) => time.padStart("00:00".length, "0");

export function* startMimicModeSaga({ payload }: ReturnType<typeof actions.startMimicMode>) {
  const { enabled, start, end, items } = payload;
  const before = yield* select(getRequestedMimicMode);
  const consumers = items.filter(({ include }) => include).map(({ id }) => id);
  const wanted: MimicMode = { enabled, start: padTime(start), end: padTime(end), consumers };
  const held = yield* select(getMimicSettings);
  // What nobody has touched stays as other phones have left it.
  const touched = pickBy(wanted, (value, name) => !isEqual(value, held[name as keyof MimicMode]));
  const settings: Partial<MimicMode> = (yield* select(getHasMimicNode)) ? touched : wanted;
  yield* put(actions.updateMimicMode(wanted));
  const [saved, error]: Saved = isEmpty(settings) ? [{}, null] : yield* run(saveMimicMode(settings));
  if (!saved) {
    captureException(new Error("Save Mimic Mode: empty response"), {
      tags: { mimic_mode: "no response received when saving mimic mode" },
    });
    if (!error.alertRequested) yield* put(requestErrorAlert(failureText(error, generic.UNEXPECTED_ERROR)));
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
