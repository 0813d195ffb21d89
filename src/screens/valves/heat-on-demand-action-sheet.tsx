/*
 * Shows a sheet that names both the valve and the thermostat it turns up. The parent controls
 * whether it's visible and gives the valve's name; the thermostat's name is looked up in the store
 * from the device id of the valve.
 */
import { memo } from "react";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { Title } from "@/components/action-sheet/sheet-title";
import { TextWithBold } from "@/components/text/text-with-bold";
import { Icon } from "@/icons/icon";
import { messages } from "@/state/heating-control/messages";
import { getName } from "@/state/heating-control/readers";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getTRVHeatingNodeIdByDeviceId } from "@/state/valves/readers";
import { TextMedium3 } from "@/theme/text";
import {
  BodyText,
  ModalContentWrapper,
  PopupHeader,
  PopupText,
  Spacer,
  Subtext,
  TitleContainer,
} from "./layout";

/**
 * Takes two steps, because the name belongs to the heating node and not to the valve's device:
 * first from device id to node id, then from node id to name. Without a node an empty id is passed
 * on, so that getName still receives a string. It's defined outside the component and thus stays
 * the same function on each render.
 */
const getThermostatName = (state: RootState, deviceId: string) =>
  getName(state, getTRVHeatingNodeIdByDeviceId(state, deviceId) ?? "");

interface HeatOnDemandActionSheetProps {
  isModalVisible: boolean;
  trvControlName: string;
  trvDeviceId: string;
  /**
   * Should keep its identity between renders of the parent. A new function each time counts as a
   * changed prop, and memo would then save nothing.
   */
  onClose: () => void;
}

/** Explains why the thermostat is turned up: the valve has its zone heat more. */
export const HeatOnDemandActionSheet = memo(function HeatOnDemandActionSheet(
  props: HeatOnDemandActionSheetProps,
) {
  // Renamed to trvName because the values below are given in shorthand, and the message body
  // expects its placeholders under those names.
  const { isModalVisible, trvControlName: trvName, trvDeviceId, onClose } = props;
  const thermostatName = useStored(getThermostatName, trvDeviceId);
  return (
    <ModalActionSheet
      isModalVisible={isModalVisible}
      onClose={onClose}
      a11yHintMessage={a11yMessages.a11yDoubleTapClose}
      hideA11yCloseBtn
    >
      <ModalContentWrapper>
        <PopupHeader>
          <Icon type="HEATING" size="LARGE" />
          <TitleContainer>
            <Title>{messages.heatOnDemand}</Title>
          </TitleContainer>
          <Subtext>{messages.autoboostActive}</Subtext>
        </PopupHeader>
        <BodyText>
          <TextWithBold
            message={messages.autoboostPopupBody}
            values={{ trvName, thermostatName }}
            baseText={PopupText}
            activeText={TextMedium3}
          />
        </BodyText>
        <Spacer />
      </ModalContentWrapper>
    </ModalActionSheet>
  );
});
