import type { ReactNode } from "react";
import { LoadingActivity } from "@/components/status/loading-activity";
import { NotRead } from "@/parts/read-first/not-read";
import type { MessageDescriptor } from "@/texts/messages";

interface WhenReadProps {
  isKnown: boolean;
  hasFailed: boolean;
  /** What is told when it can't be read. */
  failure: MessageDescriptor;
  onTryAgain: () => void;
  children: ReactNode;
}

/** Shows the content once it is known, and until then that it is on its way, or how to ask for it again. */
export function WhenRead({ isKnown, hasFailed, failure, onTryAgain, children }: WhenReadProps) {
  if (isKnown) return children;
  if (!hasFailed) return <LoadingActivity isOverlay={false} />;
  return <NotRead text={failure} onRetry={onTryAgain} />;
}
