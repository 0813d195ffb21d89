import { type ReactNode, useEffect, useEffectEvent } from "react";
import { useSelector } from "react-redux";
import { LoadingActivity } from "@/components/status/loading-activity";
import { NotRead, useReadAgain } from "@/parts/notification-settings/read-first";
import { getCurrentHomeId } from "@/state/homes/selectors";
import type { MessageDescriptor } from "@/texts/messages";

interface HeldFirstProps {
  /** The store has what the page shows. */
  isHeld: boolean;
  /** The last read has failed. */
  hasFailed: boolean;
  /** Has it read into the store. */
  read: () => void;
  /** Says so, where it is no choice. */
  failure?: MessageDescriptor;
  children: ReactNode;
}

/** Reads what a home has chosen, or told, each time that the page opens, and shows it as soon as the store has one. */
export function HeldFirst({ isHeld, hasFailed, read, failure, children }: HeldFirstProps) {
  const homeId = useSelector(getCurrentHomeId);
  const readNow = useEffectEvent(read);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each home has its own
  useEffect(() => {
    readNow();
  }, [homeId]);
  useReadAgain(read);
  if (isHeld) return children;
  return hasFailed ? <NotRead text={failure} onRetry={read} /> : <LoadingActivity isOverlay={false} />;
}
