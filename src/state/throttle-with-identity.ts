import throttle from "lodash/throttle";

const running = new Map<string, (run: () => void) => void>();

/** Runs something for the same identity at most once in so many milliseconds, whoever asks for it. */
export const throttleWithIdentity =
  (waitMs: number, run: (identity: string) => void) => (identity: string) => {
    const key = `${waitMs} ${identity}`;
    const runOnce = running.get(key) ?? throttle((act: () => void) => act(), waitMs, { trailing: false });
    running.set(key, runOnce);
    runOnce(() => run(identity));
  };
