import { observedValue } from "./observed-value";
import { shieldPresses } from "./press-shield";

export interface PhoneDialog {
  /** Without one the message says it all. */
  title?: string;
  message?: string;
  /** The texts of the buttons; without any there is one, "OK". */
  buttons?: readonly string[];
  /** The place of the button with which something is lost. */
  destructive?: number;
  /** Whether a tap beside the dialog or the back button closes it. */
  isCancellable?: boolean;
  /** Takes the dialog away once nobody waits for its answer. */
  signal?: AbortSignal;
  /** The phone itself asks who its user is, so this can't wait until they have shown it. */
  isOfLock?: boolean;
}

const STYLE = `
dialog.phone-dialog { border: 0; border-radius: 14px; padding: 24px; max-width: min(320px, 80vw); font: calc(16px + var(--text-size-offset, 0px))/1.4 bariol-regular, system-ui, sans-serif; color: #33495b; }
dialog.phone-dialog::backdrop { background: rgba(20, 28, 36, 0.5); }
dialog.phone-dialog h2 { font: 600 calc(18px + var(--text-size-offset, 0px))/1.4 bariol-medium, system-ui, sans-serif; margin: 0 0 8px; }
dialog.phone-dialog p { margin: 0 0 16px; white-space: pre-line; overflow-wrap: anywhere; }
dialog.phone-dialog div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 8px; }
dialog.phone-dialog button { border: 0; background: none; font: inherit; font-family: bariol-medium, system-ui, sans-serif; font-weight: 600; padding: 10px 12px; min-height: 44px; color: #3d61e8; cursor: pointer; }
dialog.phone-dialog button.destructive { color: #cf1f3c; }
`;

function element<K extends keyof HTMLElementTagNameMap>(name: K, text = ""): HTMLElementTagNameMap[K] {
  const result = document.createElement(name);
  result.textContent = text;
  return result;
}

/** The open dialogs, the last one in front. */
const openDialogs: HTMLDialogElement[] = [];
/** Those that wait out of sight, as long as any have to. Whatever else lies over the app goes along with them. */
export const dialogsAside = observedValue<HTMLDialogElement[] | undefined>(undefined);

/** Takes the phone's back button while a dialog is open. Only a cancellable one closes. */
export function cancelDialog(): boolean {
  const dialog = openDialogs.at(-1);
  dialog?.dispatchEvent(new Event("cancel", { cancelable: true }));
  return dialog !== undefined;
}

/** Keeps the open dialogs and all that follow out of sight. The answer shows them, or drops them for good. */
export function setDialogsAside(): (isWanted: boolean) => void {
  const waiting = openDialogs.splice(0);
  for (const dialog of waiting) dialog.close();
  dialogsAside.set(waiting);
  return (isWanted) => {
    if (dialogsAside.get() === waiting) dialogsAside.set(undefined);
    for (const dialog of waiting.splice(0)) {
      if (!isWanted) {
        dialog.remove();
        continue;
      }
      // Nobody may wait for it any more.
      if (!dialog.isConnected) continue;
      openDialogs.push(dialog);
      dialog.showModal();
    }
  };
}

/** Asks the user and resolves to the index of the pressed button, or to -1 without an answer. */
export function showDialog({
  title = "",
  message = "",
  buttons = ["OK"],
  destructive,
  isCancellable = false,
  signal,
  isOfLock = false,
}: PhoneDialog): Promise<number> {
  return new Promise((resolve) => {
    const dialog = element("dialog");
    dialog.className = "phone-dialog";
    dialog.setAttribute("role", "alertdialog");
    dialog.setAttribute("aria-label", title || message);
    const row = element("div");
    const close = (index: number) => {
      const place = openDialogs.indexOf(dialog);
      if (place >= 0) openDialogs.splice(place, 1);
      dialog.close();
      dialog.remove();
      shieldPresses(openDialogs.at(-1));
      resolve(index);
    };
    signal?.addEventListener("abort", () => close(-1), { once: true });
    buttons.forEach((text, index) => {
      const button = element("button", text);
      button.type = "button";
      button.classList.toggle("destructive", index === destructive);
      button.addEventListener("click", () => close(index));
      row.append(button);
    });
    dialog.append(element("style", STYLE));
    if (title) dialog.append(element("h2", title));
    if (message) dialog.append(element("p", message));
    dialog.append(row);
    dialog.addEventListener("cancel", (event) => {
      event.preventDefault();
      if (isCancellable) close(-1);
    });
    // A browser closes a dialog that the user insists on leaving, whatever the page says.
    dialog.addEventListener("close", () => {
      if (openDialogs.includes(dialog)) dialog.showModal();
    });
    dialog.addEventListener("click", (event) => {
      if (isCancellable && event.target === dialog) close(-1);
    });
    document.body.append(dialog);
    const waiting = dialogsAside.get();
    if (waiting && !isOfLock) {
      waiting.push(dialog);
      return;
    }
    openDialogs.push(dialog);
    dialog.showModal();
    // All that lies outside of it is closed off.
    shieldPresses(dialog);
  });
}
