/*
 * Shows a sheet with a single button that asks the store to open the support contact. Whether it
 * is visible is the parent's affair: the sheet keeps no state and calls `close` when dismissed.
 */
import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { openUrl } from "@/state/application/actions";
import { getSupportContact } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";

/**
 * The ids begin with the plug's prefix although nothing in the sheet depends on a plug.
 * Translations go by id, so a tidier prefix would need the same change in them.
 */
const messages = defineMessages({
  getInTouch: {
    id: "install-plug.help.get-in-touch",
    defaultMessage: "Get in touch with our technical support team to assist you further.",
  },
  callUs: { id: "install-plug.help.call-us", defaultMessage: "Call us" },
});

interface CallSheetProps {
  isModalVisible: boolean;
  close: () => void;
}

/** Offers a call to the support, at any hour. */
export function CallSheet({ isModalVisible, close }: CallSheetProps) {
  const dispatch = useDispatch();
  // Read while rendering: the press uses the contact from the latest render, not one looked up at
  // that moment.
  const contact = useStored(getSupportContact);
  return (
    <ActionSheet
      isModalVisible={isModalVisible}
      onClose={close}
      icon="CALL"
      title={messages.callUs}
      content={[messages.getInTouch]}
      buttons={[{ title: messages.callUs, action: () => dispatch(openUrl(contact)) }]}
    />
  );
}
