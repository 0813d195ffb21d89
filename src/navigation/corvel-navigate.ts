import { captureException } from "@/log/crash-reports";
import { devConsole, TAGS } from "@/log/dev-console";
import { steadyNow } from "@/phone/clock";
import { setDialogsAside } from "@/phone/dialogs";
import { type ScreenId, screenIds } from "./screen-ids";
import type { AnyScreen, Opening, StackedScreen } from "./screen-props";
import { screens } from "./screen-table";
import { type ScreenLayout, type ScreenOptions, type StackHost, stackHost } from "./stack-host";

type Openable = ScreenId | AnyScreen;
type Commands = StackHost["commands"];
type CommandName = keyof Commands;
type QueuedKind = "routeChange" | "modal";
type QueuedNavigation = () => Promise<void>;

/** The prompt for the PIN. It covers everything at once, and nothing but the PIN takes it away. */
const LOCK: ScreenLayout = {
  id: screenIds.enterPin,
  options: { isDismissable: false, isAnimated: false },
};

/** Whoever has tapped a notification or said a phrase expects to be led somewhere for so long. */
export const LONGEST_WAY = 5 * 60_000;

/**
 * Every screen and workflow navigates through here. A screen's id is also its handle, so it exists at most once at a
 * time. No operation fails: what can't be done is logged, and the operation resolves all the same.
 */
export class CorvelNavigate {
  /** Whether navigation may run at once, or has to wait for the signed-in root. */
  isSetRootCompleted = false;
  /** While true, a hidden screen goes on following the store. */
  shouldPreventReduxUnsubscription = false;
  /** The screen that the signed-in root shows in the dashboard's place. Whoever goes there is led to the root. */
  getHomeForm: () => string | undefined = () => undefined;

  private enqueued: Partial<Record<QueuedKind, QueuedNavigation>> = {};
  private commandQueue: CommandName[] = [];
  private lastCommand: Promise<unknown> = Promise.resolve();
  private isLockWanted = false;
  private rootChanges = 0;
  private waitingForUnlock: ((isUnlocked: boolean) => void)[] = [];
  private restoreDialogs?: (isUnlocked: boolean) => void;
  private isSessionClosed = false;

  constructor(private readonly host: StackHost = stackHost) {}

  /** The shown screens, root first, those in modals included. */
  get screenIdStack(): string[] {
    return this.host.getScreens().map(({ id }) => id);
  }

  get currentScreenId(): string {
    return this.screenIdStack.at(-1) ?? "";
  }

  /** What the user looks at, or comes back to once they have shown who they are. */
  get frontScreenId(): string {
    const lock = this.screenIdStack.indexOf(screenIds.enterPin);
    return lock < 0 ? this.currentScreenId : (this.screenIdStack[lock - 1] ?? "");
  }

  /** Tells the page that the user looks at from all others, also from one with the same id before. */
  get currentPage(): string {
    return `${this.host.getScreens().at(-1)?.key} ${this.getHomeForm()}`;
  }

  /** The page on which the user has wanted what begins now. Some changes are sent only as their page is left. */
  get pressedPage(): string {
    return `${this.host.getPressedKey()} ${this.getHomeForm()}`;
  }

  get openModals(): string[] {
    return this.host.getOpenModals();
  }

  isScreenInStack = (id: string): boolean => this.screenIdStack.includes(id);

  /** Where the screen stands: in the root, if that shows it already, else by itself. */
  private placeOf(id: string): string {
    const isHome = id === this.getHomeForm() && this.isScreenInStack(screenIds.postAuth);
    return isHome && !this.isScreenInStack(id) ? screenIds.postAuth : id;
  }

  async push<Id extends Openable>(name: Id, ...opening: Opening<Id>): Promise<void> {
    const place = this.placeOf(name);
    if (place !== name) return this.goBackTo(place);
    const prepare = (): Parameters<Commands["push"]> => {
      this.refuseUnknown(name);
      const isThere = this.isScreenInStack(name);
      this.refuseIf(isThere, `Attempted to push ${name} into the stack but it already exists`);
      return [this.currentScreenId, this.layOut(name, opening)];
    };
    return this.run("push", prepare, name);
  }

  private layOut<Id extends Openable>(id: Id, [props, options]: Opening<Id>): ScreenLayout {
    return { id, props, options };
  }

  pop(id?: string): Promise<void> {
    const prepare = (): Parameters<Commands["pop"]> => {
      this.refuseOnRoot("pop");
      this.refuseIf(id && !this.isScreenInStack(id), `Cannot pop screen ${id}: it is not in the stack`);
      return [id ?? this.currentScreenId];
    };
    return this.run("pop", prepare, id ?? this.currentScreenId);
  }

  popTo(screenId: string): Promise<void> {
    return this.run("popTo", () => {
      const id = this.placeOf(screenId);
      this.refuseIf(id === this.currentScreenId, `Cannot popTo screen ${id}: you are already on this screen`);
      this.refuseIf(!this.isScreenInStack(id), `Cannot popTo screen ${id}: it is not in the stack`);
      return [id];
    });
  }

  popToRoot(id?: string): Promise<void> {
    return this.run("popToRoot", () => {
      this.refuseOnRoot("popToRoot");
      this.refuseIf(id && !this.isScreenInStack(id), `Cannot popToRoot using ${id}: it is not in the stack`);
      return [id ?? this.currentScreenId];
    });
  }

  showModal<Id extends Openable>(name: Id, ...opening: Opening<Id>): Promise<void> {
    return this.run("showModal", () => {
      this.refuseUnknown(name);
      this.refuseIf(this.openModals.includes(name), `Modal ${name} is already open`);
      this.refuseIf(this.isScreenInStack(name), `Cannot show ${name} as a modal: it is in the stack`);
      return [this.layOut(name, opening)];
    });
  }

  dismissModal(animated = true): Promise<void> {
    return this.run("dismissModal", () => {
      this.refuseIf(
        this.openModals.length === 0,
        "Attempted to dismissModal with no open modals (Prevents Samsung crash)",
      );
      return [this.currentScreenId, animated];
    });
  }

  dismissModalWithoutAnimation = () => this.dismissModal(false);

  dismissAllModals(): Promise<void> {
    return this.run("dismissAllModals", () => []);
  }

  /** The props are merged into those that the screen has. */
  updateProps<Id extends Openable>(id: Id, props: Partial<NonNullable<Opening<Id>[0]>>): Promise<void> {
    return this.run("updateProps", () => [id, props]);
  }

  /** Changes what the phone does around a screen that shows already. */
  mergeOptions(id: string, options: ScreenOptions): Promise<void> {
    return this.run("mergeOptions", () => [id, options], id);
  }

  async setRoot<Id extends Openable>(id: Id, ...opening: Opening<Id>): Promise<void> {
    await this.changeRoot(id, "setRoot", () => {
      const modal = this.isLockWanted && id === screenIds.postAuth ? LOCK : undefined;
      this.isLockWanted = false;
      return [this.layOut(id, opening), modal];
    });
  }

  /** New screens in place of those of the stack that holds the given one. */
  async setStackRoot(id: string, children: readonly StackedScreen[] = []): Promise<void> {
    const isEmpty = !children.at(-1)?.id;
    const prepare = (): Parameters<Commands["setStackRoot"]> => {
      this.refuseIf(isEmpty, "Tried to set stack root on an empty stack");
      return [id, children];
    };
    // A refused change leaves the home as it is, open for notifications.
    await (isEmpty ? this.run("setStackRoot", prepare) : this.changeRoot(id, "setStackRoot", prepare));
  }

  goHome = () => this.setRoot(screenIds.postAuth);

  /** What an ended session had queued goes with it, and so does its lock. What came before a sign-in waits for it. */
  async goToAuth(): Promise<void> {
    if (this.isScreenInStack(screenIds.postAuth)) this.enqueued = {};
    await this.setRoot(screenIds.login);
    this.releaseWaiting(false);
  }

  /**
   * From now on nothing but the sign-in page shows, as what still runs for the session must not tell anybody of it. The answer
   * opens the app for the next user.
   */
  closeSession(): () => void {
    this.isSessionClosed = true;
    const dropDialogs = setDialogsAside();
    return () => {
      this.isSessionClosed = false;
      this.enqueued = {};
      dropDialogs(false);
    };
  }

  /** Never a second instance: a screen that is open already is gone back to. With props it starts afresh. */
  async pushOrPopToRoute<Id extends Openable>(route: Id, ...opening: Opening<Id>): Promise<void> {
    const id = this.placeOf(route);
    if (!this.isScreenInStack(id)) return this.push(route, ...opening);
    await this.goBackTo(id);
    const [props] = opening;
    if (props && id === route) await this.run("restart", () => [id, props]);
  }

  private async goBackTo(id: string): Promise<void> {
    if (id !== this.currentScreenId) await this.popTo(id);
    // Under an open modal nobody would see it.
    for (const _ of this.openModals) if (id !== this.currentScreenId) await this.dismissModal();
  }

  /**
   * Leads to what was asked for outside of the app: at once when the home is shown, else as soon as it is, unless the user has
   * shown only much later who they are. The last request wins.
   */
  enqueueRouteChange<Id extends Openable>(id: Id, ...opening: Opening<Id>): Promise<void> {
    const askedAt = steadyNow();
    const open = async () => {
      const isUnlocked = await this.untilUnlocked();
      if (isUnlocked && steadyNow() - askedAt < LONGEST_WAY) await this.pushOrPopToRoute(id, ...opening);
    };
    return this.callAfterSetRoot(open, "routeChange");
  }

  enqueueModal<Id extends Openable>(id: Id, ...opening: Opening<Id>): Promise<void> {
    if (id === screenIds.enterPin) return this.lock();
    return this.callAfterSetRoot(() => this.showModal(id, ...opening), "modal");
  }

  startShouldPreventReduxUnsubscription(): void {
    this.shouldPreventReduxUnsubscription = true;
  }

  cancelShouldPreventReduxUnsubscription(): void {
    this.shouldPreventReduxUnsubscription = false;
  }

  /**
   * Covers the home until the user has shown who they are; a home that isn't shown yet will come covered. All other
   * navigation waits meanwhile. Asking again does nothing.
   */
  private async lock(): Promise<void> {
    if (this.isLocked || this.isSessionClosed) return;
    // A question could be answered over the prompt.
    this.restoreDialogs ??= setDialogsAside();
    if (this.isScreenInStack(screenIds.postAuth)) await this.throttleCommand("showModal", () => [LOCK]);
    else this.isLockWanted = true;
  }

  /** The only way past the lock, besides signing out. What has waited goes on. */
  async unlock(): Promise<void> {
    if (!this.isLocked) return;
    await this.throttleCommand("dismissModal", () => [screenIds.enterPin, false], true);
    this.releaseWaiting(true);
  }

  private get isLocked(): boolean {
    return this.openModals.includes(screenIds.enterPin);
  }

  /** Answers whether the user has shown who they are, and not ended the session instead. */
  private async untilUnlocked(): Promise<boolean> {
    return !this.isLocked || new Promise((release) => this.waitingForUnlock.push(release));
  }

  private releaseWaiting(isUnlocked: boolean): void {
    this.restoreDialogs?.(isUnlocked);
    this.restoreDialogs = undefined;
    const waiting = this.waitingForUnlock;
    this.waitingForUnlock = [];
    for (const release of waiting) release(isUnlocked);
  }

  private async changeRoot<C extends CommandName>(
    id: string,
    command: C,
    prepare: () => Parameters<Commands[C]>,
  ): Promise<void> {
    this.isSetRootCompleted = false;
    this.rootChanges += 1;
    const change = this.rootChanges;
    const isDone = await this.carryOut(command, prepare, id);
    if (!isDone || id !== screenIds.postAuth) return;
    const queue = this.runEnqueuedNavigation(change);
    // Behind the lock it takes as long as the user does.
    if (!this.isLocked) await queue;
  }

  private async callAfterSetRoot(navigation: QueuedNavigation, kind: QueuedKind): Promise<void> {
    if (this.isSetRootCompleted) await navigation();
    else this.enqueued[kind] = navigation;
  }

  private async runEnqueuedNavigation(change: number): Promise<void> {
    // What arrives while the queue runs is run too, but the next root has a queue of its own.
    while (change === this.rootChanges) {
      const next = this.takeEnqueued();
      if (!next) {
        this.isSetRootCompleted = true;
        return;
      }
      await next();
    }
  }

  private takeEnqueued(): QueuedNavigation | undefined {
    const kind: QueuedKind = this.enqueued.routeChange ? "routeChange" : "modal";
    const navigation = this.enqueued[kind];
    delete this.enqueued[kind];
    return navigation;
  }

  private async run<C extends CommandName>(
    command: C,
    prepare: () => Parameters<Commands[C]>,
    screenId?: string,
  ): Promise<void> {
    await this.carryOut(command, prepare, screenId);
  }

  /** Answers whether the command was carried out. While the app is locked, it waits, at most until the session ends. */
  private async carryOut<C extends CommandName>(
    command: C,
    prepare: () => Parameters<Commands[C]>,
    screenId?: string,
  ): Promise<boolean> {
    const mayPassLock = screenId === screenIds.login || screenId === screenIds.forgotPin;
    while (!this.isSessionClosed || screenId === screenIds.login) {
      const outcome = await this.throttleCommand(command, prepare, mayPassLock);
      if (outcome !== "locked") return outcome;
      if (!(await this.untilUnlocked())) break;
    }
    return false;
  }

  /**
   * The one gate to the host. Commands run one after the other, and each looks at the stack when its turn has come,
   * so that a double tap opens one screen.
   */
  private throttleCommand<C extends CommandName>(
    command: C,
    prepare: () => Parameters<Commands[C]>,
    mayPassLock = false,
  ): Promise<boolean | "locked"> {
    const execute = async (): Promise<boolean | "locked"> => {
      if (this.isLocked && !mayPassLock) return "locked";
      this.commandQueue = [...this.commandQueue, command];
      try {
        const operation = this.host.commands[command] as (
          ...args: Parameters<Commands[C]>
        ) => Promise<boolean>;
        return await operation(...prepare());
      } catch (error) {
        this.logException(command, error);
        return false;
      } finally {
        this.commandQueue = this.commandQueue.slice(1);
      }
    };
    const result = this.lastCommand.then(execute);
    this.lastCommand = result;
    return result;
  }

  private refuseIf(condition: unknown, reason: string): void {
    if (condition) throw new Error(reason);
  }

  private refuseUnknown(name: string): void {
    this.refuseIf(!screens.has(name), `There is no screen ${name}`);
  }

  private refuseOnRoot(command: string): void {
    const [root, ...others] = this.screenIdStack;
    this.refuseIf(others.length === 0, `Cannot ${command}: already on root component ${root}`);
  }

  private logException(command: string, error: unknown): void {
    const { commandQueue, currentScreenId, screenIdStack } = this;
    captureException(error, {
      extras: { location: "corvelNavigate", command, commandQueue, currentScreenId, screenIdStack },
    });
    devConsole.error(TAGS.NAVIGATION, `error running #${command}`, error);
  }
}

export const corvelNavigate = new CorvelNavigate();
