import { Spacer } from "@/components/screen/spacer";
import { DASHBOARD_QA_SCREEN_NAME } from "@/state/dashboard/node-filters";
import { getName } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import { getLowBattery, getOnline, getPoorConnection } from "@/state/valves/readers";
import { defineMessages } from "@/texts/messages";
import { cardIds } from "../card-ids";
import { Warning } from "../card-parts/badges";
import { DashCardComponent } from "../card-parts/dash-card-component";
import { DashCardResolveOverlay } from "../card-parts/dash-card-troubleshoot";
import { Row } from "../card-parts/row";
import { HeatingCardHeaderContent } from "./heating-card/heating-card-header-content";
import { RoomTemperature } from "./heating-card/room-temperature";

const messages = defineMessages({ actual: { id: "dashboard.trv.actual", defaultMessage: "Actual" } });

export function TrvCardBodyContent({ id }: { id: string }) {
  return (
    <Row style={{ alignItems: "flex-end" }}>
      <RoomTemperature id={id} label={messages.actual} />
      <Warning
        hasLowBattery={useStored(getLowBattery, id)}
        hasPoorConnection={useStored(getPoorConnection, id)}
      />
    </Row>
  );
}

/** Radiator valves that are controlled as one. */
export function TrvCard({ id }: { id: string }) {
  const name = useStored(getName, id);
  const isOnline = useStored(getOnline, id);
  return (
    <DashCardComponent
      id={id}
      accessibilityLabel={name}
      qa={[cardIds.trvCard, name]}
      disableOnPress={!isOnline}
      trackingScreenId={DASHBOARD_QA_SCREEN_NAME}
      trackingEventId="TapTrvCard"
    >
      <HeatingCardHeaderContent id={id} />
      <Spacer size={6} />
      {isOnline ? (
        <TrvCardBodyContent id={id} />
      ) : (
        <DashCardResolveOverlay id={id} resolveTrackingId="TapTrvCardResolve" />
      )}
    </DashCardComponent>
  );
}
