import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { LoadingActivity } from "@/components/status/loading-activity";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { useFresh } from "@/state/use-fresh";
import type { MessageDescriptor } from "@/texts/messages";
import { NotRead } from "./not-read";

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

/** Keeps what a home has chosen, or told, fresh, and shows it as soon as the store has one. */
export function HeldFirst({ isHeld, hasFailed, read, failure, children }: HeldFirstProps) {
  useFresh(read, { subject: useSelector(getCurrentHomeId), failure: hasFailed });
  if (isHeld) return children;
  return hasFailed ? <NotRead text={failure} onRetry={read} /> : <LoadingActivity isOverlay={false} />;
}
