import { useRef, useState } from "react";

interface Finished {
  finished: () => void;
}

interface ListSource<Options> {
  refreshEvents: (options: Options & Finished) => void;
  loadNextPage?: (options: Finished) => void;
  hasMore: boolean;
}

/** Reads a list anew and page by page. One page at most is under way, and none after the last. */
export function useListLoader<Options extends object>(source: ListSource<Options>) {
  const { refreshEvents, loadNextPage, hasMore } = source;
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [isLoadingPage, setIsLoadingPage] = useState(false);
  // The list may reach its end a second time before it is drawn again.
  const isLoading = useRef(false);

  const setLoading = (value: boolean) => {
    isLoading.current = value;
    setIsLoadingPage(value);
  };
  return {
    isRefreshing,
    isLoadingPage,
    refresh(options: Options) {
      setIsRefreshing(true);
      refreshEvents({ ...options, finished: () => setIsRefreshing(false) });
    },
    loadNextPage() {
      if (!hasMore || isLoading.current || !loadNextPage) return;
      setLoading(true);
      loadNextPage({ finished: () => setLoading(false) });
    },
  };
}
