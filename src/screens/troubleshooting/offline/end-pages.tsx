import { useDispatch } from "react-redux";
import { joinUrl } from "@/api/platform";
import { Button } from "@/components/button/button";
import { typeNames } from "@/nodes/profile";
import { getContact, getOpenWays } from "@/parts/support/contact";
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
    back={onFinish}
  >
    <Button message={messages.finish} onPress={onFinish} hasNoMargin />
  </Page>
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
    dispatch(addSalesForceCase({ subject, transcript, deviceType: type, deviceModel: model }));
    dispatch(callPhone(phoneNumber));
  };
  const read = () => {
    trackAction("community");
    const article = type === typeNames.HUB ? HUB_ARTICLE : THERMOSTAT_ARTICLE;
    openLink(joinUrl(communityUrl, article));
  };
  return (
    <Page {...device} title={messages.unsuccessfulTitle} text={messages.unsuccessful} back={onFinish}>
      {ways.includes("livechat") && <Button message={messages.liveChat} onPress={chat} hasNoMargin />}
      {ways.includes("phone") && <Button message={messages.call} onPress={call} hasNoMargin />}
      {communityEnabled && communityUrl !== "" && (
        <Button.Secondary message={messages.community} onPress={read} hasNoMargin />
      )}
      <Button.Secondary message={messages.finish} onPress={onFinish} hasNoMargin />
    </Page>
  );
}
