import { screenIds } from "@/navigation/screen-ids";
import { OPEN } from "@/nodes/sensors/contact-sensor";
import { ProductOffline } from "@/parts/support/device-offline";
import { contactSensorLog } from "@/state/event-logs/actions";
import { getIsProductOnline } from "@/state/products/selectors";
import { getIsOpenAllDay, getOpenings, getStatusForContactSensor } from "@/state/sensors/contact-sensor";
import { useStored } from "@/state/use-stored";
import { contactMessages as messages } from "./messages";
import { SensorPage } from "./sensor-page";
import { SensorCurrentStatus } from "./sensor-status";

function Status({ id }: { id: string }) {
  const isOpen = useStored(getStatusForContactSensor, { id }) === OPEN;
  const isOpenAllDay = useStored(getIsOpenAllDay, { id });
  const message = isOpenAllDay ? messages.openedAllDay : isOpen ? messages.active : messages.inactive;
  return <SensorCurrentStatus active={isOpen} icon="DOOR_SENSOR" message={message} />;
}

/** Whether a door or window is open, and when it was. */
export function ContactSensor({ id }: { id: string }) {
  if (!useStored(getIsProductOnline, { id })) return <ProductOffline id={id} />;
  return (
    <SensorPage
      id={id}
      title={messages.title}
      trackedKind="contactSensor"
      settings={screenIds.contactSensorSettings}
      log={contactSensorLog}
      readEvents={getOpenings}
    >
      <Status id={id} />
    </SensorPage>
  );
}
