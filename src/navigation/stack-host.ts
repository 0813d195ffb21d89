import { shallowEqual } from "react-redux";
import { steadyNow } from "@/phone/clock";
import { REST_MS } from "@/phone/press-shield";
import { isIos } from "@/phone/profile";
import type { StatusBar } from "@/phone/status-bar";

/**
 * The phone's native screen navigation: a root stack and a stack for each open modal. It knows screens by their ids
 * and nothing of what they draw; `stack-view` draws them.
 */
export interface ScreenOptions {
  /** False shows the screen without a transition. */
  isAnimated?: boolean;
  statusBar?: Partial<StatusBar>;
  /** False takes the way back by the phone itself away: the back swipe of an iPhone. */
  popGesture?: boolean;
  orientation?: "landscape";
  /** False keeps the phone's back control from closing it. */
  isDismissable?: boolean;
  /** For one that can't lead back itself, as its code isn't there: what whoever has opened it does instead, if anything. */
  getWayBack?: () => (() => void) | undefined;
}

export interface ScreenLayout {
  id: string;
  props?: object;
  options?: ScreenOptions;
}

export interface ShownScreen extends Required<ScreenLayout> {
  /** Tells two screens apart that had the same id one after the other. */
  key: number;
  isModal: boolean;
  isVisible: boolean;
}

export type ScreenEvent = {
  /** "loaded" follows once the screen's code is there and drawn. */
  type: "appeared" | "loaded" | "disappeared" | "modalDismissed";
  id: string;
};

/** Answers whether it did something. */
export type BackHandler = () => boolean;

type Stack = Omit<ShownScreen, "isVisible">[];

export function createStackHost() {
  let stacks: Stack[] = [];
  let screens: ShownScreen[] = [];
  let lastKey = 0;
  let isDrawn = false;
  /** The screen that was in front before. */
  let last: { key: number; leftAt?: number } | undefined;
  const drawn = new Set<() => void>();
  const viewListeners = new Set<() => void>();
  const eventListeners = new Set<(event: ScreenEvent) => void>();
  const backHandlers = new Map<number, BackHandler[]>();

  const emit = (event: ScreenEvent) => {
    for (const listener of [...eventListeners]) listener(event);
  };
  const topScreen = () => screens.at(-1);
  const stackOf = (id: string) => stacks.findIndex((stack) => stack.some((screen) => screen.id === id));
  const modalIdOf = (stack: Stack) => stack[0]?.id ?? "";

  /** Draws the new stacks and resolves once they stand on the screen. */
  async function show(next: Stack[]): Promise<boolean> {
    const before = topScreen();
    const dismissed = stacks
      .slice(1)
      .filter((stack) => !next.some((other) => other[0]?.key === stack[0]?.key));
    stacks = next.filter((stack) => stack.length > 0);
    const flat = stacks.flat();
    const known = new Map(screens.map((screen) => [screen.key, screen]));
    screens = flat.map((screen, index) => {
      const now = { ...screen, isVisible: index === flat.length - 1 };
      const last = known.get(screen.key);
      // One that hasn't changed stays the same object, so that it isn't drawn again.
      return last && shallowEqual(last, now) ? last : now;
    });
    const top = topScreen();
    if (before && before.key !== top?.key) last = { key: before.key };
    if (isDrawn) {
      await new Promise<void>((resolve) => {
        drawn.add(resolve);
        for (const listener of [...viewListeners]) listener();
      });
    }
    if (last) last.leftAt ??= steadyNow();
    if (before && before.key !== top?.key) emit({ type: "disappeared", id: before.id });
    for (const stack of dismissed) emit({ type: "modalDismissed", id: modalIdOf(stack) });
    if (top && top.key !== before?.key) emit({ type: "appeared", id: top.id });
    return true;
  }

  function newScreen({ id, props = {}, options = {} }: ScreenLayout, isModal: boolean): Stack[number] {
    lastKey += 1;
    return { id, props, options, key: lastKey, isModal };
  }

  const replaceStack = (index: number, stack: Stack) =>
    stacks.map((other, position) => (position === index ? stack : other));

  /** Cuts the stack that holds the screen, so that `keep` of its screens stay. */
  async function cut(id: string, keep: (position: number) => number): Promise<boolean> {
    const index = stackOf(id);
    const stack = stacks[index];
    if (!stack) return false;
    const left = keep(stack.findIndex((screen) => screen.id === id));
    if (left < 1 && index === 0) return false;
    return show(replaceStack(index, stack.slice(0, left)));
  }

  async function change(id: string, next: (screen: Stack[number]) => Stack[number]): Promise<boolean> {
    if (stackOf(id) < 0) return false;
    return show(stacks.map((stack) => stack.map((screen) => (screen.id === id ? next(screen) : screen))));
  }

  const commands = {
    /** A modal that is given stands over the new root from the first moment. */
    setRoot: (root: ScreenLayout, modal?: ScreenLayout) =>
      show([
        [newScreen({ ...root, options: { ...root.options, isAnimated: false } }, false)],
        ...(modal ? [[newScreen(modal, true)]] : []),
      ]),
    push: async (onto: string, screen: ScreenLayout) => {
      const index = stackOf(onto);
      const stack = stacks[index];
      return stack ? show(replaceStack(index, [...stack, newScreen(screen, index > 0)])) : false;
    },
    pop: (id: string) => cut(id, (position) => position),
    popTo: (id: string) => cut(id, (position) => position + 1),
    popToRoot: (id: string) => cut(id, () => 1),
    showModal: (screen: ScreenLayout) => show([...stacks, [newScreen(screen, true)]]),
    /** Dismisses the modal that holds the screen. */
    dismissModal: async (id: string, isAnimated = true) => {
      const index = stackOf(id);
      if (index < 1) return false;
      if (!isAnimated) await commands.mergeOptions(stacks[index]?.at(-1)?.id ?? id, { isAnimated });
      return show(stacks.filter((_, position) => position !== index));
    },
    dismissAllModals: () => show(stacks.slice(0, 1)),
    /** New screens in place of all those of the stack that holds the screen. */
    setStackRoot: async (id: string, children: readonly ScreenLayout[]) => {
      const index = stackOf(id);
      return (
        index >= 0 &&
        show(
          replaceStack(
            index,
            children.map((child) => newScreen(child, index > 0)),
          ),
        )
      );
    },
    updateProps: (id: string, props: object) =>
      change(id, (screen) => ({ ...screen, props: { ...screen.props, ...props } })),
    /** The screen is made anew. */
    restart: (id: string, props: object) =>
      change(id, ({ isModal, options, props: before }) =>
        // Whoever has opened the screen still waits for its callbacks.
        newScreen({ id, props: { ...before, ...props }, options }, isModal),
      ),
    mergeOptions: (id: string, options: ScreenOptions) =>
      change(id, (screen) => ({ ...screen, options: { ...screen.options, ...options } })),
  };

  /** The phone's back button: the visible screen's own handlers, newest first, then one screen back. */
  function goBack(): boolean {
    const top = topScreen();
    if (!top) return false;
    if ([...(backHandlers.get(top.key) ?? [])].reverse().some((handler) => handler())) return true;
    const { isDismissable = true, popGesture = true } = top.options;
    if (!isDismissable || (isIos() && !popGesture)) return true;
    const stack = stacks.at(-1) ?? [];
    if (stack.length > 1) void commands.pop(top.id);
    else if (top.isModal) void commands.dismissModal(top.id);
    else return false;
    return true;
  }

  return {
    commands,
    goBack,
    getScreens: () => screens,
    /** The screen that the user has pressed last. One that has just come takes no press yet. */
    getPressedKey: () =>
      // What isn't drawn has never been pressed.
      isDrawn && last && steadyNow() - (last.leftAt ?? steadyNow()) < REST_MS ? last.key : topScreen()?.key,
    getOpenModals: () => stacks.slice(1).map(modalIdOf),
    subscribe(listener: () => void) {
      viewListeners.add(listener);
      isDrawn = true;
      return () => {
        viewListeners.delete(listener);
        isDrawn = viewListeners.size > 0;
      };
    },
    /** The view tells that what `getScreens` gave stands on the screen. */
    reportDrawn() {
      for (const resolve of [...drawn]) resolve();
      drawn.clear();
    },
    /** The view tells that the screen's code has come, with the options that the screen itself names. */
    reportLoaded(id: string, own?: ScreenOptions) {
      if (own) void change(id, (screen) => ({ ...screen, options: { ...own, ...screen.options } }));
      emit({ type: "loaded", id });
    },
    onScreenEvent(listener: (event: ScreenEvent) => void) {
      eventListeners.add(listener);
      return () => {
        eventListeners.delete(listener);
      };
    },
    addBackHandler(key: number, handler: BackHandler) {
      backHandlers.set(key, [...(backHandlers.get(key) ?? []), handler]);
      return () => {
        const left = (backHandlers.get(key) ?? []).filter((other) => other !== handler);
        if (left.length > 0) backHandlers.set(key, left);
        else backHandlers.delete(key);
      };
    },
  };
}
export type StackHost = ReturnType<typeof createStackHost>;

export const stackHost = createStackHost();
