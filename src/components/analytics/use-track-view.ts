import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { trackView } from "@/state/analytics/actions";

/** Reports that a screen was shown. Values made anew at each drawing report it again. */
export function useTrackView(screenId?: string, values?: Record<string, unknown>): void {
  const dispatch = useDispatch();
  useEffect(() => {
    if (screenId?.trim()) dispatch(trackView(screenId, values));
  }, [screenId, values, dispatch]);
}
