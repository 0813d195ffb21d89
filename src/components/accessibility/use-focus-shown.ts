import { type FocusEvent, useState } from "react";

/** Whether something has the focus and the browser wants that to be seen, as after a key. */
export function useFocusShown() {
  const [isShown, setIsShown] = useState(false);
  const focusProps = {
    onFocus: ({ target }: FocusEvent) => setIsShown(target.matches(":focus-visible")),
    onBlur: () => setIsShown(false),
  };
  return [isShown, focusProps] as const;
}
