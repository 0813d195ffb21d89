import { call, select } from "typed-redux-saga";
import { postHueBridge } from "@/api/device-service";
import { sendOnce } from "@/api/held";
import { parentId } from "@/nodes/lights/light-bridge";
import { encodeLightBridge } from "@/nodes/lights/light-bridge-encoder";
import { findHub } from "@/nodes/lookups";
import { typeNames } from "@/nodes/profile";
import { getWebsocketSupportedType } from "@/state/channel/roads";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { Operation } from "@/state/nodes/commit";
import { readHomeAgain } from "@/state/nodes/delivery";
import { commitAll, type Result } from "@/state/nodes/device-requests";
import { selectAllNodes } from "@/state/nodes/selectors";
import { run } from "@/state/operations";

/** The bridge, or the reference by which it can be waited for. */
interface Link {
  id?: string;
  poll?: string;
}

/** Has the hub make the node of a bridge. There is only one in a home. */
function* createHueBridge() {
  const nodes = yield* select(selectAllNodes);
  const id = parentId(nodes);
  if (id) return [{ id }, null] as Result<Link>;
  const encode = () => {
    const hubNode = findHub(nodes);
    if (!hubNode) throw new Error("Hub node missing");
    return encodeLightBridge({ state: {}, hubNode });
  };
  const [data, error, results] = yield* commitAll(encode, {}, "Failed to encode hue bridge.");
  const poll = results?.find(({ caretakerId }) => caretakerId)?.caretakerId;
  return (data ? [{ poll }, null] : [null, error]) as Result<Link>;
}

const findBridge =
  (homeId: string): Operation<Link | undefined> =>
  async (dispatch) => {
    const id = parentId(await dispatch(readHomeAgain(homeId)));
    return id ? { id } : undefined;
  };

/** Has the home's hub look for a bridge, over the channel if that is there. */
export function* createLinkToBridge() {
  const isOverChannel =
    (yield* select(getWebsocketConnected)) && getWebsocketSupportedType(typeNames.HUE_BRIDGE);
  if (isOverChannel) return yield* call(createHueBridge);
  const homeId = yield* select(getCurrentHomeId);
  const [data, error] = yield* run((dispatch) =>
    sendOnce<Link>(postHueBridge, () => dispatch(findBridge(homeId))),
  );
  return (data ? [data, null] : [null, error]) as Result<Link>;
}
