import { Spacer } from "@/components/screen/spacer";
import type { IconType } from "@/icons/glyphs";
import { DASHBOARD_QA_SCREEN_NAME, nodeTypes } from "@/state/dashboard/node-filters";
import {
  getName,
  getOnline,
  getPoorConnection,
  getSirenId,
} from "@/state/dashboard-evolution/device-readers";
import { selectNodeTypeById } from "@/state/nodes/selectors";
import { useStored } from "@/state/use-stored";
import { cardIds } from "../card-ids";
import { PoorConnection } from "../card-parts/badges";
import { DashCardComponent } from "../card-parts/dash-card-component";
import { DashCardTitleToggle } from "../card-parts/dash-card-title-toggle";
import type { Colour } from "../colours";

const lightTrackingEventIds: Record<string, string | undefined> = {
  [nodeTypes.TUNABLE_LIGHT]: "TapDimmableLightCard",
  [nodeTypes.WARM_WHITE_LIGHT]: "TapCoolToWarmLightCard",
  [nodeTypes.PRODUCT_GROUP]: "TapLightGroupCard",
  [nodeTypes.COLOUR_LIGHT]: "TapColourChangingLightCard",
  [nodeTypes.COLOUR_TUNABLE_LIGHT]: "TapColourChangingLightCard",
  [nodeTypes.PHILIPS_HUE_LIGHT]: "TapPhilipsHueLightCard",
  [nodeTypes.PHILIPS_HUE_TUNEABLE_LIGHT]: "TapPhilipsHueDimmableLightCard",
  [nodeTypes.PHILIPS_HUE_COLOUR_LIGHT]: "TapPhilipsHueColourChangingLightCard",
  [nodeTypes.PHILIPS_HUE_COLOUR_TUNEABLE_LIGHT]: "TapPhilipsHueColourChangingDimmableLightCard",
};

interface SwitchableCardProps {
  id: string;
  /** The device that names the card and tells whether it can be reached. */
  deviceId?: string;
  icon: IconType;
  activeColor: Colour;
  trackingEventId?: string;
  qa?: string;
}

function SwitchableCard(props: SwitchableCardProps) {
  const { id, deviceId = id, icon, activeColor, trackingEventId, qa } = props;
  const name = useStored(getName, deviceId);
  const isOnline = useStored(getOnline, deviceId);
  const hasPoorConnection = useStored(getPoorConnection, id);
  return (
    <DashCardComponent
      id={id}
      accessibilityLabel={name}
      qa={qa ? [qa, name] : undefined}
      trackingScreenId={DASHBOARD_QA_SCREEN_NAME}
      trackingEventId={trackingEventId}
    >
      <DashCardTitleToggle id={id} name={name} icon={icon} activeColor={activeColor} isOnline={isOnline} />
      {hasPoorConnection && (
        <>
          <Spacer size={6} />
          <PoorConnection />
        </>
      )}
    </DashCardComponent>
  );
}

/** The light of a siren. */
export const SirenCard = ({ id }: { id: string }) => (
  <SwitchableCard
    id={id}
    deviceId={useStored(getSirenId, id) ?? ""}
    icon="SIREN"
    activeColor="merigold"
    trackingEventId="TapSirenCard"
  />
);

export const PlugCard = ({ id }: { id: string }) => (
  <SwitchableCard id={id} icon="PLUG_EU" activeColor="sapphire" trackingEventId="TapPlugCard" />
);

export function LightCard({ id }: { id: string }) {
  const type = useStored(selectNodeTypeById, id) ?? "";
  if (useStored(getSirenId, id)) return <SirenCard id={id} />;
  return (
    <SwitchableCard
      id={id}
      icon="LIGHT"
      activeColor="merigold"
      trackingEventId={lightTrackingEventIds[type]}
      qa={cardIds.lightCard}
    />
  );
}
