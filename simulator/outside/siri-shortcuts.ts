import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { meetPhoneFault } from "./phone-faults";

/** What a phrase does: it runs a quick action, or opens the app on a camera. */
interface Shortcut {
  kind: "quickAction" | "camera";
  id: string;
  title: string;
  proposedPhrase: string;
  /** What the app gets back when a camera's phrase is said. */
  activity?: { activityType: string; userInfo: unknown };
}

interface RecordedPhrase {
  phrase: string;
  shortcut: Shortcut;
}

interface Phone {
  /** Whether the app may be there, as the phone tells it to the app; nothing while its user will be asked. */
  permission?: string;
  phrases: RecordedPhrase[];
  /** Titles of what the app has told of its use, the latest first, and of what it proposes. */
  donated: string[];
  suggested: string[];
  /** Lies over the app while its user records, changes or deletes a phrase. */
  sheet?: { shortcut: Shortcut; close: (status: string) => void };
  /** What the assistant has said last. */
  answer?: string;
}

interface Asked {
  request: string;
  given?: unknown[];
}

/** What its user does with the assistant. */
interface Wish {
  say?: string;
  /** Whether the app may be there: "granted" or "blocked". With an empty text it has to ask. */
  permission?: string;
  deletePhrase?: string;
  /** Without a phrase nothing changes. */
  closeSheet?: { phrase?: string };
}

interface Interaction {
  id: string;
  name: string;
}

interface Activity {
  activityType: string;
  title: string;
  userInfo: unknown;
  persistentIdentifier: string;
  suggestedInvocationPhrase: string;
}

/** The activities that the app has declared. The phone knows no others. */
const DECLARED_ACTIVITY = /\.activity([12]?\d|3[01])$/;
const MOST_DONATIONS = 10;
/** For so long the assistant waits for a quick action. */
const LONGEST_RUN = 30_000;
const failureOf = (title: string) => `“${title}” didn’t work. Open Corvel to see why.`;

const quickActionOf = ({ id, name }: Interaction): Shortcut => ({
  kind: "quickAction",
  id,
  title: name,
  proposedPhrase: name,
});

function cameraOf({ activityType, userInfo, ...activity }: Activity): Shortcut {
  if (!DECLARED_ACTIVITY.test(activityType)) throw new Refusal(400, "INVALID", `No activity ${activityType}`);
  const { persistentIdentifier: id, title, suggestedInvocationPhrase: proposedPhrase } = activity;
  return { kind: "camera", id, title, proposedPhrase, activity: { activityType, userInfo } };
}

const isSame = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase();
const isFor =
  ({ kind, id }: Pick<Shortcut, "kind" | "id">) =>
  ({ shortcut }: RecordedPhrase) =>
    shortcut.kind === kind && shortcut.id === id;

const listOf = (phrases: readonly RecordedPhrase[], kind: Shortcut["kind"]) =>
  phrases
    .filter(({ shortcut }) => shortcut.kind === kind)
    .map(({ phrase, shortcut: { id, activity } }) => ({
      id,
      phrase,
      activityType: activity?.activityType,
    }));

function donate(phone: Phone, { title }: Shortcut): void {
  phone.donated = [title, ...phone.donated.filter((other) => other !== title)].slice(0, MOST_DONATIONS);
}

function forget(phone: Phone, isMeant: (recorded: RecordedPhrase) => boolean): void {
  phone.phrases = phone.phrases.filter((recorded) => !isMeant(recorded));
}

/** Resolves once its user has left it. */
function openSheet(phone: Phone, shortcut: Shortcut): Promise<{ status: string }> {
  phone.sheet?.close("cancelled");
  return new Promise((resolve) => {
    const close = (status: string) => {
      phone.sheet = undefined;
      resolve({ status });
    };
    phone.sheet = { shortcut, close };
  });
}

/** Leaves it with a phrase that is recorded, with an empty one that is deleted, else as it was. */
function leaveSheet(phone: Phone, phrase?: string): void {
  const { sheet, phrases } = phone;
  if (!sheet || phrase === undefined) {
    sheet?.close("cancelled");
    return;
  }
  const isOwn = isFor(sheet.shortcut);
  const others = phrases.filter((other) => !isOwn(other));
  if (others.some((other) => isSame(other.phrase, phrase))) {
    throw new Refusal(409, "TAKEN", `“${phrase}” does something else already.`);
  }
  const recorded = phrase.trim() && { phrase: phrase.trim(), shortcut: sheet.shortcut };
  const isKnown = others.length < phrases.length;
  phone.phrases = recorded ? [...others, recorded] : others;
  if (recorded) sheet.close(isKnown ? "updated" : "added");
  else sheet.close(isKnown ? "deleted" : "cancelled");
}

/** The voice assistant of each iPhone. It keeps its phrases while the app is closed. */
export class SiriShortcuts {
  private phones = new Map<string, Phone>();
  private readonly waits = new WeakMap<Phone, NodeJS.Timeout>();

  constructor(private readonly home: SimulatedHome) {
    home.phones.answer("siriShortcuts", (content, phoneId) => this.serve(content as Asked, phoneId));
    home.phones.pages.addService("siriShortcuts", {
      describe: (phoneId) => this.read(phoneId),
      act: (wish, phoneId) => this.act(wish as Wish, phoneId),
    });
    // What lies over the app goes with it.
    home.phones.onLeave((phoneId) => this.phoneOf(phoneId).sheet?.close("cancelled"));
  }

  reset(): void {
    for (const { sheet } of this.phones.values()) sheet?.close("cancelled");
    this.phones.clear();
  }

  /** What a phone's assistant holds and shows. */
  read(phoneId: string) {
    const { phrases, sheet, ...phone } = this.phoneOf(phoneId);
    const recorded = sheet && phrases.find(isFor(sheet.shortcut));
    return {
      ...phone,
      phrases: phrases.map(({ phrase, shortcut: { kind, id, title } }) => ({ phrase, kind, id, title })),
      sheet: sheet && {
        title: sheet.shortcut.title,
        phrase: recorded?.phrase ?? sheet.shortcut.proposedPhrase,
        isRecorded: recorded !== undefined,
      },
    };
  }

  private phoneOf(id: string): Phone {
    const phone = this.phones.get(id) ?? { permission: "granted", phrases: [], donated: [], suggested: [] };
    this.phones.set(id, phone);
    return phone;
  }

  /** What a person does at the phone. */
  act(wish: Wish, phoneId: string): void {
    const phone = this.phoneOf(phoneId);
    if (wish.say !== undefined) this.hear(phoneId, wish.say);
    if (wish.permission !== undefined) phone.permission = wish.permission || undefined;
    if (wish.deletePhrase !== undefined)
      forget(phone, ({ phrase }) => isSame(phrase, wish.deletePhrase ?? ""));
    if (wish.closeSheet) leaveSheet(phone, wish.closeSheet.phrase);
  }

  private hear(phoneId: string, said: string): void {
    const phone = this.phoneOf(phoneId);
    const shortcut = phone.phrases.find(({ phrase }) => isSame(phrase, said))?.shortcut;
    if (!shortcut) phone.answer = `I don’t know “${said}”.`;
    else if (phone.permission !== "granted") phone.answer = "Corvel may not use Siri.";
    else {
      const { activity, id, title } = shortcut;
      phone.answer = activity ? `Opening “${title}”.` : `Running “${title}”…`;
      const call = activity
        ? { task: "openActivity", data: activity, isShown: true }
        : { task: "runQuickAction", data: { id } };
      if (!this.home.phones.callApp(phoneId, call)) phone.answer = "The phone is off.";
      else if (!activity) this.waitForApp(phone, title);
    }
  }

  /** The app may end before it has an answer. */
  private waitForApp(phone: Phone, title: string): void {
    const { answer } = phone;
    const giveUp = () => {
      if (phone.answer === answer) phone.answer = failureOf(title);
    };
    // The same phrase may have been said a moment ago.
    clearTimeout(this.waits.get(phone));
    this.waits.set(phone, setTimeout(giveUp, LONGEST_RUN).unref());
  }

  private async serve({ request, given = [] }: Asked, phoneId: string): Promise<unknown> {
    await meetPhoneFault(this.home, request);
    const serve = this.operations[request];
    if (!serve) throw new Refusal(400, "INVALID", `Siri knows no ${request}`);
    return (await serve(this.phoneOf(phoneId), ...(given as never[]))) ?? {};
  }

  /** What the app asks for, by the names of the phone's own operations. */
  private readonly operations: Record<string, (phone: Phone, ...given: never[]) => unknown> = {
    permission: (phone, answer?: string) => {
      phone.permission = answer ?? phone.permission;
      return { status: phone.permission };
    },
    suggestShortcuts: (phone, interactions: Interaction[], activities: Activity[]) => {
      const suggested = [...interactions.map(quickActionOf), ...activities.map(cameraOf)];
      phone.suggested = suggested.map(({ title }) => title);
    },
    donateCI: (phone, interaction: Interaction) => donate(phone, quickActionOf(interaction)),
    donateNSUA: (phone, activity: Activity) => donate(phone, cameraOf(activity)),
    getAllCIShortcuts: ({ phrases }) => listOf(phrases, "quickAction"),
    getAllNSUAShortcuts: ({ phrases }) => listOf(phrases, "camera"),
    editCIShortcut: (phone, interaction: Interaction) => openSheet(phone, quickActionOf(interaction)),
    editNSUAShortcut: (phone, activity: Activity) => openSheet(phone, cameraOf(activity)),
    cancelEdit: ({ sheet }) => sheet?.close("cancelled"),
    endCI: (phone, id: string, isDone: boolean) => {
      const title = phone.phrases.find(isFor({ kind: "quickAction", id }))?.shortcut.title ?? "That";
      phone.answer = isDone ? `“${title}” is done.` : failureOf(title);
    },
    hasCIShortcut: ({ phrases }, id: string) => phrases.some(isFor({ kind: "quickAction", id })),
    deleteCI: (phone, id: string) => forget(phone, isFor({ kind: "quickAction", id })),
    deleteNSUA: (phone, id: string) => forget(phone, isFor({ kind: "camera", id })),
    deleteAllCI: (phone) => forget(phone, ({ shortcut }) => shortcut.kind === "quickAction"),
    deleteAllNSUA: (phone) => forget(phone, ({ shortcut }) => shortcut.kind === "camera"),
  };
}
