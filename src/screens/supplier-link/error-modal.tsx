/*
 * Shows why linking or signing in failed, in one of three kinds that each have their own texts,
 * analytics name and buttons. The kind picks a row of the table below and a list of ways out,
 * which is built on each render from the contact data and the config. Each press goes through one
 * helper that tracks it if it has an event, closes the modal and then acts. The parent owns the
 * open state, so the modal stays until onClose has made isOpen false.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { ViewTracker } from "@/components/analytics/view-tracker";
import type { ButtonMember } from "@/components/button/button";
import { Modal } from "@/components/modal/dialog";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { contactOptions, getContact, getOpenWays } from "@/parts/support/contact";
import { useLiveChat } from "@/parts/support/use-live-chat";
import { trackAction } from "@/state/analytics/actions";
import { callPhone, openWeb } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { errorMessages as messages } from "./messages";
import { eventIds, getQVScreenIds, type JourneyProps } from "./tracking";

/**
 * Each value equals its key, so ErrorKind, which is made from the keys, fits the values too.
 */
export const errorModals = { UNAVAILABLE: "UNAVAILABLE", LOCKED: "LOCKED", LINKING: "LINKING" } as const;
export type ErrorKind = keyof typeof errorModals;

/**
 * The screen entry is a key and not yet a name: LOCKED gives "qvLocked", which becomes
 * "CAD.install.QV-account.locked" in the display journey and "QT.linkQVaccount.locked" otherwise.
 * The const assertion keeps these keys literal, so the lookup stays typed.
 */
const kinds = {
  UNAVAILABLE: {
    title: messages.accountUnavailableTitle,
    body: messages.accountUnavailableBody,
    screen: "qvUnSuccess",
    close: messages.okay,
  },
  LOCKED: {
    title: messages.accountLockedTitle,
    body: messages.accountLockedBody,
    screen: "qvLocked",
    close: messages.tryWithDifferentEmail,
  },
  LINKING: {
    title: messages.linkingTitle,
    body: messages.linkingBody,
    screen: "qvLinkingError",
    close: messages.cancel,
  },
} as const;

interface ErrorModalProps extends JourneyProps {
  isOpen: boolean;
  onClose: () => void;
  /**
   * Needed even while isOpen is false, as the texts and ways are looked up on every render.
   */
  type: ErrorKind;
  /** Tries the same again. Without it the user does that on the page. */
  onRetry?: () => void;
}

interface Way {
  message: MessageDescriptor;
  /**
   * Without an event the press isn't tracked here, as with the live chat.
   */
  event?: string;
  act: () => void;
  Component?: ButtonMember;
}

/**
 * Kept outside the hook so that useStored gets the same object on each render.
 */
const contactWishes = { contactOptions: [contactOptions.LIVE_CHAT, contactOptions.PHONE] };

/** What can be done about each kind of failure, besides leaving it at that. */
function useWays({ onClose, onRetry = onClose }: ErrorModalProps): Record<ErrorKind, Way[]> {
  const dispatch = useDispatch();
  const contact = useStored(getContact, contactWishes);
  const resetAddress = useStored(getConfigText, "qvo:resetPasswordURL");
  const talk = useLiveChat(contact);
  // Decides which of the two contact buttons appear. With only the phone open, LINKING offers "Try
  // again" and "Call us"; with neither, just "Try again".
  const open = getOpenWays(contact);
  const Component = Modal.ButtonSecondary;
  const call: Way = {
    message: messages.callUs,
    event: eventIds.callUs,
    act: () => dispatch(callPhone(contact.phoneNumber)),
    Component,
  };
  const chat: Way = { message: messages.startLiveChat, act: () => void talk(), Component };
  // The Record type makes the compiler ask for a list when a kind is added. UNAVAILABLE has none,
  // which leaves the link at the bottom as its only button.
  return {
    UNAVAILABLE: [],
    LOCKED: [
      {
        message: messages.resetPassword,
        event: eventIds.forgotPassword,
        act: () => dispatch(openWeb(resetAddress)),
      },
    ],
    LINKING: [
      { message: messages.tryAgain, event: eventIds.tryAgain, act: onRetry },
      ...(open.includes(contactOptions.PHONE) ? [call] : []),
      ...(open.includes(contactOptions.LIVE_CHAT) ? [chat] : []),
    ],
  };
}

/** Says why the account couldn't be linked, and what can be done about it. */
export function ErrorModal(props: ErrorModalProps) {
  const { isOpen, onClose, type, isCADJourney } = props;
  const dispatch = useDispatch();
  const ways = useWays(props)[type];
  const { title, body, screen, close } = kinds[type];
  const name = getQVScreenIds({ isCADJourney })[screen];
  const take = (event: string | undefined, act?: () => void) => () => {
    if (event) dispatch(trackAction(name, event));
    // Closing comes before the act, so that a retry starts with the modal out of the way and its
    // outcome can open it again.
    onClose();
    act?.();
  };
  // The bottom link and a dismissal both count as notNow, whatever label the link has.
  const leave = take(eventIds.notNow);
  return (
    <Modal isModalOpen={isOpen} onDismiss={leave}>
      <ViewTracker name={name} />
      <View style={styles.badge}>
        <StatusCircle type="ERROR" />
      </View>
      <Modal.Content>
        <Modal.Title isCentered>{title}</Modal.Title>
        <Modal.Description isCentered>{body}</Modal.Description>
      </Modal.Content>
      {ways.map(({ message, event, act, Component = Modal.Button }) => (
        <Component key={message.id} message={message} onPress={take(event, act)} hasNoMargin />
      ))}
      <Touchable a11y={{ role: "button", label: close }} onPress={leave} style={styles.link}>
        <TextMedium2 style={styles.linkText}>{close}</TextMedium2>
      </Touchable>
    </Modal>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: "center", marginVertical: size.ss5 },
  link: { minHeight: 44, alignItems: "center", justifyContent: "center" },
  linkText: { color: theme.colors.slate, textDecorationLine: "underline" },
});
