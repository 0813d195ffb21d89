/*
 * Asks in a sheet whether to book an engineer, and opens the booking link if the user agrees. The
 * parent owns the visibility; the sheet can only ask to be closed.
 */
import { useStore } from "react-redux";
import { ModalTwoButtons } from "@/parts/support/modal-two-buttons";
import { openLink } from "@/phone/open-link";
import { getConfigText } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { bookingMessages as messages } from "./booking-messages";

interface BookEngineerSheetProps {
  isVisible: boolean;
  close: () => void;
}

/** Leads to a professional who fits the devices. */
export function BookEngineerSheet({ isVisible, close }: BookEngineerSheetProps) {
  // Used at the press, so the link comes from the state of that moment.
  const store = useStore<RootState>();
  // Dismissing the sheet and "Not now" both run `close`. The booking button opens the link and
  // doesn't call `close` here.
  return (
    <ModalTwoButtons
      isModalVisible={isVisible}
      onClose={close}
      iconType="SCHEDULE"
      title={messages.bookEngineer}
      subtitle={messages.bookEngineerContent}
      button1Text={messages.bookAppointment}
      button1PressHandler={() => openLink(getConfigText(store.getState(), "help:findExpertLink"))}
      button2Text={messages.notNow}
      button2PressHandler={close}
    />
  );
}
