import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { typeNames } from "@/nodes/profile";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { getIsFlstLogin } from "@/state/application/selectors";
import { getIsMonitoringAll, getQuentaIdByParentId, toggleMonitoringAll } from "@/state/audio-hub/monitoring";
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

function readMonitoring(state: RootState, props: QuentaPreSettingItemsProps) {
  const { productId } = findListener(state, props);
  return { productId, isMonitoring: getIsMonitoringAll(state, { id: productId }) };
}

/** Switches all sound sensors of an audio hub at once. */
export function QuentaPreSettingItems(props: QuentaPreSettingItemsProps) {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const monitoring = useStored(readMonitoring, props);
  const isSupport = useStored(getIsFlstLogin);
  return (
    <SingleLineToggle
      text={deviceSettingsMessages.quentaMonitoringAllToggleLabel}
      isToggleActive={monitoring.isMonitoring}
      onPress={() => {
        if (!isSupport) void dispatch(toggleMonitoringAll(monitoring));
      }}
      hasKeyline
      qaName="toggle-monitoring-all"
      a11yHint={monitoring.isMonitoring ? a11yMessages.a11yToggleOff : a11yMessages.a11yToggleOn}
    />
  );
}
