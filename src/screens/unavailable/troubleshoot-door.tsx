import { useEffect, useState } from "react";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import { LEAK_STATUS_HIGH, LEAK_STATUS_LOW } from "@/nodes/sensors/leak-statuses";
import { troubleshoot } from "@/parts/chat/messages";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getTypeForProduct, productProp } from "@/state/products/selectors";
import {
  type DeviceEvent,
  leaveTroubleshooting,
  loadTroubleshootingData,
} from "@/state/troubleshooting/actions";
import { useStored } from "@/state/use-stored";
import { generic } from "@/texts/feedback";

interface DoorProps {
  /** Of the product. */
  id: string;
}

const getLeakStatus = productProp("leaking", "");

/** Opens the journey about the newest event of a leak sensor, while water leaks. */
function LeakDoor({ id }: DoorProps) {
  const dispatch = useDispatch();
  const [isLoading, setIsLoading] = useState(false);
  const status = useStored(getLeakStatus, { id });
  useEffect(() => () => void dispatch(leaveTroubleshooting()), [dispatch]);
  if (status !== LEAK_STATUS_LOW && status !== LEAK_STATUS_HIGH) return null;
  const open = (event: DeviceEvent) => {
    setIsLoading(false);
    if (!("timestamp" in event)) return;
    const { id: currentEventId, type: logType, start: eventTime = event.timestamp } = event;
    const journey = { deviceId: id, logType, currentEventId, eventTime };
    void corvelNavigate.push(screenIds.troubleshootingLeakSensor, journey);
  };
  const giveUp = () => {
    setIsLoading(false);
    dispatch(requestErrorAlert(generic.UNEXPECTED_ERROR));
  };
  const load = () => {
    setIsLoading(true);
    const deviceType = typeNames.LEAK_SENSOR;
    dispatch(loadTroubleshootingData({ deviceId: id, deviceType, callback: open, leave: giveUp }));
  };
  return <Button message={troubleshoot} onPress={load} isLoading={isLoading} />;
}

/** Leads to the questions that help with a fault, until the product has a page of its own that does. */
export function TroubleshootDoor({ id }: DoorProps) {
  const type = useStored(getTypeForProduct, { id });
  if (type === typeNames.LEAK_SENSOR) return <LeakDoor id={id} />;
  return null;
}
