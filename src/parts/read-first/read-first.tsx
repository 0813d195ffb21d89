import { type ReactNode, useState } from "react";
import { LoadingActivity } from "@/components/status/loading-activity";
import { useFresh } from "@/state/use-fresh";
import { NotRead } from "./not-read";

interface ReadFirstProps {
  /** Resolves to whether it has worked. */
  read: () => Promise<boolean>;
  children: ReactNode;
}

/** Shows a choice once it was read. Otherwise the first press would write a default over what the user has chosen. */
export function ReadFirst({ read, children }: ReadFirstProps) {
  const [isRead, setIsRead] = useState(false);
  // It stays while the page tries again by itself, so that nobody hears of it anew each time.
  const [failure, setFailure] = useState<object>();
  const start = async () => {
    const isDone = await read();
    if (isDone) setIsRead(true);
    setFailure(isDone ? undefined : {});
  };
  useFresh(start, { failure });
  const tryAgain = () => {
    setFailure(undefined);
    void start();
  };

  if (isRead) return children;
  return failure ? <NotRead onRetry={tryAgain} /> : <LoadingActivity isOverlay={false} />;
}
