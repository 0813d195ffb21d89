/*
 * Takes somebody from a tap to a live chat through a chain of dialogs. Outside working hours it
 * only says so; otherwise it asks for confirmation, launches the chat, and offers other ways if
 * that reports that nobody is free. The dialogs all go through ask, which pairs each button with
 * what it does.
 */
import { useDispatch } from "react-redux";
import { showDialog } from "@/phone/dialogs";
import { trackAction } from "@/state/analytics/actions";
import { eventIds } from "@/state/analytics/screen-names";
import { callPhone, openWeb } from "@/state/application/actions";
import { chatCallUs, chatStart, chatTryLater } from "@/state/support/actions";
import { type ChatOptions, launchLiveChat } from "@/state/support/launch-live-chat";
import { formatMessage } from "@/texts/format-message";
import { messages as generalMessages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import type { Contact } from "./contact";
import { contactOptionMessages, liveChatUnavailableMessages as messages } from "./contact-messages";
import { isWorkingHours } from "./office-hours";

/** What a button of a question does; nothing for one that only closes it. */
type Answer = [label: MessageDescriptor, act?: () => void];

/**
 * The order of the answers is the order of the buttons. It doesn't wait for work that an answer
 * starts.
 */
export async function ask(
  title: MessageDescriptor | undefined,
  text: string,
  ...answers: Answer[]
): Promise<void> {
  const choice = await showDialog({
    title: title && formatMessage(title),
    message: text,
    buttons: answers.map(([label]) => formatMessage(label)),
  });
  // The choice is the place of the pressed button: in the last question below, 0 cancels and 1
  // launches. An answer without an action, or a choice that matches none, does nothing.
  answers[choice]?.[1]?.();
}

/** Leads to a live chat: tells when the desk is closed, asks first, and offers another way when nobody is free. */
export function useLiveChat(contact: Contact): (more?: ChatOptions) => Promise<void> {
  const dispatch = useDispatch();
  const { user, officeHours, phoneNumber, communityUrl, screenId = "" } = contact;
  const hasCommunity = contact.communityEnabled && communityUrl !== "";
  const community: Answer[] = hasCommunity
    ? [[messages.community, () => dispatch(openWeb(communityUrl))]]
    : [];

  const tellClosed = () => {
    const text = hasCommunity ? messages.outOfHoursCommunity : messages.outOfHoursMessage;
    const workingTime = officeHours?.message ?? "";
    return ask(
      messages.outOfHours,
      formatMessage(text, { workingTime }),
      [generalMessages.dismiss],
      ...community,
    );
  };

  const tellBusy = () => {
    const text = hasCommunity ? messages.notAvailableCommunity : messages.notAvailable;
    const call: Answer = [
      messages.callUs,
      () => {
        dispatch(chatCallUs({ screenId }));
        dispatch(callPhone(phoneNumber));
      },
    ];
    // With a community and a phone number, the choices are 0 for later, 1 for the community and 2
    // for the call. Either may be missing.
    return ask(
      messages.title,
      formatMessage(text),
      [messages.dismiss, () => dispatch(chatTryLater({ screenId }))],
      ...community,
      ...(phoneNumber ? [call] : []),
    );
  };

  return async (more) => {
    // Tracked before the check of the hours, so taps while the desk is closed count too.
    dispatch(trackAction(screenId, eventIds.tapLaunchLiveChat));
    if (!isWorkingHours(user, officeHours)) {
      await tellClosed();
      return;
    }
    const { type, model, pointOfUserJourney } = contact;
    const launch = () => {
      dispatch(chatStart({ screenId }));
      // What the caller adds comes last and wins over the contact's own values.
      launchLiveChat({ type, model, pointOfUserJourney, ...more }, user, () => void tellBusy());
    };
    await ask(
      contactOptionMessages.liveChat,
      formatMessage(messages.confirmationPopup),
      [generalMessages.cancel],
      [messages.launch, launch],
    );
  };
}
