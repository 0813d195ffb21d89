import { useEffect, useEffectEvent, useState } from "react";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Toggle } from "@/components/selection/toggle";

/** Presses that follow one another sooner count as one. */
const PAUSE_MS = 500;

interface ActionToggleProps {
  enabled: boolean;
  toggleActionEnabled: () => void;
  a11yMessage?: SpokenText;
}

/** Switches an automation on or off. It moves at once, and asks the home a moment later. */
export function ActionToggle({ enabled, toggleActionEnabled, a11yMessage }: ActionToggleProps) {
  const [press, setPress] = useState<{ value: boolean }>();
  const settle = useEffectEvent(() => {
    if (press && press.value !== enabled) toggleActionEnabled();
  });
  useEffect(() => {
    if (!press) return;
    const timer = setTimeout(() => {
      settle();
      setPress(undefined);
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [press]);
  // A press that still waits counts, too.
  useEffect(() => () => settle(), []);
  return (
    <Toggle
      active={press?.value ?? enabled}
      onPress={(value) => setPress({ value })}
      a11yMessage={a11yMessage}
      qaName="action-toggle"
    />
  );
}
