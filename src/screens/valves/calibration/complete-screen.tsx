import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useDispatch } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { Button } from "@/components/button/button";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { TextWithBold } from "@/components/text/text-with-bold";
import { getNameForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { acknowledgeCalibration } from "@/state/valves/calibration-operations";
import { getScreenName } from "@/state/valves/tracking";
import { TextMedium3, TextRegular3Center } from "@/theme/text";
import { PageText, Status } from "../layout";
import { completeMessages as messages } from "./messages";

/** The user has heard how a calibration has ended. */
export function useAcknowledgement(deviceId: string) {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  return () => dispatch(acknowledgeCalibration(deviceId));
}

interface CalibrationCompleteScreenProps {
  deviceId: string;
  productId: string;
}

/** Tells once that a valve has been calibrated. */
export function CalibrationCompleteScreen({ deviceId, productId }: CalibrationCompleteScreenProps) {
  const name = useStored(getNameForProduct, { id: productId }) ?? "";
  return (
    <ViewTracker name={getScreenName("CALIBRATION_SUCCESS")}>
      <Status
        icon={<StatusCircle />}
        title={messages.title}
        buttons={
          <Button.Secondary
            message={messages.button}
            qaName="calibration-complete-button"
            onPress={useAcknowledgement(deviceId)}
            hasNoMargin
          />
        }
      >
        <TextWithBold
          message={messages.paragraph1}
          values={{ name }}
          baseText={TextRegular3Center}
          activeText={TextMedium3}
        />
        <PageText>{messages.paragraph2}</PageText>
      </Status>
    </ViewTracker>
  );
}
