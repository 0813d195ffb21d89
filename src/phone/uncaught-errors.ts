type UncaughtErrorHandler = (error: unknown, isFatal: boolean) => void;

let current: UncaughtErrorHandler | undefined;

window.addEventListener("error", (event) => {
  // Notices about the page itself (a resize loop, a failed picture) carry no error.
  // No browser knows of fatal errors. Whoever tries the app out marks one by its name.
  if (event.error) current?.(event.error, event.error.name === "FatalError");
});

/** Tells of failures that no code has waited for. They leave the screen alone. */
export function onUnhandledRejection(listener: (reason: unknown) => void): void {
  window.addEventListener("unhandledrejection", ({ reason }) => listener(reason));
}

/** The handler of errors thrown in callbacks and timers. There is one at a time; the last one set counts. */
export function handleUncaughtErrors(handler: UncaughtErrorHandler | undefined): void {
  current = handler;
}
