import { type HomeRequestName, homeRequests } from "./home-paths";
import { joinUrl } from "./platform";
import { handleApi, impatientFetch, userAgent } from "./request";
import { getSetting, sessionHeader } from "./session-access";
import {
  anything,
  filledText,
  listOf,
  record,
  type Shape,
  tableOf,
  text,
  wholeNumber,
  withDefault,
} from "./shapes";

export const homeEndpointUrl = (path: string) => joinUrl(getSetting("homeService"), path);

export const setupHomeHeaders = (): Record<string, string> => ({
  "Content-Type": "application/json",
  ...sessionHeader(),
  "User-Agent": userAgent(),
});

/** A request to the home service; what is given replaces the defaults whole. */
export const platformFetch = (path: string, init: RequestInit = {}) =>
  impatientFetch(homeEndpointUrl(path), {
    method: "GET",
    headers: setupHomeHeaders(),
    // A change arrives also when the page is closed before its answer.
    keepalive: (init.method ?? "GET") !== "GET",
    ...init,
  });

/** Puts the given ids into the path of a request. */
function send(name: HomeRequestName, ids: Record<string, string>, body?: unknown): Promise<Response> {
  const [method, pattern = ""] = homeRequests[name].split(" ");
  const path = pattern.replace(/:(\w+)/g, (_, id: string) => encodeURIComponent(ids[id] ?? ""));
  return platformFetch(path, { method, body: JSON.stringify(body) });
}

const withoutAnswer = { parseBody: false };

/** Whom to alert in one mode of the home. */
export interface Circle {
  circleOrder: number;
  users: string[];
  proResponseProviders: unknown[];
}
export type Circles = Record<string, Circle[] | undefined>;

const circle = record({
  circleOrder: withDefault(wholeNumber, 1),
  users: listOf(filledText),
  proResponseProviders: withDefault(listOf(anything), []),
});

/** All circles or none. A list is written back whole, and one that was read in part would lose its people. */
const allCircles: Shape<Circles> = (value) => {
  const modes = tableOf((circles) => circles ?? [])(value);
  const read = tableOf(listOf(circle))(modes);
  const isWhole = Object.entries(modes ?? {}).every(
    ([mode, circles]) => read?.[mode]?.length === (circles as unknown[]).length,
  );
  return isWhole ? read : undefined;
};

export const fetchCircles = handleApi<[homeId: string], Circles>(
  (homeId) => send("fetchCircles", { homeId }),
  { read: allCircles },
);

export const updateCircles = handleApi<
  [homeId: string, change: { home: string; homeMode: string; circles: Circle[] }],
  Response
>(
  (homeId, change) =>
    send("updateCircles", { homeId }, { ...change, homeMode: change.homeMode.toUpperCase() }),
  withoutAnswer,
);

/** Makes a home of the signed-in user. */
export const addHome = handleApi<[name: string], { id: string }>((name) => send("addHome", {}, { name }), {
  read: record({ id: filledText }),
});

export const renameHome = handleApi<[name: string, homeId: string, userId: string], Response>(
  (name, homeId, userId) => send("renameHome", { homeId }, { name, userId }),
  withoutAnswer,
);

export const leaveHome = handleApi<[homeId: string, userId: string], Response>(
  (homeId, userId) => send("leaveHome", { homeId, userId }),
  withoutAnswer,
);

export const getHomePictureUploadUrl = handleApi<[homeId: string, userId: string], { url: string }>(
  (homeId, userId) => send("getHomePictureUploadUrl", { homeId, userId }),
);

export const deleteHomePicture = handleApi<[homeId: string], Response>(
  (homeId) => send("deleteHomePicture", { homeId }),
  withoutAnswer,
);

/** Where the signed-in user's own picture goes. */
export const getProfilePictureUploadUrl = handleApi<[], { url: string }>(() =>
  send("getProfilePictureUploadUrl", {}),
);
/** Where the picture goes that a home has of somebody. */
export const getHomeUserPictureUploadUrl = handleApi<[homeId: string, userId: string], { url: string }>(
  (homeId, userId) => send("getHomeUserPictureUploadUrl", { homeId, userId }),
);
export const deleteHomeUserPicture = handleApi<[homeId: string, userId: string], Response>(
  (homeId, userId) => send("deleteHomeUserPicture", { homeId, userId }),
  withoutAnswer,
);

/** Lets the support desk read of a device before its user calls. */
export const addSupportCase = handleApi<[supportCase: object], Response>(
  (supportCase) => platformFetch("support/cases", { method: "POST", body: JSON.stringify(supportCase) }),
  withoutAnswer,
);

/** Sends a picture to the address that the service has signed for it. */
export const uploadPicture = handleApi<
  [url: string, pictureBase64: string, headers?: Record<string, string>],
  Response
>((url, pictureBase64, headers = {}) => {
  const bytes = Uint8Array.from(atob(pictureBase64), (character) => character.charCodeAt(0));
  return impatientFetch(url, {
    method: "PUT",
    headers: { "Content-Type": "image/jpeg", "User-Agent": userAgent(), ...headers },
    body: bytes,
  });
}, withoutAnswer);

interface Invitation {
  recipient: string;
  userType: string;
  pinText?: string;
}

export const inviteUserToHome = handleApi<
  [homeId: string, ownerId: string, invitation: Invitation],
  { token: string }
>((homeId, ownerId, invitation) => send("inviteUserToHome", { homeId, ownerId }, invitation), {
  read: record({ token: filledText }),
});

export const revokeInvite = handleApi<[ownerId: string, inviteId: string], Record<string, unknown>>(
  (ownerId, inviteId) => send("revokeInvite", { ownerId, inviteId }),
);

/** Somebody who uses the keypad and has no account. */
interface ExternalUser {
  nickname: string;
  email?: string;
  mobile?: string;
  pinText: string;
  schedule?: unknown;
}

export const addExternalUser = handleApi<[homeId: string, person: ExternalUser], Response>(
  (homeId, person) => send("addExternalUser", { homeId }, person),
  withoutAnswer,
);

export const updatePermissions = handleApi<
  [homeId: string, secondaryUserId: string, userType: string],
  Response
>(
  (homeId, secondaryUserId, userType) => send("updatePermissions", { homeId }, { secondaryUserId, userType }),
  withoutAnswer,
);

export const setPinForUser = handleApi<[homeId: string, userId: string, pinText: string], Response>(
  (homeId, userId, pinText) => send("setPinForUser", { homeId, userId }, { pinText }),
  withoutAnswer,
);

export const removeUser = handleApi<[removerUserId: string, homeId: string, userId: string], Response>(
  (removerUserId, homeId, userId) => send("removeUser", { removerUserId, homeId, userId }),
  withoutAnswer,
);

/** The people of a home. */
export const getHomeDetails = handleApi<[userId: string, homeId: string], Record<string, unknown>>(
  (userId, homeId) => send("getHomeDetails", { userId, homeId }),
);

/** Who has access to a home, and with which PIN. */
export const getUserAccess = handleApi<[homeId: string], { users: string[]; pins: Record<string, string> }>(
  (homeId) => send("getUserAccess", { homeId }),
  {
    read: record({ users: withDefault(listOf(filledText), []), pins: withDefault(tableOf(filledText), {}) }),
  },
);

export const getHomeProfile = handleApi<[homeId: string], { profile: Record<string, unknown> }>(
  (homeId) => send("getHomeProfile", { homeId }),
  { read: record({ profile: withDefault(record({}), {}) }) },
);

export const updateHomeProfile = handleApi<[homeId: string, profile: Record<string, unknown>], Response>(
  (homeId, profile) => send("updateHomeProfile", { homeId }, profile),
  withoutAnswer,
);

/** How a home tells its users of alarms. */
export const getNotificationSettings = handleApi<
  [ownerId: string, homeId: string],
  { notificationChannels: string[] }
>((ownerId, homeId) => send("getNotificationSettings", { ownerId, homeId }), {
  read: record({ notificationChannels: listOf(text) }),
});
export const saveNotificationSettings = handleApi<
  [ownerId: string, homeId: string, notificationChannels: readonly string[]],
  Response
>(
  (ownerId, homeId, notificationChannels) =>
    send("saveNotificationSettings", { ownerId, homeId }, { notificationChannels }),
  withoutAnswer,
);

/** How the users hear of one kind of event in a home. */
export const getHomeNotifierSettings = handleApi<
  [homeId: string, messageType: string],
  { Channels: string[] }
>((homeId, messageType) => send("getHomeNotifierSettings", { homeId, messageType }), {
  read: record({ Channels: listOf(text) }),
});
export const saveHomeNotifierSettings = handleApi<
  [homeId: string, messageType: string, channels: readonly string[]],
  Response
>(
  (homeId, messageType, channels) => send("saveHomeNotifierSettings", { homeId, messageType }, { channels }),
  withoutAnswer,
);
