import { useState } from "react";
import { getIsLedByKeys } from "@/components/screen/focus-on-open";

/** Whether something has the focus and the user goes by keys. An iPhone's browser takes whoever has just begun for one who does. */
export function useFocusShown() {
  const [isShown, setIsShown] = useState(false);
  const focusProps = {
    onFocus: () => setIsShown(getIsLedByKeys()),
    onBlur: () => setIsShown(false),
  };
  return [isShown, focusProps] as const;
}
