import type { KeyboardEvent } from "react";

/** For texts that can be pressed: a browser lets keys press buttons, but no texts. */
export const pressByEnter = (press?: () => void): object | undefined =>
  press && {
    onKeyDown(event: KeyboardEvent) {
      if (event.key !== "Enter") return;
      // The row around the text must not take the key as its own press.
      event.stopPropagation();
      press();
    },
  };
