import { type ReactNode, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { RefreshSpinner } from "@/components/responsive/refresh-spinner";
import { usePullToRefresh } from "@/components/responsive/use-pull-to-refresh";
import { dashboardPullToRefresh } from "@/state/hub/actions";
import { isPolling } from "@/state/hub/selectors";

/** Lets a control that is dragged itself keep the page from being pulled down meanwhile. */
export interface RefreshLocks {
  disableRefreshControl: () => void;
  enableRefreshControl: () => void;
}

/** A refresh that hasn't begun by then never will. */
const LONGEST_START_MS = 1_000;

/** Reads the home again when the user asks for it. */
export function useHomeRefresh(alsoRefresh?: () => void) {
  const dispatch = useDispatch();
  const isReading = useSelector(isPolling);
  const [isRefreshing, setIsRefreshing] = useState(false);
  useEffect(() => {
    if (!isReading) setIsRefreshing(false);
  }, [isReading]);
  useEffect(() => {
    if (!isRefreshing || isReading) return;
    const timer = setTimeout(() => setIsRefreshing(false), LONGEST_START_MS);
    return () => clearTimeout(timer);
  }, [isRefreshing, isReading]);
  const onRefresh = () => {
    setIsRefreshing(true);
    dispatch(dashboardPullToRefresh());
    alsoRefresh?.();
  };
  return { isRefreshing, onRefresh };
}

interface LockablePullToRefreshProps {
  children: (locks: RefreshLocks) => ReactNode;
  /** What the screen reads again besides the home. */
  onRefresh?: () => void;
  hasContentContainerStyle?: boolean;
}

/** A scrolling page that reads the home again when it is pulled down. Its content can switch that off. */
export function LockablePullToRefresh(props: LockablePullToRefreshProps) {
  const { children, onRefresh, hasContentContainerStyle = true } = props;
  const page = useRef<ScrollView>(null);
  const refreshControl = useHomeRefresh(onRefresh);
  const [isLocked, setIsLocked] = useState(false);
  const travel = usePullToRefresh(page, isLocked ? undefined : refreshControl);
  const [locks] = useState<RefreshLocks>({
    disableRefreshControl: () => setIsLocked(true),
    enableRefreshControl: () => setIsLocked(false),
  });
  return (
    <ScrollView
      ref={page}
      style={styles.page}
      contentContainerStyle={hasContentContainerStyle && styles.content}
    >
      <RefreshSpinner travel={travel} isRefreshing={refreshControl.isRefreshing} />
      {children(locks)}
    </ScrollView>
  );
}

interface PullToRefreshProps extends Omit<LockablePullToRefreshProps, "children"> {
  children: ReactNode;
}

export const PullToRefresh = ({ children, ...props }: PullToRefreshProps) => (
  <LockablePullToRefresh {...props}>{() => children}</LockablePullToRefresh>
);

const styles = StyleSheet.create({
  page: { flex: 1, overscrollBehaviorY: "contain" },
  content: { flexGrow: 1 },
});
