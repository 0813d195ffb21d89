import { toggleHintMessage } from "@/components/accessibility/a11y-messages";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { typeNames } from "@/nodes/profile";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { getQuentaIdByParentId } from "@/state/audio-hub/monitoring";
import { useMonitoring } from "@/state/audio-hub/use-monitoring";
import { getProductParentId } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";

interface QuentaPreSettingItemsProps {
  /** Of the audio hub, or of the hub that it is part of. */
  id: string;
  type: string;
}

/** The listening part of a hub, and the hub itself. */
export function findListener(state: RootState, { id, type }: QuentaPreSettingItemsProps) {
  const part = type === typeNames.HUB ? getQuentaIdByParentId(state, { parent: id }) : undefined;
  return { productId: part ?? id, hubId: part ? id : (getProductParentId(state, { id }) ?? id) };
}

/** Switches all sound sensors of an audio hub at once. */
export function QuentaPreSettingItems(props: QuentaPreSettingItemsProps) {
  const { isMonitoring, toggle } = useMonitoring(useStored(findListener, props).productId);
  return (
    <SingleLineToggle
      text={deviceSettingsMessages.quentaMonitoringAllToggleLabel}
      isToggleActive={isMonitoring}
      onPress={toggle}
      hasKeyline
      qaName="toggle-monitoring-all"
      a11yHint={toggleHintMessage(isMonitoring)}
    />
  );
}
