import { createAction } from "@reduxjs/toolkit";
import { type BaseQueryFn, createApi } from "@reduxjs/toolkit/query";
import { setupHeaders } from "@/api/mordell";
import { joinUrl } from "@/api/platform";
import { handleApi, impatientFetch } from "@/api/request";
import { getSessionToken, session } from "@/api/session-access";
import type { RootState } from "@/state/root-reducer";
import { featureAttributeToNodeFeatures } from "./encoders";
import { nodesAdapter } from "./nodes-adapter";
import type { FeatureUpdate, Node } from "./types";

interface NodeRequest {
  path: string;
  method?: "PUT";
  /** The version of the platform's interface that the request speaks. */
  version?: string;
  body?: unknown;
}

const send = handleApi(({ path, method, version = "6.6.0", body }: NodeRequest, clientId?: string) =>
  impatientFetch(joinUrl(session().getPlatform().mordellEndpoint, path), {
    method,
    headers: setupHeaders(getSessionToken(), version, clientId),
    body: body === undefined ? undefined : JSON.stringify(body),
  }),
);

const baseQuery: BaseQueryFn<NodeRequest, unknown, Error> = async (request, { getState }) => {
  const { clientId } = (getState() as RootState).channel;
  const [data, error] = await send(request, clientId);
  return error ? { error } : { data };
};

/** The part of a stored node cache that is taken back. */
interface StoredNodes {
  queries: Record<string, { data?: unknown } | undefined>;
}

/** Takes back the node cache that the last run left. */
export const restoreNodes = createAction<StoredNodes>("corvel/nodes/RESTORE_NODES");

/** What was being read when the last run ended counts as it was read before. */
function settle({ queries }: StoredNodes) {
  const settled = Object.entries(queries).map(([key, entry]) => [
    key,
    entry?.data ? { ...entry, status: "fulfilled" } : undefined,
  ]);
  return { queries: Object.fromEntries(settled), mutations: {}, provided: {} };
}

/** The last known nodes of each home, fed by HTTP and by the real-time channel. */
export const nodesApi = createApi({
  reducerPath: "nodes",
  baseQuery,
  tagTypes: ["Nodes66"],
  keepUnusedDataFor: 20,
  extractRehydrationInfo: (action) =>
    restoreNodes.match(action) ? (settle(action.payload) as never) : undefined,
  endpoints: (build) => ({
    getNodes66ForHome: build.query<Node[], string>({
      query: (homeId) => ({ path: `ostrel/nodes?homeId=${encodeURIComponent(homeId)}` }),
      transformResponse: ({ nodes }: { nodes: Node[] }) => nodesAdapter.setAll(nodes),
      merge: nodesAdapter.merge,
      providesTags: ["Nodes66"],
    }),
    updateNodeOverHttp: build.mutation<unknown, { id: string; updates: FeatureUpdate[] }>({
      query: ({ id, updates }) => ({
        path: `ostrel/nodes/${encodeURIComponent(id)}`,
        method: "PUT",
        version: "6.5.1",
        body: { nodes: featureAttributeToNodeFeatures(updates) },
      }),
      // Nothing reports what the home holds after a refusal, so it is asked.
      invalidatesTags: (_, error) => (error ? ["Nodes66"] : []),
    }),
  }),
});

/** Changes some nodes of a home. Nothing happens to a home whose nodes were never read. */
export const changeNodes = (homeId: string, ids: readonly string[], change: (node: Node) => Node) =>
  nodesApi.util.updateQueryData("getNodes66ForHome", homeId, (nodes) =>
    nodesAdapter.updateMany(nodes, ids, change),
  );

/** What the real-time channel has brought is no longer kept current. It stays until the next read replaces it. */
export const clearNodes66 = (homeId: string) =>
  nodesApi.util.updateQueryData("getNodes66ForHome", homeId, nodesAdapter.forgetTimes);
