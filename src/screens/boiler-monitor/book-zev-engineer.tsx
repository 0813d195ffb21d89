/*
 * Shows a sheet through which the user can reach someone about a fault. The configured phone
 * number decides everything: with one the sheet offers a call, without one it offers to write to
 * the support contact. Pressing the button tracks the contact, opens the phone or the address and
 * calls submit, while closing the sheet tracks an opt-out and calls close.
 */
import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { useTrackView } from "@/components/analytics/use-track-view";
import { trackAction } from "@/state/analytics/actions";
import { callPhone, openUrl } from "@/state/application/actions";
import { trackingActions, trackingScreens } from "@/state/boiler-monitor/tracking";
import { getConfig, getSupportContact } from "@/state/config/selectors";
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
  writeBody: {
    id: "heatsage.full.troubleshooting.book.zev.write-body",
    defaultMessage: "You can write to us at {address}",
  },
  write: { id: "heatsage.full.troubleshooting.book.zev.write", defaultMessage: "Send an email" },
});

interface BookZevEngineerProps {
  isModalVisible: boolean;
  /** The user wants no engineer. */
  close: () => void;
  /** The user has called, or written. */
  submit: () => void;
  /** Of the fault. */
  troubleshootingJourney: string;
}

/** Offers to call those who send an engineer. Where nobody can be called, the support can still be written to. */
export function BookZevEngineer(props: BookZevEngineerProps) {
  const { isModalVisible, close, submit, troubleshootingJourney } = props;
  const dispatch = useDispatch();
  // Undefined where the configuration has no such number. The text, the button title and the
  // action below all test this same value, so they must keep agreeing with each other.
  const phoneNumber = useStored(getConfig, "troubleshooting:engineerNumberZEV") as string | undefined;
  const contact = useStored(getSupportContact);
  useTrackView(trackingScreens.zevAlert);

  // The journey is sent along so that the contact can be tied to the kind of fault. submit runs
  // right after the dispatch and doesn't wait to learn whether a call or message really came
  // about.
  const reach = () => {
    dispatch(
      trackAction(trackingScreens.startTroubleshooting, trackingActions.tsStartContactQJ, {
        troubleshootingEventAttributes: { troubleshootingJourney },
      }),
    );
    dispatch(phoneNumber ? callPhone(phoneNumber) : openUrl(contact));
    submit();
  };
  // Tracked under the alert's own screen, unlike reach, which counts as part of the
  // troubleshooting start.
  const optOut = () => {
    dispatch(trackAction(trackingScreens.zevAlert, trackingActions.zevAlertOptOut));
    close();
  };
  return (
    <ActionSheet
      isModalVisible={isModalVisible}
      icon="SERVICE"
      title={messages.title}
      content={[
        phoneNumber
          ? { ...messages.body, values: { phoneNumber } }
          : { ...messages.writeBody, values: { address: contact.value } },
      ]}
      buttons={[{ title: phoneNumber ? messages.call : messages.write, action: reach }]}
      onClose={optOut}
    />
  );
}
