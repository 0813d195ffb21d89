import { type Change, changesOfDevices, isHeld, NO_HOLIDAY, nameOf, wholeOf } from "./changes";
import type { History } from "./history";

// What is wrong with a trial:
//
// - A change was refused, though it has met no fault. Slowness is none, and a gap in the network is one only for what is
//   pressed meanwhile (`hasMetFault`)
// - What was told of a change isn't true (`judgeSuccess`, `judgeFailure`), or nothing had failed (`findNeedlessNews`)
// - Something doesn't hold what was pressed last (`findOvertaken`), or has lost what nobody has touched (`findWiped`)
// - Something was created twice (`findRepeated`), or an invitation lets nobody in

/** What a change has come to. */
export interface Entry {
  change: Change;
  phone: number;
  begunAt: number;
  /** Later than it was begun if others of its page came first, and never where the page shows already what was wanted. */
  pressedAt?: number;
  endedAt?: number;
  /** Nothing when the page was loaded anew before the end. */
  isTaken?: boolean;
}

/** What a phone has told its user. */
export interface News {
  phone: number;
  text: string;
  at: number;
}

export interface Period {
  /** Without one it concerns both phones. */
  phone?: number;
  /** Without one it concerns all devices. */
  device?: string;
  from: number;
  to: number;
}

/** What happens in a trial. */
export interface Events {
  entries: Entry[];
  news: News[];
  /** When a phone has opened pages. Whoever can't read one is told. */
  readings: Period[];
  /** When a change could fail. */
  faults: Period[];
  /** When a phone had no network. */
  gaps: Period[];
  /** What phones have sent to create something, each time that a run of the app has done so. */
  creations: string[];
  /** Links of invitations that let nobody in when they were shown. */
  deadLinks: string[];
}

/** A device reports a moment after it has accepted a change. On a busy machine, that takes longer. */
const REPORT_TIME = 5000;
/** As long as lies between the end of a change and what is told of it, on a busy machine. */
const TELLING_TIME = 2000;

/** What a user hears of a change that has failed. */
const FAILURE = /Sorry, (something|we failed|your changes)|(wasn't|weren't|couldn't|could not)\b/i;
/** What a user hears when nobody can tell. */
const UNKNOWN = /It may still make this change/;
/** What a user hears of a change that the app's end has cut off, before the next session goes on with it or after it couldn't. */
const INTERRUPTED = /\binterrupted\b|though you have made it/;

export const describe = (entry: Entry, entries: readonly Entry[], reason: string) =>
  `${entries.indexOf(entry)}: ${nameOf(entry.change)} to ${entry.change.value} on phone ${entry.phone} was ${reason}`;

const isOfPhone =
  ({ phone, endedAt = 0 }: Entry) =>
  (news: News) =>
    news.phone === phone && Math.abs(endedAt - news.at) < TELLING_TIME;

const isDuring = (phone: number, from: number, to: number) => (period: Period) =>
  (period.phone ?? phone) === phone && period.from <= to && from <= period.to;

/** Whether something stood in the way of a change, at one of its devices. */
function hasMetFault(entry: Entry, { id }: Change, { faults, gaps }: Events): boolean {
  const { phone, begunAt, endedAt = Number.POSITIVE_INFINITY, pressedAt = endedAt } = entry;
  return (
    faults.some((fault) => (fault.device ?? id) === id && isDuring(phone, begunAt, endedAt)(fault)) ||
    gaps.some(isDuring(phone, begunAt, pressedAt))
  );
}

/** What else may set the value of each kind. */
const ALSO_BY: Partial<Record<Change["kind"], Change["kind"]>> = {
  power: "brightness",
  target: "day",
  camera: "alarm",
  // Whoever begins or ends one sets all of it.
  holiday: "holiday",
};

const isSame = (change: Change, wanted: Change) =>
  changesOfDevices(change).some((ofDevice) => nameOf(ofDevice) === nameOf(wanted));

const isSameOrAlsoBy = (change: Change, wanted: Change) =>
  isSame(change, wanted) ||
  (change.kind === ALSO_BY[wanted.kind] &&
    (wanted.kind === "camera" || changesOfDevices(change).some(({ id }) => id === wanted.id)));

/** Whoever is only invited leaves for a moment when they are to get another role. */
const leavesFor = (change: Change, wanted: Change) => change.kind === "person" && wanted.value === "nobody";

const canSet = (change: Change, wanted: Change) =>
  isSameOrAlsoBy(change, wanted) &&
  (!isSame(change, wanted) || change.value === wanted.value || leavesFor(change, wanted));

/** Whether a device has held what was wanted of it, or somebody has pressed something else there before the change has ended. */
function isDone(entry: Entry, device: Change, entries: readonly Entry[], history: History): boolean {
  const { change, begunAt, endedAt = begunAt, isTaken } = entry;
  // Settings wait on the phone until the account can take them, and the next session makes what the last one couldn't.
  const isFinishedLater = isTaken === undefined && ["new automation", "person"].includes(change.kind);
  const latest = change.kind === "setting" || isFinishedLater ? Number.POSITIVE_INFINITY : endedAt;
  return (
    history.timesOf(device).some(({ from, to }) => from <= latest + REPORT_TIME && to >= begunAt) ||
    entries.some(
      (other) =>
        other !== entry &&
        isSameOrAlsoBy(other.change, device) &&
        other.begunAt >= begunAt &&
        other.begunAt <= endedAt,
    )
  );
}

/** What is wrong with a change of which its user thinks that it is made, if anything. */
function judgeSuccess(entry: Entry, { entries, news, gaps }: Events, history: History): string | undefined {
  const { change, phone, begunAt, pressedAt, endedAt = begunAt, isTaken } = entry;
  if (!pressedAt || changesOfDevices(change).every((device) => isDone(entry, device, entries, history)))
    return undefined;
  if (isTaken) return "lost without a word";
  const isInterrupted = (item: News) =>
    item.phone === phone && item.at >= endedAt && INTERRUPTED.test(item.text);
  const isTold = news.some(isInterrupted) || gaps.some(isDuring(phone, begunAt, pressedAt));
  return isTold ? undefined : "lost when the page was loaded anew";
}

/** What is wrong with a change that was told as failed, if anything. */
function judgeFailure(entry: Entry, events: Events, history: History): string | undefined {
  const { entries, news } = events;
  const { change, begunAt, endedAt = begunAt } = entry;
  const devices = changesOfDevices(change);
  const spared = devices.filter((device) => !hasMetFault(entry, device, events));
  if (spared.length === devices.length) return "refused without a reason";
  const missing = spared.find((device) => !isDone(entry, device, entries, history));
  if (missing) return `not made at ${missing.id}, which has met no fault`;

  const isUnknown = (other: Entry) => news.filter(isOfPhone(other)).some(({ text }) => UNKNOWN.test(text));
  // What has failed at one device may be made at the next.
  const mayBeMade = (other: Entry) =>
    other.isTaken !== false || isUnknown(other) || changesOfDevices(other.change).length > 1;
  const isByOthers = (at: number) =>
    entries.some(
      (other) =>
        other !== entry &&
        mayBeMade(other) &&
        canSet(other.change, change) &&
        other.begunAt <= at &&
        (other.endedAt ?? at) + REPORT_TIME >= at,
    );
  const isMade = (device: Change) =>
    history.timesOf(device).some(({ from, to }) => from >= begunAt && to >= endedAt && !isByOthers(from));
  return devices.every(isMade) && !isUnknown(entry) ? "taken, but told as failed" : undefined;
}

/** Things that don't hold what was pressed last. */
export const findOvertaken = (events: Events, history: History): string[] =>
  history.all().flatMap(({ change }) => {
    const presses = events.entries.filter(
      (entry) => isSameOrAlsoBy(entry.change, change) && (entry.pressedAt || !entry.isTaken),
    );
    const last = presses.findLast(({ isTaken }) => isTaken);
    if (!last) return [];
    const held = history.read(change);
    const isInForce = !isSame(last.change, change) || isHeld(last.change, held);
    // On two phones at the same time, either may be the last, and what has met a fault may be made late.
    const isOvertaken = presses.some(
      (other) =>
        other !== last &&
        (other.phone !== last.phone || !other.isTaken) &&
        (other.endedAt ?? Number.POSITIVE_INFINITY) + REPORT_TIME >= last.begunAt &&
        canSet(other.change, { ...change, value: held } as Change),
    );
    return isInForce || isOvertaken
      ? []
      : [describe(last, events.entries, `pressed last, but ${change.id} holds ${held}`)];
  });

/** Parts of whole values that went back to what they were, because something else was written. */
function findWiped(entries: readonly Entry[], history: History): string[] {
  return history.all().flatMap(({ change, values }) => {
    // A target follows the week.
    if (!wholeOf(change) || change.kind === "target" || change.kind === "tile") return [];
    // Once only some of the devices have taken a holiday, the next change brings them together again.
    const hasParted = (at: number) =>
      change.kind === "holiday" &&
      entries.some((entry) => entry.change.kind === "holiday" && !entry.isTaken && entry.begunAt <= at);
    return values.slice(1).flatMap(({ value, at }, place) => {
      const hasBegunOrEnded = [value, values[place]?.value].includes(NO_HOLIDAY);
      if (hasBegunOrEnded || hasParted(at)) return [];
      const isWanted = entries.some(
        (entry) =>
          isSame(entry.change, change) &&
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
    const reason = (entry.isTaken === false ? judgeFailure : judgeSuccess)(entry, events, history);
    return reason ? [describe(entry, events.entries, reason)] : [];
  }),
  ...findWiped(events.entries, history),
  ...findNeedlessNews(events),
  ...findRepeated(events),
  ...events.deadLinks.map((link) => `Nobody can come in by ${link}`),
];
