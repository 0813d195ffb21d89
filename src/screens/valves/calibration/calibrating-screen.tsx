/*
 * Shows a calibration that is under way, with the inside temperature on top, a spinner with its
 * explanation, and a button to stop. Stopping takes two steps: the button on the page only opens a
 * sheet, and the button in the sheet calls onStop, which the parent supplies. The screen itself
 * holds nothing but whether the sheet is open; the progress of a stop comes in as isStopping and
 * reaches the sheet as its loading state.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { Title } from "@/components/action-sheet/sheet-title";
import { Button } from "@/components/button/button";
import { Closable } from "@/components/permissions/closable";
import { ProgressSpinnerWithIcon } from "@/components/status/progress-spinner";
import { useTemperatureUnit } from "@/components/temperature/use-temperature-unit";
import { Icon } from "@/icons/icon";
import { InsideTemperature } from "@/parts/heating/info-bar";
import { getTemperature } from "@/state/heating-control/readers";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import {
  BodyText,
  ModalContentWrapper,
  PageText,
  PopupHeader,
  PopupText,
  Status,
  TitleContainer,
} from "../layout";
import { calibratingMessages as messages, stopMessages } from "./messages";

interface StopCalibrationActionSheetProps {
  isModalVisible: boolean;
  onClose: () => void;
  /**
   * Called on confirmation. The sheet isn't closed by it, so it stays up until the user closes it
   * or the whole screen goes.
   */
  onStop: () => void;
  isButtonLoading: boolean;
}

/** Asks whether the user really wants to stop. */
export const StopCalibrationActionSheet = (props: StopCalibrationActionSheetProps) => (
  <ModalActionSheet isModalVisible={props.isModalVisible} onClose={props.onClose} isButtonHidden>
    <ModalContentWrapper>
      <PopupHeader>
        <Icon type="TRV" size="LARGE" />
        <TitleContainer>
          <Title>{stopMessages.title}</Title>
        </TitleContainer>
      </PopupHeader>
      <BodyText>
        <PopupText>{stopMessages.helpText}</PopupText>
        <Button.Destructive
          message={stopMessages.button}
          a11yHint={stopMessages.buttonHint}
          isLoading={props.isButtonLoading}
          onPress={props.onStop}
          hasNoMargin
        />
      </BodyText>
    </ModalContentWrapper>
  </ModalActionSheet>
);

interface CalibratingScreenProps {
  /**
   * Used for the temperature only. The valve isn't named here, because the onStop that Calibration
   * passes already knows its deviceId.
   */
  productId: string;
  /**
   * Calibration sets this on the press and clears it when the request completes. In between it
   * keeps this screen up, even if the stored status is no longer CALIBRATING.
   */
  isStopping: boolean;
  onStop: () => void;
}

/** What a valve is at while it learns how far to open, and the way to end that. */
export function CalibratingScreen({ productId, isStopping, onStop }: CalibratingScreenProps) {
  const missingRight = useStored(getMissingRight);
  // Begins closed on each mount. A refused stop leaves it as it is, so the user can press the
  // sheet's button again straight away.
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // Two hooks are called within the markup below, so InsideTemperature can't be put behind a
  // condition unless they are moved up first.
  return (
    <>
      <View style={styles.temperature}>
        <InsideTemperature
          inside={useStored(getTemperature, productId)}
          temperatureUnit={useTemperatureUnit()}
        />
      </View>
      <Status
        icon={<ProgressSpinnerWithIcon icon="TRV" />}
        title={messages.title}
        buttons={
          <Closable reason={missingRight} name={messages.stop}>
            <Button.Secondary
              message={messages.stop}
              qaName="stop-calibrating"
              onPress={() => setIsSheetOpen(true)}
              hasNoMargin
            />
          </Closable>
        }
      >
        <PageText>{messages.paragraph1}</PageText>
        <PageText>{messages.paragraph2}</PageText>
      </Status>
      <StopCalibrationActionSheet
        isModalVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        onStop={onStop}
        isButtonLoading={isStopping}
      />
    </>
  );
}

/**
 * minHeight reserves the row whatever InsideTemperature renders, so the status below keeps its
 * place when there is little to show.
 */
const styles = StyleSheet.create({
  temperature: { minHeight: size.ss11, alignItems: "center", justifyContent: "center" },
});
