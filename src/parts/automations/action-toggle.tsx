import { useEffect, useEffectEvent, useState } from "react";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Toggle } from "@/components/selection/toggle";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { onLeave } from "@/phone/on-leave";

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
  const isVisible = useIsScreenVisible();
  useEffect(() => {
    if (!press) return;
    const send = () => {
      settle();
      setPress(undefined);
    };
    const timer = setTimeout(send, isVisible ? PAUSE_MS : 0);
    const unfollow = onLeave(send);
    return () => {
      clearTimeout(timer);
      unfollow();
    };
  }, [press, isVisible]);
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
