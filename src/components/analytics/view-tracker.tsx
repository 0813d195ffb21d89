import { type ReactNode, useEffect } from "react";
import { useDispatch } from "react-redux";
import { stackHost } from "@/navigation/stack-host";
import { trackView } from "@/state/analytics/actions";

interface ViewTrackerProps {
  name?: string;
  values?: Record<string, unknown>;
  /** Reports each showing of this screen, in place of the tracker's own start. */
  componentId?: string;
  children?: ReactNode;
}

export function ViewTracker({ name, values, componentId, children }: ViewTrackerProps) {
  const dispatch = useDispatch();
  // biome-ignore lint/correctness/useExhaustiveDependencies: new values alone are no new view
  useEffect(() => {
    if (!name) return undefined;
    const report = () => dispatch(trackView(name, values));
    if (!componentId) {
      report();
      return undefined;
    }
    return stackHost.onScreenEvent(({ type, id }) => {
      if (type === "appeared" && id === componentId) report();
    });
  }, [name, componentId, dispatch]);
  return children;
}
