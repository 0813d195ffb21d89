import type { Locator, Page } from "playwright-core";
import { expect, it } from "vitest";
import { home, openPhones, press, signIn, toggle, until } from "./phone";

const phone = openPhones();

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true }).last();
const nameField = (page: Page) => page.getByRole("textbox", { name: "Name" });

async function openActions(page: Page) {
  await press(page, "Menu", "Actions");
  await button(page, "Fresh air").waitFor();
}

/** What the platform holds, without the runs. */
const readActions = async () => (await home.actions()).map(({ runs: _, ...action }) => action);

/** The save was refused: the user is told once, and nothing that was typed is lost. */
async function expectRefusal(page: Page, name: string) {
  await page.getByRole("alert").waitFor();
  expect(await page.getByRole("alert").count()).toBe(1);
  expect(await nameField(page).inputValue()).toBe(name);
}

it("changes the week, the name and the switch of an automation after a restart, and nothing else", async () => {
  const { page } = phone;
  await signIn(page);
  await openActions(page);
  await page.reload();
  await openActions(page);
  const before = await readActions();

  await press(page, "Fresh air", "Schedule", "Day 1. Monday.", /^Off/);
  await toggle(page, /^Active/);
  await press(page, "Done", "Done", "Next");

  await home.setFaults({ on: "http", match: "PUT /1.0/actions", status: 500, times: 1 });
  await nameField(page).fill("Airing");
  await press(page, "Save");
  await expectRefusal(page, "Airing");
  expect(await readActions()).toEqual(before);

  await press(page, "Save");
  await toggle(page, "Airing");
  const always = [480, 1080].map((start) => ({ start, value: { state: "ARM" } }));
  const after = before.map((action) => {
    if (action.name !== "Fresh air") return action;
    const events = action.events.map((event) =>
      event.type === "schedule"
        ? { ...event, settings: { schedule: { ...(event.settings?.schedule as object), monday: always } } }
        : event,
    );
    return { ...action, name: "Airing", enabled: false, events };
  });
  await until(async () => expect(await readActions()).toEqual(after));
});

it("builds an automation by keyboard alone, whose events are read as they are worded", async () => {
  const { page } = phone;
  /** Goes on with the Tab key until the control has the focus, and presses it. */
  const tabTo = async (control: Locator) => {
    await control.waitFor();
    const hasFocus = () => control.evaluate((element) => element === document.activeElement);
    for (let stops = 0; !(await hasFocus()); stops += 1) {
      expect(stops).toBeLessThan(60);
      await page.keyboard.press("Tab");
    }
    await page.keyboard.press("Enter");
  };
  await signIn(page);
  await openActions(page);
  for (const name of ["Add an action", "When a door opens", "Personalise"]) await tabTo(button(page, name));
  for (const name of ["Add a condition", "Light or dark outside", "Done"]) await tabTo(button(page, name));
  for (const name of ["Add what should happen", "Light", /^For how long/]) await tabTo(button(page, name));
  await page.getByRole("listbox").focus();
  await page.keyboard.type("5");
  for (const name of ["Done", "Done"]) await tabTo(button(page, name));
  await button(page, "Front door. Opens").waitFor();
  await button(page, /^When it's dark\. /).waitFor();
  await button(page, /. Turn on for 5 minutes$/).waitFor();

  await home.setFaults({ on: "http", match: "POST /1.0/actions", status: 500, times: 1 });
  await tabTo(button(page, "Next"));
  await tabTo(nameField(page));
  await expectRefusal(page, "When a door opens");
  await tabTo(nameField(page));
  await button(page, "When a door opens").waitFor();
  const made = (await readActions()).find(({ name }) => name === "When a door opens");
  expect(made?.events.map(({ type, duration }) => [type, duration])).toEqual([
    ["contactsensor", undefined],
    ["lightdark", undefined],
    ["light", 300],
  ]);
});

/** Each other kind once: the template of the trigger, and what is added to it. */
const others: [template: string, trigger: string, added: [kind: string, type: string][]][] = [
  [
    "When something moves",
    "motionsensor",
    [
      ["Schedule", "schedule"],
      ["Plug", "activeplug"],
    ],
  ],
  [
    "When a camera sees something",
    "corvelcamerasensor",
    [
      ["Camera", "corvelcamera"],
      ["Notification", "notification"],
    ],
  ],
  ["When it gets cold or warm", "temperature", [["Heating", "heating"]]],
  ["At sunrise or sunset", "sunrisesunset", [["Radiator valve", "trvcontrol"]]],
  ["When you tap a button", "quick-action", [["Hot water", "hotwater"]]],
];

it("builds automations of every kind", async () => {
  const { page } = phone;
  await signIn(page);
  await openActions(page);
  const naming = page.getByRole("main").filter({ hasText: "Name your action" });
  const leaveName = naming.getByRole("button", { name: "Back" });
  for (const [template, , added] of others) {
    await press(page, "Add an action", template, "Personalise");
    for (const [kind] of added) {
      const add = kind === "Schedule" ? "Add a condition" : "Add what should happen";
      await press(page, add, kind, "Done");
    }
    await press(page, "Next", "Save");
    // The platform takes a while, for which nobody has to wait.
    await until(async () => {
      if (await leaveName.isVisible()) await leaveName.click({ timeout: 1000 });
      expect(await leaveName.isVisible()).toBe(false);
    });
  }
  for (const [template, trigger, added] of others) {
    await button(page, template).waitFor();
    const made = (await readActions()).find(({ name }) => name === template);
    expect(made?.events.map(({ type }) => type)).toEqual([trigger, ...added.map(([, type]) => type)]);
  }
});
