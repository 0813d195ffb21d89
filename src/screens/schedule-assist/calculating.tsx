/*
 * Polls the status of a cost calculation and moves on when it has ended. usePolling dispatches the
 * requests, the answers land in the store, and getNextScreen turns them into a screen id or
 * undefined. The first id found is kept in next, which stops the polling and sets off the
 * navigation. After ten seconds of polling a button to leave appears, which does the same as going
 * back.
 */
import { useEffect, useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { isConnectionLost } from "@/api/request";
import { SCHEDULE_COST_STATUS } from "@/api/schedule-costs";
import { Button } from "@/components/button/button";
import { LinearProgress } from "@/components/progress/linear-progress";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { CtaBox } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { appState } from "@/phone/app-state";
import { windowSize } from "@/phone/window";
import { trackAction, trackView } from "@/state/analytics/actions";
import type { RootState } from "@/state/root-reducer";
import { getHeatingCostScheduleCostStatus } from "@/state/schedule-assist/actions";
import {
  getHeatingScheduleCostStatus,
  getHeatingScheduleCostStatusError,
  getHeatingScheduleCostStatusProgress,
} from "@/state/schedule-assist/selectors";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { leaveFlow } from "./leave-flow";
import { calculatingMessages as messages } from "./messages";
import { PageHeading } from "./page-heading";

/**
 * In milliseconds. Each tick adds this much to the elapsed time, so the 10 000 below are reached
 * at the fifth tick.
 */
const POLLING_INTERVAL = 2000;
/** How much polling the user waits for before there is another way. */
const CHECK_LATER_AFTER = 10_000;
/**
 * Used for the view and for the action of the button, so that both are recorded under one name.
 */
const VIEW = "ScheduleAssistCalculatingCost";

/** The page that follows once the calculation has ended. It goes on while no answer comes. */
function getNextScreen(state: RootState) {
  const status = getHeatingScheduleCostStatus(state);
  const error = getHeatingScheduleCostStatusError(state);
  // Errors are looked at before success: with an error such as a 500 the result is the error page
  // even if the status says COMPLETED. A lost connection is passed over, and the status alone
  // decides.
  if ((error && !isConnectionLost(error)) || status === SCHEDULE_COST_STATUS.COULD_NOT_CALCULATE_COST) {
    return screenIds.heatingScheduleAssistError;
  }
  return status === SCHEDULE_COST_STATUS.COMPLETED ? screenIds.heatingScheduleAssistResults : undefined;
}

/** Asks for the status again and again while the app is in front. Tells for how long it has done so. */
function usePolling(isWaiting: boolean): number {
  const dispatch = useDispatch();
  const [elapsed, setElapsed] = useState(0);
  const isInFront = useSyncExternalStore(appState.subscribe, appState.get) === "active";
  // Asks at once on opening, since the interval fires for the first time after two seconds. It
  // does not depend on isWaiting or on the app being in front.
  useEffect(() => void dispatch(getHeatingCostScheduleCostStatus()), [dispatch]);
  // Going to the background clears the timer but keeps elapsed, so time spent there does not
  // count. On return a full interval passes before the next request.
  useEffect(() => {
    if (!isWaiting || !isInFront) return;
    const timer = setInterval(() => {
      setElapsed((before) => before + POLLING_INTERVAL);
      dispatch(getHeatingCostScheduleCostStatus());
    }, POLLING_INTERVAL);
    return () => clearInterval(timer);
  }, [isWaiting, isInFront, dispatch]);
  return elapsed;
}

/** Waits for the calculation of the zone's schedule. */
export function ScheduleAssistCalculating({ id }: { id: string }) {
  const dispatch = useDispatch();
  const progress = useSelector(getHeatingScheduleCostStatusProgress);
  const { width } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  // Keeps the first result, since the pages that follow change the status again.
  const reached = useSelector(getNextScreen);
  const [next, setNext] = useState(reached);
  // Setting state while rendering makes React render again at once, before the children. The check
  // of next ends that loop and keeps a later status from replacing the first result.
  if (reached && !next) setNext(reached);
  const elapsed = usePolling(!next);

  useEffect(() => void dispatch(trackView(VIEW)), [dispatch]);
  // Depends on next, which is set once, so a later change of the status does not navigate again.
  useEffect(() => {
    if (next) void corvelNavigate.pushOrPopToRoute(next, { id, refresh: true });
  }, [next, id]);
  useBackControl(leaveFlow);

  const checkLater = () => {
    dispatch(trackAction(VIEW, "ScheduleAssistCalculatingCostCheckLater"));
    leaveFlow();
  };
  return (
    <Container>
      <View style={styles.page}>
        <LinearProgress progress={progress} width={width / 2} aria-label={formatMessage(messages.title)} />
        <PageHeading>{messages.title}</PageHeading>
        {elapsed >= CHECK_LATER_AFTER && (
          <View style={styles.checkLater}>
            <TextRegular3Center>{messages.paragraph1}</TextRegular3Center>
            <TextRegular3Center>{messages.paragraph2}</TextRegular3Center>
          </View>
        )}
      </View>
      {elapsed >= CHECK_LATER_AFTER && (
        <CtaBox>
          <Button.Secondary message={messages.button} onPress={checkLater} hasNoMargin />
        </CtaBox>
      )}
    </Container>
  );
}
ScheduleAssistCalculating.options = { popGesture: false };

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", gap: size.ss8, padding: size.ss8 },
  checkLater: { alignItems: "center", gap: size.ss6 },
});
