import { maskSecrets } from "@/log/mask";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { anyScreen, type NoProps } from "@/navigation/screen-props";
import { screens } from "@/navigation/screen-table";
import { stackHost } from "@/navigation/stack-host";
import { loadCodeAhead } from "@/phone/installed-app";
import { openLink } from "@/phone/open-link";
import { trackAction, trackView } from "@/state/analytics/actions";
import { setSentryStateMachineHistory, unsetSentryStateMachineHistory } from "@/state/sentry/actions";
import { type Effect, type Implementations, type JourneyContext, namesOf, type Send } from "./chart";
import { checkWays, type PageScreen, type RoutedChart, tableOf } from "./routed-chart";
import { type JourneyState, Run } from "./run-chart";

/** What a journey that leads from screen to screen needs beside its chart. */
export interface Route<Context, Props> extends Implementations<Context> {
  /** The screen that shows the first state. The journey lasts as long as that one is in the stack. */
  entry: string;
  /** For a journey that begins on different screens. */
  getEntry?: (context: Context) => string;
  /** Screens of others that a state opens over its own. They count as the journey's while that state lasts. */
  guests?: Readonly<Record<string, readonly string[]>>;
  /** What the other screens are given when they open. */
  getProps?: (context: Context) => Props;
  /** What begins the names of its screens in analytics. */
  namespace?: string;
}

/** The state as a crash report tells it: what it holds, and what has led to it. */
function describe({ value, context, event }: JourneyState): string {
  // A text that is a payload by itself may be a code that was typed in.
  const told = typeof event?.payload === "string" ? { ...event, payload: "***" } : event;
  return JSON.stringify(maskSecrets({ value, context, event: told }));
}

/** A journey that leads from screen to screen. One of its kind runs at a time. */
export class Journey<Context extends JourneyContext, Props extends object = object> {
  private run?: Run<Context>;
  /** Tells the screen on which it began from a later one of the same name. */
  private entryKey?: number;
  /** Moves that wait until the journey is in front again. */
  private waiting: (() => Promise<void>)[] = [];
  private screens: ReadonlySet<string>;
  /** The screens of the states, by their names. */
  readonly routeMap: Readonly<Record<string, PageScreen<Props>>>;
  private readonly screenNames: Readonly<Record<string, string>>;

  constructor(
    private readonly chart: RoutedChart<Context, Props>,
    private readonly route: Route<Context, Props>,
  ) {
    checkWays(chart);
    this.routeMap = tableOf(chart, "screen");
    this.screenNames = tableOf(chart, "trackedAs");
    this.screens = this.listScreens(route.entry);
    stackHost.onScreenEvent(({ type }) => {
      if (this.isGone()) this.end();
      else if (type === "appeared") this.catchUp();
    });
  }

  private listScreens(entry: string): ReadonlySet<string> {
    const { guests = {} } = this.route;
    return new Set([entry, ...Object.values(this.routeMap), ...Object.values(guests).flat()]);
  }

  /** The entry screen opens the journey. While it runs, it stays as it is. */
  create(context: Partial<Context> = {}, initial = this.chart.initial): Run<Context> {
    if (this.isGone()) this.end();
    if (this.run) return this.run;
    const { actions, getEntry } = this.route;
    this.waiting = [];
    const entry = getEntry?.({ ...this.chart.context, ...context }) ?? this.route.entry;
    this.screens = this.listScreens(entry);
    this.entryKey = stackHost.getScreens().find(({ id }) => id === entry)?.key;
    const chart = { ...this.chart, initial, context: { ...this.chart.context, ...context } };
    const { dispatch } = chart.context;
    const run = new Run(
      chart,
      { ...this.route, actions: { ...this.getStandardActions(), ...actions } },
      {
        onStep: (_, previous) => dispatch?.(setSentryStateMachineHistory(previous ? describe(previous) : "")),
        onEnd: () => {
          dispatch?.(unsetSentryStateMachineHistory());
          if (this.run === run) this.run = undefined;
        },
      },
    );
    this.run = run;
    run.start();
    // The network may go in the midst of it, and some pages are there to tell just that.
    void loadCodeAhead(() => Promise.all([...this.screens].map((id) => screens.get(id)?.())));
    return run;
  }

  /** Without a running journey nothing happens. Workflows take `sendLater` instead. */
  send: Send = (type, payload) => this.run?.send(type, payload);

  /** For a workflow, which may end by what it sends. In the midst of its own step it can't. */
  sendLater: Send = (type, payload) => this.getSend()(type, payload);

  /** For a press on one of its screens. The second tap of two comes when the journey has left that screen already. */
  sendFrom(screenId: string, type: string, payload?: object): void {
    const shown = this.getShownScreens();
    const isShown = shown.length === 0 || shown.includes(screenId);
    if (isShown || !this.screens.has(screenId)) this.send(type, payload);
  }

  /** Those of the innermost active state that has any. */
  private getShownScreens(): readonly string[] {
    const { routeMap } = this;
    const { guests = {} } = this.route;
    const state = namesOf(this.run?.getState().value ?? "").findLast((name) => name in routeMap) ?? "";
    return [routeMap[state] ?? [], guests[state] ?? []].flat();
  }

  /** For a workflow that takes a while: reaches the journey that runs now, and none that is opened later. */
  getSend(): Send {
    const { run } = this;
    return (type, payload) =>
      queueMicrotask(() => {
        if (run === this.run) run?.send(type, payload);
      });
  }

  /** The innermost active state; nothing before and after the journey. */
  getStateName(): string | undefined {
    return this.run?.getState().name;
  }

  /** The name under which analytics knows the page of a state, if it does. */
  getScreenName(state: string): string | undefined {
    const name = this.screenNames[state];
    return name && `${this.route.namespace ?? ""}${name}`;
  }

  private isGone(): boolean {
    const { entryKey } = this;
    return entryKey !== undefined && !stackHost.getScreens().some(({ key }) => key === entryKey);
  }

  private end(): void {
    const { run } = this;
    this.run = undefined;
    this.entryKey = undefined;
    this.waiting = [];
    run?.leave();
  }

  /** Whether one of its screens is on top, and not what has come over them. */
  isInFront(): boolean {
    return this.screens.has(corvelNavigate.currentScreenId);
  }

  private catchUp(): void {
    if (!this.isInFront()) return;
    for (const move of this.waiting.splice(0)) void move();
  }

  /** A move that comes while something else covers the journey would open its page over that, or close it. */
  private navigate(move: () => Promise<void>): void {
    this.waiting.push(move);
    this.catchUp();
  }

  /** Its pages send the same by themselves, once they are there. */
  private getWayBack = () => (this.run?.takes("BACK") ? () => this.send("BACK") : undefined);

  private getStandardActions(): Record<string, Effect<Context>> {
    const { getProps } = this.route;
    const toScreen =
      (go: (id: string, context: Context) => Promise<void>): Effect<Context> =>
      (context, _, { state }) => {
        const id = this.routeMap[state];
        if (id) this.navigate(() => go(id, context));
      };
    const to = (go: () => Promise<void>) => () => this.navigate(go);
    /** Not every way into a journey leads over the same menu. */
    const backTo = (...menus: string[]) => {
      const menu = menus.find((id) => corvelNavigate.isScreenInStack(id));
      return menu ? corvelNavigate.popTo(menu) : corvelNavigate.popToRoot();
    };
    // The way back leads over the journey, so the phone's own is closed.
    const options = { isDismissable: false, getWayBack: this.getWayBack };
    const push = (id: string, context: Context) =>
      corvelNavigate.push(anyScreen(id), getProps?.(context), { ...options, popGesture: false });
    return {
      navigatePush: toScreen(push),
      navigatePushOrPop: toScreen((id, context) =>
        corvelNavigate.isScreenInStack(id) ? corvelNavigate.popTo(id) : push(id, context),
      ),
      navigatePopTo: toScreen((id) => corvelNavigate.popTo(id)),
      navigateShowModal: toScreen((id, context) =>
        corvelNavigate.showModal(anyScreen(id), getProps?.(context), options),
      ),
      navigateDismissModal: to(() => corvelNavigate.dismissModal()),
      navigatePop: to(() => corvelNavigate.pop()),
      navigatePopToRoot: to(() => corvelNavigate.popToRoot()),
      // The list that has led to a set-up may be a modal, too.
      navigateToDashboard: to(() => corvelNavigate.pushOrPopToRoute(screenIds.postAuth)),
      navigatePopToInstallDevices: to(() => backTo(screenIds.install)),
      navigatePopToInstallAnother: to(() => backTo(screenIds.installCorvelActiveHeating, screenIds.install)),
      trackScreenView: ({ dispatch }, _, { state }) => {
        const name = this.getScreenName(state);
        if (name) dispatch?.(trackView(name));
      },
      trackUserAction: ({ dispatch }, { trackingEvent, error }, { state }) => {
        const name = this.getScreenName(state);
        if (name) dispatch?.(trackAction(name, trackingEvent, { error }));
      },
      openURL: (_, { url }) => void openLink(url),
    };
  }
}

export const defineJourney = <Context extends JourneyContext, Props extends object = NoProps>(
  chart: RoutedChart<Context, Props>,
  route: Route<Context, Props>,
): Journey<Context, Props> => new Journey(chart, route);
