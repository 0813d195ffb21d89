import type { EffectMiddleware } from "redux-saga";
import { call, type Effect, effectTypes, type PutEffect } from "redux-saga/effects";
import { getContext, put, select, setContext } from "typed-redux-saga";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { steadyNow } from "@/phone/clock";
import type { RootState } from "@/state/root-reducer";
import { formatMessage } from "@/texts/format-message";
import { type AlertRequest, alertTypes, requestAlert, requestToast } from "./actions";
import { messages } from "./messages";

/** An action that asks for something. */
export interface Wish {
  type: string;
  payload?: unknown;
}

/** What has been asked for, until it is known how it ends. */
export interface Attempt {
  /** The next attempt at the same has one of these. */
  keys: string[];
  /** The devices, homes or people that it is about. */
  ids: readonly string[];
  /** Where it was begun, if that page shows what it is about. */
  page?: string;
  /** Of a change of the home: whether that holds by now what was wanted. */
  getIsMade?: (state: RootState) => boolean;
}

/** What else an action holds says what is wanted of these. */
function idsIn(payload: unknown): string[] {
  if (typeof payload === "string") return [payload];
  const ids = Object.entries(payload ?? {}).filter(([name]) => /ids?$/i.test(name));
  return ids.flatMap(([, value]) => value).filter((value) => typeof value === "string");
}

const keyOf = ({ type, payload }: Wish) => [type, ...idsIn(payload)].join(" ");

/** So the library marks what a workflow dispatches, such as to read something again each minute. */
const BY_WORKFLOW = "@@redux-saga/SAGA_ACTION";

/** Whether it is the user who asks for that again. */
export const isNextAttempt = (wish: Wish, last: AlertRequest["attempt"]) =>
  last !== undefined && !(BY_WORKFLOW in wish) && last.keys.includes(keyOf(wish));

/** Of attempts and of what workflows dispatch: what the user has asked of a thing, and has led to them. */
const causes = new WeakMap<object, Attempt>();

/** The pages from which those wishes come that reach their workflow only later. */
const pages = new WeakMap<Wish, string>();

/** Marks what is asked for a moment after the press, or as the page is left. */
export function pressedBefore<Asked extends Wish>(wish: Asked): Asked {
  pages.set(wish, corvelNavigate.pressedPage);
  return wish;
}

/** A copy for workflows whose code is still on its way. */
export function keepWish<Asked extends Wish>(wish: Asked): Asked {
  const copy = { ...wish };
  pages.set(copy, pages.get(wish) ?? corvelNavigate.currentPage);
  const cause = causes.get(wish);
  if (cause) causes.set(copy, cause);
  return copy;
}

export function beginAttempt(wish: Wish): Attempt {
  const [key, ids, cause] = [keyOf(wish), idsIn(wish.payload), causes.get(wish)];
  const attempt = cause
    ? { ...cause, keys: [...cause.keys, key] }
    : { keys: [key], ids, page: pages.get(wish) ?? corvelNavigate.currentPage };
  if (cause) causes.set(attempt, cause);
  else if (ids.length > 0 && !(BY_WORKFLOW in wish)) causes.set(attempt, attempt);
  return attempt;
}

type FindName = (state: RootState, id: string) => string | undefined;
let findName: FindName = () => undefined;

/** Sets how the things of a home are named. Before there is one, nobody asks. */
export function nameThingsBy(finder: FindName): void {
  findName = finder;
}

type News = ReturnType<typeof requestAlert | typeof requestToast>;

/** Whoever has left the page of an attempt has to hear what has failed. */
function withName(news: News, name: string): News {
  if (requestToast.match(news)) {
    const { message } = news.payload;
    const words = typeof message === "string" ? message : formatMessage(message);
    return { ...news, payload: { ...news.payload, message: `${name}: ${words}` } };
  }
  const { id, contentId, isGeneric, title = { ...messages.about, values: { name } } } = news.payload;
  // The same words about two things are two alerts. One with a fixed id has to be found by it.
  const own = isGeneric && { id: `${id}_${name}`, contentId: `${contentId}_${name}` };
  return { ...news, payload: { ...news.payload, ...own, title } };
}

const BAD_NEWS: readonly string[] = [alertTypes.ERROR, alertTypes.WARNING];
const isFailure = (news: News) =>
  requestToast.match(news) ? !news.payload.isHappy : BAD_NEWS.includes(news.payload.type);

/** What is told, as the end of an attempt. */
export function endOf({ keys, ids, page, getIsMade }: Attempt, news: News, state: RootState): News {
  const isLeft = page !== corvelNavigate.currentPage;
  const name = isLeft && isFailure(news) && ids.map((id) => findName(state, id)).find(Boolean);
  const told = name ? withName(news, name) : news;
  const attempt = { keys, endedAt: steadyNow(), getIsMade };
  return { ...told, payload: { ...told.payload, attempt } } as News;
}

const ATTEMPT = "attempt";

/** What the workflow tells from now on is the end of this attempt. */
export const follow = (wish: Wish) => setContext({ [ATTEMPT]: beginAttempt(wish) });
/** What the workflow tells from now on, nobody has asked for. */
export const followNothing = () => setContext({ [ATTEMPT]: undefined });

const getAttempt = () => getContext<Attempt | undefined>(ATTEMPT);

function* tell(news: News) {
  const attempt = yield* getAttempt();
  const state = yield* select((all: RootState) => all);
  yield* put(endOf(attempt ?? { keys: [], ids: [], page: corvelNavigate.currentPage }, news, state));
}

const passedOn = new WeakSet<Effect>();

function* passOn(effect: PutEffect) {
  const attempt = yield* getAttempt();
  const cause = attempt && causes.get(attempt);
  if (cause) causes.set(effect.payload.action, cause);
  passedOn.add(effect);
  return (yield effect) as unknown;
}

/** Has all workflows tell by which attempt they were begun. */
export const noteAttempts: EffectMiddleware = (next) => (effect) => {
  const isWish = effect?.type === effectTypes.PUT && !effect.payload.channel && !passedOn.has(effect);
  if (!isWish) {
    next(effect);
    return;
  }
  const news = effect.payload.action;
  const isNews = requestAlert.match(news) || requestToast.match(news);
  if (!isNews) next(call(passOn, effect));
  else next("attempt" in news.payload ? effect : call(tell, news));
};
