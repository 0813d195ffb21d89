import { formatMessage } from "@/texts/format-message";
import { modeSettingsMessages as messages } from "./messages";

/** As many as are read at a glance. */
const MOST_NAMES = 6;

/** Names in a summary, whose page has all of them. One more takes no more room than to say that there is one more. */
export const listNames = (names: readonly string[]): string =>
  names.length <= MOST_NAMES + 1
    ? names.join(", ")
    : formatMessage(messages.andMore, {
        names: names.slice(0, MOST_NAMES).join(", "),
        others: names.length - MOST_NAMES,
      });
