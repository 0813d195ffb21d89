import type { PressableProps } from "react-native";
import type { A11yArgs } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";

interface SelectionTouchableProps extends Omit<PressableProps, "hitSlop" | "children"> {
  a11y: A11yArgs;
  qaName?: string;
  /** False where the row around the control speaks for it and takes the keys. */
  accessible: boolean;
  hitSlop?: number;
  children: React.ReactNode;
}

/** Hidden from a screen reader, and passed over by the Tab key: a press leaves the focus to the row. */
const FINGER_ONLY = { "aria-hidden": true, tabIndex: null } as object;

/** What is pressed in a checkbox, a radio button or a toggle. */
export function SelectionTouchable({ a11y, qaName, accessible, ...props }: SelectionTouchableProps) {
  // A new spoken text must not replace the control, which would cut off its movement.
  const spoken = { ...a11y, accessible, forceUpdate: false };
  return (
    <Touchable
      {...props}
      a11y={accessible ? spoken : undefined}
      qa={qaName === undefined ? [] : [qaName]}
      {...(accessible ? undefined : FINGER_ONLY)}
    />
  );
}
