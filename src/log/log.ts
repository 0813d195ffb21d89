import { captureException } from "./crash-reports";
import { devConsole, TAGS, type Tag } from "./dev-console";

interface LogEvent {
  error: unknown;
  extra: Record<string, unknown>;
}

export function createEvent(error: unknown, extra: Record<string, unknown> = {}): LogEvent {
  return { error, extra };
}

export const log = {
  info(text: string, tag: Tag = TAGS.SAGAS): void {
    devConsole.info(tag, text);
  },
  /** An event reaches crash reporting; nothing of it is shown to the user. */
  event({ error, extra }: LogEvent): void {
    devConsole.warn(TAGS.SAGAS, error, extra);
    captureException(error, { extras: extra });
  },
};
