import { notePress } from "@/api/press";
import { requestedAttributes, withAttributes } from "@/nodes/nodes-adapter";
import type { Node, NodeChange } from "@/nodes/types";
import { getIsServedByChannel } from "@/state/channel/roads";
import type { Operation } from "./commit";
import { type Delivery, deliver, getNode, joinChanges, onPresent } from "./delivery";
import { channel, type OpenWrite, sendOverHttp } from "./transmit";

/** What goes out to each node as the user leaves the app: one request, as two could overtake each other. */
interface LastRequest {
  /** The node as the user wants it. Later changes are made on that. */
  present: Node;
  /** What isn't on its way yet, or only by the live connection, which rests from now on. */
  news?: NodeChange;
  /** The request, once the home has taken it. Nothing if none was needed. */
  end: Promise<Delivery | undefined>;
}
const lastRequests = new Map<string, LastRequest>();

const sendLastRequest =
  (homeId: string, id: string): Operation<Delivery | undefined> =>
  async (dispatch) => {
    // All others of this moment come before that.
    await Promise.resolve();
    const news = lastRequests.get(id)?.news;
    lastRequests.delete(id);
    if (!news) return undefined;
    // The phone may be put away in a gap of the network.
    const request: Delivery = { press: { ...notePress(), wasOnline: true }, nodes: [] };
    const send = ([change = news]: readonly NodeChange[]) => dispatch(sendOverHttp(change));
    await dispatch(deliver(homeId, [news], request, send));
    return request;
  };

const joinLastRequest =
  ({ homeId, wanted, road, leaving }: OpenWrite, base: Node): Operation<Delivery | undefined> =>
  async (dispatch, getState) => {
    const { id } = wanted;
    const held = getNode(getState(), homeId, id);
    const earlier = lastRequests.get(id);
    const present = earlier?.present ?? held;
    const change = onPresent(wanted, base, present);
    const isNews = !leaving && road !== "http";
    // A slow hub may still be at work on an earlier change. What comes the same way is made after that, whatever HTTP does.
    if (isNews && !road && getIsServedByChannel(getState(), held))
      channel?.sendNodeUpdate(held, change.updates).catch(() => undefined);
    const end = earlier?.end ?? dispatch(sendLastRequest(homeId, id));
    lastRequests.set(id, {
      present: withAttributes(present, requestedAttributes(present, change.updates)),
      news: isNews ? joinChanges(earlier?.news, change) : earlier?.news,
      end,
    });
    return isNews ? end : undefined;
  };

/**
 * Has an open write go out as the user leaves the app, unless it is on its way over HTTP. If they leave once more before it
 * is answered, it isn't sent again. Later changes are made on it all the same.
 */
export const sendInLastMoment =
  (write: OpenWrite): Operation<void> =>
  async (dispatch) => {
    if (!write.base) return;
    const leaving = dispatch(joinLastRequest(write, write.base));
    leaving.catch(() => undefined);
    write.leaving ??= leaving;
  };

/** Whether an open write went out as the user left: then `request` ends as that has. Fails if the home hasn't taken it. */
export async function hasGoneOut({ leaving }: OpenWrite, request: Delivery): Promise<boolean> {
  const lastRequest = await leaving;
  request.isLeftToOthers ||= lastRequest?.isLeftToOthers;
  return lastRequest !== undefined;
}
