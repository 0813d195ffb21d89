import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { Secret } from "@/log/secret";
import * as clock from "@/phone/clock";
import { ConnectionLostError, handleApi, impatientFetch, isConnectionLost } from "./request";
import { connectSession, type SessionTokens } from "./session-access";
import { setRefreshOperation } from "./token-refresh";

const seconds = (offset: number) => Math.floor(Date.now() / 1000) + offset;
const jwt = (exp: number, iat?: number) => new Secret(`h.${btoa(JSON.stringify({ exp, iat }))}.s`);
const json = (status: number, body?: unknown) =>
  new Response(body === undefined ? null : JSON.stringify(body), { status });

const cutOff = (status: number) =>
  new Response(new ReadableStream({ start: (stream) => stream.error(new TypeError("network error")) }), {
    status,
  });

let tokens: Partial<SessionTokens>;
let isOnline: boolean;
let isSupport: boolean;
const alertOffline = vi.fn();
const alert = vi.fn();
const refresh = vi.fn();
const end = vi.fn();

beforeEach(() => {
  tokens = { token: jwt(seconds(60)), refreshToken: new Secret("r") };
  isOnline = true;
  isSupport = false;
  alertOffline.mockReset();
  alert.mockReset();
  refresh.mockReset().mockImplementation(async () => ({ ...tokens, token: jwt(seconds(120)) }));
  setRefreshOperation(refresh);
  connectSession({
    getTokens: () => tokens,
    storeTokens: (next) => {
      tokens = next;
    },
    getPlatform: () => ({ vantrelEndpoint: "", mordellEndpoint: "", cameraEndpoint: "" }),
    getConfig: () => undefined,
    getCurrentHomeId: () => "home",
    isOnline: () => isOnline,
    isSupport: () => isSupport,
    isDemo: () => false,
    end,
    alertOffline,
    alertCustomersOnly: () => undefined,
    alert,
  });
});

it.each([
  ["data", json(200, { a: 1 }), { a: 1 }, undefined],
  ["the service's own message", json(400, { error: "y", Message: "x" }), null, { message: "y", code: 400 }],
  ["an error for an empty answer", json(200), null, { code: 200 }],
  ["the same as for no answer when one breaks off", cutOff(200), null, { code: undefined }],
  ["the status of a refusal that breaks off", cutOff(403), null, { code: 403 }],
  [
    "the platform's codes",
    json(409, { status: [{ code: "BUSY" }] }),
    null,
    { code: 409, status: [{ code: "BUSY" }] },
  ],
])("answers %s", async (_, response, data, error) => {
  const [gotData, gotError] = await handleApi(async () => response)();
  expect(gotData).toEqual(data);
  if (error) expect(gotError).toMatchObject(error);
  else expect(gotError).toBeNull();
});

it("sends no change for which the token comes only once the phone has slept, while reads go on", async () => {
  tokens.token = jwt(seconds(-1));
  refresh.mockImplementation(async () => {
    vi.setSystemTime(Date.now() + 330_000);
    return { ...tokens, token: jwt(seconds(120)) };
  });
  onTestFinished(() => void vi.useRealTimers());
  const sent = vi.spyOn(globalThis, "fetch").mockImplementation(async () => json(200, { ok: true }));
  const request = handleApi((keepalive: boolean) => impatientFetch("https://service", { keepalive }));
  const [[, refusal], [data]] = await Promise.all([request(true), request(false)]);
  expect([refusal, data]).toEqual([expect.objectContaining({ code: 408 }), { ok: true }]);
  expect(sent).toHaveBeenCalledOnce();
});

it("reads again from a busy service for half a minute, and sends it no change anew by itself", async () => {
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  onTestFinished(() => void vi.useRealTimers());
  const busy = [json(429), json(401, { errors: [{ code: "TOO_MANY_REQUESTS" }] })];
  const sent = vi
    .spyOn(globalThis, "fetch")
    .mockImplementation(async () => busy.pop() ?? json(200, { a: 1 }));
  const request = handleApi((method?: string) => impatientFetch("https://service", { method }));
  expect((await request())[0]).toEqual({ a: 1 });
  expect(sent).toHaveBeenCalledTimes(3);

  sent.mockClear().mockImplementation(async () => json(429));
  // Such as the password for another service.
  expect((await request("POST"))[1]).toMatchObject({ code: 429 });
  expect(sent).toHaveBeenCalledOnce();
  const begunAt = Date.now();
  expect((await request())[1]).toMatchObject({ code: 429 });
  expect(Date.now() - begunAt).toBeLessThanOrEqual(30_000);
  expect(sent.mock.calls.length).toBeGreaterThan(5);
});

it("refreshes an expired token before it is used, once for requests that overlap", async () => {
  tokens.token = jwt(seconds(-1));
  const send = vi.fn(async () => json(200, { ok: true }));
  const request = handleApi(send);
  await Promise.all([request(), request(), request()]);
  expect(refresh).toHaveBeenCalledTimes(1);
  expect(send).toHaveBeenCalledTimes(3);
});

it("doesn't refresh again and again on a phone whose clock is fast", async () => {
  tokens.token = jwt(seconds(-1));
  refresh.mockImplementation(async () => ({ ...tokens, token: jwt(seconds(-3600), seconds(-7200)) }));
  const request = handleApi(async () => json(200, { ok: true }));
  for (let count = 0; count < 3; count += 1) await request();
  expect(refresh).toHaveBeenCalledTimes(1);
  // The clock is right again.
  refresh.mockImplementation(async () => ({ ...tokens, token: jwt(seconds(60), seconds(0)) }));
  await handleApi(async () => json(401, {}))();
  await request();
  expect(refresh).toHaveBeenCalledTimes(2);
});

it("has a new token tell the time when that isn't sure, and waits for none", async () => {
  vi.spyOn(clock, "isTimeUnsure").mockReturnValue(true);
  let answer = () => {};
  refresh.mockImplementationOnce(
    () => new Promise((_, reject) => (answer = () => reject(new Error("unreachable")))),
  );
  const request = handleApi(async () => json(200, { ok: true }));
  for (let times = 0; times < 2; times += 1) expect((await request())[0]).toEqual({ ok: true });
  expect(refresh).toHaveBeenCalledOnce();
  answer();
  // Visitors have no token.
  tokens = {};
  await request();
  expect(refresh).toHaveBeenCalledOnce();
});

it("refreshes once after a 401 and repeats the request once, whatever comes back", async () => {
  const send = vi.fn(async () => json(401, {}));
  const [, error] = await handleApi(send)();
  expect(error).toMatchObject({ code: 401 });
  expect(send).toHaveBeenCalledTimes(2);
  expect(refresh).toHaveBeenCalledTimes(1);
});

it("gets no new token for a request that a busy platform has turned away", async () => {
  const send = vi.fn(async () => json(401, { errors: [{ code: "TOO_MANY_REQUESTS" }] }));
  expect((await handleApi(send)())[1]).toMatchObject({ code: 401 });
  expect([send.mock.calls.length, refresh.mock.calls.length]).toEqual([1, 0]);
});

it("doesn't repeat a refused request for the next user", async () => {
  const send = vi.fn(async () => {
    tokens = { token: jwt(seconds(60)), refreshToken: new Secret("of the next") };
    return json(401, {});
  });
  const [, error] = await handleApi(send)();
  expect(error).toMatchObject({ code: 401 });
  expect(send).toHaveBeenCalledTimes(1);
});

it("hands on why the service refuses somebody who isn't signed in", async () => {
  tokens = {};
  const [, error] = await handleApi(async () => json(401, { errors: [{ code: "TOO_MANY_REQUESTS" }] }))();
  expect(error).toMatchObject({ status: [{ code: "TOO_MANY_REQUESTS" }] });
  expect(refresh).not.toHaveBeenCalled();
});

it("sends nothing when the expired token can't be refreshed", async () => {
  tokens.token = jwt(seconds(-1));
  refresh.mockRejectedValue(new Error("refused"));
  const send = vi.fn();
  const [, error] = await handleApi(send)();
  expect(error?.message).toBe("refused");
  expect(send).not.toHaveBeenCalled();
  // A gap in the network says no more of what was asked for than without a refresh.
  refresh.mockRejectedValue(new ConnectionLostError("gap"));
  expect(isConnectionLost((await handleApi(send)())[1])).toBe(true);
  expect(alertOffline).not.toHaveBeenCalled();

  isOnline = false;
  expect(await handleApi(send)()).toMatchObject([null, { alertRequested: true }]);
  expect(alertOffline).toHaveBeenCalledTimes(1);
});

it("ends the session when the identity service refuses to renew it", async () => {
  tokens.token = jwt(seconds(-1));
  refresh.mockRejectedValue(Object.assign(new Error("revoked"), { code: "NotAuthorizedException" }));
  await handleApi(async () => json(200, {}))();
  expect(end).toHaveBeenCalledTimes(1);
});

it("goes on when another window has renewed the session during its refresh", async () => {
  tokens.token = jwt(seconds(-1));
  refresh.mockImplementation(async () => {
    tokens = { ...tokens, token: jwt(seconds(90)) };
    return { ...tokens, token: jwt(seconds(120)) };
  });
  expect((await handleApi(async () => json(200, { ok: true }))())[0]).toEqual({ ok: true });
});

it("doesn't bring back a session that ended during its refresh", async () => {
  tokens.token = jwt(seconds(-1));
  refresh.mockImplementation(async () => {
    tokens = {};
    return { token: jwt(seconds(60)), accessToken: new Secret("a"), refreshToken: new Secret("r") };
  });
  await handleApi(async () => json(200, {}))();
  expect(tokens).toEqual({});
});

it("tells the user once that there is no network, and not again for the caller's own alert", async () => {
  isOnline = false;
  const errorAlert = { text: { id: "x", defaultMessage: "x" }, type: "ERROR" as const };
  const request = handleApi(() => Promise.reject(new TypeError("Failed to fetch")), { errorAlert });
  const [, error] = await request();
  expect(error).toMatchObject({ alertRequested: true, code: undefined });
  expect(alertOffline).toHaveBeenCalledTimes(1);
  expect(alert).not.toHaveBeenCalled();
  isOnline = true;
  await request();
  expect(alert).toHaveBeenLastCalledWith(errorAlert);
  // Whoever asked has signed out meanwhile.
  const late = request();
  tokens = {};
  await late;
  expect(alert).toHaveBeenCalledTimes(1);
});

it.each([
  ["user/1/set-email", { email: "a@b" }, false],
  ["user/1/attributes/app-settings", { email: "a@b" }, true],
])("lets the support staff send %s with %o: %s", async (path, body, isSent) => {
  isSupport = true;
  const fetchMock = vi.spyOn(globalThis, "fetch").mockResolvedValue(new Response("{}"));
  const init = { method: "POST", body: JSON.stringify(body) };
  await impatientFetch(`https://home.example/${path}`, init).catch(() => undefined);
  expect(fetchMock).toHaveBeenCalledTimes(isSent ? 1 : 0);
});

it("has no request outlive its page that browsers would refuse for its length, with those under way", async () => {
  const answers: (() => void)[] = [];
  const fetchMock = vi.spyOn(globalThis, "fetch").mockImplementation(
    () =>
      new Promise((resolve) => {
        answers.push(() => resolve(new Response("{}")));
      }),
  );
  const put = (length: number) =>
    impatientFetch("https://home.example/", { method: "PUT", body: "é".repeat(length / 2), keepalive: true });
  const sent = [put(20_000), put(20_000), put(10_000)];
  for (const answer of answers) answer();
  await Promise.all(sent);
  void put(20_000);
  const outlive = fetchMock.mock.calls.map(([, init]) => init?.keepalive);
  expect(outlive).toEqual([true, false, true, true]);
  answers.at(-1)?.();
});
