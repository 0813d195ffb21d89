import type { ComponentType } from "react";
import { DashCardResolveOverlay } from "../../card-parts/dash-card-troubleshoot";
import type { HeatingOverlayProps } from "./confirmation";
import { HeatingBoostOverlay } from "./heating-boost-overlay";
import type { HeatingCardActionType } from "./heating-card-config";
import { HeatingOffOverlay, HeatingSkipOverlay } from "./heating-overlays";

export interface OverlayMode {
  /** Whether the card shows the overlay in place of its body. */
  active: boolean;
  Overlay?: ComponentType<HeatingOverlayProps>;
}

const ResolveOverlay = ({ id }: HeatingOverlayProps) => (
  <DashCardResolveOverlay id={id} resolveTrackingId="TapHeatingCardResolve" />
);

export const overlayContentModeConfig: Record<HeatingCardActionType, OverlayMode> = {
  ON: { active: false },
  OFF: { active: true, Overlay: HeatingOffOverlay },
  BOOST: { active: true, Overlay: HeatingBoostOverlay },
  STOP_BOOST: { active: false },
  SKIP: { active: true, Overlay: HeatingSkipOverlay },
  RESOLVE: { active: true, Overlay: ResolveOverlay },
  NONE: { active: false },
};
