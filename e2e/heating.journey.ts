/*
 * Drives the app's heating and hot water pages in a browser and checks the outcome on two sides:
 * what the page shows, and what the home's nodes hold or its log has recorded. The helpers read
 * the home afresh at each call, so they can be polled until a write has landed. Faults, clock
 * jumps and hub reports are given to the home in the middle of a test, and their place among the
 * steps decides which case is met. Most of the tests start from a Downstairs target of 20°, which
 * one step of the dial takes to 20.5°.
 */
import { expect, it } from "vitest";
import { choose, home, openDial, openPhones, press, see, showList, signIn, signInOn, until } from "./phone";

const phone = openPhones();

const TARGET = "heating_thermostat_v1.targetHeatTemperature";
const zone = () => home.node("Downstairs", "HEATING");
/**
 * Checks once, without waiting. Wrap it in until where a write is still on its way; use it bare
 * where the value must already be there or must not have changed.
 */
const isHeld = async (target: number) => expect((await zone()).attributes[TARGET]).toBe(target);

const holds = (attribute: string, value: unknown) =>
  until(async () => expect((await zone()).attributes[attribute]).toEqual(value));

/** The writes to the zone, by the road that they took. */
async function roadsTaken() {
  const { id } = await zone();
  // A write over the channel is logged as featureSetAttributes, one over HTTP under its method and
  // path.
  const isWrite = ({ name }: { name: string }) => name === "featureSetAttributes" || name.startsWith("PUT ");
  // The zone's id may stand in the entry's nodeId or inside its name, so both are looked at.
  // Writes to other nodes are left out.
  const isOfZone = ({ name, nodeId }: { name: string; nodeId?: string }) =>
    nodeId === id || name.includes(id);
  // Order and repeats are kept, so a result equal to ["channel"] also proves that there was a
  // single write.
  return (await home.log()).filter((entry) => isWrite(entry) && isOfZone(entry)).map(({ on }) => on);
}

async function openZone() {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  return openDial(page);
}

/**
 * The logged subscription is the sign that the channel works. A test that expects the channel, or
 * sets a fault on its writes, waits for this first; a press made too early might meet a different
 * case.
 */
const channelIsUp = () =>
  until(async () => expect((await home.log()).map(({ name }) => name)).toContain("allEndpointSubscription"));

it("turns a zone up over the channel and shows in the list what the hub reports", async () => {
  const dial = await openZone();
  await channelIsUp();
  await dial.press("ArrowUp");
  await until(() => isHeld(20.5));
  expect(await roadsTaken()).toEqual(["channel"]);

  await phone.page.goBack();
  await see(phone.page, "20.5°");
  // This change comes from the hub and not from the page, so the list has to follow it without a
  // tap or a reload.
  await home.report((await zone()).id, { [TARGET]: 23 });
  await see(phone.page, "23°");
});

it("takes a target that was chosen right before the app ends", async () => {
  const dial = await openZone();
  await channelIsUp();
  await dial.press("ArrowUp");
  // Nothing is awaited between the press and the reload, so the choice may still be unsent when
  // the page ends. Waiting for the write here would make the test prove nothing.
  await phone.page.reload();
  await until(() => isHeld(20.5));
});

it("sends the same change over HTTP while the channel can't be had", async () => {
  // Set before signing in, so that the very first attempt to connect is refused.
  await home.setFaults({ on: "channel", match: "connect", refuse: true });
  const dial = await openZone();
  await dial.press("ArrowUp");
  await until(() => isHeld(20.5));
  expect(await roadsTaken()).toEqual(["http"]);
});

it("returns the dial and says so once when the hub refuses", async () => {
  const dial = await openZone();
  await channelIsUp();
  // The channel is already up and stays so: the fault matches the writes alone. Here the hub's
  // refusal is tested, not the lack of a road to it.
  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await dial.press("ArrowUp");
  await phone.page.getByText("Sorry, something is not right.").waitFor();
  expect(await phone.page.getByRole("alert").count()).toBe(1);
  expect(await dial.getAttribute("aria-valuetext")).toBe("20°");
  // The refusal has been shown by now, so one look is enough to tell that the zone kept its 20°.
  await isHeld(20);
});

it("boosts a zone, makes the boost longer and returns to what was before it", async () => {
  const { page } = phone;
  const dial = await openZone();
  await press(page, "Boost");
  await holds("heating_thermostat_v1.temporaryOperatingModeOverride", "TRANSIENT");
  await isHeld(22);

  await press(page, /1 hour and 0 minutes remaining$/);
  await choose(page, "30");
  await press(page, "Done");
  // The hour that was running plus the chosen 30 minutes makes 90 minutes, held in seconds: 90 *
  // 60 = 5400. The page shows the same time as 01:30.
  await holds("transient_mode_v1.duration", 90 * 60);
  await see(page, "01:30");

  await press(page, "Stop");
  await holds("heating_thermostat_v1.temporaryOperatingModeOverride", "NONE");
  await isHeld(20);
  // Without exact, the name would also match longer ones that contain the word Boost.
  const boost = page.getByRole("button", { name: "Boost", exact: true });
  await boost.waitFor();
  expect(await dial.getAttribute("aria-valuetext")).toBe("20°");

  await boost.click();
  await holds("heating_thermostat_v1.temporaryOperatingModeOverride", "TRANSIENT");
  // The second boost is left to run out instead of being stopped. A jump of 91 minutes is past its
  // end whether it lasts one hour or the 90 minutes chosen before.
  await home.setClock({ now: Date.now() + 91 * 60_000 });
  await boost.waitFor();
  expect(await dial.getAttribute("aria-valuetext")).toBe("20°");
});

it("follows the finger on an iPhone: a touch takes a choice back, leaving the page sends it", async () => {
  const { page, context } = phone;
  await signInOn(page, "ios");
  const dial = await openDial(page);
  // boundingBox gives null for an element that isn't visible. The zeros satisfy the type; touches
  // would then land in the corner of the page and the checks on the dial would fail.
  const { x, y, width, height } = (await dial.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  // Playwright's own touchscreen only taps, so the drag is sent through the DevTools protocol,
  // which ties this test to Chromium.
  const finger = await context.newCDPSession(page);
  // Each distance becomes one touch point, measured downwards in pixels from the middle of the
  // dial. A touchEnd gets no distance, since the protocol wants an empty list of points there.
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...distance: number[]) => {
    const touchPoints = distance.map((moved) => ({ x: x + width / 2, y: y + height / 2 + moved }));
    return finger.send("Input.dispatchTouchEvent", { type, touchPoints });
  };
  const turnUp = async () => {
    await touch("touchStart", 0);
    // The finger goes down 60 pixels in three moves, which turns the wheel by one step, from 20°
    // to 20.5°.
    for (const moved of [20, 40, 60]) await touch("touchMove", moved);
    // A finger that rests before it lets go gives the wheel no swing.
    await page.waitForTimeout(100);
    await touch("touchEnd");
    await until(async () => expect(await dial.getAttribute("aria-valuetext")).toBe("20.5°"));
  };

  // The choice is shown but not yet sent. A touch that doesn't move, made in this interval, takes
  // the dial back to 20°.
  await turnUp();
  await touch("touchStart", 0);
  await touch("touchEnd");
  await until(async () => expect(await dial.getAttribute("aria-valuetext")).toBe("20°"));
  // That something does not happen can't be polled for. The fixed wait gives a write that was
  // still pending the time to reach the log before the log is read.
  await page.waitForTimeout(2200);
  expect(await roadsTaken()).toEqual([]);

  // The same turn again, but now the page is left before any touch can take it back, and the
  // choice must arrive.
  await turnUp();
  await press(page, "Back");
  await until(() => isHeld(20.5));
});

it("lets a valve have its zone heat more, up to a limit, until it is bound to none", async () => {
  const { page } = phone;
  await openZone();
  await channelIsUp();
  await press(page, "Settings", "Heat On Demand");
  const toggle = page.getByRole("switch", { name: "Heat On Demand" });
  await toggle.click();
  await holds("boilermodule_interlock_v1.enableControlState", "DISABLED_PERMANENTLY");
  await see(page, "Heat on demand is now off.");

  // The switch is off and stored as such. Turning it on is refused, so it has to fall back to off
  // and not keep what was tapped.
  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await toggle.click();
  await page.getByText("Sorry, something is not right.").waitFor();
  expect(await page.getByRole("alert").count()).toBe(1);
  expect(await toggle.isChecked()).toBe(false);
  // Called without arguments, this lifts the faults, so the next click gets through.
  await home.setFaults();
  await toggle.click();
  await press(page, "Thermostat temperature");
  await choose(page, "23°");
  await press(page, "Done");
  await holds("autoboost_v1.autoBoostTargetHeatTemperature", 23);

  await page.goBack();
  await page.goBack();
  // The valve wants 25°, above the limit of 23° set before, while the zone measures only 20°. That
  // leaves room for the valve to have the zone heat more.
  await home.report("kitchen-valve-control", { [TARGET]: 25 });
  await home.report((await zone()).id, { "temperature_sensor_v1.temperature": 20 });
  await see(page, "Kitchen is boosting this thermostat");

  await page.goBack();
  await page.getByText("Kitchen").first().click();
  await see(page, "it has turned your Downstairs thermostat up");
  // None unbinds the valve, which empties the list of those that call for heat.
  await press(page, "OK", "Settings", "Heat On Demand", "None");
  await see(page, "will not boost a thermostat");
  await holds("boilermodule_interlock_v1.callingForHeatUUIDs", []);
});

it("switches and boosts the hot water, and shows what it really does when that is refused", async () => {
  const { page } = phone;
  await signInOn(page, "android");
  await channelIsUp();
  const { id: triggeringNodeId } = await home.node("Hot Water", "HOT_WATER");
  // Tried again until the push goes through, so it need not succeed at the first attempt.
  await until(() => home.push({ homeId: "elm-road", triggeringNodeId, userInteraction: true }));

  await page.getByRole("img", { name: "Hot water. On" }).waitFor();
  await press(page, "Off");
  await page.getByRole("img", { name: "Hot water. Off" }).waitFor();
  await press(page, "Schedule", /^Advance to/);
  const overrides = async () =>
    (await home.node("Hot Water", "HOT_WATER")).attributes["water_heater_v1.temporaryOperatingModeOverride"];
  await until(async () => expect(await overrides()).toBe("ADVANCE"));

  await see(page, "Your hot water has moved on");

  await press(page, "Boost");
  await page.getByRole("img", { name: "Hot water. Boost" }).waitFor();
  await until(async () => expect(await overrides()).toBe("TRANSIENT"));
  // One minute more than an hour, so the boost ends by itself and its button comes back.
  await home.setClock({ now: Date.now() + 61 * 60_000 });
  await page.getByRole("button", { name: "Boost", exact: true }).waitFor();

  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await press(page, "On");
  // Narrowed to the text of the refusal, so that other alerts on the page don't spoil the count.
  const refusal = page.getByRole("alert").filter({ hasText: "Sorry, something is not right." });
  await refusal.waitFor();
  expect(await refusal.count()).toBe(1);
  // The tap on On was refused, so Schedule must be marked as selected again. More than one button
  // can match, and the first will do.
  await page
    .getByRole("button", { name: /^Schedule.*selected/ })
    .first()
    .waitFor();
});
