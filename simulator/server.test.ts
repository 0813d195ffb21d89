/*
 * Runs the simulated home as a real server and talks to it over HTTP, through the identity
 * service's client library and once over a WebSocket. One server is shared by nearly all tests and
 * reset before each, so passwords, faults, flags and homes from one don't reach the next. Plain
 * requests go through one helper, and another creates tokens directly, so that tests about homes
 * and nodes needn't sign in first. Requests under /control play the part of somebody who operates
 * the simulation.
 */
import {
  AuthenticationDetails,
  CognitoUser,
  CognitoUserPool,
  type CognitoUserSession,
} from "amazon-cognito-identity-js";
import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { WebSocket } from "ws";
import { startSimulatedHome } from "./server";
import { SimulatedHome } from "./simulated-home";
import { createToken } from "./tokens";

const ZONE = "downstairs-heating";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";

let server: Awaited<ReturnType<typeof startSimulatedHome>>;
beforeAll(async () => {
  // Port 0 lets the system pick a free one, which is why addresses are built from server.port.
  server = await startSimulatedHome({ port: 0 });
});
// Brings back the starting values that tests rely on, such as the target of 20 degrees and the
// owner's password.
beforeEach(() => send("POST /control/reset"));
afterAll(() => server.close());

async function send(request: string, init: { headers?: Record<string, string>; body?: unknown } = {}) {
  const [method, path] = request.split(" ");
  const { headers } = init;
  const body = JSON.stringify(init.body);
  const answer = await fetch(`http://localhost:${server.port}${path}`, { method, headers, body });
  // Whatever isn't plain text is parsed as JSON, so an answer of another kind makes the call fail.
  const isText = answer.headers.get("Content-Type") === "text/plain";
  return { status: answer.status, body: await (isText ? answer.text() : answer.json()) };
}

/** A user of the identity service's own client library. */
function userNamed(name: string): CognitoUser {
  // The endpoint turns the library from the public service to the simulated one.
  const Pool = new CognitoUserPool({
    UserPoolId: "local_SimulatedHome",
    ClientId: "simulated-home-app",
    endpoint: `http://localhost:${server.port}/identity/`,
  });
  // A new object on each call, but the library stores tokens and device keys by client and user
  // name, so a later object finds what an earlier one left.
  return new CognitoUser({ Username: `${name}@example.com`, Pool });
}

/**
 * Turns the library's callbacks into a promise. A failure rejects with the library's error, whose
 * code the tests compare.
 */
const signIn = (user: CognitoUser, Password = "simulated-home") =>
  new Promise<CognitoUserSession>((onSuccess, onFailure) => {
    const details = new AuthenticationDetails({ Username: user.getUsername(), Password });
    user.authenticateUser(details, { onSuccess, onFailure });
  });

/** Signs in with a code: the one that the service asks for, or with no password one by e-mail. */
const signInWithCode = (user: CognitoUser, code: string, Password?: string) =>
  new Promise<CognitoUserSession>((onSuccess, onFailure) => {
    const details = new AuthenticationDetails({ Username: user.getUsername(), Password });
    const answers = { onSuccess, onFailure };
    if (!Password) {
      // Has to be set before initiateAuth, which begins the flow without a password.
      user.setAuthenticationFlowType("CUSTOM_AUTH");
      const customChallenge = () => user.sendCustomChallengeAnswer(code, answers);
      user.initiateAuth(details, { ...answers, customChallenge });
      return;
    }
    user.authenticateUser(details, {
      ...answers,
      mfaRequired: () => user.sendMFACode(code, answers),
      // The library takes a code for one sent by SMS unless it is told otherwise.
      totpRequired: () => user.sendMFACode(code, answers, "SOFTWARE_TOKEN_MFA"),
    });
  });

/**
 * The token names its user by sub, so "guest" becomes user-guest. The version in Accept can differ
 * by call, as the test of node changes does with 6.5.1.
 */
const headersOf = (name: string, version = "6.6.0") => ({
  Authorization: `Bearer ${createToken("id", { sub: `user-${name}` })}`,
  Accept: `application/vnd.pellox.vek-${version}+json`,
});

it("signs a user in, refreshes the session and ends it", async () => {
  const user = userNamed("owner");
  const first = await signIn(user);
  const refreshed = await new Promise<CognitoUserSession>((resolve, reject) =>
    user.refreshSession(first.getRefreshToken(), (error, session) =>
      error ? reject(error) : resolve(session),
    ),
  );
  // Uses the refreshed token, so the request also shows that the server accepts it.
  const headers = { Authorization: `Bearer ${refreshed.getIdToken().getJwtToken()}` };
  const account = await send("GET /1.0/nodes/all?user=true&homes=true", { headers });
  expect(account.body).toMatchObject({
    user: { email: "owner@example.com" },
    homes: { homes: [{ type: "OWNER", primary: true }, { type: "PARTNER" }, { type: "FAMILY" }] },
  });

  // Given a callback, the library revokes the refresh token before it clears its own data; without
  // one it would just clear.
  await new Promise<void>((resolve) => user.signOut(resolve));
  const REFRESH_TOKEN = first.getRefreshToken().getToken();
  // Sent by hand, as the library no longer has a session to refresh.
  const refused = await send("POST /identity/", {
    headers: { "X-Amz-Target": "AWSCognitoIdentityProviderService.InitiateAuth" },
    body: { AuthFlow: "REFRESH_TOKEN_AUTH", AuthParameters: { REFRESH_TOKEN } },
  });
  expect(refused).toMatchObject({ status: 400, body: { __type: "NotAuthorizedException" } });
});

// Both cases expect the same code, so the answer doesn't tell whether the user name exists.
it.each([
  ["owner", "wrong"],
  ["nobody", "simulated-home"],
])("refuses %s with the password %s", async (name, password) => {
  await expect(signIn(userNamed(name), password)).rejects.toMatchObject({ code: "NotAuthorizedException" });
});

// No password selects the flow with a code by e-mail in signInWithCode; the other two go through
// the callbacks for a second factor.
it.each([
  ["sms", "simulated-home"],
  ["authenticator", "simulated-home"],
  ["code", undefined],
])("signs %s in with the right code only", async (name, password) => {
  // The wrong code comes first, and the right one then has to work in a new attempt.
  await expect(signInWithCode(userNamed(name), "654321", password)).rejects.toMatchObject({
    code: "CodeMismatchException",
  });
  const session = await signInWithCode(userNamed(name), "123456", password);
  expect(session.isValid()).toBe(true);
});

it("asks a phone for no second code until it is forgotten", async () => {
  // Resolves with a session, or with the text SMS_MFA if a code is asked for, so that both
  // outcomes can be compared.
  const signInWithoutCode = () =>
    new Promise<CognitoUserSession | string>((onSuccess, onFailure) => {
      const Password = "simulated-home";
      const user = userNamed("sms");
      const details = new AuthenticationDetails({ Username: user.getUsername(), Password });
      user.authenticateUser(details, { onSuccess, onFailure, mfaRequired: () => onSuccess("SMS_MFA") });
    });
  // All operations share one address, and the header picks between them.
  const operate = async (operation: string, body: object) =>
    send("POST /identity/", {
      headers: { "X-Amz-Target": `AWSCognitoIdentityProviderService.${operation}` },
      body,
    });
  // Entering the code registers the phone as a device, whose stored key lets the next sign-in pass
  // without one.
  const first = await signInWithCode(userNamed("sms"), "123456", "simulated-home");
  const session = await signInWithoutCode();
  if (typeof session === "string") throw new Error("The phone was not trusted");

  const AccessToken = first.getAccessToken().getJwtToken();
  const { body } = await operate("ListDevices", { AccessToken, Limit: 50 });
  expect(body.Devices).toHaveLength(1);
  const [{ DeviceKey }] = body.Devices;
  await operate("ForgetDevice", { AccessToken, DeviceKey });
  const REFRESH_TOKEN = session.getRefreshToken().getToken();
  // This refresh token came from a sign-in with the device, so forgetting the device has to end it
  // too, not just bring back the code.
  const AuthParameters = { REFRESH_TOKEN, DEVICE_KEY: DeviceKey };
  expect(await operate("InitiateAuth", { AuthFlow: "REFRESH_TOKEN_AUTH", AuthParameters })).toMatchObject({
    body: { __type: "NotAuthorizedException" },
  });
  expect(await signInWithoutCode()).toBe("SMS_MFA");
});

it("turns to a code by e-mail where the account wants it", async () => {
  // signIn gives the right password by default, so the refusal comes from the account's demand for
  // a code.
  await expect(signIn(userNamed("code"))).rejects.toThrow("Unable to login because of security reasons.");
});

it("takes a new password for a mailed code, and then only that one", async () => {
  const reset = (token: string, password: string) =>
    send("POST /1.0/global/reset-password", { body: { email: "owner@example.com", token, password } });
  // Two refusals come first, for a wrong code and for too short a password. Neither may use up the
  // right code, which has to work on the third call.
  expect(await reset("000000", "brand-new-1")).toMatchObject({ status: 400 });
  expect(await reset("123456", "short")).toMatchObject({
    body: { errors: [{ code: "INVALID_NEW_PASSWORD" }] },
  });
  expect(await reset("123456", "brand-new-1")).toMatchObject({ status: 200 });
  await expect(signIn(userNamed("owner"))).rejects.toMatchObject({ code: "NotAuthorizedException" });
  await signIn(userNamed("owner"), "brand-new-1");
});

it("changes a home for everybody in it, for those who may", async () => {
  const rename = (name: string) =>
    send("PUT /homes/home/home/elm-road/name", {
      headers: { ...headersOf(name), "Content-Type": "application/json" },
      body: { name: "Number 12" },
    });
  // A guest belongs to the home but may not rename it, hence 403; for a user outside it the home
  // isn't found, hence 404.
  expect(await rename("guest")).toMatchObject({ status: 403 });
  expect(await rename("new")).toMatchObject({ status: 404 });
  expect(await rename("owner")).toMatchObject({ status: 200 });
  // Read by another account than the one that wrote, which shows that the name is kept with the
  // home and not with the user.
  const account = await send("GET /1.0/nodes/all?homes=true", { headers: headersOf("guest") });
  expect(account.body.homes.homes).toMatchObject([{ name: "Number 12", type: "GUEST" }]);
});

it("makes a home of whoever asks for one", async () => {
  const headers = headersOf("guest");
  const add = (name: string) =>
    send("POST /homes/home/home", {
      headers: { ...headers, "Content-Type": "application/json" },
      body: { name },
    });
  expect(await add(" ")).toMatchObject({ status: 400 });
  const { id } = (await add("Beach hut")).body;
  const account = await send("GET /1.0/nodes/all?homes=true", { headers });
  // Roles are held by home: the guest of one is the owner of the one they add.
  expect(account.body.homes.homes).toContainEqual(
    expect.objectContaining({ id, name: "Beach hut", type: "OWNER", primary: false }),
  );
});

it("takes a picture at the address that it has signed, and at no other", async () => {
  const headers = headersOf("owner");
  const { body } = await send("GET /homes/home/user/user-owner/home/elm-road/picture/upload", { headers });
  const put = (address: string) =>
    fetch(address, { method: "PUT", headers: { "Content-Type": "image/jpeg" }, body: "picture" });
  // With another home in the address the signature no longer fits.
  expect((await put(body.url.replace("elm-road", "oak-farm"))).status).toBe(403);
  expect((await put(body.url)).status).toBe(200);
  const account = await send("GET /1.0/nodes/all?homes=true", { headers });
  // Fetched without headers, so the address of the picture has to work without a token.
  const kept = await fetch(account.body.homes.homes[0].homePicture.url);
  expect(await kept.text()).toBe("picture");
});

it("publishes an outage until it is withdrawn", async () => {
  const read = (etag = "") => send("GET /incidents/gb.json", { headers: { "If-None-Match": etag } });
  expect(await read()).toMatchObject({ status: 404 });
  await send("POST /control/outage", { body: { message: "Hubs are slow today" } });
  expect(await read()).toMatchObject({ status: 200, body: { message: "Hubs are slow today" } });
  // An outage sent without a message withdraws the current one.
  await send("POST /control/outage");
  expect(await read()).toMatchObject({ status: 404 });
});

it("switches a feature for everybody until the reset", async () => {
  const headers = headersOf("guest");
  // Flags live in two documents: one comes with the nodes of a signed-in user, the other is a
  // configuration read without a token. A name that begins with "features:" goes to the second,
  // where it stands without that prefix.
  const read = async () => [
    (await send("GET /1.0/nodes/all", { headers })).body.featureFlags,
    (await send("GET /1.0/apps/react-native/global-config")).body.features,
  ];
  const first = await read();
  await send("POST /control/flags", { body: { LeakV2: true, "features:hfmStatus": true } });
  expect(await read()).toEqual([
    { ...first[0], LeakV2: true },
    { ...first[1], hfmStatus: true },
  ]);
  await send("POST /control/reset");
  expect(await read()).toEqual(first);
});

// A lifetime of 0 makes a token that has already run out, and an added character breaks the
// signature. The last one is intact but of the wrong kind.
it.each([
  ["has run out", createToken("id", { sub: "user-owner" }, 0)],
  ["was changed", `${createToken("id", { sub: "user-owner" })}x`],
  ["is meant for something else", createToken("access", { sub: "user-owner" })],
])("refuses a token that %s", async (_, token) => {
  const headers = { Authorization: `Bearer ${token}` };
  expect(await send("GET /1.0/nodes/all", { headers })).toMatchObject({ status: 401 });
});

const write = (attribute: string, targetValue: unknown) => ({
  nodes: [{ features: { heating_thermostat_v1: { [attribute]: { targetValue } } } }],
});

/**
 * Reads through the control route, which is asked without a token, so it works for users who can't
 * see the zone.
 */
async function readTarget(): Promise<unknown> {
  const { body } = await send("GET /control/nodes");
  return body.find(({ id }: { id: string }) => id === ZONE).attributes[TARGET];
}

// Each row ends with the status and the target afterwards. Starting from 20, the owner's 22 is
// taken; in the other rows the value, the attribute or the user is refused, so 20 remains.
it.each([
  ["owner", write("targetHeatTemperature", 22), 200, 22],
  ["owner", write("targetHeatTemperature", 40), 400, 20],
  ["owner", write("operatingState", "HEAT"), 400, 20],
  ["guest", write("targetHeatTemperature", 22), 403, 20],
  ["new", write("targetHeatTemperature", 22), 404, 20],
])("answers a change by %s of %j with %i", async (name, body, status, target) => {
  const headers = headersOf(name, "6.5.1");
  expect(await send(`PUT /mordell/ostrel/nodes/${ZONE}`, { headers, body })).toMatchObject({ status });
  // A refusal must also leave the value untouched, which the status alone doesn't show.
  expect(await readTarget()).toBe(target);
});

it("gives the nodes of the user's own home only, with the topics of their hub", async () => {
  const headers = headersOf("guest");
  const { body } = await send("GET /mordell/ostrel/nodes?homeId=elm-road", { headers });
  // The topics are put together from the hub and the node, and the host includes the port chosen
  // at the start.
  const topics = {
    host: `localhost:${server.port}`,
    inboundTopic: `hub/elm-road-hub/${ZONE}/in`,
    outboundTopic: `hub/elm-road-hub/${ZONE}/out`,
  };
  expect(body.nodes).toContainEqual(expect.objectContaining({ id: ZONE, brokers: { REMOTE: topics } }));
  const foreign = await send("GET /mordell/ostrel/nodes?homeId=mill-lane", { headers });
  expect(foreign.status).toBe(403);
});

it("permits the hubs of the user's homes to the bearer of a permission token", async () => {
  const headers = { ...headersOf("guest"), "x-api-key": "simulated-home" };
  const path = "GET /account/permission/document?resource=hub&action=BASIC_ACCESS";
  const { body: token } = await send(path, { headers });
  // A second home reads the token that the server made, so the token may not depend on anything
  // that the server keeps in memory.
  const home = new SimulatedHome();
  expect(home.permittedHubs(token)).toEqual({ userId: "user-guest", hubIds: ["elm-road-hub"] });
  expect(home.permittedHubs(createToken("id", { sub: "user-guest" }))).toBeUndefined();
});

it("meets requests with faults and lists them without their secrets", async () => {
  const headers = headersOf("owner");
  // Matches the beginning of method and path, and is spent after one request, so the second gets
  // through.
  await send("POST /control/faults", { body: [{ on: "http", match: "POST /1.0", status: 503, times: 1 }] });
  const path = "POST /1.0/user/user-owner/attributes/app-settings";
  const body = { pin: "1234", theme: "dark" };
  expect(await send(path, { headers, body })).toMatchObject({ status: 503 });
  expect(await send(path, { headers, body })).toMatchObject({ status: 200 });
  // The request that met the fault is logged just like the other, with the pin masked and the
  // theme left readable.
  const entry = { on: "http", name: path, body: { pin: "***", theme: "dark" } };
  expect((await send("GET /control/log")).body.slice(-2)).toEqual([entry, entry]);
});

it("is too busy for every other request", async () => {
  // With every: 2 the fault hits the first request and then each second one. Those in between get
  // 401, as they bring no token.
  await send("POST /control/faults", { body: [{ on: "http", match: "*", status: 429, every: 2 }] });
  const statuses = [];
  for (let count = 0; count < 4; count += 1) statuses.push((await send("GET /1.0/actions")).status);
  expect(statuses).toEqual([429, 401, 429, 401]);
});

it("closes although it has left a connection to the hub unanswered", async () => {
  // A server of its own, since the shared one has to outlive this test.
  const other = await startSimulatedHome({ port: 0 });
  const address = `localhost:${other.port}`;
  const faults = { on: "channel", match: "connect", silent: true };
  await fetch(`http://${address}/control/faults`, { method: "POST", body: JSON.stringify(faults) });
  const phone = new WebSocket(`ws://${address}/mqtt`);
  // Closing the server breaks off the handshake, and an error event without a listener would
  // throw.
  phone.on("error", () => undefined);
  const readLog = async () => (await fetch(`http://${address}/control/log`)).text();
  // Waits until the connection has reached the server, or there might be nothing left open when it
  // closes.
  await vi.waitFor(async () => expect(await readLog()).toContain("connect"));
  // Passes by returning: a close that waited for the phone would run into the time limit.
  await other.close();
});

it("lets nobody wait beyond a reset for what a fault has left unanswered", async () => {
  await send("POST /control/faults", { body: [{ on: "http", match: "GET /weather", silent: true }] });
  // The expectation is attached at once but awaited last, so that the rejection during the reset
  // doesn't go unhandled.
  const isRefused = expect(send("GET /weather")).rejects.toThrow();
  // The request has to arrive before the reset, or the fault would be gone by the time it comes.
  await vi.waitFor(async () => {
    expect((await send("GET /control/log")).body).toMatchObject([{ name: "GET /weather" }]);
  });
  await send("POST /control/reset");
  await isRefused;
});
