import { act, renderHook } from "@testing-library/react";
import { useSyncExternalStore } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { changeHeld, readHeld } from "@/api/held";
import { APIError, type RequestResult } from "@/api/request";
import { connectSession, type SessionAccess } from "@/api/session-access";
import { observedValue } from "@/phone/observed-value";
import { useWanted } from "./use-wanted";

interface Channels {
  push: boolean;
  email: boolean;
}

const SLOW = 7000;

beforeEach(() => {
  vi.useFakeTimers();
  connectSession({ getTokens: () => ({}) } as SessionAccess);
});
afterEach(() => void vi.useRealTimers());

/** A page with two switches, and a service that takes seconds for each request. */
function open() {
  let held: Channels = { push: false, email: false };
  const refusals: Error[] = [];
  const later = <T,>(answer: () => RequestResult<T>) =>
    new Promise<RequestResult<T>>((resolve) => setTimeout(() => resolve(answer()), SLOW));
  const write = vi.fn((wanted: Channels) =>
    later((): RequestResult<unknown> => {
      const refusal = refusals.shift();
      if (refusal) return [null, refusal];
      held = wanted;
      return [{}, null];
    }),
  );
  const place = { name: "alerts", read: () => later(() => [held, null]), write, known: undefined };
  const stored = observedValue(held);
  /** As workflows do it. */
  const press = async (wanted: Partial<Channels>) => {
    const [now] = await changeHeld(place, (channels) => ({ ...channels, ...wanted }));
    if (now) stored.set(now);
  };
  const read = async () => {
    const [now] = await readHeld({ read: place.read });
    if (now) stored.set(now);
  };
  /** Answers each different thing that the page has shown. */
  const show = () => {
    const shown: string[] = [];
    const page = renderHook(() => {
      const { push, email } = useWanted(place.name, useSyncExternalStore(stored.subscribe, stored.get));
      const text = [push && "push", email && "email"].filter(Boolean).join("+");
      if (text !== shown.at(-1)) shown.push(text);
    });
    return { shown, leave: page.unmount };
  };
  const wait = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));
  const others = (wanted: Partial<Channels>) => {
    held = { ...held, ...wanted };
  };
  return { refusals, write, press, read, show, wait, others };
}

it("shows each press at once, and nothing older until the last one is answered", async () => {
  const { write, press, read, show, wait, others } = open();
  const { shown } = show();
  void read();
  act(() => void press({ push: true }));
  act(() => void press({ email: true }));
  act(() => void press({ push: false }));
  others({ email: true });
  await wait(60);
  expect(shown).toEqual(["", "push", "push+email", "email"]);
  expect(write.mock.calls.map(([wanted]) => wanted)).toEqual([{ push: false, email: true }]);
  others({ push: true });
  void read();
  await wait(10);
  expect(shown.at(-1)).toBe("push+email");
});

it("shows it also to whoever comes back to the page, and after a refusal what the service holds", async () => {
  const { refusals, press, show, wait } = open();
  // Both are sent together first.
  refusals.push(...Array(2).fill(new APIError({ code: 400 }, "Refused")));
  const first = show();
  act(() => void press({ push: true }));
  act(() => void press({ email: true }));
  first.leave();
  const { shown } = show();
  expect(shown).toEqual(["push+email"]);
  await wait(60);
  expect(shown).toEqual(["push+email", "email"]);
});
