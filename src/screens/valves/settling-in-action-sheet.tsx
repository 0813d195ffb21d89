import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { Title } from "@/components/action-sheet/sheet-title";
import { Button } from "@/components/button/button";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getScreenName, trackingEvents } from "@/state/valves/tracking";
import { BodyText, ModalContentWrapper, PopupHeader, PopupText, TitleContainer } from "./layout";
import { settlingInMessages as messages } from "./messages";

interface SettlingInActionSheetProps {
  isModalVisible: boolean;
  onClose: () => void;
  /** Begins the calibration. */
  onStart: () => void;
  trackAction: (screenId: string, eventId: string) => void;
}

/** Explains calibration, and offers it. */
export function SettlingInActionSheet(props: SettlingInActionSheetProps) {
  const { isModalVisible, onClose, onStart, trackAction } = props;
  const track = (event: string) => trackAction(getScreenName("SETTLING_IN"), event);
  const calibrate = () => {
    track(trackingEvents.CALIBRATE_NOW);
    onStart();
  };
  const skip = () => {
    track(trackingEvents.SKIP_FOR_NOW);
    onClose();
  };
  const findOutMore = () => {
    track(trackingEvents.FIND_OUT_MORE);
    void corvelNavigate.showModal(screenIds.trvAboutCalibration);
  };
  return (
    <ModalActionSheet
      isModalVisible={isModalVisible}
      onClose={onClose}
      isButtonHidden
      buttons={[
        { title: messages.calibrateNow, action: calibrate, a11yArgs: { hint: messages.calibrateNowHint } },
        { title: messages.skipForNow, action: skip, Component: Button.Secondary },
        { title: messages.findOutMore, action: findOutMore, Component: Button.Flat },
      ]}
    >
      <ModalContentWrapper>
        <PopupHeader>
          <Icon type="TRV" size="LARGE" />
          <TitleContainer>
            <Title>{messages.title}</Title>
          </TitleContainer>
        </PopupHeader>
        <BodyText>
          <PopupText>{messages.body1}</PopupText>
          <PopupText>{messages.body2}</PopupText>
          <PopupText>{messages.body3}</PopupText>
        </BodyText>
      </ModalContentWrapper>
    </ModalActionSheet>
  );
}
