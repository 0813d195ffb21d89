import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, showList, signIn, takesPresses, toggle, until } from "./phone";

const phone = openPhones();

async function openPage(name: string) {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  await press(page, name);
  await takesPresses(page.getByRole("button", { name: "Back" }));
}

const arch = () => phone.page.getByRole("slider");
const value = () => arch().getAttribute("aria-valuetext");
const holds = (name: string, type: string, values: object) =>
  until(async () => expect((await home.node(name, type)).attributes).toMatchObject(values));

type Point = [x: number, y: number];

/** Moves a finger over the arch, from place to place. Each is a share of its square. */
async function drag(start: Point, ...places: Point[]) {
  const { x, y, width } = (await arch().boundingBox()) ?? { x: 0, y: 0, width: 0 };
  const session = await phone.context.newCDPSession(phone.page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...points: Point[]) =>
    session.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: points.map(([across, down]) => ({ x: x + across * width, y: y + down * width })),
    });
  await touch("touchStart", start);
  let from = start;
  for (const to of places) {
    for (const share of [0.25, 0.5, 0.75, 1]) {
      await touch("touchMove", [from[0] + share * (to[0] - from[0]), from[1] + share * (to[1] - from[1])]);
    }
    from = to;
  }
  await touch("touchEnd");
}
const LEFT_END: Point = [0.1, 0.7];
const TOP: Point = [0.5, 0.08];
const RIGHT_END: Point = [0.9, 0.7];

it("dims, tones and colours a group of lights, and each of them with it", async () => {
  await openPage("Upstairs lights");
  await press(phone.page, /^Colour light\. Off/);
  await drag(LEFT_END, TOP, RIGHT_END);
  await holds("Bedroom light", "LIGHT", { "temperature_tunable_light_v1.colourTemperature": 6500 });
  expect(await value()).toBe("coolest white");

  await press(phone.page, "Colour");
  await drag(LEFT_END);
  const red = { "colour_light_v1.hsvHue": 0, "colour_light_v1.hsvSaturation": 100 };
  await holds("Bedroom light", "LIGHT", { ...red, "colour_tunable_light_v1.mode": "COLOUR" });
  await holds("Hallway light", "LIGHT", red);

  await press(phone.page, "Dimmer");
  await drag(RIGHT_END, TOP);
  await until(async () => expect(await value()).toMatch(/^(49|50|51|52)%$/));
  await holds("Hallway light", "LIGHT", {
    "dimmable_light_v1.brightness": Number.parseInt((await value()) ?? "", 10),
  });
  expect(await findFaults(phone.page)).toEqual([]);

  // A finger that slips off below the arch leaves the handle at its end.
  await drag(TOP, LEFT_END, RIGHT_END);
  await until(async () => expect(await value()).toBe("1%"));
  await holds("Hallway light", "LIGHT", { "dimmable_light_v1.brightness": 1 });
});

it("switches all lights of a group, also after they were switched one by one", async () => {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  const lights = ["Bedroom light", "Hallway light"];
  const switchAndSee = async (names: string[], power: "ON" | "OFF") => {
    await toggle(page, ...names);
    for (const name of lights) await holds(name, "LIGHT", { "on_off_device_v1.mode": power });
    for (const name of [...lights, "Upstairs lights"]) {
      await page.getByRole("switch", { name, checked: power === "ON" }).waitFor();
    }
  };
  await switchAndSee(["Bedroom light", "Upstairs lights"], "OFF");
  await switchAndSee(["Upstairs lights"], "ON");
  await switchAndSee(lights, "OFF");
  await switchAndSee(["Upstairs lights"], "ON");
});

it("moves the arch to what is set elsewhere, and back when the hub refuses a change", async () => {
  const { page } = phone;
  await openPage("Living room light");
  await home.report("living-room-light", { "dimmable_light_v1.brightness": 35 });
  await expect.poll(value).toBe("35%");
  await home.setFaults(
    { on: "channel", match: "featureSetAttributes", refuse: true },
    { on: "http", match: "PUT", status: 400 },
  );
  await arch().press("ArrowUp");
  expect(await value()).toBe("40%");
  await page.getByText("Sorry, something is not right.").waitFor();
  await expect.poll(value).toBe("35%");
  expect(await page.getByText("Sorry, something is not right.").count()).toBe(1);
});

it("gives a plug one scheduler, however often its week is chosen", async () => {
  await openPage("Garage plug");
  await press(phone.page, "Schedule", "Manual", "Schedule", "Schedule");
  const findSchedulers = async () =>
    (await home.nodes()).filter(({ attributes }) =>
      JSON.stringify(attributes["links_v1.links"] ?? "").includes("garage-plug"),
    );
  await until(async () => {
    const [scheduler] = await findSchedulers();
    expect(scheduler?.attributes["enable_actions_v1.enabled"]).toBe(true);
  });
  await phone.page.waitForTimeout(3000);
  expect(await findSchedulers()).toHaveLength(1);
});
