import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { isNetworkOnline } from "@/phone/network";
import { shareText } from "@/phone/share";
import { dismissAlert, dismissAllAlerts } from "@/state/alerts/actions";
import { getAlertItems, getToasts } from "@/state/alerts/selectors";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { closePinLockModal, openPinLockModal } from "@/state/pin/actions";
import * as actions from "@/state/security/people-actions";
import {
  getExistingPINs,
  getFailedReads,
  getIsUnderWay,
  getPINError,
  getSecurityPeople,
} from "@/state/security/people-selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { PersistenceManager, StorageInstanceId } from "@/storage/persistence-manager";
import arrivalHomeSagas from "./home-watcher";
import { type Arrival, arrivals } from "./kept-arrival";
import { securityPeopleSagas } from "./workflows";

vi.mock("@/phone/share", () => ({ shareText: vi.fn(async () => "shared") }));

const refuse = (status: number) => Response.json({ error: "refused" }, { status });

/** Does as it is asked, but the answer gets lost on its way. */
const LOST = 0;
/** The same, and the browser sends the request once more by itself. */
const REPEATED = 1;

/** The people and PINs that the service holds, and how it answers: with a refusal, or not at all. */
let service: {
  family: string[];
  guests: Record<string, string>;
  invitations: Record<string, string>;
  accepted: string[];
  pins: Record<string, string>;
  refusals: Partial<Record<string, number[]>>;
  requests: string[];
  /** How many people. */
  added: number;
};
let store: TestStore;
let places: string[];

function write(name: string, path: string, { pinText = "", nickname = "", recipient = "" }) {
  const userId = path.split("/").at(-1) ?? "";
  const isTaken = pinText !== "" && Object.values(service.pins).includes(pinText);
  const id = ["new", "newer", "newest"][service.added] ?? "";
  if (name.includes("/pin")) service.pins[path.split("/").at(-2) ?? ""] = pinText;
  else if (name.startsWith("POST") && isTaken) return refuse(409);
  if (path.endsWith("add-external-user")) service.guests[id] = nickname;
  if (path.endsWith("invitation/send")) service.invitations[id] = recipient;
  if (name.startsWith("POST")) {
    if (pinText) service.pins[id] = pinText;
    service.added += 1;
  }
  if (name.startsWith("DELETE")) {
    service.family = service.family.filter((other) => other !== userId);
    for (const people of [service.guests, service.invitations, service.pins]) delete people[userId];
  }
  return Response.json({ token: `token-of-${id}` });
}

function answer(request: string, body: unknown) {
  const [, method = "", path = ""] = /^(\w+) .*?(home\/.*)$/.exec(request) ?? [];
  const name =
    [`${method} ${path}`].map((text) => text.replace(/^(\w+) home\/(home\/home|owner)\//, "$1 "))[0] ?? "";
  if (method !== "GET") service.requests.push(name);
  const status = Object.entries(service.refusals)
    .find(([part]) => name.includes(part))?.[1]
    ?.shift();
  if (status && status >= 400) return refuse(status);
  const ids = [...service.family, ...Object.keys(service.guests)];
  if (path.endsWith("/access")) return Response.json({ users: ids, pins: service.pins });
  if (method === "GET") {
    return Response.json({
      secondaryUsers: ids,
      multiUsers: service.family.map((id) => ({ uuid: id, fname: id })),
      homeUsers: { FAMILY: service.family },
      userNicknames: service.guests,
      invitations: Object.entries(service.invitations).map(([invitationId, recipient]) => ({
        ...{ invitationId, recipient, userType: "FAMILY" },
        accepted: service.accepted.includes(invitationId),
      })),
    });
  }
  const values = (body ?? {}) as Record<string, string>;
  if (status === REPEATED) write(name, path, values);
  const answered = write(name, path, values);
  if (status === LOST) throw new TypeError("Failed to fetch");
  return answered;
}

function openHome(userId = "owner") {
  const opened = createTestStore();
  opened.platform.answer.mockImplementation(async (request, body) => answer(request, body));
  opened.dispatch(receiveNodesSuccess({ userData: { user: { id: userId } } }));
  opened.goTo("home");
  void opened.runWorkflow(startWatcherLists, [securityPeopleSagas, arrivalHomeSagas]);
  return opened;
}

beforeEach(async () => {
  service = {
    family: ["adam"],
    guests: { rosa: "Rosa" },
    invitations: { ines: "Ines" },
    accepted: [],
    pins: { adam: "1111", rosa: "2222" },
    refusals: {},
    requests: [],
    added: 0,
  };
  vi.useFakeTimers();
  // The disk goes by the real time.
  const auth = PersistenceManager.instanceOf(StorageInstanceId.AUTH);
  for (const way of ["flush", "refresh"] as const) vi.spyOn(auth, way).mockResolvedValue();
  for (const id of arrivals.list("owner")) arrivals.of("owner", id).clear();
  store = openHome();
  places = [];
  vi.spyOn(corvelNavigate, "push").mockImplementation(async (id) => void places.push(id));
  vi.spyOn(corvelNavigate, "popTo").mockImplementation(async (id) => void places.push(`back to ${id}`));
  vi.spyOn(corvelNavigate, "isScreenInStack").mockImplementation((id) => places.includes(id));
  store.dispatch(actions.getPeople());
  await vi.advanceTimersByTimeAsync(0);
});
afterEach(() => void vi.useRealTimers());

const texts = () => [
  ...getAlertItems(store.getState()).map(({ text }) => text?.id),
  ...getToasts(store.getState()).map(({ message }) => (typeof message === "string" ? message : message.id)),
];
const names = () =>
  getSecurityPeople(store.getState()).flatMap(({ name, userType, accepted }) =>
    accepted ? `${name} ${userType}` : [],
  );
const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);

/** Follows the link of each alert, or only closes it. */
async function closeAlerts({ isFollowed = false } = {}) {
  for (const { id, cta = [] } of getAlertItems(store.getState())) {
    const close = () => void store.dispatch(dismissAlert(id));
    if (isFollowed) cta[0]?.onPress?.(close);
    else close();
  }
  await pass(0);
}

it("reads who has which PIN", async () => {
  store.dispatch(actions.fetchExistingPINS({ homeId: "home" }));
  await pass(0);
  expect(getExistingPINs(store.getState())).toEqual([
    { name: "adam", pin: "1111", userId: "adam" },
    { name: "Rosa", pin: "2222", userId: "rosa" },
  ]);
});

it.each([
  { who: "whoever has asked for them", isQuiet: false, told: ["feedback.generic.try-again"] },
  { who: "nobody after a read in between", isQuiet: true, told: [] },
])("tells $who that the PINs can't be read", async ({ isQuiet, told }) => {
  service.refusals = { "GET access": Array(9).fill(500) };
  store.dispatch(actions.fetchExistingPINS({ homeId: "home", isQuiet }));
  await pass(60);
  expect([getFailedReads(store.getState(), "pins"), texts()]).toEqual([1, told]);
});

it("shows at once what has become of somebody, however long it takes to read the people again", async () => {
  store.platform.answer.mockImplementation(async (request, body) =>
    request.startsWith("GET") && service.requests.length > 0
      ? new Promise<never>(() => {})
      : answer(request, body),
  );
  store.dispatch(actions.removeUser({ removerUserId: "owner", homeId: "home", userId: "rosa" }));
  await pass(0);
  expect(names()).toEqual(["adam FAMILY"]);
  service.requests = [];
  changeType("adam", "PARTNER");
  await pass(0);
  expect([names(), texts()]).toEqual([["adam PARTNER"], ["security.people.permission-changed"]]);
});

it("adds a guest also when the page is closed right after the press", async () => {
  store.platform.answer.mockImplementation(async (request, body) =>
    request.startsWith("GET") ? new Promise<never>(() => {}) : answer(request, body),
  );
  store.dispatch(actions.addExternalUser({ nickname: "Bea", pinText: "3333" }));
  window.dispatchEvent(new Event("pagehide"));
  await pass(0);
  expect(service.guests).toEqual({ rosa: "Rosa", new: "Bea" });
});

/** After the next answer, the phone is in a tunnel for some seconds. */
function passTunnel() {
  let isFirst = true;
  store.platform.answer.mockImplementation(async (request, body) => {
    if (!isNetworkOnline.get()) throw new TypeError("Failed to fetch");
    const answered = answer(request, body);
    if (isFirst) {
      isNetworkOnline.set(false);
      setTimeout(() => isNetworkOnline.set(true), 12_000);
    }
    isFirst = false;
    return answered;
  });
}

it("adds a guest also when the network goes for some seconds between the requests", async () => {
  passTunnel();
  store.dispatch(actions.addExternalUser({ nickname: "Bea", pinText: "3333" }));
  await pass(20);
  expect([service.guests, texts()]).toEqual([
    { rosa: "Rosa", new: "Bea" },
    ["security.people.keypad.external-user-added"],
  ]);
});

it("has set a PIN once the service lists it, and tells of a change only", async () => {
  const set = (isInitial: boolean) => {
    store.dispatch(actions.setPINForUser({ userId: "adam", pinText: "3333", isInitial }));
    return pass(1);
  };
  await set(true);
  expect(getIsUnderWay(store.getState(), "setPIN")).toBe(false);
  expect(texts()).toEqual([]);
  await set(false);
  expect(texts()).toEqual(["security.people.keypad.pin-changed"]);
});

it.each([
  { status: 409, reason: "TAKEN" },
  { status: 403, reason: "NOT_ALLOWED" },
  { status: 400, reason: "UNEXPECTED" },
  { status: 503, reason: "UNANSWERED" },
])("says why a PIN is refused with $status", async ({ status, reason }) => {
  vi.spyOn(corvelNavigate, "currentScreenId", "get").mockReturnValue("Corvel-security-invite-keypad");
  service.refusals = { "/pin": Array(9).fill(status) };
  store.dispatch(actions.setPINForUser({ userId: "adam", pinText: "2222" }));
  await pass(5);
  expect(getPINError(store.getState())).toBe(reason);
  expect(getIsUnderWay(store.getState(), "setPIN")).toBe(false);
  expect(texts()).toEqual([]);
});

it("says of a PIN that only the phone's network is missing", async () => {
  vi.spyOn(corvelNavigate, "currentScreenId", "get").mockReturnValue("Corvel-security-invite-keypad");
  vi.spyOn(isNetworkOnline, "get").mockReturnValue(false);
  connectSession({ ...session(), isOnline: () => false });
  store.platform.answer.mockRejectedValue(new TypeError("Failed to fetch"));
  store.dispatch(actions.setPINForUser({ userId: "adam", pinText: "2222" }));
  await pass(5);
  expect(getPINError(store.getState())).toBe("OFFLINE");
});

it("knows the PIN of a new guest once it has reached the hub", async () => {
  store.dispatch(actions.addExternalUser({ nickname: "Dan", pinText: "4444" }));
  await vi.waitUntil(() => service.pins.new);
  const { new: onItsWay = "", ...pins } = service.pins;
  service.pins = pins;
  await pass(1);
  expect(texts()).toEqual(["security.people.keypad.external-user-added"]);
  service.pins.new = onItsWay;
  await pass(5);
  expect(getExistingPINs(store.getState())).toContainEqual({ name: "Dan", pin: "4444", userId: "new" });
});

const changeType = (userId: string, userType: "GUEST" | "FAMILY" | "PARTNER") =>
  store.dispatch(actions.changeUserType({ userId, userType, smsCopy: "Hi" }));

it("makes a guest of a member once their old PIN is free", async () => {
  service.refusals = { "add-external-user": [409, 409] };
  changeType("adam", "GUEST");
  await pass(5);
  expect(texts()).toEqual([]);
  await pass(5);
  expect(names()).toEqual(["adam GUEST", "Rosa GUEST"]);
  expect(service.pins.new).toBe("1111");
  expect(texts()).toEqual(["security.people.permission-changed"]);
});

it("invites a guest who becomes a member", async () => {
  changeType("rosa", "FAMILY");
  await pass(1);
  expect(service.requests.at(-1)).toContain("invitation/send");
  expect(vi.mocked(shareText).mock.lastCall?.[0]).toMatch(/^Hi https.*\/invitation\?token=token-of-new$/);
  expect(places).toEqual(["Corvel-security-people"]);
  expect(arrivals.list("owner")).toEqual([]);
});

it("makes a guest of a member also when the network goes for some seconds right after the press", async () => {
  passTunnel();
  changeType("adam", "GUEST");
  await pass(30);
  expect([names(), texts()]).toEqual([["adam GUEST", "Rosa GUEST"], ["security.people.permission-changed"]]);
});

it("waits until the PIN of a new guest is listed, and tells a member without one that they need it", async () => {
  service.pins = {};
  changeType("rosa", "FAMILY");
  await pass(3);
  expect([service.requests, texts()]).toEqual([[], []]);
  service.pins = { rosa: "2222" };
  await pass(3);
  expect(service.requests.at(-1)).toContain("invitation/send");
  expect(texts()).not.toContain("security.people.no-pin-found");
  changeType("adam", "GUEST");
  await pass(1);
  expect(texts()).toContain("security.people.no-pin-found");
});

it("lets nobody choose another picture while one is being removed, and tells if it stays", async () => {
  service.refusals = { picture: [403] };
  store.dispatch(actions.deleteHomeUserPicture({ userId: "adam" }));
  const isUnderWay = () => getIsUnderWay(store.getState(), "changeHomePicture");
  expect(isUnderWay()).toBe(true);
  await vi.waitFor(() => expect(isUnderWay()).toBe(false));
  expect(getAlertItems(store.getState())).toHaveLength(1);
});

it("sends nothing more when somebody can't be removed", async () => {
  service.refusals = { "DELETE ": [500] };
  changeType("adam", "GUEST");
  await pass(60);
  expect(service.requests).toHaveLength(1);
  expect(names()).toContain("adam FAMILY");
  expect(texts()).toEqual(["feedback.generic.try-again"]);
  expect(getIsUnderWay(store.getState(), "changeUserType")).toBe(false);
});

it("tells who has lost their access, and leads to the page that gives it back", async () => {
  service.refusals = { "add-external-user": Array(20).fill(409) };
  changeType("adam", "GUEST");
  await pass(60);
  // As a set-up does. Only the user ends this.
  store.dispatch(dismissAllAlerts());
  expect([texts(), places]).toEqual([["security.people.lost-access"], []]);
  expect(getIsUnderWay(store.getState(), "changeUserType")).toBe(false);
  await closeAlerts({ isFollowed: true });
  expect(places).toEqual(["Corvel-security-people", "Corvel-security-invite-keypad"]);

  // The hub has let go of the old PIN by now, or does so soon.
  service.refusals = { "add-external-user": [409, 409] };
  store.dispatch(actions.addExternalUser({ nickname: "adam", pinText: "1111" }));
  await pass(10);
  expect(getPINError(store.getState())).toBeUndefined();
  expect(names()).toContain("adam GUEST");
  expect(texts()).toEqual(["security.people.keypad.external-user-added"]);
  expect(arrivals.list("owner")).toEqual([]);
});

it("tells no longer who has lost their access once another phone has added them", async () => {
  service.refusals = { "add-external-user": Array(20).fill(409) };
  changeType("adam", "GUEST");
  await pass(60);
  expect(texts()).toEqual(["security.people.lost-access"]);
  service.guests.other = "adam";
  store.dispatch(actions.getPeople());
  await pass(0);
  expect([texts(), arrivals.list("owner")]).toEqual([[], []]);
});

it("tells of lost access in each session until the user has closed that, and gives it back to nobody by itself", async () => {
  service.refusals = { DELETE: [LOST] };
  changeType("adam", "GUEST");
  await pass(15);
  store.dispatch(dismissAllAlerts());
  for (const _ of ["the next session", "one more"]) {
    store = openHome();
    await pass(15);
    expect([texts(), service.guests]).toEqual([["security.people.lost-access"], { rosa: "Rosa" }]);
  }
  await closeAlerts();
  expect(arrivals.list("owner")).toEqual([]);
});

it.each([
  { status: 429, told: "feedback.generic.try-again" },
  { status: 403, told: "feedback.generic.not-allowed" },
  { status: 404, told: "feedback.generic.try-again" },
])("calls nobody gone while the service answers $status", async ({ status, told }) => {
  service.refusals = { "GET ": Array(99).fill(status) };
  changeType("adam", "GUEST");
  await pass(60);
  expect([texts(), service.requests]).toEqual([[told], []]);
});

it("says that nobody can tell whether they have gone, and looks again at the next start", async () => {
  service.refusals = { DELETE: [LOST] };
  const isAsked = () => service.requests.length > 0;
  store.platform.answer.mockImplementation(async (request, body) =>
    isAsked() && request.startsWith("GET") ? refuse(403) : answer(request, body),
  );
  changeType("adam", "GUEST");
  await pass(60);
  expect(texts()).toEqual(["feedback.generic.no-answer-from-service"]);
  store = openHome();
  await pass(60);
  expect(texts()).toEqual(["security.people.lost-access"]);
});

it.each([
  { end: 200, people: ["adam GUEST", "Rosa GUEST"], told: "permission-changed" },
  { end: 403, people: ["Rosa GUEST"], told: "lost-access" },
])("tells that a service in trouble takes its time until it answers $end", async ({ end, people, told }) => {
  service.refusals = { "add-external-user": [end] };
  let troubles = 2;
  store.platform.answer.mockImplementation(async (request, body) => {
    const isInTrouble = request.startsWith("GET") && service.requests.length > 0 && troubles-- > 0;
    return isInTrouble ? refuse(503) : answer(request, body);
  });
  changeType("adam", "GUEST");
  await pass(5);
  expect(texts()).toEqual(["security.people.takes-longer"]);
  await pass(30);
  expect([names(), texts()]).toEqual([people, [`security.people.${told}`]]);
});

it("makes a guest of a member also if the service is busy in between", async () => {
  service.refusals = { "add-external-user": [429, 429] };
  changeType("adam", "GUEST");
  await pass(30);
  expect([names(), texts()]).toEqual([["adam GUEST", "Rosa GUEST"], ["security.people.permission-changed"]]);
});

it("changes a role also if the service has too much to do when it is asked for the people and PINs", async () => {
  service.refusals = { "GET ": [429, 200, 429] };
  changeType("adam", "GUEST");
  await pass(30);
  expect([names(), texts()]).toEqual([["adam GUEST", "Rosa GUEST"], ["security.people.permission-changed"]]);
});

it("tells a member who may not know the PINs of others that they can't change roles", async () => {
  store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Home", type: "FAMILY" }] } }));
  service.pins = {};
  changeType("rosa", "FAMILY");
  await pass(1);
  expect([texts(), service.requests]).toEqual([["feedback.generic.not-allowed"], []]);
});

it.each([
  { now: "nobody has acted since", told: ["permission-changed"], people: ["adam GUEST", "Rosa GUEST"] },
  { now: "their PIN was given away", pins: { rosa: "1111" }, told: ["lost-access"], people: ["Rosa GUEST"] },
  {
    now: "another phone has added them",
    guests: { new: "adam" },
    told: [],
    people: ["adam GUEST", "Rosa GUEST"],
  },
  {
    now: "they were never taken out",
    step: undefined,
    family: ["adam"],
    pins: { adam: "1111", rosa: "2222" },
    told: ["permission-changed"],
    people: ["adam GUEST", "Rosa GUEST"],
  },
  {
    now: "they can't be taken out",
    step: undefined,
    family: ["adam"],
    pins: { adam: "1111", rosa: "2222" },
    refusals: { DELETE: [403] },
    told: ["role-kept"],
    people: ["adam FAMILY", "Rosa GUEST"],
  },
  // Somebody else may have taken them out since, for good.
  { now: "they had been added already", step: "adding", told: ["lost-access"], people: ["Rosa GUEST"] },
  { now: "their removal had no answer yet", step: "removing", told: ["lost-access"], people: ["Rosa GUEST"] },
  { now: "that was minutes ago", minutes: 3, told: ["lost-access"], people: ["Rosa GUEST"] },
  {
    now: "that was minutes ago, and the service is busy",
    minutes: 3,
    guests: { new: "adam" },
    refusals: { "GET ": [429, 429] },
    told: [],
    people: ["adam GUEST", "Rosa GUEST"],
  },
  {
    now: "that was minutes ago, and they were never taken out",
    minutes: 3,
    step: undefined,
    family: ["adam"],
    told: ["role-kept"],
    people: ["adam FAMILY", "Rosa GUEST"],
  },
])("goes on with a change of role that the last run has begun, if $now", async (row) => {
  const { now: _, told, people, guests = {}, minutes = 0, step, ...held } = { step: "removed", ...row };
  Object.assign(service, { family: [], pins: { rosa: "2222" }, ...held });
  Object.assign(service.guests, guests);
  const wish = {
    homeId: "home",
    begunAt: 0,
    name: "adam",
    userType: "GUEST",
    smsCopy: "Hi",
    known: ["adam", "rosa"],
  } as const;
  const kept = arrivals.of("owner", "adam");
  const keep = () =>
    kept.set({
      ...{ ...wish, known: [...wish.known], userId: "adam" },
      ...(step && { pinText: "1111", step: step as Arrival["step"] }),
      begunAt: Date.now() - minutes * 60_000,
    });
  keep();

  const ofOther = openHome("other-user");
  await pass(60);
  expect([service.requests, getAlertItems(ofOther.getState())]).toEqual([[], []]);

  keep();
  store = openHome();
  await pass(60);
  store.dispatch(actions.getPeople());
  await pass(1);
  expect(texts()).toEqual(told.map((id) => `security.people.${id}`));
  expect(names()).toEqual(people);
  await closeAlerts();
  expect(kept.get()).toBeUndefined();
});

it.each([403, 404])(
  "says nothing of a home that refuses to be read with %s, and looks again",
  async (status) => {
    const known = ["adam", "rosa"];
    const wish = { homeId: "home", name: "adam", userType: "GUEST", smsCopy: "Hi" } as const;
    const kept = arrivals.of("owner", "adam");
    kept.set({ ...wish, begunAt: 0, known, userId: "adam", step: "removed", pinText: "1111" });
    service.refusals = { "GET ": Array(9).fill(status) };
    store = openHome();
    await pass(60);
    expect([texts(), kept.get()?.name]).toEqual([[], "adam"]);
    Object.assign(service, { family: [], refusals: {} });
    store = openHome();
    await pass(60);
    expect(texts()).toEqual(["security.people.lost-access"]);
  },
);

it("tells what the last run has left undone only behind the lock, and keeps it until then", async () => {
  service.family = [];
  const known = ["adam", "rosa"];
  const wish = { homeId: "home", begunAt: 0, name: "adam", userType: "GUEST", smsCopy: "Hi", known } as const;
  const kept = arrivals.of("owner", "adam");
  kept.set({ ...wish, known, userId: "adam", step: "removed", pinText: "1111" });
  store = openHome();
  store.dispatch(openPinLockModal());
  await pass(60);
  expect([texts(), kept.get()?.name]).toEqual([[], "adam"]);
  store.dispatch(closePinLockModal());
  await pass(1);
  expect(texts()).toEqual(["security.people.lost-access"]);
});

it.each(["DELETE", "add-external-user"])(
  "lets nobody in again whom another phone has taken out, if this one was closed before %s was answered",
  async (silent) => {
    store.platform.answer.mockImplementation(async (request, body) => {
      const answered = answer(request, body);
      return request.includes(silent) ? new Promise<never>(() => {}) : answered;
    });
    changeType("adam", "GUEST");
    await pass(8);
    Object.assign(service, { family: [], guests: { rosa: "Rosa" }, pins: { rosa: "2222" } });
    store = openHome();
    await pass(60);
    expect([texts(), service.guests]).toEqual([["security.people.lost-access"], { rosa: "Rosa" }]);
  },
);

it.each([
  { now: "nothing was sent", invitations: {}, link: "new" },
  { now: "nobody has seen its link", answers: [409], invitations: { lost: "Noah" }, link: "new" },
  // Another phone may have sent the first one.
  { now: "there is no PIN that says whose one is", pinText: undefined, link: "new", left: { lost: "Noah" } },
  {
    now: "another phone has invited them, with another PIN",
    pin: "5555",
    answers: [503],
    link: "new",
    left: { lost: "Noah" },
  },
  // The service lets go of its PIN some seconds later.
  { now: "another run has just cancelled it", answers: [409], invitations: {}, link: "new" },
  { now: "another phone has added them since", guests: { noah: "Noah" }, told: "other-role" },
  // Another phone may have sent it.
  { now: "that was minutes ago", minutes: 3, invitations: { lost: "Noah" }, told: "invited" },
  { now: "that was minutes ago, and nothing was sent", minutes: 3, told: "not-invited" },
])("shows an invitation that the last run has begun, or tells what is so, if $now", async (row) => {
  const { left = {}, guests = {}, minutes = 0, answers = [], link, told } = row;
  const { pinText, pin, invitations } = { pinText: "4444", pin: "4444", invitations: left, ...row };
  service.refusals = { "invitation/send": answers };
  Object.assign(service.invitations, invitations);
  Object.assign(service.guests, guests);
  // The keypad has it some seconds later.
  if ("lost" in invitations && pinText) setTimeout(() => (service.pins.lost = pin), 4000);
  const known = ["adam", "rosa", "ines"];
  const wish = { homeId: "home", name: "Noah", userType: "FAMILY", smsCopy: "Hi", pinText } as const;
  arrivals.of("owner", "1").set({ ...wish, begunAt: Date.now() - minutes * 60_000, known });
  vi.mocked(shareText).mockClear();
  store = openHome();
  await pass(30);
  const links = link ? [expect.stringContaining(`token=token-of-${link}`)] : [];
  expect(vi.mocked(shareText).mock.calls.map(([text]) => text)).toEqual(links);
  expect(service.invitations).toEqual({
    ines: "Ines",
    ...(link ? { ...left, [link]: "Noah" } : invitations),
  });
  expect(getAlertItems(store.getState()).map(({ text }) => text?.id)).toEqual(
    told ? [`security.people.${told}`] : [],
  );
  await closeAlerts();
  expect(arrivals.list("owner")).toEqual([]);
});

it("leads nobody to the PIN page of another home, and tells there of the lost access", async () => {
  service.refusals = { "add-external-user": Array(20).fill(409) };
  changeType("adam", "GUEST");
  await pass(1);
  const homes = ["home", "other"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  store.dispatch(switchHome({ homeId: "other" }));
  expect(getIsUnderWay(store.getState(), "changeUserType")).toBe(true);
  await pass(60);
  expect([places, texts()]).toEqual([[], ["security.people.lost-access"]]);
  // Roles can change there meanwhile.
  expect(getIsUnderWay(store.getState(), "changeUserType")).toBe(false);
  store.dispatch(actions.getPeople());
  await pass(1);
  changeType("rosa", "GUEST");
  expect(getIsUnderWay(store.getState(), "changeUserType")).toBe(false);
  // Nor later on: there, the page would let them into the wrong home.
  const links = () => getAlertItems(store.getState()).map(({ cta }) => cta?.length);
  for (const [homeId, count] of [
    ["home", 1],
    ["other", 0],
  ] as const) {
    store.dispatch(switchHome({ homeId }));
    await pass(1);
    expect(links()).toEqual([count]);
  }
});

it.each(["GUEST", "PARTNER"] as const)(
  "says that somebody has gone whom another phone has taken out, in place of making them %s",
  async (type) => {
    service.family = service.family.filter((id) => id !== "adam");
    delete service.pins.adam;
    changeType("adam", type);
    await pass(15);
    expect(texts()).toEqual(["security.people.has-gone"]);
    expect(service.requests).toEqual([]);
  },
);

it.each(["GUEST", "PARTNER"] as const)(
  "says what is so when another phone makes a guest of whom this one makes %s",
  async (type) => {
    service.family = [];
    changeType("adam", type);
    await pass(3);
    expect(texts()).toEqual([]);
    service.guests.new = "adam";
    await pass(3);
    expect(texts()).toEqual([`security.people.${type === "GUEST" ? "permission-changed" : "other-role"}`]);
    expect(service.requests).toEqual([]);
  },
);

it("leaves a guest alone who is to become a guest", async () => {
  changeType("rosa", "GUEST");
  await pass(60);
  expect(service.requests).toEqual([]);
});

it("tells of an invitation that couldn't be cancelled", async () => {
  service.refusals = { "/invitation/": [403] };
  const finish = vi.fn();
  store.dispatch(actions.revokeInvite({ ownerId: "owner", inviteId: "ines", finish }));
  await pass(1);
  expect(texts()).toEqual(["security.people.invite-not-cancelled"]);
  expect(finish).toHaveBeenCalledTimes(1);
});

it.each([
  { answers: [LOST], told: ["security.people.keypad.external-user-added"], guests: ["Rosa", "Rosa"] },
  // The browser has sent it a second time by itself.
  { answers: [LOST, 409], told: ["security.people.keypad.external-user-added"], guests: ["Rosa", "Rosa"] },
  { answers: [409], told: ["security.people.keypad.pin-error-already-exists"], guests: ["Rosa"] },
])("adds a guest with the name of another one, once: $answers", async ({ answers, told, guests }) => {
  service.refusals = { "add-external-user": answers };
  store.dispatch(actions.addExternalUser({ nickname: "Rosa", pinText: "4444" }));
  await pass(5);
  expect([texts(), Object.values(service.guests)]).toEqual([told, guests]);
});

it.each([
  { answer: LOST, pinText: "4444", link: "newer", left: {} },
  // Nobody can tell whether it was another phone that has sent the first one.
  { answer: LOST, pinText: undefined, link: "newer", left: { new: "Noah" } },
  { answer: REPEATED, pinText: undefined, link: "newer", left: { new: "Noah" } },
])("makes an invitation anew whose link got lost, and cancels none of another phone: %j", async (row) => {
  const { answer, pinText, link, left } = row;
  service.refusals = { "invitation/send": [answer] };
  store.dispatch(actions.inviteUser({ recipient: "Noah", userType: "FAMILY", pinText, smsCopy: "Hi" }));
  await pass(10);
  expect(vi.mocked(shareText).mock.lastCall?.[0]).toContain(`token=token-of-${link}`);
  expect(service.invitations).toEqual({ ines: "Ines", ...left, [link]: "Noah" });
  expect(service.pins).toEqual({ adam: "1111", rosa: "2222", ...(pinText && { [link]: pinText }) });
});

it.each([
  { what: "the service refuses to take them out a second time", status: 404 },
  { what: "nobody can tell who has taken them out", status: LOST },
])("adds nobody again whom two people take out at once, if $what", async ({ status }) => {
  service.refusals = { DELETE: [status] };
  store.platform.answer.mockImplementation(async (request, body) => {
    if (request.includes("DELETE")) service.family = [];
    return answer(request, body);
  });
  changeType("adam", "GUEST");
  await pass(60);
  expect([names(), texts()]).toEqual([["Rosa GUEST"], ["security.people.lost-access"]]);
});

it("finishes a change of role whose answers get lost once somebody is taken out", async () => {
  service.refusals = { "/access": [200, 503], "add-external-user": [LOST] };
  changeType("adam", "GUEST");
  await pass(90);
  expect(names()).toEqual(["adam GUEST", "Rosa GUEST"]);
  expect(service.pins).toEqual({ rosa: "2222", new: "1111" });
  expect(texts()).toContain("security.people.permission-changed");
});

it("calls no invitation cancelled that somebody has just accepted", async () => {
  service.refusals = { "/invitation/": [409] };
  service.accepted = ["ines"];
  store.dispatch(actions.revokeInvite({ ownerId: "owner", inviteId: "ines", finish: vi.fn() }));
  await pass(1);
  expect(texts()).toEqual(["security.people.invite-accepted"]);
});
