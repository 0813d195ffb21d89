import { Closable } from "@/components/permissions/closable";
import { Toggle } from "@/components/selection/toggle";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { bulbTypes, plugTypes } from "@/nodes/vocabulary";
import { useLightSwitch } from "@/parts/product-control/use-light-switch";
import { showDialog } from "@/phone/dialogs";
import { triggerHapticFeedback } from "@/phone/haptics";
import { isIos } from "@/phone/profile";
import { useForCustomers } from "@/state/audio-hub/use-for-customers";
import { useMonitoring } from "@/state/audio-hub/use-monitoring";
import { getIsBulbOrBulbsGroupItselfOn } from "@/state/bulbs/selectors";
import { getMonitoringClosedReason } from "@/state/cameras/closed-reason";
import { useUpdateCamera } from "@/state/cameras/use-update-camera";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { cameraModes } from "@/state/schedules/variations";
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
  const { toggle, notice } = useLightSwitch(id);
  const isOn = useStored(getIsBulbOrBulbsGroupItselfOn, id);
  const turn = (isOn: boolean) => {
    if (isIos()) triggerHapticFeedback("impactLight");
    toggle(isOn);
  };
  return (
    <Closable reason={useStored(getClosedReason, id)} name={name}>
      <Toggle active={isOn} onPress={turn} a11yMessage={name} qaName={`toggle/${name}`} />
      {notice}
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
  return <Toggle active={isArmed(product)} onPress={refuse} a11yMessage={name} />;
}

/** Has a camera watch, or not. */
function CameraToggle({ product, name }: ProductToggleProps) {
  const { updateCamera } = useUpdateCamera(product.id);
  const forCustomers = useForCustomers();
  const turn = (isOn: boolean) =>
    forCustomers(() => void updateCamera({ mode: isOn ? cameraModes.ARMED : cameraModes.PRIVACY }));
  return (
    <Closable reason={useStored(getMonitoringClosedReason, product.id)} name={name}>
      <Toggle active={isArmed(product)} onPress={turn} a11yMessage={name} qaName={`toggle/${name}`} />
    </Closable>
  );
}

const isArmed = ({ state }: ProductItem) => state.mode === cameraModes.ARMED;

/** Whether the list has a switch for the product. A camera has none until its service has told whether it watches. */
export const canToggle = ({ type, state }: ProductItem) =>
  toggleTypes.includes(type) && (type !== typeNames.CORVEL_CAMERA || state.mode !== undefined);

const ownToggles: Partial<Record<string, typeof PowerToggle>> = {
  [typeNames.CORVEL_CAMERA]: (props) =>
    props.product.props.isSecurityLite ? <AlarmCameraToggle {...props} /> : <CameraToggle {...props} />,
  [typeNames.QUENTA]: MonitoringToggle,
};

export function ProductToggle(props: ProductToggleProps) {
  const Member = ownToggles[props.product.type] ?? PowerToggle;
  return <Member {...props} />;
}
