/*
 * Turns a contact into an action sheet with one row for each open way, and acts on the row that is
 * pressed. The contact is read from the store by getContact for a screen with wishes, or by
 * getOfflineContact for an unreachable device; both wrappers draw the same component. getOpenWays
 * decides which rows appear and in what order. A call or a mail is dispatched before the sheet
 * closes, while a chat starts after it has gone.
 */
import { useSyncExternalStore } from "react";
import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/options-sheet";
import type { SheetOption } from "@/components/action-sheet/options-sheet-item";
import { isNetworkOnline } from "@/phone/network";
import { callPhone, mailTo } from "@/state/application/actions";
import { useStored } from "@/state/use-stored";
import { messages } from "@/texts/general";
import {
  type Contact,
  type ContactOption,
  type ContactWishes,
  contactOptions,
  getContact,
  getOfflineContact,
  getOpenWays,
} from "./contact";
import { contactOptionMessages } from "./contact-messages";
import { useLiveChat } from "./use-live-chat";

interface SheetProps {
  isOpen: boolean;
  /** Closes the sheet. */
  onCancel: () => void;
}

/** Offers ways to talk to the support. It closes once the user has chosen one. */
export function ContactActionSheetComponent({ isOpen, onCancel, ...contact }: SheetProps & Contact) {
  const dispatch = useDispatch();
  // The subscription keeps an open sheet up to date: the chat row becomes usable as soon as the
  // network returns.
  const isOnline = useSyncExternalStore(isNetworkOnline.subscribe, isNetworkOnline.get);
  const talk = useLiveChat(contact);
  // Holds a row for each way, offered or not. The Record type makes the compiler ask for a new row
  // when ContactOption grows.
  const options: Record<ContactOption, SheetOption> = {
    livechat: {
      label: contactOptionMessages.liveChat,
      hintA11y: isOnline ? undefined : messages.networkOffline,
      icon: "TEXT",
      isDisabled: !isOnline,
      onPress: onCancel,
      // What it asks would lie under the sheet.
      onPressAfterDismiss: () => void talk(),
    },
    phone: {
      label: contactOptionMessages.call,
      icon: "CALL",
      // This row appears only if getOpenWays has found a number, so there is no check here.
      onPress() {
        dispatch(callPhone(contact.phoneNumber));
        onCancel();
      },
    },
    email: {
      label: contactOptionMessages.email,
      icon: "OPEN_LETTER",
      onPress() {
        dispatch(mailTo(contact.emailAddress));
        onCancel();
      },
    },
  };
  return (
    <ActionSheet
      isActionSheetOpen={isOpen}
      options={getOpenWays(contact).map((way) => options[way])}
      onCancel={onCancel}
    />
  );
}

/**
 * Splits off isOpen and onCancel, so that getContact receives nothing but the wishes.
 */
const Sheet = ({ isOpen, onCancel, ...wishes }: SheetProps & ContactWishes) => (
  <ContactActionSheetComponent {...useStored(getContact, wishes)} isOpen={isOpen} onCancel={onCancel} />
);
/** A screen that wants every way gives the values of `options`. */
export const ContactActionSheet = Object.assign(Sheet, { options: contactOptions });

interface OfflineContactSheetProps extends SheetProps {
  /** Of the device. */
  type: string;
  /**
   * Serves to look up the model for the support; the number and the ways depend on the type.
   */
  deviceId: string;
}

/** The same for a device that can't be reached. */
export const OfflineContactSheet = ({ isOpen, onCancel, type, deviceId }: OfflineContactSheetProps) => (
  <ContactActionSheetComponent
    {...useStored(getOfflineContact, { type, deviceId })}
    isOpen={isOpen}
    onCancel={onCancel}
  />
);
