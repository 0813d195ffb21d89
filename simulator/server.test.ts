import {
  AuthenticationDetails,
  CognitoUser,
  CognitoUserPool,
  type CognitoUserSession,
} from "amazon-cognito-identity-js";
import { afterAll, beforeAll, beforeEach, expect, it } from "vitest";
import { startSimulatedHome } from "./server";
import { LocalHome } from "./simulated-home";
import { createToken } from "./tokens";

const PORT = 3101;
const ZONE = "downstairs-heating";
const TARGET = "heating_thermostat_v1.targetHeatTemperature";

let server: { close(): Promise<void> };
beforeAll(async () => {
  server = await startSimulatedHome({ port: PORT });
});
beforeEach(() => send("POST /control/reset"));
afterAll(() => server.close());

async function send(request: string, init: { headers?: Record<string, string>; body?: unknown } = {}) {
  const [method, path] = request.split(" ");
  const { headers } = init;
  const body = JSON.stringify(init.body);
  const answer = await fetch(`http://localhost:${PORT}${path}`, { method, headers, body });
  const isText = answer.headers.get("Content-Type") === "text/plain";
  return { status: answer.status, body: await (isText ? answer.text() : answer.json()) };
}

/** A user of the identity service's own client library. */
function userNamed(name: string): CognitoUser {
  const Pool = new CognitoUserPool({
    UserPoolId: "local_SimulatedHome",
    ClientId: "simulated-home-app",
    endpoint: `http://localhost:${PORT}/identity/`,
  });
  return new CognitoUser({ Username: `${name}@example.com`, Pool });
}

const signIn = (user: CognitoUser, Password = "simulated-home") =>
  new Promise<CognitoUserSession>((onSuccess, onFailure) => {
    const details = new AuthenticationDetails({ Username: user.getUsername(), Password });
    user.authenticateUser(details, { onSuccess, onFailure });
  });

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
  const headers = { Authorization: `Bearer ${refreshed.getIdToken().getJwtToken()}` };
  const account = await send("GET /1.0/nodes/all?user=true&homes=true", { headers });
  expect(account.body).toMatchObject({
    user: { email: "owner@example.com" },
    homes: { homes: [{ type: "OWNER" }] },
  });

  await new Promise<void>((resolve) => user.signOut(resolve));
  const REFRESH_TOKEN = first.getRefreshToken().getToken();
  const refused = await send("POST /identity/", {
    headers: { "X-Amz-Target": "AWSCognitoIdentityProviderService.InitiateAuth" },
    body: { AuthFlow: "REFRESH_TOKEN_AUTH", AuthParameters: { REFRESH_TOKEN } },
  });
  expect(refused).toMatchObject({ status: 400, body: { __type: "NotAuthorizedException" } });
});

it.each([
  ["owner", "wrong"],
  ["nobody", "simulated-home"],
])("refuses %s with the password %s", async (name, password) => {
  await expect(signIn(userNamed(name), password)).rejects.toMatchObject({ code: "NotAuthorizedException" });
});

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

async function readTarget(): Promise<unknown> {
  const { body } = await send("GET /control/nodes");
  return body.find(({ id }: { id: string }) => id === ZONE).attributes[TARGET];
}

it.each([
  ["owner", write("targetHeatTemperature", 22), 200, 22],
  ["owner", write("targetHeatTemperature", 40), 400, 20],
  ["owner", write("operatingState", "HEAT"), 400, 20],
  ["guest", write("targetHeatTemperature", 22), 403, 20],
  ["new", write("targetHeatTemperature", 22), 404, 20],
])("answers a change by %s of %j with %i", async (name, body, status, target) => {
  const headers = headersOf(name, "6.5.1");
  expect(await send(`PUT /mordell/ostrel/nodes/${ZONE}`, { headers, body })).toMatchObject({ status });
  expect(await readTarget()).toBe(target);
});

it("gives the nodes of the user's own home only, with the topics of their hub", async () => {
  const headers = headersOf("guest");
  const { body } = await send("GET /mordell/ostrel/nodes?homeId=elm-road", { headers });
  const topics = {
    host: `localhost:${PORT}`,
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
  const home = new LocalHome();
  expect(home.permittedHubs(token)).toEqual({ userId: "user-guest", hubIds: ["elm-road-hub"] });
  expect(home.permittedHubs(createToken("id", { sub: "user-guest" }))).toBeUndefined();
});

it("meets requests with faults and lists them without their secrets", async () => {
  const headers = headersOf("owner");
  await send("POST /control/faults", { body: [{ on: "http", match: "POST /1.0", status: 503, times: 1 }] });
  const path = "POST /1.0/user/user-owner/attributes/app-settings";
  const body = { pin: "1234", theme: "dark" };
  expect(await send(path, { headers, body })).toMatchObject({ status: 503 });
  expect(await send(path, { headers, body })).toMatchObject({ status: 200 });
  const entry = { on: "http", name: path, body: { pin: "***", theme: "dark" } };
  expect((await send("GET /control/log")).body.slice(-2)).toEqual([entry, entry]);
});
