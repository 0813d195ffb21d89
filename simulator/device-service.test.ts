/*
 * Tests the platform's routes for devices, products, groups and hubs over HTTP. One server serves
 * all tests, so what one changes or deletes is still so in the next, and their order matters
 * unless a test resets the home. The server runs in the same process, which is why timers faked
 * here also hold back what the home does later.
 */
import { afterAll, afterEach, beforeAll, expect, it, vi } from "vitest";
import { nodeClassType } from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { startSimulatedHome } from "./server";
import { createToken } from "./tokens";

const ZONE = "downstairs-heating";
const IN_HOME = "?homeId=elm-road";

let server: Awaited<ReturnType<typeof startSimulatedHome>>;
beforeAll(async () => {
  server = await startSimulatedHome({ port: 0 });
});
afterAll(() => server.close());
// Faked timers would otherwise stay for the next test, where polling has to wait in real time.
afterEach(() => void vi.useRealTimers());

/** What takes its time in the home has to wait until the test lets it pass. */
const holdTime = () => vi.useFakeTimers({ toFake: ["setTimeout"] });

async function send(request: string, body?: unknown, name = "owner") {
  // A request is written as method and path in one text, such as `GET /control/nodes`.
  const [method, path = ""] = request.split(" ");
  const headers = {
    Authorization: `Bearer ${createToken("id", { sub: `user-${name}` })}`,
    Accept: "application/vnd.pellox.vek-6.5.1+json",
  };
  const answer = await fetch(`http://localhost:${server.port}${path}`, {
    method,
    headers,
    body: JSON.stringify(body),
  });
  return { status: answer.status, body: await answer.json() };
}

it("brings a product into a state, which its item shows", async () => {
  const { status } = await send(`POST /1.0/nodes/heating/${ZONE}${IN_HOME}`, { target: 22, name: "Kitchen" });
  expect(status).toBe(200);
  const { body } = await send(`GET /1.0/product/${ZONE}`);
  expect(body).toMatchObject({ type: "heating", state: { name: "Kitchen", target: 22 } });
  const { body: products } = await send(`GET /1.0/products${IN_HOME}`);
  // The single product has to equal its entry in the list, so both requests must build items in
  // the same way.
  expect(products).toContainEqual(body);
  expect(await send(`POST /1.0/nodes/heating/${ZONE}${IN_HOME}`, { target: 22 }, "guest")).toMatchObject({
    status: 403,
  });
});

it("creates a node that can be waited for, and says so when it can't", async () => {
  const creationOf = async (nodeType: string) => {
    const { body } = await send(`POST /mordell/ostrel/nodes${IN_HOME}`, {
      nodes: [{ nodeType, name: "Lamps" }],
    });
    // Gives a function that asks for the creation, so a test can ask before and after the time has
    // passed.
    return () => send(`GET /1.0/node-creation/poll/${body.nodes[0].id}${IN_HOME}`);
  };
  holdTime();
  const ask = await creationOf(nodeClassType("synthetic.group"));
  // The timer is held, so the node can't have come yet.
  expect((await ask()).body.nodes).toEqual([{ creationRequest: { status: "PENDING" } }]);
  vi.runOnlyPendingTimers();
  expect((await ask()).body.nodes[0].id).toBeTruthy();
  const askInVain = await creationOf("nothing");
  // No timer has run since this request: a type that can't be created fails at once and doesn't
  // stay pending.
  expect((await askInVain()).body.nodes).toEqual([{ creationRequest: { status: "FAILED" } }]);
});

it("deletes a device, and the links that others had with it", async () => {
  const linksOf = async () => {
    const { body } = await send("GET /control/nodes");
    // The control request shows the raw attributes, where a link left behind would be seen.
    const alarm = body.find(({ id }: { id: string }) => id === "elm-road-hub-alarm");
    return alarm.attributes["links_v1.links"].map(({ boundNode }: { boundNode: string }) => boundNode);
  };
  expect(await linksOf()).toContain("siren");
  expect((await send(`DELETE /1.0/devices/siren${IN_HOME}`)).status).toBe(200);
  expect((await send("GET /1.0/devices/siren")).status).toBe(404);
  // The alarm itself is still there, as `linksOf` would fail without it; only its link has gone.
  expect(await linksOf()).not.toContain("siren");
});

it("gives a home its alarm with the first device that joins it, where the hub can run one", async () => {
  const join = (homeId: string, id: string) => send(`POST /1.0/security/devices?homeId=${homeId}`, { id });
  // Two refusals come first: 409 for the hub of this home, and 404 for a device that can't be
  // found in the other home.
  expect((await join("harbour-view", "harbour-view-hub-downstairs-thermostat")).status).toBe(409);
  expect((await join("oak-farm", "siren")).status).toBe(404);
  const id = "oak-farm-hub-downstairs-thermostat";
  expect(await join("oak-farm", id)).toMatchObject({ status: 200 });
  const { body: nodes } = await send("GET /control/nodes");
  // The alarm node wasn't created by any request here; joining the first device brought it, linked
  // to just that device.
  const alarm = nodes.find((node: { id: string }) => node.id === "oak-farm-hub-alarm");
  expect(alarm.attributes["links_v1.links"]).toMatchObject([{ boundNode: id }]);
});

it.each([
  ["hue-bridge", "hue-bridge-desk-light"],
  ["lamp-plug", "lamp-plug-scheduler"],
  ["study-valve", "study-valve-control"],
])("takes with %s what is nothing without it: %s", async (id, dependent) => {
  const ids = async () => (await send("GET /control/nodes")).body.map((node: { id: string }) => node.id);
  // Makes sure that the dependent node was there, as its absence below would prove nothing
  // otherwise.
  expect(await ids()).toContain(dependent);
  await send(`DELETE /1.0/devices/${id}${IN_HOME}`);
  const left = await ids();
  expect(left).not.toContain(id);
  expect(left).not.toContain(dependent);
});

it("saves a group by its own address, and lets a new one come after a while", async () => {
  const group = (id: string) => send(`GET /1.0/product/${id}`);
  const consumers = ["kitchen-light", "hallway-light"];
  await send(`PUT /1.0/product-groups/landing-lights${IN_HOME}`, { id: "landing-lights", consumers });
  expect((await group("landing-lights")).body).toMatchObject({
    state: { name: "Landing lights" },
    props: { consumers },
  });

  holdTime();
  const { body } = await send(`POST /1.0/product-groups${IN_HOME}`, { name: "All", consumers });
  // The reference for polling is also the id of the new group, which isn't there until the timer
  // has run.
  expect((await group(body.poll)).status).toBe(404);
  vi.runOnlyPendingTimers();
  expect((await group(body.poll)).body.state.name).toBe("All");
  // The new group has taken both lights, and the old one, left with none, is gone.
  expect((await group("landing-lights")).status).toBe(404);
});

/** The names of what controls radiator valves. */
const readValveControls = async () =>
  (await send(`GET /1.0/products${IN_HOME}`)).body.flatMap(
    ({ type, state }: { type: string; state: { name: string } }) => (type === "trvcontrol" ? state.name : []),
  );

it("has a valve controlled once: one that joins a group gives its own control up, and gets one when it leaves", async () => {
  const address = `/1.0/product-groups/bedroom-valve-control${IN_HOME}`;
  // The kitchen valve takes the place of the window valve. The group swallows the control of the
  // first, and the second needs one of its own.
  await send(`PUT ${address}`, { consumers: ["bedroom-door-valve", "kitchen-valve"] });
  // The home adjusts the controls after the answer, so the list is polled. The study is absent
  // because an earlier test deleted its valve.
  await expect.poll(readValveControls).toEqual(["Bedroom", "Bedroom window"]);
  await send(`PUT ${address}`, { consumers: ["bedroom-door-valve"] });
  await expect.poll(readValveControls).toContain("Kitchen");
});

it("gives no second control to a valve that moves from group to group", async () => {
  // Brings back the study valve and the bedroom group, which the tests before have deleted or
  // changed.
  server.home.reset();
  holdTime();
  for (const name of ["kitchen", "study"]) {
    const valves = [`${name}-valve`, "bedroom-window-valve"];
    const links = valves.map((boundNode) => ({ bindingGroupId: "trvs", boundNode }));
    // Changes the node directly and not through the service. The window valve goes from the
    // bedroom to the kitchen, and in the second round on to the study.
    server.home.change(server.graph.get(`${name}-valve-control`) as Node, { "links_v1.links": links });
    // Lets the home finish one move before the next begins.
    vi.runOnlyPendingTimers();
  }
  // No `Bedroom window` may appear, as the valve was in a group after each move.
  expect(await readValveControls()).toEqual(["Kitchen", "Bedroom", "Study"]);
});

it("gives a hub to whoever knows its code, with what was paired before", async () => {
  const claim = (code: string) => send("POST /1.0/user/user-new/hub?homeId=mill-lane", { code }, "new");
  // An unknown code gives 404, while 409 stands for a hub that can't be claimed, as for the same
  // code used twice below.
  expect((await claim("HUB-000")).status).toBe(404);
  expect((await claim("HUB-999")).status).toBe(409);
  const { body } = await claim("HUB-456");
  expect(await send(`GET /1.0/devices/${body.id}`, undefined, "new")).toMatchObject({
    body: { type: "hub" },
  });
  const products = await send("GET /1.0/products?homeId=mill-lane", undefined, "new");
  // The lights were paired with the hub before, and come into the home along with it.
  expect(products.body.filter(({ type }: { type: string }) => type.includes("light"))).toHaveLength(2);
  expect((await claim("HUB-456")).status).toBe(409);
});
