import { useEffect, useState } from "react";

interface RefreshSource {
  refresh: () => void;
  isRefreshing: boolean;
}

/** Shows a refresh from the moment in which the user asks for it, not only once it has begun. */
export function useRefreshControl({ refresh, isRefreshing }: RefreshSource) {
  const [isAsked, setIsAsked] = useState(false);
  useEffect(() => {
    if (!isRefreshing) setIsAsked(false);
  }, [isRefreshing]);
  return {
    isRefreshing: isAsked,
    refresh() {
      setIsAsked(true);
      refresh();
    },
  };
}
