import { formatCelsius } from "@/components/temperature/format-temperature";
import { HEATING_OFF_TARGET } from "@/state/heating-control/constants";
import { useChangeMode, useSetHeatingTarget } from "@/state/heating-control/operations";
import { getFrostProtection, getNextScheduleEvent } from "@/state/heating-control/readers";
import { getTimeTextWithoutDayCount } from "@/state/schedules/times";
import { useStored } from "@/state/use-stored";
import { TextMedium3 } from "@/theme/text";
import { Confirmation, type HeatingOverlayProps } from "./confirmation";
import { messages } from "./messages";
import { useHeatingTracking } from "./use-heating-tracking";

export function HeatingOffOverlay({ id, dismissOverlay }: HeatingOverlayProps) {
  const { changeMode } = useChangeMode(id);
  const track = useHeatingTracking();
  const cancel = () => {
    track("tapTurnOffCancel");
    dismissOverlay();
  };
  const confirm = () => {
    void changeMode("OFF");
    track("tapTurnOffConfirm");
    dismissOverlay();
  };
  return (
    <Confirmation onCancel={cancel} onConfirm={confirm}>
      <TextMedium3>{messages.turnOff}</TextMedium3>
    </Confirmation>
  );
}

export function HeatingSkipOverlay({ id, dismissOverlay }: HeatingOverlayProps) {
  const next = useStored(getNextScheduleEvent, id);
  const frostProtection = useStored(getFrostProtection, id);
  const { setHeatingTarget } = useSetHeatingTarget(id);
  const track = useHeatingTracking();
  const target = next?.event.value.target;
  const cancel = () => {
    track("tapSkipCancel");
    dismissOverlay();
  };
  const confirm = () => {
    // The schedule may have been emptied since the question was asked.
    if (target !== undefined) void setHeatingTarget(target);
    track("tapSkipConfirm");
    dismissOverlay();
  };
  const values = {
    nextTarget: formatCelsius(target === HEATING_OFF_TARGET ? frostProtection : target),
    nextStartTime: getTimeTextWithoutDayCount(next?.relativeStart),
    nextEndTime: getTimeTextWithoutDayCount(next?.relativeEnd),
  };
  return (
    <Confirmation onCancel={cancel} onConfirm={confirm}>
      <TextMedium3>{{ ...messages.advance, values }}</TextMedium3>
    </Confirmation>
  );
}
