import { handleApi } from "./request";
import { fetchGet, fetchPost } from "./vantrel";

const pathOf = (userId: string, name: string) =>
  `user/${encodeURIComponent(userId)}/attributes/${encodeURIComponent(name)}`;

export const getAttribute = handleApi<[userId: string, name: string], Record<string, unknown>>(
  (userId, name) => fetchGet(pathOf(userId, name)),
);

export const setAttribute = handleApi<[userId: string, name: string, body: unknown], Response>(
  (userId, name, body) => fetchPost(pathOf(userId, name), body),
  { parseBody: false },
);
