import { beforeEach, expect, it, vi } from "vitest";
import { SimulatedHome } from "../../simulator/simulated-home";
import { phoneProfile } from "./profile";
import * as siri from "./siri-shortcuts";
import { openTestLine } from "./test-line";

vi.mock("./line", async () => (await import("./test-line")).testLine);

let home: SimulatedHome;
const as = (system: "android" | "ios", version: number) =>
  phoneProfile.set({ ...phoneProfile.get(), system, version, isSimulated: true });

const press = (name: string) =>
  vi.waitFor(() => {
    const buttons = [...document.querySelectorAll<HTMLElement>("dialog button")];
    const button = buttons.find(({ textContent }) => textContent === name);
    if (!button) throw new Error(`There is no button ${name}`);
    button.click();
  });

const night = { id: "night", name: "Good night" };
const hall = {
  activityType: "app.activity3",
  title: "Check Hallway",
  userInfo: { id: "hall", name: "Hallway" },
  keywords: [],
  persistentIdentifier: "hall",
  suggestedInvocationPhrase: "Check Hallway",
  isEligibleForSearch: true,
  isEligibleForPrediction: true,
  needsSave: false,
};

beforeEach(() => {
  document.body.replaceChildren();
  home = new SimulatedHome();
  openTestLine(home.phones as never);
  as("ios", 17);
});

/** Opens the sheet, and leaves it as a person does. */
async function edit(open: () => Promise<siri.EditResult>, phrase?: string) {
  const edited = open();
  await vi.waitUntil(() => home.siriShortcuts.read("phone").sheet);
  home.siriShortcuts.act({ closeSheet: { phrase } }, "phone");
  return (await edited).status;
}

it("records, changes and deletes a phrase, and covers the app meanwhile", async () => {
  const editNight = () => siri.editVoiceShortcut(night);
  expect(await edit(editNight)).toBe("cancelled");
  expect(await edit(editNight, "Sleep well")).toBe("added");
  expect(document.querySelector("dialog")).toBeNull();
  expect(await edit(editNight, "Sleep tight")).toBe("updated");
  expect(await siri.getAllCIShortcuts()).toEqual([{ id: "night", phrase: "Sleep tight" }]);
  expect(await edit(() => siri.presentShortcut(hall), "Who is there")).toBe("added");
  expect(await siri.getAllNSUAShortcuts()).toEqual([
    { id: "hall", phrase: "Who is there", activityType: "app.activity3" },
  ]);
  expect(await edit(editNight, "")).toBe("deleted");
  expect(await siri.hasVoiceShortcut("night")).toBe(false);

  const cancelled = siri.presentShortcut(hall);
  await press("Cancel");
  expect((await cancelled).status).toBe("cancelled");
  expect(await siri.getAllNSUAShortcuts()).toHaveLength(1);
});

it("takes a phrase for one thing only, and no activity that the app hasn't declared", async () => {
  await edit(() => siri.editVoiceShortcut(night), "Sleep well");
  const edited = siri.presentShortcut(hall);
  await vi.waitUntil(() => home.siriShortcuts.read("phone").sheet);
  expect(() => home.siriShortcuts.act({ closeSheet: { phrase: "sleep WELL" } }, "phone")).toThrow();
  home.siriShortcuts.act({ closeSheet: {} }, "phone");
  expect((await edited).status).toBe("cancelled");
  await expect(siri.presentShortcut({ ...hall, activityType: "app.activity-1" })).rejects.toThrow();
});

it("asks its user once whether the app may be there, and says so when the phrases can't be read", async () => {
  expect(await siri.siriAuthorizationStatus()).toBe(siri.INSiriAuthorizationStatusMap.authorized);
  home.siriShortcuts.act({ permission: "" }, "phone");
  const asked = siri.isSiriAuthorised();
  await press("Don't allow");
  expect(await asked).toBe(false);
  expect(await siri.isSiriAuthorised()).toBe(false);
  expect(await siri.siriAuthorizationStatus()).toBe(siri.INSiriAuthorizationStatusMap.denied);

  home.setFaults([{ on: "phone", match: "getAllNSUAShortcuts", refuse: true }]);
  await expect(siri.getAllNSUAShortcuts()).rejects.toThrow("Failed to get voice shortcuts");
});

it.each([
  ["android", 34],
  ["ios", 11],
] as const)("is missing on %s %s", async (system, version) => {
  as(system, version);
  expect(await siri.isSiriAuthorised()).toBe(false);
  await expect(siri.donateNSUA(hall)).rejects.toThrow("donateNSUA");
});
