import { Spacer } from "@/components/screen/spacer";
import { DASHBOARD_QA_SCREEN_NAME } from "@/state/dashboard/node-filters";
import { getName } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import { cardIds } from "../../card-ids";
import { DashCardComponent } from "../../card-parts/dash-card-component";
import { DashCardExpandableContent } from "../../card-parts/dash-card-expandable-content";
import { HeatingCardBodyContent } from "./heating-card-body-content";
import { HeatingCardHeaderContent } from "./heating-card-header-content";
import { overlayContentModeConfig } from "./overlay-modes";
import { useExpandedContentHook } from "./use-expanded-content-hook";

/** A heating zone. */
export function ThermostatCard({ id }: { id: string }) {
  const name = useStored(getName, id);
  const { isExpanded, overlayMode, setOverlayMode } = useExpandedContentHook({ id });
  const Overlay = overlayMode?.Overlay;
  return (
    <DashCardComponent
      id={id}
      accessibilityLabel={name}
      qa={[cardIds.heatingCard, name]}
      disableOnPress={isExpanded}
      trackingScreenId={DASHBOARD_QA_SCREEN_NAME}
      trackingEventId="TapHeatingCard"
    >
      <HeatingCardHeaderContent id={id} />
      <Spacer size={6} />
      <DashCardExpandableContent
        isExpanded={isExpanded}
        collapsedContent={
          <HeatingCardBodyContent
            id={id}
            invokeOverlay={(actionType) => setOverlayMode(overlayContentModeConfig[actionType])}
          />
        }
        expandedContent={Overlay && <Overlay id={id} dismissOverlay={() => setOverlayMode(undefined)} />}
      />
    </DashCardComponent>
  );
}
