import { beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "./corvel-navigate";
import { processUniversalLink } from "./links";
import { screenIds } from "./screen-ids";

const site = "https://account.example.com/";
const led: string[] = [];

beforeEach(() => {
  led.length = 0;
  vi.spyOn(console, "warn").mockReturnValue();
  vi.spyOn(corvelNavigate, "goToAuth").mockImplementation(async () => void led.push(screenIds.login));
  vi.spyOn(corvelNavigate, "setRoot").mockImplementation(async (id) => void led.push(`new ${id}`));
  vi.spyOn(corvelNavigate, "enqueueRouteChange").mockImplementation(async (id) => void led.push(id));
});

const home = `new ${screenIds.postAuth}`;

it.each([
  ["a screen", `${site}account-details`, [screenIds.accountDetails]],
  ["nothing but the site", site, [home]],
  ["no screen", `${site}nowhere`, [home]],
  ["a person", `${site}security-people-user-profile/user-1`, [screenIds.securityPeopleUserProfile]],
  ["the page about a person, but none in particular", `${site}security-people-user-profile`, [home]],
  ["a second step behind the screen", `${site}account-details/`, [home]],
  ["the way round the lock", `${site}enter-pin`, [home]],
  ["the sign-in screen", `${site}login`, [home]],
  ["another site", "https://example.com/account-details", []],
  ["a site whose name only begins alike", "https://account.example.com.evil.example/account-details", []],
  ["an address that isn't safe", "http://account.example.com/account-details", []],
  ["no address", "account-details", []],
])("follows a link to %s", async (_, address, expected) => {
  await processUniversalLink(address, { site, isSignedIn: true });
  expect(led).toEqual(expected);
});

it("leads to the sign-in screen while nobody is signed in", async () => {
  await processUniversalLink(`${site}account-details`, { site, isSignedIn: false });
  expect(led).toEqual([screenIds.login]);
});
