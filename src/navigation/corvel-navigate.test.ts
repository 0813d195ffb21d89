import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { showDialog } from "@/phone/dialogs";
import { CorvelNavigate } from "./corvel-navigate";
import { screenIds } from "./screen-ids";
import { anyScreen } from "./screen-props";
import { screens } from "./screen-table";
import { createStackHost, type StackHost } from "./stack-host";

const { postAuth: home, enterPin, forgotPin, login, about: a, faq: b, loginHelp: c } = screenIds;

let host: StackHost;
let navigate: CorvelNavigate;

beforeEach(async () => {
  for (const id of [a, b, c]) screens.set(id, async () => () => null);
  host = createStackHost();
  navigate = new CorvelNavigate(host);
  await navigate.setRoot(home);
});

it.each<[string, (n: CorvelNavigate) => Promise<unknown>, string[], string[]]>([
  ["pushes", (n) => n.push(a), [home, a], []],
  [
    "refuses a second instance",
    async (n) => {
      await n.push(a);
      await n.push(a);
    },
    [home, a],
    [],
  ],
  ["opens one screen for a double tap", (n) => Promise.all([n.push(a), n.push(a)]), [home, a], []],
  ["refuses an unknown screen", (n) => n.push(anyScreen("nowhere")), [home], []],
  ["refuses to pop the root", (n) => n.pop(), [home], []],
  [
    "pops one",
    async (n) => {
      await n.push(a);
      await n.push(b);
      await n.pop();
    },
    [home, a],
    [],
  ],
  [
    "pops to a screen",
    async (n) => {
      await n.push(a);
      await n.push(b);
      await n.popTo(home);
    },
    [home],
    [],
  ],
  [
    "pops to the root",
    async (n) => {
      await n.push(a);
      await n.push(b);
      await n.popToRoot();
    },
    [home],
    [],
  ],
  [
    "shows a modal with a stack of its own",
    async (n) => {
      await n.showModal(a);
      await n.push(b);
    },
    [home, a, b],
    [a],
  ],
  [
    "dismisses the modal with all its screens",
    async (n) => {
      await n.showModal(a);
      await n.push(b);
      await n.dismissModal();
    },
    [home],
    [],
  ],
  [
    "shows a dismissed modal again",
    async (n) => {
      await n.showModal(a);
      await n.dismissModal();
      await n.showModal(a);
    },
    [home, a],
    [a],
  ],
  [
    "pops a screen under an open modal",
    async (n) => {
      await n.push(a);
      await n.showModal(b);
      await n.pop(a);
    },
    [home, b],
    [b],
  ],
  [
    "goes back to a route that is open",
    async (n) => {
      await n.push(a);
      await n.push(b);
      await n.pushOrPopToRoute(a);
    },
    [home, a],
    [],
  ],
  [
    "goes back to a route that lies under modals",
    async (n) => {
      await n.push(a);
      await n.showModal(b);
      await n.showModal(c);
      await n.pushOrPopToRoute(a);
    },
    [home, a],
    [],
  ],
  [
    "goes to the root for the screen that the root shows",
    async (n) => {
      n.getHomeForm = () => b;
      await n.push(b);
      await n.push(a);
      await n.popTo(b);
      await n.push(a);
      await n.pushOrPopToRoute(b);
    },
    [home],
    [],
  ],
  [
    "replaces the screens of a stack",
    async (n) => {
      await n.push(a);
      await n.setStackRoot(home, [{ id: home }, { id: b }]);
    },
    [home, b],
    [],
  ],
  ["refuses an empty stack", (n) => n.setStackRoot(home), [home], []],
  [
    "closes everything for a new root",
    async (n) => {
      await n.push(a);
      await n.showModal(b);
      await n.goHome();
    },
    [home],
    [],
  ],
])("%s", async (_, act, stack, modals) => {
  await act(navigate);
  expect(navigate.screenIdStack).toEqual(stack);
  expect(navigate.openModals).toEqual(modals);
});

it("keeps the latest navigation of each kind for the signed-in root, the route first", async () => {
  await navigate.goToAuth();
  await navigate.enqueueModal(c);
  await navigate.enqueueRouteChange(a);
  await navigate.enqueueRouteChange(b);
  expect(navigate.screenIdStack).toEqual([screenIds.login]);
  await navigate.goHome();
  expect(navigate.screenIdStack).toEqual([home, b, c]);
});

it("keeps a notification's page through a link that comes before the sign-in, and drops that of an ended session", async () => {
  await navigate.goToAuth();
  await navigate.enqueueRouteChange(a);
  await navigate.goToAuth();
  await navigate.goHome();
  expect(navigate.screenIdStack).toEqual([home, a]);

  void navigate.goHome();
  await navigate.enqueueRouteChange(b);
  await navigate.goToAuth();
  await navigate.enqueueRouteChange(c);
  expect(navigate.screenIdStack).toEqual([login]);
  await navigate.goHome();
  expect(navigate.screenIdStack).toEqual([home, c]);
});

it("goes on following notifications after a refused change of the stack", async () => {
  await navigate.setStackRoot(home);
  await navigate.enqueueRouteChange(a);
  expect(navigate.screenIdStack).toEqual([home, a]);
});

it("starts a screen afresh with the props of a new request, and leaves it alone without", async () => {
  await navigate.push(anyScreen(a), { id: "first" });
  const keyOf = () => host.getScreens().at(-1)?.key;
  const before = keyOf();
  await navigate.pushOrPopToRoute(a);
  expect(keyOf()).toBe(before);
  await navigate.pushOrPopToRoute(anyScreen(a), { id: "second" });
  expect(keyOf()).not.toBe(before);
  expect(host.getScreens().at(-1)?.props).toEqual({ id: "second" });
});

it("shows nothing but the lock until it is opened; then what was asked for meanwhile follows", async () => {
  screens.set(forgotPin, async () => () => null);
  await navigate.push(a);
  await navigate.enqueueModal(enterPin);
  await navigate.enqueueModal(enterPin);
  const waiting = Promise.all([navigate.dismissAllModals(), navigate.push(b), navigate.dismissModal()]);
  expect(host.goBack()).toBe(true);
  await navigate.push(forgotPin);
  expect(navigate.screenIdStack).toEqual([home, a, enterPin, forgotPin]);
  await navigate.pop(forgotPin);
  expect(navigate.screenIdStack).toEqual([home, a, enterPin]);

  await navigate.unlock();
  await waiting;
  expect(navigate.screenIdStack).toEqual([home, a, b]);
});

it("leads nobody to what they have tapped long before they open the lock", async () => {
  onTestFinished(() => void vi.useRealTimers());
  await navigate.enqueueModal(enterPin);
  const late = navigate.enqueueRouteChange(a);
  vi.setSystemTime(Date.now() + 6 * 60_000);
  const soon = navigate.enqueueRouteChange(b);
  await navigate.unlock();
  await Promise.all([late, soon]);
  expect(navigate.screenIdStack).toEqual([home, b]);
});

it("takes an open question away with the home, and asks it again after the lock", async () => {
  const answer = showDialog({ title: "Leave the home?", buttons: ["Cancel", "Leave"] });
  const isAsked = () => document.querySelector("dialog")?.open;
  await navigate.enqueueModal(enterPin);
  expect(isAsked()).toBe(false);
  await navigate.unlock();
  expect(isAsked()).toBe(true);
  document.querySelector<HTMLElement>("dialog button")?.click();
  expect(await answer).toBe(0);
});

it("locks a home before it is first shown, and drops the lock with the session", async () => {
  await navigate.goToAuth();
  await navigate.enqueueModal(enterPin);
  await navigate.enqueueRouteChange(a);
  const shown: string[][] = [];
  host.onScreenEvent(() => shown.push(navigate.screenIdStack));
  await navigate.goHome();
  expect(shown.every((stack) => stack.at(-1) === enterPin)).toBe(true);
  void navigate.push(b);
  await navigate.goToAuth();
  await navigate.enqueueRouteChange(c);
  expect(navigate.screenIdStack).toEqual([login]);
});

it.each([true, false])("shows nothing of a session once it ends (locked: %s)", async (isLocked) => {
  const shown = () => [...document.querySelectorAll("dialog")].map(({ open }) => open);
  const ask = () => showDialog({ title: "Your invitation" });
  if (isLocked) await navigate.enqueueModal(enterPin);
  const waiting = isLocked ? navigate.push(a).then(() => void ask()) : undefined;
  void ask();
  expect(shown()).toEqual([!isLocked]);

  const openForNext = navigate.closeSession();
  void navigate.goToAuth();
  // What has waited for the PIN ends, too.
  await waiting;
  void ask();
  await navigate.enqueueModal(enterPin);
  await navigate.enqueueRouteChange(a);
  await navigate.push(b);
  await navigate.goHome();
  expect([navigate.screenIdStack, ...shown()]).toEqual([[login], ...shown().map(() => false)]);

  openForNext();
  expect(shown()).toEqual([]);
  await navigate.push(c);
  void ask();
  expect([navigate.screenIdStack, shown()]).toEqual([[login, c], [true]]);
  await navigate.goHome();
  expect(navigate.screenIdStack).toEqual([home]);
  document.querySelector("dialog")?.remove();
});

it("asks the visible screen's back handlers first, then goes back one screen at a time", async () => {
  await navigate.push(a);
  const [, screen] = host.getScreens();
  const handler = vi.fn(() => true);
  const remove = host.addBackHandler(screen?.key ?? 0, handler);
  expect(host.goBack()).toBe(true);
  expect(navigate.currentScreenId).toBe(a);
  remove();
  expect(host.goBack()).toBe(true);
  await vi.waitFor(() => expect(navigate.screenIdStack).toEqual([home]));
  expect(host.goBack()).toBe(false);
});

it("tells which screens went and came, before the command resolves", async () => {
  const events: string[] = [];
  host.onScreenEvent(({ type, id }) => events.push(`${id} ${type}`));
  await navigate.showModal(a);
  await navigate.dismissModal();
  expect(events).toEqual([
    `${home} disappeared`,
    `${a} appeared`,
    `${a} disappeared`,
    `${a} modalDismissed`,
    `${home} appeared`,
  ]);
});

it("counts what begins as a page comes to the one before, on which the user has pressed", async () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  onTestFinished(() => void vi.useRealTimers());
  // The view that draws the pages.
  host.subscribe(() => host.reportDrawn());
  const before = navigate.currentPage;
  await navigate.push(a);
  expect(navigate.pressedPage).toBe(before);
  vi.setSystemTime(Date.now() + 1000);
  expect(navigate.pressedPage).toBe(navigate.currentPage);
});
