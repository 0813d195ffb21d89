/*
 * Shows the two pages on which a journey ends, both built on the shared Page, where finishing and
 * going back do the same. The page for failure reads the user's contact data from the store and
 * turns the ways that are open into a list of buttons. A chat or a call hands the transcript on,
 * so the user needn't tell again what was tried; the community link carries only an article.
 */
import { useDispatch } from "react-redux";
import { joinUrl } from "@/api/platform";
import { typeNames } from "@/nodes/profile";
import type { StepButton } from "@/parts/install/step-buttons";
import { getContact, getOpenWays } from "@/parts/support/contact";
import { isWorkingHours } from "@/parts/support/office-hours";
import { useLiveChat } from "@/parts/support/use-live-chat";
import { openLink } from "@/phone/open-link";
import { callPhone } from "@/state/application/actions";
import { addSalesForceCase } from "@/state/customer-system/actions";
import { getChatSubject, getTroubleshootingButtonId } from "@/state/support/launch-live-chat";
import { useStored } from "@/state/use-stored";
import { JOURNEY_SCREEN } from "./analytics";
import type { ShownDevice } from "./device-picture";
import { pageMessages as messages } from "./messages";
import { Page } from "./page";

interface EndPageProps extends ShownDevice {
  onFinish: () => void;
}

/** Everything is back online. */
export const SuccessScreen = ({ onFinish, ...device }: EndPageProps) => (
  <Page
    {...device}
    title={messages.successTitle}
    text={device.deviceType === typeNames.HUB ? messages.successHub : messages.successHeating}
    buttons={[{ text: messages.finish, onPress: onFinish }]}
    back={onFinish}
  />
);

const HUB_ARTICLE = "article/What-to-do-if-your-Corvel-Hub-is-offline";
const THERMOSTAT_ARTICLE = "article/What-to-do-if-your-Corvel-Thermostat-is-offline";

interface UnsuccessfulScreenProps extends EndPageProps {
  /** What the user has tried. */
  transcript: string;
  trackAction: (eventId: string) => void;
}

/** Nothing has helped. Leads to those who can, and tells them what was tried. */
export function UnsuccessfulScreen(props: UnsuccessfulScreenProps) {
  const { onFinish, transcript, trackAction, ...device } = props;
  const { deviceType: type, deviceModel: model } = device;
  const dispatch = useDispatch();
  const wishes = { contactOptions: ["livechat", "phone"], type, model, screenId: JOURNEY_SCREEN } as const;
  const contact = useStored(getContact, wishes);
  const talk = useLiveChat(contact);
  const ways = getOpenWays(contact);
  const { phoneNumber, communityEnabled, communityUrl } = contact;

  const chat = () => {
    trackAction("liveChat");
    void talk({ transcript, buttonId: getTroubleshootingButtonId(contact.user) });
  };
  const call = () => {
    trackAction("call");
    // A call carries no text by itself.
    const subject = getChatSubject({ type, model });
    // The case is dispatched ahead of the call, so the transcript is handed over before dialling
    // starts.
    dispatch(addSalesForceCase({ subject, transcript, deviceType: type, deviceModel: model }));
    dispatch(callPhone(phoneNumber));
  };
  const read = () => {
    trackAction("community");
    // Whatever isn't a hub gets the thermostat's article, a receiver too.
    const article = type === typeNames.HUB ? HUB_ARTICLE : THERMOSTAT_ARTICLE;
    openLink(joinUrl(communityUrl, article));
  };
  const buttons: StepButton[] = [];
  if (ways.includes("phone")) buttons.push({ text: messages.call, onPress: call });
  if (communityEnabled && communityUrl !== "") {
    buttons.push({ text: messages.community, onPress: read, isSecondary: true });
  }
  if (ways.includes("livechat")) {
    // Nobody answers it outside the hours of the office.
    const isOpen = isWorkingHours(contact.user, contact.officeHours);
    const button = { text: messages.liveChat, onPress: chat, isSecondary: !isOpen };
    // In office hours the chat goes to the front as a primary button, otherwise behind the others
    // as a secondary one. With everything on offer the list is chat, call, community, finish in
    // those hours, and call, community, chat, finish outside them.
    if (isOpen) buttons.unshift(button);
    else buttons.push(button);
  }
  // Added whatever else is open, so the list is never empty and the user can end the journey even
  // when there is no way of contact.
  buttons.push({ text: messages.finish, onPress: onFinish, isSecondary: true });
  return (
    <Page
      {...device}
      title={messages.unsuccessfulTitle}
      text={messages.unsuccessful}
      buttons={buttons}
      back={onFinish}
    />
  );
}
