import { useContext } from "react";
import { useSelector } from "react-redux";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getIsPinLockModalOpen } from "@/state/pin/selectors";
import type { RootState } from "@/state/root-reducer";

/**
 * Whether the page shows to whoever holds the phone: before the PIN is there, and while a session ends. It tells no news of
 * the home then, nor takes them away before their user has seen them.
 */
export function useIsForAnybody(): boolean {
  const { id } = useContext(ScreenContext);
  return useSelector((state: RootState) => {
    if (id === screenIds.login) return getIsLoggedIn(state);
    return id === screenIds.forgotPin && getIsPinLockModalOpen(state);
  });
}
