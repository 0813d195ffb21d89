import { Toggle } from "@/components/selection/toggle";
import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { bulbTypes, plugTypes } from "@/nodes/vocabulary";
import { showDialog } from "@/phone/dialogs";
import { triggerHapticFeedback } from "@/phone/haptics";
import { isIos } from "@/phone/profile";
import { getIsBulbOrBulbsGroupItselfOn } from "@/state/bulbs/selectors";
import { useToggle } from "@/state/bulbs/use-toggle";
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
  return <Toggle active={isOn} onPress={turn} a11yMessage={name} qaName={`toggle/${name}`} />;
}

/** Cameras of the alarm are armed with the alarm. */
function AlarmCameraToggle({ product, name }: ProductToggleProps) {
  const refuse = () =>
    void showDialog({ title: name, message: formatMessage(messages.cantToggleSecurityCameraAlertBody) });
  return <Toggle active={product.state.mode === "ARMED"} onPress={refuse} a11yMessage={name} />;
}

/** The switch of a product, for those that have one. */
export function ProductToggle(props: ProductToggleProps) {
  const { type, props: facts } = props.product;
  if (!toggleTypes.includes(type) || type === typeNames.QUENTA) return null;
  if (type !== typeNames.CORVEL_CAMERA) return <PowerToggle {...props} />;
  return facts.isSecurityLite ? <AlarmCameraToggle {...props} /> : null;
}
