import { expect, it, vi } from "vitest";
import { home, openDial, openPhones, showList, signIn } from "./phone";

const phone = openPhones();

const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const zone = () => home.node("Downstairs", "HEATING");
const isHeld = async (target: number) => expect((await zone()).attributes[TARGET]).toBe(target);

const holds = (attribute: string, value: unknown) =>
  vi.waitFor(async () => expect((await zone()).attributes[attribute]).toBe(value), 5000);

/** The writes to the zone, by the road that they took. */
async function roadsTaken() {
  const { id } = await zone();
  const isWrite = ({ name }: { name: string }) => name === "featureSetAttributes" || name.startsWith("PUT ");
  const isOfZone = ({ name, nodeId }: { name: string; nodeId?: string }) =>
    nodeId === id || name.includes(id);
  return (await home.log()).filter((entry) => isWrite(entry) && isOfZone(entry)).map(({ on }) => on);
}

async function openZone() {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  return openDial(page);
}

const channelIsUp = () =>
  vi.waitFor(
    async () => expect((await home.log()).map(({ name }) => name)).toContain("allEndpointSubscription"),
    10_000,
  );

it("turns a zone up over the channel and shows in the list what the hub reports", async () => {
  const dial = await openZone();
  await channelIsUp();
  await dial.press("ArrowUp");
  await vi.waitFor(() => isHeld(20.5), 5000);
  expect(await roadsTaken()).toEqual(["channel"]);

  await phone.page.goBack();
  await phone.page.getByText("20.5°").first().waitFor();
  await home.report((await zone()).id, { [TARGET]: 23 });
  await phone.page.getByText("23°").first().waitFor();
});

it("sends the same change over HTTP while the channel can't be had", async () => {
  await home.setFaults({ on: "channel", match: "connect", refuse: true });
  const dial = await openZone();
  await dial.press("ArrowUp");
  await vi.waitFor(() => isHeld(20.5), 5000);
  expect(await roadsTaken()).toEqual(["http"]);
});

it("returns the dial and says so once when the hub refuses", async () => {
  const dial = await openZone();
  await channelIsUp();
  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await dial.press("ArrowUp");
  await phone.page.getByText("Sorry, something is not right.").waitFor();
  expect(await phone.page.getByRole("alert").count()).toBe(1);
  expect(await dial.getAttribute("aria-valuetext")).toBe("20°");
  await isHeld(20);
});

it("boosts a zone, makes the boost longer and returns to what was before it", async () => {
  const { page } = phone;
  const dial = await openZone();
  await page.getByRole("button", { name: "Boost" }).click();
  await holds("heating_thermostat_v1.temporaryOperatingModeOverride", "TRANSIENT");
  await isHeld(22);

  await page.getByRole("button", { name: "1 hour and 0 minutes remaining" }).click();
  await page.getByRole("option", { name: "30" }).click();
  await page.getByRole("button", { name: "Done" }).click();
  await holds("transient_mode_v1.duration", 90 * 60);
  await page.getByText("01:30").waitFor();

  await page.getByRole("button", { name: "Stop" }).click();
  await holds("heating_thermostat_v1.temporaryOperatingModeOverride", "NONE");
  await isHeld(20);
  await page.getByRole("button", { name: "Boost" }).waitFor();
  expect(await dial.getAttribute("aria-valuetext")).toBe("20°");
});

it("switches the hot water, and shows what it really does when that is refused", async () => {
  const { page } = phone;
  await page.goto(`${page.url()}?phone=android&version=29`);
  await signIn(page);
  await page.getByRole("button", { name: "Allow", exact: true }).click();
  await channelIsUp();
  const { id: triggeringNodeId } = await home.node("Hot Water", "HOT_WATER");
  await vi.waitFor(() => home.push({ homeId: "elm-road", triggeringNodeId, userInteraction: true }), 5000);

  await page.getByRole("img", { name: "Hot water. On" }).waitFor();
  await page.getByRole("button", { name: "Off" }).first().click();
  await page.getByRole("img", { name: "Hot water. Off" }).waitFor();
  await page.getByRole("button", { name: "Schedule" }).first().click();
  await page.getByRole("button", { name: "Advance to" }).click();
  const overrides = async () =>
    (await home.node("Hot Water", "HOT_WATER")).attributes["water_heater_v1.temporaryOperatingModeOverride"];
  await vi.waitFor(async () => expect(await overrides()).toBe("ADVANCE"), 5000);

  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await page.getByRole("button", { name: /^On\./ }).first().click();
  await page.getByText("Sorry, something is not right.").waitFor();
  expect(await page.getByRole("alert").count()).toBe(1);
  await page
    .getByRole("button", { name: /^Schedule.*selected/ })
    .first()
    .waitFor();
});
