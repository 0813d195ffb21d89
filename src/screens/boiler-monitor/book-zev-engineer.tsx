import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { useTrackView } from "@/components/analytics/use-track-view";
import { trackAction } from "@/state/analytics/actions";
import { callPhone } from "@/state/application/actions";
import { trackingActions, trackingScreens } from "@/state/boiler-monitor/tracking";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  title: {
    id: "heatsage.full.troubleshooting.book.zev.title",
    defaultMessage: "Book engineer visit",
  },
  body: {
    id: "heatsage.full.troubleshooting.book.zev.body",
    defaultMessage: "You can call us on {phoneNumber}",
  },
  call: { id: "heatsage.full.troubleshooting.book.zev.call", defaultMessage: "Call" },
});

/** Not every country has a number to call. */
export const useEngineerNumber = () =>
  useStored((state) => getConfig(state, "troubleshooting:engineerNumberZEV") as string | undefined);

interface BookZevEngineerProps {
  isModalVisible: boolean;
  /** The user wants no engineer. */
  close: () => void;
  /** The user has called. */
  submit: () => void;
  /** Of the fault. */
  troubleshootingJourney: string;
}

/** Offers to call those who send an engineer. */
export function BookZevEngineer(props: BookZevEngineerProps) {
  const { isModalVisible, close, submit, troubleshootingJourney } = props;
  const dispatch = useDispatch();
  const phoneNumber = useEngineerNumber();
  useTrackView(trackingScreens.zevAlert);

  const call = () => {
    dispatch(
      trackAction(trackingScreens.startTroubleshooting, trackingActions.tsStartContactQJ, {
        troubleshootingEventAttributes: { troubleshootingJourney },
      }),
    );
    if (phoneNumber) dispatch(callPhone(phoneNumber));
    submit();
  };
  const optOut = () => {
    dispatch(trackAction(trackingScreens.zevAlert, trackingActions.zevAlertOptOut));
    close();
  };
  return (
    <ActionSheet
      isModalVisible={isModalVisible && Boolean(phoneNumber)}
      icon="SERVICE"
      title={messages.title}
      content={[{ ...messages.body, values: { phoneNumber } }]}
      buttons={[{ title: messages.call, action: call }]}
      onClose={optOut}
    />
  );
}
