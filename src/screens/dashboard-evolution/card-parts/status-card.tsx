import type { ReactNode } from "react";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Spacer } from "@/components/screen/spacer";
import type { IconType } from "@/icons/glyphs";
import { DASHBOARD_QA_SCREEN_NAME } from "@/state/dashboard/node-filters";
import { getName } from "@/state/dashboard-evolution/device-readers";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import type { Colour } from "../colours";
import { DashCardComponent } from "./dash-card-component";
import { DashCardTitleStatus } from "./dash-card-status";
import { DashCardResolveOverlay } from "./dash-card-troubleshoot";

interface StatusCardProps {
  id: string;
  /** Stands in place of the device's own name. */
  label?: string | MessageDescriptor;
  accessibilityLabel?: SpokenText;
  qa?: readonly string[];
  isOnline: boolean;
  icon: IconType;
  iconColor: Colour;
  iconBackground: Colour;
  statusIcon?: IconType;
  statusIconColor?: Colour;
  statusMessage?: string | MessageDescriptor;
  trackingEventId?: string;
  resolveTrackingId?: string;
  /** Whether a tap on the card opens the device's screen even while it can't be reached. */
  opensOffline?: boolean;
  /** Between the title and the way to help. */
  helpSpacing?: 4 | 6;
  /** Stands under the title. */
  children?: ReactNode;
}

/** The card of a device that only tells how it is. */
export function StatusCard(props: StatusCardProps) {
  const name = useStored(getName, props.id);
  const { id, label = name, accessibilityLabel = label, qa, trackingEventId, resolveTrackingId } = props;
  const { opensOffline = false, helpSpacing = 6, children, ...title } = props;
  return (
    <DashCardComponent
      id={id}
      accessibilityLabel={accessibilityLabel}
      qa={qa}
      disableOnPress={!props.isOnline && !opensOffline}
      trackingScreenId={DASHBOARD_QA_SCREEN_NAME}
      trackingEventId={trackingEventId}
    >
      <DashCardTitleStatus {...title} label={label} />
      {children}
      {!props.isOnline && (
        <>
          <Spacer size={helpSpacing} />
          <DashCardResolveOverlay id={id} resolveTrackingId={resolveTrackingId} />
        </>
      )}
    </DashCardComponent>
  );
}
