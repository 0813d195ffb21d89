/*
 * Runs the home's request handlers directly, without a server, against a home that is opened anew
 * before each test. One helper picks the account and the handler for a named request, and a
 * refusal comes back to the test as a thrown error. Only setTimeout is faked, so the delay before
 * a PIN counts passes when a test advances it, while the age of an invitation is set through the
 * home itself.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { type HomeRequestName, homeRequests } from "@/api/home-paths";
import { PIN_DELAY } from "./alarm/pins";
import { homeServiceRoutes } from "./home-service";
import { invitationRoutes } from "./invitations";
import { openStillHome, type StillHome } from "./still-home";

let still: StillHome;
beforeEach(() => {
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  still = openStillHome(() => {});
});
afterEach(() => void vi.useRealTimers());

type Body = Record<string, unknown>;
/**
 * Turns the first space of a request's name into the start of its path, so that "GET x" finds the
 * handler "GET /homes/x". The caller's params come last and can replace the home.
 */
function ask(name: HomeRequestName, body: Body = {}, params: Record<string, string> = {}, as = "user-owner") {
  const account = still.home.accounts.find(({ id }) => id === as);
  const answer = homeServiceRoutes(still.home)[homeRequests[name].replace(" ", " /homes/")];
  if (!account || !answer) throw new Error(`Nobody answers ${name}`);
  return answer(account, { params: { homeId: "elm-road", ...params }, headers: {}, body } as never) as Body;
}
const getPins = (as?: string) => ask("getUserAccess", {}, {}, as).pins as Record<string, string>;

it("takes some seconds to let a PIN disarm the alarm, and to free that of somebody who has gone", () => {
  const schedule = { useSchedule: true, disarmSchedule: [{ dayIndex: 1, time: "09:00", duration: 60 }] };
  ask("addExternalUser", { nickname: "Dan", pinText: "2222", schedule });
  expect(Object.values(getPins())).not.toContain("2222");
  vi.advanceTimersByTime(PIN_DELAY);
  // The new person's id is looked up by the PIN. If none has it, the empty id makes the check of
  // the schedules fail.
  const dan = Object.keys(getPins()).find((id) => getPins()[id] === "2222") ?? "";
  const schedules = () => still.valuesOf("elm-road-hub-alarm")["schedules.schedules"];
  expect(schedules()).toMatchObject({ [dan]: schedule });

  ask("removeUser", {}, { userId: dan });
  // Kept as a function because the same invitation is tried twice: the PIN of somebody removed
  // stays taken until the delay has passed.
  const invite = () => ask("inviteUserToHome", { recipient: "Dan", userType: "FAMILY", pinText: "2222" });
  expect(invite).toThrow("CONFLICT");
  vi.advanceTimersByTime(PIN_DELAY);
  expect(invite()).toHaveProperty("token");
  expect(schedules()).not.toHaveProperty(dan);
});

it("tells a family member no PIN but the own, and takes none while the hub is away", () => {
  expect(getPins("user-authenticator")).toEqual({ "user-authenticator": "8642" });
  still.home.change(still.nodeOf("elm-road-hub"), { "physical_device_v1.presence": "ABSENT" });
  expect(() => ask("setPinForUser", { pinText: "9999" }, { userId: "user-owner" })).toThrow("HUB_OFFLINE");
});

it("lets a family member choose whom the alarm tells at night, and not who hears a call for help", () => {
  const circles = [{ circleOrder: 1, users: ["user-guest"], proResponseProviders: [] }];
  const choose = (homeMode: string) => ask("updateCircles", { homeMode, circles }, {}, "user-authenticator");
  choose("ASLEEP");
  expect(() => choose("SOS")).toThrow("FORBIDDEN");
  // Read as the owner. The empty SOS list shows that the refused change left nothing behind.
  expect(ask("fetchCircles")).toMatchObject({ asleep: circles, sos: [] });
});

it("makes a member of who accepts within two days, with role and PIN", () => {
  const accept = (token: unknown) =>
    invitationRoutes(still.home)["POST /invitation"]?.({ body: { token, accountId: "user-new" } } as never);
  const invite = () => ask("inviteUserToHome", { recipient: "Noah", userType: "PARTNER", pinText: "2222" });
  const { token: late } = invite();
  // 49 hours in seconds, one hour more than the two days.
  still.moveTo(49 * 3600);
  expect(() => accept(late)).toThrow();
  expect(ask("getHomeDetails").invitations).toContainEqual(
    expect.objectContaining({ recipient: "Noah", expired: true }),
  );

  const { token } = ask("inviteUserToHome", { recipient: "Noah", userType: "PARTNER", pinText: "3333" });
  accept(token);
  expect(ask("getHomeDetails").homeUsers).toMatchObject({
    PARTNER: expect.arrayContaining(["user-new"]),
  });
  // The timers haven't been advanced since the invitation, so the PIN counts as soon as it is
  // accepted.
  expect(getPins()).toMatchObject({ "user-new": "3333" });
  expect(() => accept(token)).toThrow();
});
