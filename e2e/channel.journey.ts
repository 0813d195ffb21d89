import { expect, it } from "vitest";
import { home, openDial, openOtherPhone, openPhones, see, showList, signIn, until } from "./phone";

const phone = openPhones();

const TARGET = "heating_thermostat_v1.targetHeatTemperature";

/** Waits until so many phones have told the hub that they listen. */
const arePhonesLive = (count: number) =>
  until(async () => {
    const names = (await home.log()).map(({ name }) => name);
    expect(names.filter((name) => name === "allEndpointSubscription")).toHaveLength(count);
  });

async function openZone() {
  await showList(phone.page);
  return openDial(phone.page);
}

it("shows on one phone what another changes", async () => {
  const page = await openOtherPhone(phone);
  await signIn(page);
  await showList(page);
  await signIn(phone.page);
  await arePhonesLive(2);
  const dial = await openZone();
  await dial.press("ArrowUp");
  await see(page, "20.5°");
});

it("shows devices that come and go, without another read", async () => {
  const { page } = phone;
  await signIn(page);
  await arePhonesLive(1);
  const countReads = async () =>
    (await home.log()).filter(({ name }) => name.startsWith("GET /mordell/ostrel/nodes")).length;
  const reads = await countReads();
  await page.goto(`${page.url()}#link=${home.address}/channel-status`);
  await see(page, "All connected and ready to go!");
  await page.getByText("Node Status").click();
  await page.getByText("CONTACT_SENSOR").click();

  await home.report((await home.node("Hub", "HUB")).id, { "corvel_hub_v1.devicesState": "DISCOVERING" });
  const sensor = page.getByText("New sensor");
  await sensor.waitFor();
  const { id } = await home.node("New sensor", "CONTACT_SENSOR");
  await home.report(id, { "lifecycle_state_v1.lifeCycleState": "DELETED" });
  await sensor.waitFor({ state: "detached" });
  expect(await countReads()).toBe(reads);
});

it.each([
  { road: "a fresh line", faults: [] },
  { road: "HTTP", faults: [{ on: "channel", match: "connect", silent: true }] },
])("brings presses home over $road when theirs has died, and calls nothing offline", async ({ faults }) => {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  await arePhonesLive(1);
  await home.setFaults({ on: "channel", match: "connections", silent: true }, ...faults);
  const lamp = page.getByRole("switch", { name: "Kitchen" });
  // The last one is to win.
  for (const isOn of ["true", "false", "true"]) {
    await lamp.click();
    expect(await lamp.getAttribute("aria-checked")).toBe(isOn);
  }
  let wasOffline = false;
  await until(async () => {
    wasOffline ||= await page.locator("button", { hasText: "Downstairs" }).getByText("Offline").isVisible();
    const held = (await home.nodes()).find(({ id }) => id === "kitchen-light");
    expect(held?.attributes["on_off_device_v1.mode"]).toBe("ON");
  });
  expect([wasOffline, await page.getByRole("alert").count()]).toEqual([false, 0]);
});

it("notices a hub that is away, and is live again with it", async () => {
  const { page } = phone;
  await signIn(page);
  await arePhonesLive(1);
  const dial = await openZone();
  const hub = await home.node("Hub", "HUB");
  await home.takeAway(hub.id, "power");
  await dial.press("ArrowUp");
  await page.getByText("Sorry, something is not right.").waitFor();
  await page.goBack();
  const offline = page.locator("button, [role=button]", { hasText: "Downstairs" }).getByText("Offline");
  await offline.waitFor();
  const notice = page.getByText("your hub is not talking to us");
  await notice.waitFor();

  await home.cure(hub.id, "power");
  await home.report((await home.node("Downstairs", "HEATING")).id, { [TARGET]: 23 });
  await see(page, "23°");
  await offline.waitFor({ state: "detached" });
  await notice.waitFor({ state: "detached" });
}, 90_000);
