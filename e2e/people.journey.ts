import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import {
  choosePin,
  home,
  openFarPhone,
  openPhones,
  press,
  see,
  seeHeading,
  signIn,
  toggle,
  turnAway,
  until,
} from "./phone";

const phone = openPhones();

async function openPeople(page: Page) {
  await signIn(page);
  await press(page, "Menu", "People");
  await see(page, "Rosa");
}

async function addPerson(page: Page, role: string, name: string) {
  await press(page, "Invite", role, "Next");
  await page.getByLabel("Name").fill(name);
  await press(page, "Next");
}

const typePIN = (page: Page, pin: string) => page.getByRole("textbox", { name: /PIN/ }).fill(pin);

async function givePIN(page: Page, pin: string, last = "Done") {
  await typePIN(page, pin);
  await press(page, "Next");
  await page.getByRole("textbox", { name: /^Confirm/ }).waitFor();
  await typePIN(page, pin);
  await press(page, last);
}

const isOpenTo = (pin: string) =>
  home.atKeypad({ homeId: "elm-road", mode: "home", pin }).then(
    () => true,
    () => false,
  );

async function disarmAt(time: string, pin: string) {
  await home.setClock({ now: Date.parse(time) });
  return isOpenTo(pin);
}

/** Each wheel turns to what is typed. */
async function pickTime(page: Page, field: string, hours: string, minutes: string) {
  await press(page, new RegExp(`^${field}\\W*\\d`));
  await page.getByRole("listbox", { name: "Hours" }).pressSequentially(hours);
  await page.getByRole("listbox", { name: "Minutes" }).pressSequentially(minutes);
  await press(page, "Done");
}

it("makes a member of whoever accepts an invitation", async () => {
  const { page, context } = phone;
  await openPeople(page);
  await addPerson(page, "Family", "Noah");
  await givePIN(page, "2580", "Send invite");
  const invitation = page.getByRole("alertdialog");
  const link = /\S+\?token=[\w-]{36}/.exec((await invitation.textContent()) ?? "")?.[0] ?? "";
  await press(invitation, "Close");
  await page.getByRole("button", { name: /^Noah\W+Invite pending/ }).waitFor();

  const other = await context.newPage();
  await other.goto(link);
  await press(other, "Accept as new@example.com");
  await see(other, "Welcome!");
  await press(page, /Back/, "Menu", "People");
  await page.getByRole("button", { name: /^Noah\W+Family/ }).waitFor();
  expect(await home.atKeypad({ homeId: "elm-road", mode: "home", pin: "2580" })).toMatchObject({
    name: "Noah",
  });
});

it("sends one link that holds, and keeps one PIN for each, though answers get lost", async () => {
  const { page, context } = phone;
  await openPeople(page);
  // The browser sends a request again by itself when its answer gets lost.
  const loseOne = (match: string) => home.setFaults({ on: "http", match, loseAnswer: true, times: 1 });
  await loseOne("invitation/send");
  await addPerson(page, "Family", "Noah");
  await givePIN(page, "2580", "Send invite");
  const invitation = page.getByRole("alertdialog");
  const link = /\S+\?token=[\w-]{36}/.exec((await invitation.textContent()) ?? "")?.[0] ?? "";
  await press(invitation, "Close");
  const other = await context.newPage();
  await other.goto(link);
  await see(other, "Noah, you are invited to Elm Road");
  await other.close();
  expect(await page.getByRole("button", { name: /^Noah/ }).count()).toBe(1);

  await loseOne("add-external-user");
  await press(page, /^Adam/, /^Permissions/, "Guest");
  await see(page, /^Please keep the app open until this is done/);
  await page.getByRole("button", { name: /^Adam\W+Guest/ }).waitFor();
  expect(await page.getByRole("button", { name: /^Adam/ }).count()).toBe(1);
  expect(await home.atKeypad({ homeId: "elm-road", mode: "home", pin: "8642" })).toMatchObject({
    name: "Adam",
  });
});

it("lets a guest disarm the alarm at the chosen hours only, also when a phone far away has set them", async () => {
  const page = await openFarPhone(phone);
  await openPeople(page);
  await addPerson(page, "Guest", "Dan");
  await toggle(page, "Set timed access", "All day");
  await pickTime(page, "Start", "09", "00");
  await pickTime(page, "End", "13", "30");
  await press(page, "Next");
  await givePIN(page, "2580");
  await see(page, "Guest successfully added");

  // By the clock of the home, which is an hour ahead in summer.
  expect(await disarmAt("2031-07-07T07:59:00Z", "2580")).toBe(false);
  expect(await disarmAt("2031-07-07T08:01:00Z", "2580")).toBe(true);
  expect(await disarmAt("2031-07-07T12:29:00Z", "2580")).toBe(true);
  expect(await disarmAt("2031-07-07T12:31:00Z", "2580")).toBe(false);
});

it("lets a member with limited hours come in at no others as a guest", async () => {
  const { page } = phone;
  await openPeople(page);
  await press(page, /^Adam/, /^Timed Access/);
  await toggle(page, "Set timed access", "All day");
  await pickTime(page, "Start", "09", "00");
  await pickTime(page, "End", "13", "30");
  await press(page, "Save");
  await seeHeading(page, "Adam");
  await press(page, /^Permissions/, "Guest");
  await see(page, "Permissions successfully changed");
  expect(await disarmAt("2031-07-07T10:00:00Z", "8642")).toBe(true);
  expect(await disarmAt("2031-07-07T03:00:00Z", "8642")).toBe(false);
});

it("changes when a guest may come in, and asks before it forgets a change", async () => {
  const { page } = phone;
  await openPeople(page);
  await press(page, /^Rosa/, /^Timed Access/);
  await toggle(page, "All day");
  await press(page, "Back", "Cancel", "Save");
  await seeHeading(page, "Rosa");
  const period = { time: "00:00", duration: 1440 };
  await until(async () => {
    const { attributes } = await home.node("Alarm", "SECURITY_SERVICE");
    expect(attributes["schedules.schedules"]).toMatchObject({
      "guest-rosa": {
        startTimeStamp: "2024-01-08T00:00:00.000Z",
        disarmSchedule: [1, 2, 3, 4, 5].map((dayIndex) => ({ dayIndex, ...period })),
      },
    });
  });
});

it("tells of a PIN that is taken and of a hub that is offline, and takes another one afterwards", async () => {
  const { page } = phone;
  await openPeople(page);
  await press(page, /^Clara/, /^Keepward PIN/);
  await typePIN(page, "1357");
  await press(page, "Next");
  await see(page, "This PIN is already in use, please choose another one");
  await home.report("elm-road-hub", { "physical_device_v1.presence": "ABSENT" });
  await givePIN(page, "2580");
  await see(page, "Your Hub is offline. Please check its connection.");
  await home.report("elm-road-hub", { "physical_device_v1.presence": "PRESENT" });
  await press(page, "Done");
  await page.getByRole("button", { name: /^Keepward PIN\W+Set$/ }).waitFor();
});

it("gives back the access of somebody whose role was to change when the app was closed", async () => {
  const { page, context } = phone;
  const address = page.url();
  await openPeople(page);
  await press(page, /^Adam/, /^Permissions/, "Guest");
  await until(async () => expect(JSON.stringify(await home.log())).toContain("DELETE"));
  // The phone has to know that it has taken him out, or he could be gone for good.
  await page.waitForTimeout(1000);
  await page.close();
  await expect.poll(() => isOpenTo("8642")).toBe(false);

  const next = await context.newPage();
  await next.goto(address);
  await expect.poll(() => isOpenTo("8642")).toBe(true);
});

it("shows an invitation whose link nobody has seen when the app starts again, in one of two windows", async () => {
  const { page, context } = phone;
  const address = page.url();
  const countSent = async () =>
    (await home.log()).filter(({ name }) => name.includes("invitation/send")).length;
  await openPeople(page);
  await addPerson(page, "Family", "Noah");
  await home.setFaults({ on: "http", match: "invitation/send", delayMs: 3000 });
  await givePIN(page, "2580", "Send invite");
  await until(async () => expect(await countSent()).toBe(1));
  await page.close();

  const windows = [await context.newPage(), await context.newPage()];
  for (const next of windows) await next.goto(address);
  const findInviting = async () => {
    const counts = await Promise.all(windows.map((next) => next.getByRole("alertdialog").count()));
    return windows.filter((_, place) => counts[place]);
  };
  await expect.poll(findInviting).toHaveLength(1);
  for (const next of windows) await see(next, "Downstairs");
  const [inviting = page] = await findInviting();
  const invitation = inviting.getByRole("alertdialog");
  const link = /\S+\?token=[\w-]{36}/.exec((await invitation.textContent()) ?? "")?.[0] ?? "";
  const other = await context.newPage();
  await other.goto(link);
  await see(other, "Noah, you are invited to Elm Road");
  expect(await findInviting()).toHaveLength(1);
  await press(invitation, "Close");
  const pending = inviting.getByRole("button", { name: /^Noah\W+Invite pending/ });
  await pending.first().waitFor();
  expect(await pending.count()).toBe(1);
});

it("keeps an invitation that waits behind the lock for its user, also if the PIN is forgotten", async () => {
  const { page } = phone;
  await openPeople(page);
  await home.openLink("pin-lock-settings");
  await choosePin(page, "2580");
  await press(page, "Back");
  await addPerson(page, "Partner", "Noah");
  await home.setFaults({ on: "http", match: "invitation/send", delayMs: 2000 });
  await givePIN(page, "1928", "Send invite");
  await turnAway(page);
  // The app has the link as it reads the people again.
  await until(async () => {
    const requests = (await home.log()).map(({ name }) => name).join("\n");
    expect(requests).toMatch(/invitation\/send.*GET \S*\/home\/elm-road$/ms);
  });
  await press(page, "Forgot PIN?");
  await page.getByText("log out", { exact: true }).click();
  // It takes entries once the session has ended.
  await page.getByLabel("Username").fill("Olivia77");
  const invitation = page.getByRole("alertdialog").getByText(/\S+\?token=[\w-]{36}/);
  expect(await invitation.count()).toBe(0);
  await signIn(page);
  await invitation.waitFor({ timeout: 40_000 });
});

it("tells who has lost their access by a change of role that fails, also after a restart, and lets them be added again", async () => {
  const { page } = phone;
  await openPeople(page);
  const lostAccess = page.getByRole("alert").getByText("Adam has no access to Elm Road now");
  await home.setFaults({ on: "http", match: "add-external-user", status: 500 });
  await press(page, /^Adam/, /^Permissions/, "Guest");
  await lostAccess.waitFor();
  await home.setFaults();
  await page.reload();
  await lostAccess.waitFor();
  await press(page, "Add again");
  await givePIN(page, "2580");
  await see(page, "Guest successfully added");
  await page.getByRole("button", { name: /^Adam\W+Guest/ }).waitFor();
  expect(await lostAccess.count()).toBe(0);
  expect(JSON.stringify(await home.log())).not.toContain("2580");
});
