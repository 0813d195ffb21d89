import { useSelector } from "react-redux";
import { OPEN, securityPlacement, status, statusChanged } from "@/nodes/sensors/contact-sensor";
import type { Node } from "@/nodes/types";
import { getOnline } from "@/state/dashboard-evolution/device-readers";
import { getTimeMoment } from "@/state/hub/node-selectors";
import { selectNodeById } from "@/state/nodes/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { StatusCard } from "../card-parts/status-card";
import { iconColours } from "../colours";
import { describeChangeTime } from "./change-time";
import { SensorLine } from "./sensor-line";

const messages = defineMessages({
  open: { id: "dashboard.contact-card.open", defaultMessage: "Open" },
  closed: { id: "dashboard.contact-card.closed", defaultMessage: "Closed" },
});

const contactTrackingEventIds = { tapContactSensorCard: "TapWindow/DoorSensorCard" } as const;

const ofSensor =
  <T,>(read: (node: Node) => T) =>
  (state: RootState, id: string) => {
    const node = selectNodeById(state, id);
    return node && read(node);
  };

export const getStatus = ofSensor(status);
export const getStatusChanged = ofSensor(statusChanged);
/** What the sensor is fitted to. */
export const getTemperature = ofSensor(securityPlacement);

export function ContactCard({ id }: { id: string }) {
  const isOnline = useStored(getOnline, id);
  const isOpen = useStored(getStatus, id) === OPEN;
  const isOnWindow = useStored(getTemperature, id)?.toLowerCase() === "window";
  const changedAt = useStored(getStatusChanged, id);
  const now = useSelector(getTimeMoment);
  return (
    <StatusCard
      id={id}
      isOnline={isOnline}
      icon={isOnWindow ? "SECURITY_CONTACT_SENSOR_WINDOW" : "DOOR_SENSOR"}
      {...iconColours({ isOn: isOpen, isOnline }, "sapphire")}
      statusMessage={isOpen ? messages.open : messages.closed}
      trackingEventId={contactTrackingEventIds.tapContactSensorCard}
    >
      <SensorLine id={id} text={changedAt === undefined ? undefined : describeChangeTime(changedAt, now)} />
    </StatusCard>
  );
}
