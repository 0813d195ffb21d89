import { type Change, isHeld, nameOf, wholeOf } from "./changes";
import type { History } from "./history";

/** What a change has come to. */
export interface Entry {
  change: Change;
  phone: number;
  begunAt: number;
  endedAt?: number;
  /** Not while it waits for others of its page, and never where the page shows already what was wanted. */
  isPressed?: boolean;
  /** Nothing when the page was loaded anew before the end. */
  isTaken?: boolean;
}

/** What a phone has told its user. */
export interface News {
  phone: number;
  text: string;
  at: number;
}

interface Period {
  /** Without one it concerns both phones. */
  phone?: number;
  from: number;
  to: number;
}

/** What happens in a trial. */
export interface Events {
  entries: Entry[];
  news: News[];
  /** When a phone has opened pages. Whoever can't read one is told. */
  readings: Period[];
  /** When something stood in the way of requests. */
  faults: Period[];
  /** What phones have sent to create something, each time that a run of the app has done so. */
  creations: string[];
  /** Links of invitations that let nobody in when they were shown. */
  deadLinks: string[];
}

/** A device reports a moment after it has accepted a change. On a busy machine, that takes longer. */
const REPORT_TIME = 5000;
/** As long as lies between the end of a change and what is told of it, on a busy machine. */
const TELLING_TIME = 2000;
/** As long as a fault may have its effects, such as a connection of which nobody has noticed yet that it is dead. */
const AFTERMATH = 15_000;

/** What a user hears of a change that has failed. */
const FAILURE = /Sorry, (something|we failed|your changes)|(wasn't|weren't|couldn't|could not)\b/i;
/** What a user hears when nobody can tell. */
const UNKNOWN = /It may still make this change/;

/** What a user hears who presses something without a network. */
const OFFLINE = "You have no internet connection";

/** What a user hears of a change of somebody's role that the app's end has cut off. */
const INTERRUPTED = /\binterrupted\b/;

export const describe = (entry: Entry, entries: readonly Entry[], reason: string) =>
  `${entries.indexOf(entry)}: ${nameOf(entry.change)} to ${entry.change.value} on phone ${entry.phone} was ${reason}`;

const isOfPhone =
  ({ phone, endedAt = 0 }: Entry) =>
  (news: News) =>
    news.phone === phone && Math.abs(endedAt - news.at) < TELLING_TIME;

/** What else may set the value of each kind. */
const ALSO_BY: Partial<Record<Change["kind"], Change["kind"]>> = {
  power: "brightness",
  target: "day",
  camera: "alarm",
};

const isSameOrAlsoBy = (change: Change, wanted: Change) =>
  nameOf(change) === nameOf(wanted) ||
  (change.kind === ALSO_BY[wanted.kind] && (change.id === wanted.id || wanted.kind === "camera"));

/** Whoever is only invited leaves for a moment when they are to get another role. */
const leavesFor = (change: Change, wanted: Change) => change.kind === "person" && wanted.value === "nobody";

const canSet = (change: Change, wanted: Change) =>
  isSameOrAlsoBy(change, wanted) &&
  (nameOf(change) !== nameOf(wanted) || change.value === wanted.value || leavesFor(change, wanted));

const isDuring = (phone: number, from: number, to: number) => (period: Period) =>
  (period.phone ?? phone) === phone && period.from <= to && from <= period.to;

/** What is wrong with how a change was told, if anything. */
function judge(entry: Entry, { entries, news, faults }: Events, history: History): string | undefined {
  const { change, begunAt, endedAt = begunAt, isTaken } = entry;
  const times = history.timesOf(change);
  if (isTaken !== false) {
    // Settings wait on the phone until the account can take them, and the next session makes what the last one couldn't.
    const isFinishedLater = !isTaken && ["new automation", "person"].includes(change.kind);
    const isKept = change.kind === "setting" || isFinishedLater;
    const latest = isKept ? Number.POSITIVE_INFINITY : endedAt + REPORT_TIME;
    const wasHeld = times.some(({ from, to }) => from <= latest && to >= begunAt);
    if (wasHeld || !entry.isPressed) return undefined;
    const isToldBefore = ({ phone, text, at }: News) =>
      phone === entry.phone && at >= begunAt && at <= endedAt && text === OFFLINE;
    if (!isTaken && news.some(isToldBefore)) return undefined;
    // The next session goes on with it, and tells if that fails.
    const isInterrupted = ({ phone, text, at }: News) =>
      phone === entry.phone && at >= endedAt && INTERRUPTED.test(text);
    if (change.kind === "person" && !isTaken && news.some(isInterrupted)) return undefined;
    const next = times.find(({ from }) => from > latest);
    if (next) return `not done until ${next.from - endedAt} ms after its end`;
    return isTaken ? "lost without a word" : "lost when the page was loaded anew";
  }
  if (!faults.some(isDuring(entry.phone, begunAt - AFTERMATH, endedAt))) return "refused without a reason";
  // Of several receivers, one may have taken it.
  if (change.kind === "holiday") return undefined;
  // An invitation whose answer got lost is cancelled before the next try.
  const wasCancelled = (end: number) => change.kind === "person" && end < endedAt;
  const taken = times.find(({ from, to }) => from >= begunAt && !wasCancelled(to));
  const isTold = (other: Entry) => news.filter(isOfPhone(other)).some(({ text }) => UNKNOWN.test(text));
  if (!taken || isTold(entry)) return undefined;
  const isOthers = entries.some(
    (other) =>
      other !== entry &&
      (other.isTaken !== false || isTold(other)) &&
      canSet(other.change, change) &&
      other.begunAt <= taken.from &&
      (other.endedAt ?? taken.from) + REPORT_TIME >= taken.from,
  );
  return isOthers ? undefined : "taken, but told as failed";
}

/** Things of which the home holds something else in the end than the last change that it has taken. */
function findOvertaken(entries: readonly Entry[], history: History): string[] {
  return history.all().flatMap(({ change }) => {
    const others = entries.filter(
      (other) => isSameOrAlsoBy(other.change, change) && (other.isPressed || !other.isTaken),
    );
    const last = others.findLast(({ isTaken }) => isTaken);
    const isLast = ({ isTaken, endedAt = Number.POSITIVE_INFINITY }: Entry) =>
      endedAt + (isTaken ? 0 : REPORT_TIME) < (last?.begunAt ?? 0);
    if (!last || nameOf(last.change) !== nameOf(change)) return [];
    if (!others.every((other) => other === last || isLast(other))) return [];
    const held = history.read(change);
    return isHeld(last.change, held)
      ? []
      : [describe(last, entries, `taken last, but the home holds ${held}`)];
  });
}

/** Parts of whole values that went back to what they were, because something else was written. */
function findWiped(entries: readonly Entry[], history: History): string[] {
  return history.all().flatMap(({ change, values }) => {
    // A target follows the week.
    if (!wholeOf(change) || change.kind === "target" || change.kind === "tile") return [];
    // Once only some of the receivers have taken a holiday, the next change brings them together again.
    const hasParted = (at: number) =>
      change.kind === "holiday" &&
      entries.some((entry) => entry.change.kind === "holiday" && !entry.isTaken && entry.begunAt <= at);
    return values.slice(1).flatMap(({ value, at }) => {
      if (hasParted(at)) return [];
      const isWanted = entries.some(
        (entry) =>
          nameOf(entry.change) === nameOf(change) &&
          entry.change.value === value &&
          entry.begunAt <= at &&
          (entry.endedAt ?? at) + REPORT_TIME >= at,
      );
      return isWanted ? [] : [`${nameOf(change)} went back to ${value}`];
    });
  });
}

/** Failures that were told although nothing of the phone's own had failed. */
const findNeedlessNews = ({ entries, news, readings }: Events): string[] =>
  news
    .filter(({ text }) => FAILURE.test(text) || UNKNOWN.test(text))
    .filter((item) => !entries.some((entry) => entry.isTaken === false && isOfPhone(entry)(item)))
    .filter(({ phone, at }) => !readings.some(isDuring(phone, at - TELLING_TIME, at)))
    .map(({ phone, text }) => `Phone ${phone} told without a reason: ${text}`);

/** Nobody knows whether the first one has made something. */
const findRepeated = ({ creations }: Events): string[] =>
  creations.filter((sent, place) => creations.indexOf(sent) < place).map((sent) => `Sent again: ${sent}`);

/** All that was told wrongly, and all that got lost. */
export const findFaults = (events: Events, history: History): string[] => [
  ...events.entries.flatMap((entry) => {
    const reason = judge(entry, events, history);
    return reason ? [describe(entry, events.entries, reason)] : [];
  }),
  ...findOvertaken(events.entries, history),
  ...findWiped(events.entries, history),
  ...findNeedlessNews(events),
  ...findRepeated(events),
  ...events.deadLinks.map((link) => `Nobody can come in by ${link}`),
];
