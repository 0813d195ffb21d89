/*
 * Tests the automation routes over HTTP against one simulated home server that all the tests
 * share, along with the templates behind them. ask sends a request as a chosen user and unpacks
 * the answer. The order of the tests matters: the last one takes the hub offline and leaves it so,
 * and after that no automation can be created.
 */
import { afterAll, beforeAll, expect, it } from "vitest";
import { actionTypes, kinds } from "@/nodes/automations/kinds";
import { startSimulatedHome } from "../server";
import { createToken } from "../tokens";
import { templatesUpTo } from "./templates";

const IN_HOME = "?homeId=elm-road";

let server: Awaited<ReturnType<typeof startSimulatedHome>>;
beforeAll(async () => {
  // Port 0 lets the system pick a free one, which ask then reads from the server.
  server = await startSimulatedHome({ port: 0 });
});
afterAll(() => server.close());

/**
 * The name picks the user that the token is made for, and whatever else is given along with it is
 * sent as headers.
 */
async function ask(
  request: string,
  body?: object,
  { name = "owner", ...headers }: Record<string, string> = {},
) {
  const [method, path] = request.split(" ");
  const answer = await fetch(`http://localhost:${server.port}${path}`, {
    method,
    headers: { Authorization: `Bearer ${createToken("id", { sub: `user-${name}` })}`, ...headers },
    body: JSON.stringify(body),
  });
  const text = await answer.text();
  return {
    status: answer.status,
    etag: answer.headers.get("etag") ?? "",
    body: text ? JSON.parse(text) : undefined,
  };
}

it("sends templates once, and says afterwards that they are still the same", async () => {
  const first = await ask("GET /1.0/action-templates?version=2");
  expect(first.body.length).toBeGreaterThan(10);
  const again = (version: number) =>
    ask(`GET /1.0/action-templates?version=${version}`, undefined, { etag: first.etag });
  expect((await again(2)).status).toBe(304);
  // The tag belongs to version 2, so asking for version 3 gets a full answer, longer by the one
  // template of that version.
  expect((await again(3)).body.length).toBeGreaterThan(first.body.length);
});

it("has templates for every kind of event", () => {
  const offered = new Set(templatesUpTo(2).flatMap(({ events }) => events.map(({ type }) => type)));
  const missing = Object.values(actionTypes).filter((type) => !offered.has(type));
  // Groups of products are left out of the templates on purpose, so a newly added type that no
  // template offers shows up here.
  expect(missing).toEqual([actionTypes.PRODUCT_GROUP]);
  expect(
    templatesUpTo(2)
      .flatMap(({ events }) => events)
      .filter(({ group, type }) => kinds[type as "light"].group !== group),
  ).toEqual([]);
});

it("creates, changes and removes an automation for everybody but guests", async () => {
  const events = [{ id: "", group: "when", type: "quick-action" }];
  const body = { name: "Mine", enabled: true, events, template: "canvas.1" };
  expect((await ask(`POST /1.0/actions${IN_HOME}`, body, { name: "guest" })).status).toBe(403);
  const { poll } = (await ask(`POST /1.0/actions${IN_HOME}`, body)).body;
  const outcome = async () => (await ask(`GET /1.0/node-creation/poll/${poll}${IN_HOME}`)).body.nodes[0];
  expect(await outcome()).toEqual({ creationRequest: { status: "PENDING" } });
  // The id to poll with becomes the id of the automation, which the paths below rely on.
  await expect.poll(outcome).toEqual({ id: poll });

  const path = `/1.0/actions/${poll}${IN_HOME}`;
  const read = async () =>
    (await ask(`GET /1.0/actions${IN_HOME}`)).body.find(({ id }: { id: string }) => id === poll);
  expect((await ask(`PUT ${path}`, { name: "Ours" }, { name: "guest" })).status).toBe(403);
  await ask(`PUT ${path}`, { enabled: false });
  // Only enabled was sent, so the rest must be as before. The name also shows that the guest's
  // change had no effect.
  expect(await read()).toMatchObject({ ...body, enabled: false });
  await ask(`DELETE ${path}`);
  expect(await read()).toBeUndefined();
});

it("can't make one while the hub is away", async () => {
  await ask("POST /control/nodes/elm-road-hub", { "physical_device_v1.presence": "ABSENT" });
  const { poll } = (await ask(`POST /1.0/actions${IN_HOME}`, { name: "Mine", events: [] })).body;
  const { nodes } = (await ask(`GET /1.0/node-creation/poll/${poll}${IN_HOME}`)).body;
  // The request itself succeeds. That the hub is away is told only by the poll.
  expect(nodes).toEqual([{ creationRequest: { status: "FAILED" } }]);
});
