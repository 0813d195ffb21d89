/*
 * Answers a wish to call the support in one of two ways. During working hours it shows a modal
 * whose first button dispatches openUrl with the support contact; outside them it renders nothing
 * and an effect brings up a dialog with the opening hours instead. The configured hours and the
 * user together decide which case applies.
 */
import { useEffect, useEffectEvent } from "react";
import { useDispatch } from "react-redux";
import { showDialog } from "@/phone/dialogs";
import { openUrl } from "@/state/application/actions";
import { getConfigJS, getSupportContact } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { getUser } from "@/state/user/selectors";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";
import { liveChatUnavailableMessages } from "./contact-messages";
import { ModalTwoButtons } from "./modal-two-buttons";
import { isWorkingHours, type OfficeHours } from "./office-hours";

const messages = defineMessages({
  title: { id: "keepward.install-tavik2.call-us-modal.title", defaultMessage: "Call us" },
  helpText: {
    id: "keepward.install-tavik2.call-us.help-text",
    defaultMessage: "Get in touch with our technical support team to assist you further.",
  },
  callUs: { id: "keepward.install-tavik2.call-us.call-us", defaultMessage: "Call us" },
  notNow: { id: "keepward.install-tavik2.call-us.not-now", defaultMessage: "Not now" },
});

interface CallUsModalProps {
  isModalVisible: boolean;
  close: () => void;
}

/** Offers a call to the support, or says when somebody will answer. */
export function CallUsModal({ isModalVisible, close }: CallUsModalProps) {
  const dispatch = useDispatch();
  const hours = useStored((state) => getConfigJS(state, "help:officeHours")) as OfficeHours | undefined;
  const contact = useStored(getSupportContact);
  const isOpen = isWorkingHours(useStored(getUser), hours);

  // An effect event sees the hours and the close function of the latest render, so neither has to
  // be a dependency of the effect below. As a dependency, a new close function on each render of
  // the caller would bring up the dialog again.
  const tellHours = useEffectEvent(async () => {
    await showDialog({
      title: formatMessage(liveChatUnavailableMessages.outOfHours),
      message: formatMessage(liveChatUnavailableMessages.outOfHoursMessage, {
        workingTime: hours?.message ?? "",
      }),
      buttons: ["Ok"],
      isCancellable: true,
    });
    // The caller still has isModalVisible set to true at this point. Without this call isClosed
    // would stay true, and the next wish to call would bring up no dialog.
    close();
  });
  const isClosed = isModalVisible && !isOpen;
  // Runs when isClosed turns true, which also happens if a render finds the working hours over
  // while the modal is visible.
  useEffect(() => {
    if (isClosed) void tellHours();
  }, [isClosed]);

  if (!isOpen) return null;
  return (
    <ModalTwoButtons
      isModalVisible={isModalVisible}
      onClose={close}
      iconType="CALL"
      title={messages.title}
      subtitle={messages.helpText}
      button1Text={messages.callUs}
      button1PressHandler={() => dispatch(openUrl(contact))}
      button2Text={messages.notNow}
      button2PressHandler={close}
    />
  );
}
