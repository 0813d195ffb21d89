import { createAction } from "@reduxjs/toolkit";
import { type BaseQueryFn, createApi } from "@reduxjs/toolkit/query";
import { setupHeaders } from "@/api/mordell";
import { joinUrl } from "@/api/platform";
import { handleApi, impatientFetch, isBusy } from "@/api/request";
import { getSessionToken, session } from "@/api/session-access";
import { anything, type Shape } from "@/api/shapes";
import { featureAttributeToNodeFeatures } from "@/nodes/encoders";
import { createdNodeAnswer, describedNodesAnswer, nodeList, nodesAnswer } from "@/nodes/node-shapes";
import { forgetRequests, nodesAdapter } from "@/nodes/nodes-adapter";
import type { FeatureAttribute, NewNode, Node, NodeChange } from "@/nodes/types";
import { now } from "@/phone/clock";
import type { RootState } from "@/state/root-reducer";

/** The version of the platform's interface that describes nodes by their features. */
const PLAIN_FORM = "6.5.1";

interface NodeRequest {
  path: string;
  method?: "PUT" | "POST" | "DELETE";
  /** The version of the platform's interface that the request speaks. */
  version?: string;
  body?: unknown;
  /** What the answer has to be, if anything of it is needed. */
  answer?: Shape<unknown>;
}

const send = handleApi(
  ({ path, method, version = "6.6.0", body }: NodeRequest, clientId?: string) =>
    impatientFetch(joinUrl(session().getPlatform().mordellEndpoint, path), {
      method,
      headers: setupHeaders(getSessionToken(), version, clientId),
      body: JSON.stringify(body),
      // A change arrives also when the page is closed before its answer.
      keepalive: method !== undefined,
    }),
  { read: (body, [{ answer = anything }]) => answer(body) },
);

export interface NodeRequestMeta {
  /** When the request began. */
  startedAt: number;
}

const baseQuery: BaseQueryFn<NodeRequest, unknown, Error, object, NodeRequestMeta> = async (
  request,
  { getState },
) => {
  const meta = { startedAt: now() };
  const { clientId } = (getState() as RootState).channel;
  const [data, error] = await send(request, clientId);
  return error ? { error, meta } : { data, meta };
};

/** The part of the stored node cache that a launch restores. */
interface StoredNodes {
  queries: Record<string, { data?: unknown } | undefined>;
}

/** Restores the node cache of the last run. */
export const restoreNodes = createAction<StoredNodes>("corvel/nodes/RESTORE_NODES");

/** Makes the restored reads older than any read of this run, so that they are replaced. */
function settle({ queries }: StoredNodes) {
  const settled = Object.entries(queries).map(([key, entry]) => {
    const data = nodeList(entry?.data)?.map(forgetRequests);
    return [key, data && { ...entry, data, status: "fulfilled", fulfilledTimeStamp: 0 }];
  });
  return { queries: Object.fromEntries(settled), mutations: {}, provided: {} };
}

/** The platform wants a new name, and the members of a group a second time, outside of the node's features. */
const toParts = ({ updates, name, extra }: NodeChange) => {
  const parts: object[] = featureAttributeToNodeFeatures(updates);
  const isNamed = parts.some((part) => "name" in part);
  return [...(name && !isNamed ? [{ name }] : []), ...parts, ...(extra ? [{ links: extra }] : [])];
};

const pathOf = (id: string) => `ostrel/nodes/${encodeURIComponent(id)}`;

/** How long the platform may still list a node that has gone. */
const FAREWELL_TIME = 5000;
const goneSince = new Map<string, number>();

/** The hub has told that a node is gone. A read that began before, or just now, doesn't bring it back. */
export const noteRemoval = (id: string) => void goneSince.set(id, now());

function isGone(id: string, readAt: number): boolean {
  const since = goneSince.get(id);
  return since !== undefined && since > readAt - FAREWELL_TIME;
}

const toNodes = ({ nodes }: { nodes: Node[] }) => nodesAdapter.setAll(nodes);

/** The last known nodes of each home, fed by HTTP and by the real-time channel. */
export const nodesApi = createApi({
  reducerPath: "nodes",
  baseQuery,
  tagTypes: ["Nodes66", "Nodes65"],
  keepUnusedDataFor: 20,
  extractRehydrationInfo: (action) =>
    restoreNodes.match(action) ? (settle(action.payload) as never) : undefined,
  endpoints: (build) => ({
    getNodes66ForHome: build.query<Node[], string>({
      // Another home shows at once as it was last.
      keepUnusedDataFor: Number.POSITIVE_INFINITY,
      query: (homeId) => ({
        path: `ostrel/nodes?${new URLSearchParams({ homeId })}`,
        answer: nodesAnswer,
      }),
      transformResponse: toNodes,
      merge(held, read, { baseQueryMeta }) {
        const readAt = baseQueryMeta?.startedAt ?? now();
        return nodesAdapter.merge(
          held,
          read.filter(({ id }) => !isGone(id, readAt)),
          readAt,
        );
      },
      // This query reads all that `getNodes65ForHome` does, so a refresh of that one concerns it, too.
      providesTags: ["Nodes66", "Nodes65"],
    }),
    getNodes65ForHome: build.query<Record<string, FeatureAttribute[]>, { homeId: string; nodeIds: string[] }>(
      {
        query: ({ homeId, nodeIds }) => ({
          path: `ostrel/nodes?${new URLSearchParams({ homeId, nodeIds: nodeIds.join(",") })}`,
          version: PLAIN_FORM,
          answer: describedNodesAnswer,
        }),
        providesTags: ["Nodes65"],
      },
    ),
    /** A mutation, so that nothing is kept of it: the answer joins the home's nodes. */
    readNode: build.mutation<Node | undefined, string>({
      query: (id) => ({ path: pathOf(id), answer: nodesAnswer }),
      transformResponse: (answer: { nodes: Node[] }, _, id) => toNodes(answer).find((node) => node.id === id),
    }),
    updateNodeOverHttp: build.mutation<unknown, NodeChange & { shouldInvalidateCache?: boolean }>({
      query: (change) => ({
        path: pathOf(change.id),
        method: "PUT",
        version: PLAIN_FORM,
        body: { nodes: toParts(change) },
      }),
      // After a refused change the home sends no report, so its nodes are read again. A busy service has done nothing, and
      // gets the change once more.
      invalidatesTags: (_, error, { shouldInvalidateCache = true }) =>
        !isBusy(error) && (error || shouldInvalidateCache) ? ["Nodes66"] : [],
    }),
    createNodeOverHttp: build.mutation<{ id: string }, { homeId: string; node: NewNode }>({
      query: ({ homeId, node }) => ({
        path: `ostrel/nodes?${new URLSearchParams({ homeId })}`,
        method: "POST",
        version: PLAIN_FORM,
        body: { nodes: [node] },
        answer: createdNodeAnswer,
      }),
    }),
    deleteNodeOverHttp: build.mutation<unknown, string>({
      query: (id) => ({ path: pathOf(id), method: "DELETE", version: PLAIN_FORM }),
    }),
  }),
});

/** With a change of its nodes, a home that was set aside would be refreshed again, and so forgotten. */
const AND_STAY_ASIDE = false;

/** Changes some nodes of a home. Nothing happens to a home whose nodes were never read. */
export const changeNodes = (homeId: string, ids: readonly string[], change: (node: Node) => Node) =>
  nodesApi.util.updateQueryData(
    "getNodes66ForHome",
    homeId,
    (nodes) => nodesAdapter.updateMany(nodes, ids, change),
    AND_STAY_ASIDE,
  );

const { removeQueryResult, updateProvidedBy } = nodesApi.internalActions;
type CacheKey = Parameters<typeof removeQueryResult>[0]["queryCacheKey"];
const keyOf = (homeId: string) => `getNodes66ForHome(${JSON.stringify(homeId)})` as string as CacheKey;

/** For a home that nobody looks at. A refresh would forget its nodes, since it can't read them again. */
export const setNodesAside = (homeId: string) =>
  updateProvidedBy([{ queryCacheKey: keyOf(homeId), providedTags: [] }]);

export const forgetNodes = (homeId: string) => removeQueryResult({ queryCacheKey: keyOf(homeId) });

/** For the end of the channel: its values are no longer kept current, and the next read may replace all of them. */
export const clearNodes66 = (homeId: string) =>
  nodesApi.util.updateQueryData("getNodes66ForHome", homeId, nodesAdapter.letReplace, AND_STAY_ASIDE);

export const refreshNodes66 = () => nodesApi.util.invalidateTags(["Nodes66"]);
export const refreshNodes65 = () => nodesApi.util.invalidateTags(["Nodes65"]);
