import type { EffectMiddleware } from "redux-saga";
import { call, effectTypes } from "redux-saga/effects";
import { getContext, put, select, setContext } from "typed-redux-saga";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { realNow } from "@/phone/clock";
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
  /** The next attempt at the same has the same. */
  key: string;
  /** The devices, homes or people that it is about. */
  ids: readonly string[];
  /** Where it was begun. */
  page: string;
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
  last !== undefined && !(BY_WORKFLOW in wish) && last.key === keyOf(wish);

export const beginAttempt = (wish: Wish): Attempt => ({
  key: keyOf(wish),
  ids: idsIn(wish.payload),
  page: corvelNavigate.currentPage,
});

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
export function endOf({ key, ids, page }: Attempt, news: News, state: RootState): News {
  const isLeft = page !== corvelNavigate.currentPage;
  const name = isLeft && isFailure(news) && ids.map((id) => findName(state, id)).find(Boolean);
  const told = name ? withName(news, name) : news;
  return { ...told, payload: { ...told.payload, attempt: { key, endedAt: realNow() } } } as News;
}

const ATTEMPT = "attempt";

/** What the workflow tells from now on is the end of this attempt. */
export const follow = (wish: Wish) => setContext({ [ATTEMPT]: beginAttempt(wish) });

function* tell(news: News) {
  const attempt = yield* getContext<Attempt | undefined>(ATTEMPT);
  const state = yield* select((all: RootState) => all);
  yield* put(endOf(attempt ?? { key: "", ids: [], page: corvelNavigate.currentPage }, news, state));
}

/** Has all workflows tell by which attempt they were begun. */
export const noteAttempts: EffectMiddleware = (next) => (effect) => {
  const news = effect?.type === effectTypes.PUT && effect.payload.action;
  const isUnmarked = (requestAlert.match(news) || requestToast.match(news)) && !("attempt" in news.payload);
  next(isUnmarked ? call(tell, news) : effect);
};
