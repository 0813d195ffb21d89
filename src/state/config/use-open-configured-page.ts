import { useDispatch, useStore } from "react-redux";
import { openWeb } from "@/state/application/actions";
import type { RootState } from "@/state/root-reducer";
import { getConfigText } from "./selectors";

/** Answers how a page opens the address that a setting holds. */
export function useOpenConfiguredPage() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  return (setting: string) => void dispatch(openWeb(getConfigText(store.getState(), setting)));
}
