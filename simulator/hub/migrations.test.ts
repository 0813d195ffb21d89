import { afterAll, beforeAll, beforeEach, expect, it } from "vitest";
import { isOfHub } from "@/nodes/lookups";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";

const OLD = "harbour-view-hub";
const MINUTE = 60_000;

let server: Awaited<ReturnType<typeof startSimulatedHome>>;
beforeAll(async () => {
  server = await startSimulatedHome({ port: 0 });
});
afterAll(() => server.close());
beforeEach(() => server.home.reset());

async function send(request: string, body?: unknown) {
  const [method, path = ""] = request.split(" ");
  const headers = {
    Authorization: `Bearer ${createToken("id", { sub: "user-owner" })}`,
    Accept: "application/vnd.pellox.vek-6.5+json",
  };
  const init = { method, headers, body: JSON.stringify(body) };
  const answer = await fetch(`http://localhost:${server.port}${path}`, init);
  return { status: answer.status, body: await answer.json() };
}

const start = (destination: string, source = OLD) =>
  send("POST /mordell/ostrel/migrations", { migrations: [{ source, destination }] });
const pass = (minutes: number) =>
  send("POST /control/clock", { now: server.home.now() + minutes * MINUTE, speed: 0 });
const statuses = async () =>
  (await send("GET /mordell/ostrel/migrations")).body.migrations.map(
    ({ status }: { status: string }) => status,
  );

it("moves a home to its new hub, after an attempt that failed", async () => {
  const failing = { kind: "hub", code: "BAD-111", migration: { minutes: 2, status: "FAILED" } };
  await send("POST /control/things", [failing]);
  await start("BAD-111");
  await pass(3);
  expect(await statuses()).toEqual(["FAILED"]);

  const before = server.home.graph.all("harbour-view").filter(({ id }) => id !== OLD);
  // What has no hub stays without one.
  const idsWithout = (hub?: string) =>
    server.graph.all("harbour-view").flatMap((node) => (isOfHub(hub, node) ? [] : node.id));
  const hubless = idsWithout(OLD);
  expect((await start("HUB-123")).body.migrations).toMatchObject([{ source: OLD, destination: "HUB-123" }]);
  await pass(19);
  expect(await statuses()).toEqual(["FAILED", "IN_PROGRESS"]);
  await pass(2);
  expect(await statuses()).toEqual(["FAILED", "FINISHED"]);
  expect(server.graph.get(OLD)).toBeUndefined();
  const hubId = server.home.homes.find(({ id }) => id === "harbour-view")?.hubId;
  const after = server.graph.all("harbour-view").filter(({ id }) => id !== hubId);
  expect(after.map(({ id }) => id)).toEqual(before.map(({ id }) => id));
  expect(idsWithout(hubId)).toEqual(hubless);
});

it.each([
  ["NEW-404", 404, "DESTINATION_NOT_FOUND"],
  ["HUB-999", 404, "DESTINATION_NOT_FOUND"],
  ["OFF-111", 409, "DESTINATION_HUB_OFFLINE"],
  ["HUB-123", 409, "SOURCE_HUB_OFFLINE"],
])("refuses to move to %s: %s %s", async (code, status, reason) => {
  await send("POST /control/things", [{ kind: "hub", code: "OFF-111", isOffline: true }]);
  if (reason.startsWith("SOURCE")) {
    await send(`POST /control/nodes/${OLD}`, { "physical_device_v1.presence": "ABSENT" });
  }
  expect(await start(code)).toMatchObject({ status, body: { errors: [{ code: reason }] } });
});

it("finds a new hub once it is online", async () => {
  const search = "GET /mordell/ostrel/nodes?identifier=ORB-111&include=nodes&scope=new&type=HUB";
  await send("POST /control/things", [{ kind: "hub", code: "ORB-111", isOffline: true }]);
  expect((await send(search)).body).toEqual({ nodes: [] });
  await send("POST /control/things", [{ kind: "hub", code: "ORB-111" }]);
  expect((await send(search)).body.nodes).toHaveLength(1);
});
