import { useState } from "react";
import { getOnline } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import { type OverlayMode, overlayContentModeConfig } from "./overlay-modes";

/** Which overlay a card shows. One that the user has opened goes once the product goes offline. */
export function useExpandedContentHook({ id }: { id: string }) {
  const isOnline = useStored(getOnline, id);
  const [wasOnline, setWasOnline] = useState(isOnline);
  const [openedMode, setOverlayMode] = useState<OverlayMode>();
  if (wasOnline !== isOnline) {
    setWasOnline(isOnline);
    setOverlayMode(undefined);
  }
  const overlayMode = isOnline ? openedMode : overlayContentModeConfig.RESOLVE;
  return { isExpanded: overlayMode?.active ?? false, overlayMode, setOverlayMode };
}
