import { captureException } from "@/log/crash-reports";
import { devConsole, TAGS } from "@/log/dev-console";
import { screenIds } from "./screen-ids";
import { screens } from "./screen-table";
import { type ScreenOptions, type StackHost, stackHost } from "./stack-host";

type Props = Record<string, unknown>;
type Commands = StackHost["commands"];
type CommandName = keyof Commands;
type QueuedKind = "routeChange" | "modal";
type QueuedNavigation = () => Promise<void>;

/**
 * Every screen and workflow navigates through here. A screen's id is also its handle, so it exists at most once at a
 * time. No operation fails: what can't be done is logged, and the operation resolves all the same.
 */
export class CorvelNavigate {
  /** Whether navigation may run at once, or has to wait for the signed-in root. */
  isSetRootCompleted = false;
  /** While true, a hidden screen goes on following the store. */
  shouldPreventReduxUnsubscription = false;

  private enqueued: Partial<Record<QueuedKind, QueuedNavigation>> = {};
  private commandQueue: CommandName[] = [];
  private lastCommand: Promise<unknown> = Promise.resolve();

  constructor(private readonly host: StackHost = stackHost) {}

  /** The shown screens, root first, those in modals included. */
  get screenIdStack(): string[] {
    return this.host.getScreens().map(({ id }) => id);
  }

  get currentScreenId(): string {
    return this.screenIdStack.at(-1) ?? "";
  }

  get openModals(): string[] {
    return this.host.getOpenModals();
  }

  push(name: string, passProps: Props = {}, options: ScreenOptions = {}): Promise<void> {
    return this.run("push", () => {
      this.refuseUnknown(name);
      this.refuseIf(
        this.isScreenInStack(name),
        `Attempted to push ${name} into the stack but it already exists`,
      );
      return [this.currentScreenId, { id: name, props: passProps, options }];
    });
  }

  pop(id?: string): Promise<void> {
    return this.run("pop", () => {
      this.refuseOnRoot("pop");
      this.refuseIf(id && !this.isScreenInStack(id), `Cannot pop screen ${id}: it is not in the stack`);
      return [id ?? this.currentScreenId];
    });
  }

  popTo(id: string): Promise<void> {
    return this.run("popTo", () => {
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

  showModal(name: string, passProps: Props = {}, options: ScreenOptions = {}): Promise<void> {
    return this.run("showModal", () => {
      this.refuseUnknown(name);
      this.refuseIf(this.openModals.includes(name), `Modal ${name} is already open`);
      return [{ id: name, props: passProps, options }];
    });
  }

  dismissModal(): Promise<void> {
    return this.run("dismissModal", () => {
      this.refuseIf(this.openModals.length === 0, "Attempted to dismissModal with no open modals");
      return [this.currentScreenId];
    });
  }

  dismissAllModals(): Promise<void> {
    return this.run("dismissAllModals", () => []);
  }

  /** The props are merged into those that the screen has. */
  updateProps(id: string, props: Props): Promise<void> {
    return this.run("updateProps", () => [id, props]);
  }

  async setRoot(id: string, passProps: Props = {}): Promise<void> {
    this.isSetRootCompleted = false;
    const isDone = await this.throttleCommand("setRoot", () => [{ id, props: passProps }]);
    if (!isDone) return;
    if (id === screenIds.postAuth) await this.runEnqueuedNavigation();
  }

  goHome = () => this.setRoot(screenIds.postAuth);

  /** Whatever the ended session had queued goes with it. */
  goToAuth(): Promise<void> {
    this.enqueued = {};
    return this.setRoot(screenIds.login);
  }

  /** Never a second instance: a screen that is open already is gone back to. */
  pushOrPopToRoute(id: string, passProps?: Props): Promise<void> {
    if (id === this.currentScreenId) return Promise.resolve();
    return this.isScreenInStack(id) ? this.popTo(id) : this.push(id, passProps);
  }

  /** Runs at once when the home is shown, else as soon as it is. The last request wins. */
  enqueueRouteChange(id: string, passProps?: Props): Promise<void> {
    return this.callAfterSetRoot(() => this.pushOrPopToRoute(id, passProps), "routeChange");
  }

  enqueueModal(id: string): Promise<void> {
    return this.callAfterSetRoot(() => this.showModal(id), "modal");
  }

  isScreenInStack = (id: string): boolean => this.screenIdStack.includes(id);

  private async callAfterSetRoot(navigation: QueuedNavigation, kind: QueuedKind): Promise<void> {
    if (this.isSetRootCompleted) await navigation();
    else this.enqueued[kind] = navigation;
  }

  private async runEnqueuedNavigation(): Promise<void> {
    // What arrives while the queue runs is run too.
    for (let next = this.takeEnqueued(); next; next = this.takeEnqueued()) await next();
    this.isSetRootCompleted = true;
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
  ): Promise<void> {
    await this.throttleCommand(command, prepare);
  }

  /**
   * The one gate to the host. Commands run one after the other, and each looks at the stack when its turn has come,
   * so that a double tap opens one screen.
   */
  private async throttleCommand<C extends CommandName>(
    command: C,
    prepare: () => Parameters<Commands[C]>,
  ): Promise<boolean> {
    const execute = async (): Promise<boolean> => {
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
