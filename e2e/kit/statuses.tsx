/*
 * Shows how the state of a device and the progress of a checklist look. The first section goes
 * through the values of `STATUS_TYPES` and draws each one twice, large and as a single line, with
 * the wording from `words` and the colour from `getColor`. After these come a spinner used as a
 * custom icon and an alert circle, and the second section shows checklist cards.
 */
import { Card } from "@/components/checklist/card";
import { CircleAlert } from "@/components/status/circle-alert";
import { CircleQuarterSpinner } from "@/components/status/circle-quarter-spinner";
import { CompactStatus } from "@/components/status/compact-status";
import { SensorStatusPulsing } from "@/components/status/sensor-status-pulsing";
import { getColor, STATUS_TYPES } from "@/components/status/status-types";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";
import { Sample } from "./sample";

/**
 * Looked up by status value, so each value of `STATUS_TYPES` needs a key here; one without would
 * get an undefined title and message.
 */
const words = {
  NORMAL: "All okay",
  WARNING: "Low pressure issue detected",
  FAILURE: "Ignition issue detected",
  OFFLINE: "Offline",
};
const more = "Tap for more information";
const watching = "Checking your boiler";

/** How a device is, in large and in one line. */
export const StatusIndicatorsSection = () => (
  <>
    {Object.values(STATUS_TYPES).map((status) => (
      <Sample key={status} of={[SensorStatusPulsing, CompactStatus]}>
        <SensorStatusPulsing
          status={status}
          title={words[status]}
          statusMessage={more}
          onPress={status === STATUS_TYPES.NORMAL ? undefined : () => {}}
        />
        <CompactStatus message={words[status]} color={getColor(status)} />
      </Sample>
    ))}
    <Sample of={[CircleQuarterSpinner, CircleAlert]}>
      <SensorStatusPulsing
        title={watching}
        hideStatusMessage
        CustomIconStatusComponent={() => (
          <CircleQuarterSpinner size={60}>
            <Icon type="SEARCH" colour={theme.colors.sapphire} />
          </CircleQuarterSpinner>
        )}
      />
      <CircleAlert size={48} color={theme.colors.cranberry} iconType="EXCLAMATION" fill />
    </Sample>
  </>
);

/**
 * The keys only name the entries; what a card looks like is set by its `status` prop, which the
 * `open` card leaves out.
 */
const steps = {
  done: { title: "How it works", subtitle: "What the monitor looks after" },
  open: { title: "In your app", subtitle: "Where you find it" },
  waiting: { title: "Alerts", subtitle: "How you hear from us" },
};

export const ChecklistSection = () => (
  <Sample of={Card}>
    <Card {...steps.done} icon="HEAT_SAGE" status="COMPLETE" onPress={() => {}} />
    <Card {...steps.open} icon="CORVEL_ICON" onPress={() => {}} />
    <Card {...steps.waiting} icon="NOTIFICATIONS_SETTINGS" status="DISABLED" onPress={() => {}} />
  </Sample>
);
