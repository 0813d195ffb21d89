/*
 * Tells of a failed calibration in one of two forms, chosen by the state of the battery. With a
 * low battery it offers to close or to get help with changing batteries; otherwise it offers
 * troubleshooting, an explanation or closing. Only closing acknowledges the outcome here, while
 * the other buttons just open something else. The outcome is tracked on mount, and the handlers
 * defined here track the tap before they act.
 */
import { useEffect, useEffectEvent } from "react";
import { useDispatch } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { Button } from "@/components/button/button";
import { Closable } from "@/components/permissions/closable";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { TextWithBold } from "@/components/text/text-with-bold";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { getDeviceBatteryLevelTransformed } from "@/state/devices/field-selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { getHasLowOrEmptyBatteryState, getToldTrvName } from "@/state/valves/readers";
import { TextMedium3, TextRegular3Center } from "@/theme/text";
import { openBatteryHelp } from "../battery-help";
import { PageText, Status } from "../layout";
import { useAcknowledgement } from "./complete-screen";
import { incompleteMessages as messages } from "./messages";
import { ACTION_EVENTS, SCREEN_NAMES } from "./tracking";

/** Tells that a valve couldn't be calibrated, and leads to what helps: new batteries, or a search for the cause. */
export function CalibrationIncompleteScreen({ deviceId }: { deviceId: string }) {
  const dispatch = useDispatch();
  const name = useStored(getToldTrvName, deviceId);
  // Only handed on to the battery help; which form is shown depends on hasLowBattery.
  const battery = useStored(getDeviceBatteryLevelTransformed, { id: deviceId });
  // Decides the icon, title, texts, buttons and tracked outcome together. It is read from the
  // store, so the form changes if the battery state does while the screen is open.
  const hasLowBattery = useStored(getHasLowOrEmptyBatteryState, deviceId);
  // Applies to troubleshooting alone; the explanation and closing aren't wrapped in Closable.
  const missingRight = useStored(getMissingRight);
  const acknowledge = useAcknowledgement(deviceId);
  // Without attributes the last argument is undefined rather than an object with an undefined
  // field.
  const track = (event: string, eventAttributes?: object) =>
    dispatch(trackAction(SCREEN_NAMES.CALIBRATION_FAIL, event, eventAttributes && { eventAttributes }));
  // As an effect event it reads the current hasLowBattery without being a dependency of the
  // effect, so a later change of the battery state doesn't send a second outcome.
  const trackOutcome = useEffectEvent(() =>
    track(ACTION_EVENTS.OUTCOME, { outcome: hasLowBattery ? "lowBattery" : "failed" }),
  );
  // void matters: React takes what an effect returns for its cleanup, and the result of a dispatch
  // isn't one.
  useEffect(() => void trackOutcome(), []);

  const troubleshoot = () => {
    track(ACTION_EVENTS.TAP_TROUBLESHOOTING);
    void corvelNavigate.push(screenIds.trvCalibrationTroubleshooting, { deviceId });
  };
  // The flag adds the paragraph about failures to the page that opens.
  const explain = () => {
    track(ACTION_EVENTS.MORE_INFO);
    void corvelNavigate.showModal(screenIds.trvAboutCalibration, { fromFailureScreen: true });
  };
  // Serves both Ok in the low battery form and Done in the other, so analytics get REMIND_LATER
  // for either.
  const close = () => {
    track(ACTION_EVENTS.REMIND_LATER);
    acknowledge();
  };
  // The order counts: the title, then the one text that names the valve, then plain paragraphs.
  // "as const" makes these tuples, so that title and first are known to exist when taken out
  // below.
  const texts = hasLowBattery
    ? ([
        messages.calibrationIncomplete,
        messages.calibrationIncompleteLowBattery1,
        messages.calibrationIncompleteLowBattery2,
        messages.calibrationIncompleteLowBattery3,
      ] as const)
    : ([
        messages.calibrationUnsuccessful,
        messages.calibrationIncompleteParagraph1,
        messages.calibrationIncompleteParagraph2,
        messages.calibrationIncompleteParagraph3,
      ] as const);
  // Of the four texts two are left in others. The first is kept apart because it needs the valve's
  // name filled in, which PageText below isn't given.
  const [title, first, ...others] = texts;
  return (
    <ViewTracker name={SCREEN_NAMES.CALIBRATION_FAIL}>
      <Status
        icon={<StatusCircle type={hasLowBattery ? "EXCLAMATION" : "ERROR"} />}
        title={title}
        buttons={
          hasLowBattery ? (
            <>
              <Button message={messages.calibrationIncompleteButtonOk} onPress={close} hasNoMargin />
              <Button.Secondary
                message={messages.calibrationIncompleteButtonHelp}
                onPress={() => openBatteryHelp({ deviceId, name, battery, showTip: true })}
                hasNoMargin
              />
            </>
          ) : (
            <>
              <Closable reason={missingRight} name={messages.calibrationIncompleteButtonTroubleshooting}>
                <Button
                  message={messages.calibrationIncompleteButtonTroubleshooting}
                  onPress={troubleshoot}
                  hasNoMargin
                />
              </Closable>
              <Button.Secondary
                message={messages.calibrationIncompleteButtonMore}
                onPress={explain}
                hasNoMargin
              />
              <Button.Secondary message={messages.tryAgainLater} onPress={close} hasNoMargin />
            </>
          )
        }
      >
        <TextWithBold
          message={first}
          values={{ trvName: name }}
          baseText={TextRegular3Center}
          activeText={TextMedium3}
        />
        {others.map((text) => (
          <PageText key={text.id}>{text}</PageText>
        ))}
      </Status>
    </ViewTracker>
  );
}
