import { pathOf } from "./platform";
import { handleApi } from "./request";
import { session } from "./session-access";
import { filledText, flag, listOf, record, type Shape, text, withDefault } from "./shapes";
import { fetchDelete, fetchGet, fetchPost, fetchPut } from "./vantrel";

// What the platform tells and takes of devices and products by itself, without their nodes.

/** A product or device as the platform makes it. */
interface PlatformItem {
  id: string;
  type: string;
  [field: string]: unknown;
}
const values = withDefault(record({}), {});
/** One of which little is told counts all the same. */
const platformItem: Shape<PlatformItem> = record({
  id: filledText,
  type: filledText,
  props: values,
  state: values,
});

/** A path with the home that the request is made for. What may wait has to name it, as another one may show by then. */
const inHome = (path: string, homeId = session().getCurrentHomeId(), query: Record<string, string> = {}) =>
  `${path}?${new URLSearchParams({ homeId, ...query })}`;

/** Makes the hub with the code the user's own. */
export const claimHub = handleApi<[userId: string, code: string, homeId: string], Record<string, unknown>>(
  (userId, code, homeId) => fetchPost(inHome(pathOf("user", userId, "hub"), homeId), { code }),
);

export const fetchDevice = handleApi<[id: string], PlatformItem>((id) => fetchGet(pathOf("devices", id)), {
  read: platformItem,
});
export const deleteDevices = handleApi<[ids: readonly string[], homeId?: string], Response>(
  (ids, homeId) => fetchDelete(inHome(pathOf("devices", ids.join(",")), homeId)),
  { parseBody: false },
);

export const getProducts = handleApi<[after?: number | Date, homeId?: string], PlatformItem[]>(
  (after, homeId) =>
    fetchGet(inHome("products", homeId, { after: after === undefined ? "" : String(Number(after)) })),
  { read: listOf(platformItem) },
);
export const getProduct = handleApi<[id: string], PlatformItem>((id) => fetchGet(pathOf("product", id)), {
  read: platformItem,
});

/** Has the platform bring a product or device into a state. */
export const patchState = handleApi<[type: string, id: string, state: object, homeId?: string], Response>(
  (type, id, state, homeId) => fetchPost(inHome(pathOf("nodes", type, id), homeId), state),
  { parseBody: false },
);

/**
 * Takes a device into the alarm. A home gets its alarm with the first one. A camera also watches in the given modes.
 */
export const postSecurityDevice = handleApi<
  [member: { id: string; monitoring?: readonly string[] }],
  Response
>((member) => fetchPost(inHome("security/devices"), member), { parseBody: false });

export const restartHub = (id: string) => patchState("hub", id, { reboot: true });

/** Several lights or valves that are to be controlled as one. */
interface ProductGroup {
  name?: string;
  /** The ids of all members. */
  consumers?: readonly string[];
}
/** A new group is answered with the reference by which it can be waited for. */
const savedGroup = record({}, { id: text, poll: text });

export const postProductGroup = handleApi(
  (group: ProductGroup, homeId: string) => fetchPost(inHome("product-groups", homeId), group),
  { read: savedGroup },
);
export const putProductGroup = handleApi(
  (group: ProductGroup & { id: string }, homeId: string) =>
    fetchPut(inHome(pathOf("product-groups", group.id), homeId), group),
  { read: savedGroup },
);

/** How an empty home is to look lived in. What is left out stays as it is. */
interface MimicSettings {
  /** The lights and groups that take part. */
  consumers?: readonly string[];
  enabled?: boolean;
  /** As "HH:mm". */
  start?: string;
  end?: string;
}
/** The saved settings come back. The first save may have the platform create what holds them. */
const savedMimicMode = record(
  {},
  { consumers: listOf(text), enabled: flag, start: text, end: text, poll: text },
);
export const postMimicMode = handleApi(
  (settings: MimicSettings, homeId: string) => fetchPost(inHome("mimic-mode", homeId), settings),
  { read: savedMimicMode },
);

/** Has the home's hub look for a light bridge. What is answered is the bridge, or the reference by which it can be waited for. */
export const postHueBridge = handleApi(() => fetchPost(inHome("philips-hue/create")), {
  read: record({}, { id: text, poll: text }),
});

interface CreationStatus {
  nodes?: { id?: string; creationRequest?: { status: string } }[];
}
export const getNodeCreationStatus = handleApi<[reference: string, homeId: string], CreationStatus>(
  (reference, homeId) => fetchGet(inHome(pathOf("node-creation", "poll", reference), homeId)),
);
export const getNodeReservation = handleApi<[id: string], Record<string, unknown>>((id) =>
  fetchGet(pathOf("reservation", id)),
);
