import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { Secret } from "@/log/secret";
import { appState } from "@/phone/app-state";
import { isNetworkOnline } from "@/phone/network";
import { changeHeld, inOrder, readHeld, removeHeld, sendAgain, sendOnce } from "./held";
import { APIError, type RequestResult, UnansweredError } from "./request";
import { connectSession, type SessionAccess } from "./session-access";
import { reasonsToRead } from "./until-known";

let user: string;
const signIn = (name: string) => {
  user = name;
};

beforeEach(() => {
  signIn("ann");
  connectSession({ getTokens: () => ({ refreshToken: new Secret(user) }) } as SessionAccess);
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  isNetworkOnline.set(true);
});

/** For a service that says nothing. A change that stayed open would keep the sign-outs of other test files waiting. */
let sayNothing: () => Promise<never>;
let endTest: () => void;
beforeEach(() => {
  const end = new Promise<never>((_, reject) => {
    endTest = () => reject(new Error("The test has ended"));
  });
  end.catch(() => undefined);
  sayNothing = () => end;
});
afterEach(() => endTest());

const fail = (code?: number): RequestResult<never> => [null, new APIError({ code }, `Error ${code}`)];
interface Alerts {
  email: boolean;
  sms: boolean;
}

/** A service that takes alerts, and answers as given. What comes to it twice is refused. */
function openService(answers: { isTaken: boolean; code?: number }[], reads: (number | undefined)[] = []) {
  const service = { held: { email: true, sms: false } as Alerts, writes: 0 };
  const place = {
    name: "alerts",
    known: { email: false, sms: false },
    async read(): Promise<RequestResult<Alerts>> {
      const code = reads.shift();
      return code ? fail(code) : [service.held, null];
    },
    async write(wanted: Alerts): Promise<RequestResult<unknown>> {
      const { isTaken, code } = answers[service.writes] ?? { isTaken: true, code: 200 };
      service.writes += 1;
      if (isTaken) service.held = wanted;
      return code === 200 ? [{}, null] : fail(code);
    },
  };
  return { service, place };
}

const sms = (held: Alerts) => ({ ...held, sms: true });
const [OLD, NEW] = [
  { email: true, sms: false },
  { email: true, sms: true },
];

it.each([
  { what: "taken", answers: [], held: NEW, writes: 1 },
  { what: "taken, and its answer gets lost", answers: [{ isTaken: true }], held: NEW, writes: 1 },
  { what: "refused, because it came twice", answers: [{ isTaken: true, code: 409 }], held: NEW, writes: 1 },
  { what: "lost on its way", answers: [{ isTaken: false }], held: NEW, writes: 2 },
  { what: "refused", answers: [{ isTaken: false, code: 400 }], held: OLD, writes: 1, error: "Error 400" },
])("tells the truth of a change that is $what", async ({ answers, held, writes, error }) => {
  const { service, place } = openService(answers);
  const [told, reason] = await changeHeld(place, sms);
  expect([told, reason?.message, service.writes]).toEqual([held, error, writes]);
});

it.each([
  { what: "sms", theirs: { email: true, sms: "later" }, held: { email: true, sms: "later" }, isTold: true },
  { what: "email", theirs: { email: false, sms: false }, held: { email: false, sms: true }, isTold: false },
])(
  "leaves the last word to whoever sets $what while a change is lost on its way",
  async ({ theirs, held, isTold }) => {
    const { service, place } = openService([{ isTaken: false }]);
    const write = (wanted: Alerts) => {
      if (service.writes === 0) service.held = theirs as never;
      return place.write(wanted);
    };
    const end = changeHeld({ ...place, write }, sms);
    await vi.advanceTimersByTimeAsync(5000);
    const [told, error] = await end;
    expect([told, service.held, error !== null]).toEqual([held, held, isTold]);
  },
);

it.each([
  { what: "at once", after: 1000, writes: 2 },
  { what: "after a tunnel", after: 20_000, writes: 2 },
  { what: "at once, and says what somebody may do", after: 1000, isRight: true, writes: 1 },
])("sends a change $writes times that gets lost $what", async ({ after, isRight, writes }) => {
  const { service, place } = openService([{ isTaken: false }]);
  const write = async (wanted: Alerts) => {
    const answer = await place.write(wanted);
    if (service.writes === 1) await new Promise((resolve) => setTimeout(resolve, after));
    return answer;
  };
  const [held, error] = await changeHeld({ ...place, write, isRight }, sms);
  expect([held, service.held, service.writes]).toEqual([service.held, writes === 2 ? NEW : OLD, writes]);
  expect(error === null).toBe(writes === 2);
});

it.each([
  { what: "in one request", refused: undefined, writes: 1 },
  { what: "but for what is refused", refused: "2", writes: 5 },
])("makes all that was pressed one after the other on a slow line, $what", async ({ refused, writes }) => {
  const { service, place } = openService([]);
  const read = () => new Promise<void>((resolve) => setTimeout(resolve, 5000)).then(place.read);
  const write = (wanted: Alerts) => {
    const isTaken = refused === undefined || !(refused in wanted);
    if (!isTaken) service.writes += 1;
    return isTaken ? place.write(wanted) : Promise.resolve(fail(400));
  };
  const changes = Array.from({ length: 4 }, (_, key) =>
    changeHeld({ ...place, read, write }, (held) => ({ ...held, [key]: true })),
  );
  const errors = (await Promise.all(changes)).map(([, error]) => error?.message);
  expect(errors).toEqual(["0", "1", "2", "3"].map((key) => (key === refused ? "Error 400" : undefined)));
  expect(Object.keys(service.held)).toHaveLength(refused ? 5 : 6);
  expect(service.writes).toBe(writes);
});

it("takes along what was pressed during a request of 20 seconds", async () => {
  const { service, place } = openService([]);
  const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));
  const slow = {
    ...place,
    read: () => wait(20_000).then(place.read),
    write: (wanted: Alerts) => wait(20_000).then(() => place.write(wanted)),
  };
  const changes = [changeHeld(slow, sms)];
  await wait(25_000);
  for (const key of [1, 2, 3]) changes.push(changeHeld(slow, (held) => ({ ...held, [key]: true })));
  expect((await Promise.all(changes)).map(([, error]) => error)).toEqual([null, null, null, null]);
  expect([Object.keys(service.held).length, service.writes]).toEqual([5, 2]);
});

const setTo = (isOn: boolean) => (held: Alerts) => ({ ...held, sms: isOn });

it("sends of all that wait for one value only the last", async () => {
  const { service, place } = openService([]);
  let later: ReturnType<typeof changeHeld>[] = [];
  const write = (wanted: Alerts) => {
    later = [false, true, false].map((isOn) => changeHeld(place, setTo(isOn)));
    return place.write(wanted);
  };
  await changeHeld({ ...place, write }, sms);
  expect((await Promise.all(later)).map(([, error]) => error)).toEqual([null, null, null]);
  expect([service.held.sms, service.writes]).toEqual([false, 2]);
});

it.each([
  { who: "whoever has set the same meanwhile", theirs: "later", writes: 1 },
  { who: "nobody, if only the user's own changes are there", writes: 2 },
])("leaves what has waited for long to $who", async ({ theirs, writes }) => {
  const { service, place } = openService([]);
  let last: ReturnType<typeof changeHeld> | undefined;
  const write = async (wanted: Alerts) => {
    last = changeHeld(place, setTo(false));
    const answer = await place.write(wanted);
    await new Promise((resolve) => setTimeout(resolve, 40_000));
    if (theirs) service.held = { ...service.held, sms: theirs as never };
    return answer;
  };
  await changeHeld({ ...place, write }, sms);
  const error = (await last)?.[1];
  expect([service.held.sms, service.writes]).toEqual([theirs ?? false, writes]);
  expect(Boolean(error)).toBe(theirs !== undefined);
});

it.each([
  { end: "makes", theirs: undefined },
  { end: "leaves to others, if they set it meanwhile,", theirs: "later" },
])("$end what has waited for long, though its page has shown it as made", async ({ theirs }) => {
  const { service, place } = openService([{ isTaken: false }]);
  const silent = async () => {
    await new Promise((resolve) => setTimeout(resolve, 40_000));
    return fail(400);
  };
  const write = (wanted: Alerts) => {
    if (theirs) service.held = { ...OLD, sms: theirs as never };
    return place.write(wanted);
  };
  const changes = [
    changeHeld({ ...place, read: silent }, (held) => ({ ...held, email: false })),
    changeHeld({ ...place, known: NEW, write }, sms),
  ];
  expect((await Promise.all(changes)).map(([, error]) => Boolean(error))).toEqual([true, Boolean(theirs)]);
  expect(service.held.sms).toBe(theirs ?? true);
});

it("sends nothing that was pressed before the phone has slept", async () => {
  const { service, place } = openService([]);
  const fallAsleep = () => void vi.setSystemTime(Date.now() + 3_600_000);
  const read = async () => {
    fallAsleep();
    return place.read();
  };
  const changes = [
    changeHeld({ ...place, read }, sms),
    changeHeld(place, (held) => ({ ...held, email: false })),
  ];
  expect((await Promise.all(changes)).map(([held]) => held)).toEqual([OLD, OLD]);
  expect(service.writes).toBe(0);

  const send = vi.fn(async () => {
    fallAsleep();
    return fail();
  });
  expect([await sendAgain(send), send.mock.calls.length]).toEqual([[null, expect.any(UnansweredError)], 1]);
  const next = vi.fn(async () => fail());
  const first = async (): Promise<RequestResult<unknown>> => {
    fallAsleep();
    return [{}, null];
  };
  expect((await inOrder(first, next))[1]).toBeInstanceOf(Error);
  expect(next).not.toHaveBeenCalled();
});

it("begins the rest of several requests once the app is out of sight", async () => {
  let answer = (_: RequestResult<unknown>) => {};
  const first = vi.fn(() => new Promise<RequestResult<unknown>>((resolve) => (answer = resolve)));
  const next = vi.fn(async (): Promise<RequestResult<unknown>> => [{}, null]);
  const all = inOrder(first, next);
  expect(next).not.toHaveBeenCalled();
  appState.set("background");
  expect(next).toHaveBeenCalled();
  appState.set("active");
  answer([{}, null]);
  await all;
  expect([first.mock.calls.length, next.mock.calls.length]).toEqual([1, 1]);
});

it("refuses a change that would undo itself", async () => {
  const { service, place } = openService([]);
  const tell = vi.spyOn(console, "error").mockReturnValue();
  const [, error] = await changeHeld(place, (held) => ({ ...held, sms: !held.sms }));
  expect([error?.message, service.writes]).toEqual([expect.stringContaining("what is to be"), 0]);
  // Whoever writes such a change sees only that nothing happens.
  expect(tell).toHaveBeenCalledWith(
    expect.any(String),
    place.name,
    expect.objectContaining({ message: error?.message }),
  );
});

it("writes nothing on what can't be read, and nothing that is there", async () => {
  const { service, place } = openService([], [500]);
  expect(await changeHeld(place, sms)).toEqual([null, expect.any(APIError)]);
  await changeHeld(place, (held) => ({ ...held, email: true }));
  expect(service.writes).toBe(0);
});

it.each([
  { code: 409, look: 500 },
  { code: undefined, look: 429 },
])("says that nobody knows where it can't look either: %j", async ({ code, look }) => {
  const { place } = openService([{ isTaken: true, code }], [undefined, look, look, look]);
  const before = reasonsToRead.get();
  expect(await changeHeld({ ...place, isRight: true }, sms)).toEqual([OLD, expect.any(UnansweredError)]);
  expect(reasonsToRead.get()).toBe(before + 1);
});

it.each([
  { look: 1, told: [NEW, null] },
  { look: 2, told: [OLD, expect.any(UnansweredError)] },
])(
  "calls no change failed that was taken, when the network goes during look $look at it",
  async ({ look, told }) => {
    const { service, place } = openService([{ isTaken: true }, { isTaken: false }]);
    let reads = 0;
    const read = async (): Promise<RequestResult<Alerts>> => {
      reads += 1;
      if (reads === 1) return place.read();
      if (reads === 1 + look) {
        isNetworkOnline.set(false);
        setTimeout(() => isNetworkOnline.set(true), 5000);
      }
      return reads > 1 + look && isNetworkOnline.get() ? place.read() : fail();
    };
    expect([await changeHeld({ ...place, read }, sms), service.writes]).toEqual([told, 1]);
  },
);

it("reads a place with what is on its way, and never as it was before a change", async () => {
  const { service, place } = openService([]);
  let answer = () => {};
  const read = vi.fn(async (): Promise<RequestResult<Alerts>> => {
    const { held } = service;
    await new Promise<void>((resolve) => {
      answer = resolve;
    });
    return [held, null];
  });
  const seen = readHeld({ ...place, read });
  await changeHeld(place, sms);
  answer();
  await vi.waitUntil(() => read.mock.calls.length === 2);
  answer();
  expect(await seen).toEqual([NEW, null]);

  const slow = { ...place, name: "slow" };
  void changeHeld({ ...slow, read: sayNothing }, (held) => ({
    ...held,
    email: false,
  }));
  expect(await readHeld(slow)).toEqual([{ email: false, sms: true }, null]);
});

it("shows what it has read at last, however much is changed meanwhile", async () => {
  const read = vi.fn(async (): Promise<RequestResult<Alerts>> => {
    await new Promise((resolve) => setTimeout(resolve, 4000));
    await sendAgain(async () => [{}, null]);
    return [OLD, null];
  });
  const seen = readHeld({ read });
  await vi.advanceTimersByTimeAsync(40_000);
  expect(await seen).toEqual([OLD, null]);
  expect(read.mock.calls.length).toBeGreaterThan(1);
});

it("keeps a change that can't be made out of the way of all others", async () => {
  const { service, place } = openService([]);
  const stuck = { ...place, name: "stuck", read: sayNothing };
  void changeHeld(stuck, () => {
    throw new Error("Nothing to change");
  });
  void changeHeld({ ...stuck, name: "other" }, sms);
  expect(await readHeld({ ...place, name: "stuck" })).toEqual([OLD, null]);
  window.dispatchEvent(new Event("pagehide"));
  expect([service.held, service.writes]).toEqual([{ email: false, sms: true }, 1]);
});

it("makes no change for whoever signs in after the user who has asked for it", async () => {
  vi.setTimerTickMode("manual");
  const { service, place } = openService([{ isTaken: false }]);
  const [lost, waiting] = [changeHeld(place, sms), changeHeld(place, (held) => ({ ...held, email: false }))];
  await vi.advanceTimersByTimeAsync(0);
  expect(service.writes).toBe(1);
  signIn("ben");
  expect(await readHeld(place)).toEqual([OLD, null]);
  window.dispatchEvent(new Event("pagehide"));
  window.dispatchEvent(new Event("pageshow"));
  vi.setTimerTickMode("nextTimerAsync");
  expect([(await lost)[1], (await waiting)[1]]).toEqual([expect.any(Error), expect.any(Error)]);
  expect([service.held, service.writes]).toEqual([OLD, 1]);
  expect(await changeHeld(place, sms)).toEqual([NEW, null]);
});

it.each([
  { answer: "a lost answer", code: undefined, looks: 5 },
  { answer: "an error of the service", code: 500, looks: 3 },
])("looks $looks times for what is to be created after $answer", async ({ code, looks }) => {
  const find = vi.fn(async () => undefined);
  void sendOnce(async () => fail(code), find, { isCreation: true });
  await vi.advanceTimersByTimeAsync(20_000);
  expect(find).toHaveBeenCalledTimes(looks);
});

it("has pages read again that show a change as made, if nobody knows what there is in its place", async () => {
  const { place } = openService([], [undefined, 500]);
  const before = reasonsToRead.get();
  const change = changeHeld(place, sms);
  expect(await readHeld(place)).toEqual([NEW, null]);
  expect(await change).toEqual([null, expect.any(APIError)]);
  expect(reasonsToRead.get()).toBe(before + 1);
});

it.each([
  { what: "a change", busy: 4, error: undefined },
  { what: "a change at a service that stays busy", busy: 99, error: "Error 429" },
  { what: "what somebody may do", busy: 4, isRight: true, error: undefined },
])(
  "sends $what until a busy service takes it, as long as that is expected",
  async ({ busy, isRight, error }) => {
    const answers = Array.from({ length: busy }, () => ({ isTaken: false, code: 429 }));
    const { service, place } = openService(answers);
    const pressedAt = Date.now();
    const [held, reason] = await changeHeld({ ...place, isRight }, sms);
    expect([held, reason?.message]).toEqual([error ? OLD : NEW, error]);
    expect(Date.now() - pressedAt).toBeLessThan(40_000);
    expect(service.writes).toBeLessThan(9);
  },
);

it("makes a change of several requests at a service that turns away every other one", async () => {
  let asked = 0;
  const send = async (): Promise<RequestResult<unknown>> => {
    asked += 1;
    return asked % 2 === 1 ? fail(429) : [{}, null];
  };
  const place = { name: "steps", known: 0, read: async (): Promise<RequestResult<number>> => [0, null] };
  const write = () => inOrder(send, send);
  expect([await changeHeld({ ...place, write }, () => 1), asked]).toEqual([[1, null], 4]);
});

it("asks a service that stays busy for a while only, though the user still waits", async () => {
  const answers = Array.from({ length: 9 }, () => 429);
  expect((await inOrder(async () => fail(answers.pop())))[1]?.message).toBe("Error 429");
});

it("creates something once a busy service takes it, and tells at once that somebody has asked too often", async () => {
  const answers = [429, 429, 200, 429];
  const send = async (): Promise<RequestResult<unknown>> => {
    const code = answers.shift();
    return code === 200 ? [{}, null] : fail(code);
  };
  const find = vi.fn(async () => undefined);
  expect(await sendOnce(send, find)).toEqual([{}, null]);
  expect((await sendOnce(send, find, { isRationed: true }))[1]?.message).toBe("Error 429");
  expect(answers).toEqual([]);
});

it("makes nothing twice", async () => {
  const send = vi.fn(async () => fail());
  const [, error] = await sendOnce(send, async () => undefined);
  expect([error?.message, send.mock.calls.length]).toEqual(["Error undefined", 1]);
  expect(await sendOnce(send, async () => "there")).toEqual(["there", null]);
});

it("makes changes of one place in order, and what is left of them when the page ends", async () => {
  const { service, place } = openService([]);
  const changes = [
    changeHeld(place, sms),
    changeHeld(place, (held) => ({ ...held, email: false })),
    changeHeld(place, (held) => ({ ...held, sms: false })),
  ];
  await Promise.all(changes);
  expect([service.held, service.writes]).toEqual([{ email: false, sms: false }, 1]);

  const read = vi.fn(sayNothing);
  void changeHeld({ ...place, name: "other", read }, sms);
  void changeHeld({ ...place, name: "other", read }, (held) => ({ ...held, email: true }));
  window.dispatchEvent(new Event("pagehide"));
  expect([service.held, service.writes]).toEqual([{ email: true, sms: true }, 2]);
  // Other parts of the page hear of its end later.
  void changeHeld({ ...place, name: "late", read }, sms);
  expect(service.writes).toBe(3);
  await vi.advanceTimersByTimeAsync(1);
});

it.each([
  { read: "slow", answerOf: (held: Alerts): RequestResult<Alerts> => [held, null] },
  { read: "cut off", answerOf: () => fail() },
])("sends what waits as the app leaves sight, and finds it made after a $read read", async ({ answerOf }) => {
  const { service, place } = openService([]);
  let answer = (_: RequestResult<Alerts>) => {};
  const read = vi.fn(() => new Promise<RequestResult<Alerts>>((resolve) => (answer = resolve)));
  const changes = [sms, (held: Alerts) => ({ ...held, email: false })].map((change) =>
    changeHeld({ ...place, read }, change),
  );
  await vi.waitFor(() => expect(read).toHaveBeenCalledOnce());
  appState.set("background");
  await vi.waitFor(() => expect([service.held, service.writes]).toEqual([{ email: false, sms: true }, 1]));
  vi.setSystemTime(Date.now() + 3_600_000);
  appState.set("active");
  read.mockImplementation(place.read);
  answer(answerOf(service.held));
  expect((await Promise.all(changes)).map(([, error]) => error)).toEqual([null, null]);
  expect(service.writes).toBe(1);
});

it("sends as the page ends what a busy service has turned away, also after a glance elsewhere", async () => {
  vi.setTimerTickMode("manual");
  const { service, place } = openService([{ isTaken: false, code: 429 }]);
  const write = (wanted: Alerts) => {
    const answer = place.write(wanted);
    if (service.writes === 1) for (const state of ["background", "active"] as const) appState.set(state);
    return answer;
  };
  const change = changeHeld({ ...place, write }, sms);
  await vi.advanceTimersByTimeAsync(0);
  expect([service.held, service.writes]).toEqual([OLD, 1]);
  window.dispatchEvent(new Event("pagehide"));
  expect([service.held, service.writes]).toEqual([NEW, 2]);
  vi.setTimerTickMode("nextTimerAsync");
  expect(await change).toEqual([NEW, null]);
});

it("lets the requests of a change wait for each other, but not when the page ends", async () => {
  const sent: string[] = [];
  const requests = (name: string, code = 200) =>
    [1, 2].map((step) => async (): Promise<RequestResult<unknown>> => {
      sent.push(`${name}${step}`);
      return code === 200 ? [{}, null] : fail(code);
    });
  expect((await inOrder(...requests("refused", 400)))[1]?.message).toBe("Error 400");
  expect(sent.splice(0)).toEqual(["refused1"]);

  const place = { name: "steps", known: 0, read: async (): Promise<RequestResult<number>> => [0, null] };
  const change = (wanted: number) =>
    changeHeld({ ...place, write: (held) => inOrder(...requests(`${held}.`)) }, () => wanted);
  const changes = [change(1)];
  while (sent.length === 0) await Promise.resolve();
  changes.push(change(2));
  window.dispatchEvent(new Event("pagehide"));
  expect(sent).toEqual(["1.1", "1.2", "2.1", "2.2"]);
  await Promise.all(changes);
});

it.each([
  { who: "hadn't seen it", theirs: { email: false, sms: false }, writes: 2 },
  { who: "has only taken it back", theirs: OLD, writes: 1 },
])(
  "makes a change again that is written over by somebody who $who: $writes writes",
  async ({ theirs, writes }) => {
    const { service, place } = openService([]);
    await changeHeld({ ...place, isShared: true }, sms);
    service.held = theirs;
    await vi.advanceTimersByTimeAsync(5000);
    expect([service.held, service.writes]).toEqual([{ ...theirs, sms: writes === 2 }, writes]);
    // Whoever does so again wants something else.
    service.held = theirs;
    await vi.advanceTimersByTimeAsync(5000);
    expect(service.writes).toBe(writes);
  },
);

it("makes no change again that the user is just taking back", async () => {
  const { service, place } = openService([]);
  const shared = { ...place, isShared: true };
  await changeHeld(shared, sms);
  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  const write = async (wanted: Alerts) => {
    const result = await place.write(wanted);
    await isAnswered;
    return result;
  };
  service.held = { email: false, sms: true };
  const removal = changeHeld({ ...shared, write }, (held) => ({ ...held, sms: false }));
  await vi.advanceTimersByTimeAsync(3000);
  answer();
  await removal;
  await vi.advanceTimersByTimeAsync(5000);
  expect([service.held, service.writes]).toEqual([{ email: false, sms: false }, 2]);
});

it.each([
  { what: "removed", answers: [200], requests: 1 },
  { what: "removed by a request that came twice", answers: [404], requests: 1 },
  { what: "removed, and its answer gets lost", answers: [undefined, 404], requests: 2 },
  { what: "refused", answers: [403], requests: 1, error: "Error 403" },
])("tells the truth of something that is $what", async ({ answers, requests, error }) => {
  const remove = vi.fn(async (): Promise<RequestResult<unknown>> => {
    const code = answers[remove.mock.calls.length - 1];
    return code === 200 ? [{}, null] : fail(code);
  });
  const [, reason] = await removeHeld(remove);
  expect([reason?.message, remove.mock.calls.length]).toEqual([error, requests]);
});

it.each([
  { what: "taken by a service that refuses it again", isListed: false, requests: 1 },
  { what: "refused", isListed: true, requests: 1, error: "Error 403" },
])("looks whether something is gone whose removal is $what", async ({ isListed, requests, error }) => {
  const remove = vi.fn(async () => fail(403));
  const [, reason] = await removeHeld(remove, async () => !isListed);
  expect([reason?.message, remove.mock.calls.length]).toEqual([error, requests]);
});

it("asks by sending again whether something was taken that does no harm twice", async () => {
  const answers = [undefined, undefined, 200, undefined, 409, 409, 409];
  const send = async (): Promise<RequestResult<unknown>> => {
    const code = answers.shift();
    return code === 200 ? [{}, null] : fail(code);
  };
  expect(await sendAgain(send)).toEqual([{}, null]);
  expect((await sendAgain(send))[1]?.message).toBe("Error 409");
  // Each answer of a service in trouble is one.
  answers.push(500, undefined, 503, 503);
  expect((await sendAgain(send))[1]).toMatchObject({ code: 503 });
});
