let isRestarting = false;

/** Whether this window is about to start anew. Nothing that it still holds may reach the phone's storage by then. */
export const isAppRestarting = () => isRestarting;

export function restartApp(): void {
  isRestarting = true;
  location.reload();
}
