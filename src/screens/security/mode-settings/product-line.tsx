import { useState } from "react";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import * as CellMultiChoice from "@/components/base-cell/multi-choice";
import { Button } from "@/components/button/button";
import { productTypeToIcon } from "@/icons/icon-choice";
import { typeNames } from "@/nodes/profile";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { getHubHasCapability } from "@/state/devices/selectors";
import { getCameraThumbnailForId } from "@/state/security/selectors";
import type { SecurityDevice } from "@/state/security/settings-selectors";
import { useStored } from "@/state/use-stored";
import { enableSirenMessages } from "./messages";

interface ProductLineProps {
  securityDevice: SecurityDevice;
  onAddAction: (device: SecurityDevice) => void;
  onRemoveAction: (device: SecurityDevice) => void;
  /** Presses do nothing. It looks the same. */
  isDisabled?: boolean;
  /** The device would sound or light up. A camera asks before it becomes a siren. */
  isRespondWithDevice?: boolean;
  ignoreThumbnail?: boolean;
}

/** A device that does something in a mode, or doesn't. */
export function ProductLine(props: ProductLineProps) {
  const { securityDevice, onAddAction, onRemoveAction, isRespondWithDevice = false } = props;
  const { isDisabled = false, ignoreThumbnail = false } = props;
  const { id, name, type, model, isLinked } = securityDevice;
  const [isAsking, setIsAsking] = useState(false);
  const thumbnail = useStored(getCameraThumbnailForId, { id });
  const localeSuffix = useSelector(getIconLocaleSuffix);
  const hasCameraSirens = useStored(getHubHasCapability, "CAMERA_SIREN");

  const press = () => {
    if (isDisabled) return;
    if (isLinked) onRemoveAction(securityDevice);
    else if (type === typeNames.CORVEL_CAMERA && hasCameraSirens && isRespondWithDevice) setIsAsking(true);
    else onAddAction(securityDevice);
  };
  const enable = () => {
    setIsAsking(false);
    onAddAction(securityDevice);
  };
  const row = {
    title: name,
    isChecked: isLinked,
    onPress: press,
    a11yMessage: name,
    a11yHint: isLinked ? a11yMessages.a11yDoubleTapUncheck : a11yMessages.a11yDoubleTapCheck,
    qaName: `security.mode-settings.product-line.${name}.${isLinked ? "on" : "off"}`,
  };
  return (
    <>
      {thumbnail && !ignoreThumbnail ? (
        <CellMultiChoice.ThumbnailTitle {...row} source={thumbnail} />
      ) : (
        <CellMultiChoice.IconTitle {...row} icon={productTypeToIcon({ model, localeSuffix, type })} />
      )}
      <ActionSheet
        isModalVisible={isAsking}
        icon="ALARM"
        title={enableSirenMessages.title}
        content={[enableSirenMessages.description]}
        buttons={[{ title: enableSirenMessages.button, action: enable, Component: Button.Secondary }]}
        onClose={() => setIsAsking(false)}
      />
    </>
  );
}
