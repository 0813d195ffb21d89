import { Closable } from "@/components/permissions/closable";
import { Toggle } from "@/components/selection/toggle";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { bulbTypes, plugTypes } from "@/nodes/vocabulary";
import { showDialog } from "@/phone/dialogs";
import { triggerHapticFeedback } from "@/phone/haptics";
import { isIos } from "@/phone/profile";
import { useMonitoring } from "@/state/audio-hub/use-monitoring";
import { getIsBulbOrBulbsGroupItselfOn } from "@/state/bulbs/selectors";
import { useToggle } from "@/state/bulbs/use-toggle";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  cantToggleSecurityCameraAlertBody: {
    id: "dashboard-list-screen.security-camera.toggle-arm.alert-body",
    defaultMessage: "You cannot arm or disarm a security camera from the list view.",
  },
});

/** What can be switched from the list. */
export const toggleTypes: readonly string[] = [
  ...bulbTypes,
  ...plugTypes,
  typeNames.CORVEL_CAMERA,
  typeNames.QUENTA,
];

interface ProductToggleProps {
  product: ProductItem;
  name: string;
}

/** It follows the product, so a change that the home refuses takes it back. */
function PowerToggle({ product: { id }, name }: ProductToggleProps) {
  const { toggle } = useToggle(id);
  const isOn = useStored(getIsBulbOrBulbsGroupItselfOn, id);
  const turn = (isOn: boolean) => {
    if (isIos()) triggerHapticFeedback("impactLight");
    toggle(isOn);
  };
  return (
    <Closable reason={useStored(getClosedReason, id)} name={name}>
      <Toggle active={isOn} onPress={turn} a11yMessage={name} qaName={`toggle/${name}`} />
    </Closable>
  );
}

/** Has an audio hub listen, or not. */
function MonitoringToggle({ product: { id }, name }: ProductToggleProps) {
  const { isMonitoring, toggle } = useMonitoring(id);
  return (
    <Closable reason={useStored(getClosedReason, id)} name={name}>
      <Toggle active={isMonitoring} onPress={toggle} a11yMessage={name} qaName={`toggle/${name}`} />
    </Closable>
  );
}

/** Cameras of the alarm are armed with the alarm. */
function AlarmCameraToggle({ product, name }: ProductToggleProps) {
  const refuse = () =>
    void showDialog({ title: name, message: formatMessage(messages.cantToggleSecurityCameraAlertBody) });
  return <Toggle active={product.state.mode === "ARMED"} onPress={refuse} a11yMessage={name} />;
}

/** Whether the list has a switch for the product. A camera has only the alarm's. */
export const canToggle = ({ type, props }: ProductItem) =>
  toggleTypes.includes(type) && (type !== typeNames.CORVEL_CAMERA || Boolean(props.isSecurityLite));

const ownToggles: Partial<Record<string, typeof PowerToggle>> = {
  [typeNames.CORVEL_CAMERA]: AlarmCameraToggle,
  [typeNames.QUENTA]: MonitoringToggle,
};

export function ProductToggle(props: ProductToggleProps) {
  const Member = ownToggles[props.product.type] ?? PowerToggle;
  return <Member {...props} />;
}
