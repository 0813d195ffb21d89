import { useSyncExternalStore } from "react";
import { useSelector } from "react-redux";
import { phoneProfile } from "@/phone/profile";
import { getIsLandscapeDimension } from "@/state/ui/selectors";

/** Whether the page is low and wide, as on a phone that is held sideways. */
export function useIsSideways(): boolean {
  const { isTablet } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  return useSelector(getIsLandscapeDimension) && !isTablet;
}
