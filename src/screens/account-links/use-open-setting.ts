import { useDispatch, useStore } from "react-redux";
import { openWeb } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";

/** Answers how a page opens the address that a setting holds. */
export function useOpenSetting() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  return (setting: string) => void dispatch(openWeb(getConfigText(store.getState(), setting)));
}
