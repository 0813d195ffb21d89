import { expect, it } from "vitest";
import { answerDemo, demoAccount, demoLayout, resetDemo } from "./demo-service";

type SampleNode = { id: string; featureAttributes: { attribute: string; value?: unknown }[] };

async function readNodes(): Promise<SampleNode[]> {
  const answer = await answerDemo("https://platform/ostrel/nodes", {});
  return (await answer.json()).nodes;
}

it("arranges only devices that the sample home has", async () => {
  const ids = (await readNodes()).map(({ id }) => id);
  const placed = demoLayout.pages.flatMap(({ items }) => items.map(({ id }) => id));
  expect(placed.filter((id) => !ids.includes(id))).toEqual([]);
});

it("does what a quick action of the sample home is for", async () => {
  const warmUp = demoAccount.actions.find(({ name }) => name === "Warm up");
  const target = async () => {
    const zone = (await readNodes()).find(({ id }) => id === "downstairs-heating");
    return zone?.featureAttributes.find(({ attribute }) => attribute === "targetHeatTemperature")?.value;
  };
  expect(await target()).not.toBe(22);
  await answerDemo(`https://platform/1.0/actions/${warmUp?.id}/quick-action`, { method: "POST" });
  expect(await target()).toBe(22);
});

it.each([
  ["POST", true],
  ["DELETE", true],
  ["PUT", false],
])("answers %s for an automation: %s", async (method, isDone) => {
  const address = `https://platform/1.0/actions/${demoAccount.actions[0]?.id}`;
  expect((await answerDemo(address, { method })).ok).toBe(isDone);
});

it("keeps how a device raises alerts until the demo is left", async () => {
  const address = "https://platform/1.0/heat-sage-lite/boiler-monitor/notifications";
  const read = async () => (await answerDemo(address, {})).json();
  const first = await read();
  const chosen = { push: false, email: true, sms: false };
  await answerDemo(address, { method: "POST", body: JSON.stringify(chosen) });
  expect(await read()).toEqual(chosen);
  resetDemo();
  expect(await read()).toEqual(first);
});

it("has noticed nothing in a home where nobody lives", async () => {
  const answer = await answerDemo(
    "https://platform/1.0/products/motionsensor/hall/events-stream?limit=100",
    {},
  );
  expect(await answer.json()).toEqual([]);
});

it("has cameras that have noticed nothing", async () => {
  const address = "https://events.cameras/v1/events/cameras/serial";
  const [log, count] = await Promise.all([address, `${address}/count`].map((url) => answerDemo(url, {})));
  expect([await log?.json(), await count?.json()]).toEqual([{ events: [], hasMore: false }, {}]);
  const command = await answerDemo("https://command.cameras/v1/cameras/serial/commands", { method: "POST" });
  expect(command.ok).toBe(true);
});

it("lets a visitor set a camera", async () => {
  const address = "https://settings.cameras/v2/settings";
  const ask = async (path: string, init: RequestInit = {}) =>
    (await answerDemo(`${address}/${path}`, init)).json();
  const write = (path: string, body: object) => ask(path, { method: "PUT", body: JSON.stringify(body) });
  await write("mode/serial", { mode: "PRIVACY" });
  await write("monitoring-schedule/serial", { enabled: true, schedule: [] });
  await write("activity-zones/cameras/serial", { enabled: true });
  expect(await ask("serial")).toEqual({ mode: "PRIVACY", scheduleEnabled: true, schedule: [] });
  expect(await ask("activity-zones/cameras/serial")).toEqual({ enabled: true });
  resetDemo();
  expect((await ask("serial")).mode).toBe("ARMED");
});

it("heats the water of a visitor", async () => {
  const address = "https://maker/tanks/hot-water-tank/state";
  const features = { mixergy_hotwater_tank_v1: { targetCharge: 90 } };
  const { ok } = await answerDemo(address, { method: "PUT", body: JSON.stringify({ features }) });
  const tank = (await readNodes()).find(({ id }) => id === "hot-water-tank");
  const values = ["targetCharge", "targetChargeSource"].map(
    (name) => tank?.featureAttributes.find(({ attribute }) => attribute === name)?.value,
  );
  expect([ok, values]).toEqual([true, [90, "BOOST"]]);
  resetDemo();
});
