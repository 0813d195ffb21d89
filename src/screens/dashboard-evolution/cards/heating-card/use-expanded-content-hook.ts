import { useState } from "react";
import { getOnline } from "@/state/heating-control/readers";
import { getIsActive } from "@/state/holiday-mode/selectors";
import { useStored } from "@/state/use-stored";
import { type OverlayMode, overlayContentModeConfig } from "./overlay-modes";

/** Which overlay a card shows. One that the user has opened goes once the product goes offline or has a holiday. */
export function useExpandedContentHook({ id }: { id: string }) {
  const isOnline = useStored(getOnline, id);
  const isOnHoliday = useStored(getIsActive, id);
  const canAct = isOnline && !isOnHoliday;
  const [couldAct, setCouldAct] = useState(canAct);
  const [openedMode, setOverlayMode] = useState<OverlayMode>();
  if (couldAct !== canAct) {
    setCouldAct(canAct);
    setOverlayMode(undefined);
  }
  const overlayMode = isOnline ? openedMode : overlayContentModeConfig.RESOLVE;
  return { isExpanded: overlayMode?.active ?? false, overlayMode, setOverlayMode };
}
