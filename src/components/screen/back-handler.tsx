import { type ReactNode, useCallback, useEffectEvent } from "react";
import { useBackHandler } from "@/navigation/screen-context";

/**
 * While it is active and its screen shows, the phone's back control does this and nothing else. Of several, the one that
 * was shown last has it.
 */
export function useBackControl(backAction: () => void, isActive = true): void {
  const goBack = useEffectEvent(() => {
    if (isActive) backAction();
    return isActive;
  });
  useBackHandler(useCallback(() => goBack(), []));
}

interface CorvelBackHandlerProps {
  backAction: () => void;
  children?: ReactNode;
}

export function CorvelBackHandler({ backAction, children }: CorvelBackHandlerProps) {
  useBackControl(backAction);
  return children;
}
