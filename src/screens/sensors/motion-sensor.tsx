import { DateTime } from "luxon";
import { formatTemperature } from "@/components/temperature/format-temperature";
import { useTemperatureUnit } from "@/components/temperature/use-temperature-unit";
import { screenIds } from "@/navigation/screen-ids";
import { ProductOffline } from "@/parts/support/device-offline";
import { motionSensorLog } from "@/state/event-logs/actions";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { getIsProductOnline, getNameForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import {
  getEnd,
  getIsActive,
  getIsPetFriendlySensor,
  getStart,
  getTemperature,
} from "@/state/sensors/motion-sensor";
import { useStored } from "@/state/use-stored";
import { formatDayTime, formatTime } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { TextRegular2Center } from "@/theme/text";
import { motionMessages as messages } from "./messages";
import { SensorPage } from "./sensor-page";
import { SensorCurrentStatusSection } from "./sensor-status";

interface MotionSensorProps {
  /** Of the sensor. */
  id: string;
}

/** Since when something moves, else when it last did. */
function describeLastMotion(state: RootState, id: string): string {
  const start = getStart(state, id);
  const moment = start ?? getEnd(state, id);
  if (moment === undefined) return formatMessage(messages.noActivity);
  const now = getCurrentTimeWithTimezone(state);
  const time = DateTime.fromMillis(moment, { zone: now.zone });
  const isToday = time.hasSame(now, "day");
  const label = formatMessage(start === undefined ? messages.lastDetected : messages.detected);
  const line = `${label} ${isToday ? formatTime(time) : formatDayTime(time)}`;
  return isToday ? line : `${formatMessage(messages.noActivity)}. ${line}`;
}

function Temperature({ id }: MotionSensorProps) {
  const temperature = formatTemperature(useStored(getTemperature, id), useTemperatureUnit(), 1, true, true);
  if (!temperature) return null;
  return <TextRegular2Center>{{ ...messages.temperature, values: { temperature } }}</TextRegular2Center>;
}

function Status({ id }: MotionSensorProps) {
  return (
    <SensorCurrentStatusSection
      name={useStored(getNameForProduct, { id }) ?? ""}
      active={useStored(getIsActive, { id })}
      icon={useStored(getIsPetFriendlySensor, { id }) ? "MOTION_SENSOR_PET_FRIENDLY" : "MOTION_SENSOR"}
    >
      <TextRegular2Center>{useStored(describeLastMotion, id)}</TextRegular2Center>
      <Temperature id={id} />
    </SensorCurrentStatusSection>
  );
}

/** Whether something moves, and when it did. */
export function MotionSensor({ id }: MotionSensorProps) {
  if (!useStored(getIsProductOnline, { id })) return <ProductOffline id={id} />;
  return (
    <SensorPage
      id={id}
      title={messages.title}
      trackedKind="motionSensor"
      settings={screenIds.motionSensorSettings}
      log={motionSensorLog}
    >
      <Status id={id} />
    </SensorPage>
  );
}
