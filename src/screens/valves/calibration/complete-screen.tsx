/*
 * Tells that one valve has been calibrated, and offers a button to acknowledge it. The
 * acknowledgement is shared with the incomplete screen, so both outcomes are settled by the same
 * operation. Neither screen hides itself: Calibration chooses anew from the store, and goes on to
 * another valve with news or to the controls.
 */
import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useDispatch } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { Button } from "@/components/button/button";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { TextWithBold } from "@/components/text/text-with-bold";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { acknowledgeCalibration } from "@/state/valves/calibration-operations";
import { getToldTrvName } from "@/state/valves/readers";
import { getScreenName } from "@/state/valves/tracking";
import { TextMedium3, TextRegular3Center } from "@/theme/text";
import { PageText, Status } from "../layout";
import { completeMessages as messages } from "./messages";

/** The user has heard how a calibration has ended. */
export function useAcknowledgement(deviceId: string) {
  // Typed as ThunkDispatch so that the type checker accepts thunks as well as plain actions.
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  return () => dispatch(acknowledgeCalibration(deviceId));
}

/** Tells once that a valve has been calibrated. */
export function CalibrationCompleteScreen({ deviceId }: { deviceId: string }) {
  const name = useStored(getToldTrvName, deviceId);
  // useAcknowledgement runs during render, not on the press; what it returns is the handler. As a
  // hook it must stay unconditional.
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
