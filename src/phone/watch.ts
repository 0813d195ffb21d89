import { askLine, followLine } from "./line";

/** What phone and watch tell each other. */
export type WatchMessage = Readonly<Record<string, unknown>>;

/** How far the phone is with its link to the watch. */
export const activationStates = {
  NOT_ACTIVATED: "NotActivated",
  INACTIVE: "Inactive",
  ACTIVATED: "Activated",
} as const;
export type ActivationState = (typeof activationStates)[keyof typeof activationStates];

type MessageListener = (error: unknown, message: WatchMessage) => void;
type ActivationListener = (error: unknown, state?: ActivationState) => void;

const listeners = new Set<MessageListener>();

const ask = (request: string, content: object = {}) => askLine("watch", { request, ...content });

// No browser speaks to a watch, so only the simulated phone has this service.

/** The watch that belongs to an iPhone. */
export const watchConnectivity = {
  /** Hears what the watch sends. Answers the function that ends it. */
  followMessages(listener: MessageListener): () => void {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },

  /** Hears how far the link is, at once and after each change. Answers the function that ends it. */
  followActivationState(listener: ActivationListener): () => void {
    const tell = (link: unknown) =>
      listener(undefined, (link as { activationState: ActivationState }).activationState);
    ask("activate").then(tell, listener);
    return followLine("watch", tell);
  },

  /** Whether a message would get there now. */
  isReachable: async () => (await ask("isReachable")) === true,
  isWatchAppInstalled: async () => (await ask("isWatchAppInstalled")) === true,

  async sendMessage(message: WatchMessage): Promise<void> {
    await ask("sendMessage", { message });
  },

  /** Has the phone keep what the watch gets when it next wakes, in place of what was there for it. */
  async updateApplicationContext(context: WatchMessage): Promise<void> {
    await ask("updateApplicationContext", { context });
  },

  /** The phone's own call, for a message from the watch. */
  deliver(message: WatchMessage): void {
    for (const listener of [...listeners]) listener(undefined, message);
  },
};
