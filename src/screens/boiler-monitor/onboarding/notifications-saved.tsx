import { UnorderedList } from "@/components/list/unordered-list";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { StepPage } from "@/parts/install/step-page";
import { notificationSetupMessages as channelMessages } from "@/parts/notification-settings/messages";
import { usePushObstacle } from "@/parts/notification-settings/push-obstacle";
import { type NotificationOptions, notificationTypes } from "@/state/notification-settings/options";
import { messages as general } from "@/texts/general";
import { savedMessages as messages } from "./messages";

const returnToSteps = () => void corvelNavigate.popTo(screenIds.hsgOnboarding);

interface NotificationsSavedProps {
  /** Of the boiler monitor. */
  id: string;
  isSetting: boolean;
  notificationOptions: NotificationOptions;
}

/** Sums up how the user will hear of the boiler. */
export function NotificationsSaved({ notificationOptions }: NotificationsSavedProps) {
  const isSilent = usePushObstacle() !== undefined;
  const chosen = Object.values(notificationTypes).filter(
    (type) => notificationOptions[type] && !(isSilent && type === notificationTypes.PUSH),
  );
  return (
    <StepPage
      status="SUCCESS"
      title={messages.title}
      body={[messages.body]}
      buttons={[{ text: general.done, onPress: returnToSteps }]}
      backAction={returnToSteps}
    >
      <UnorderedList items={chosen.map((type) => channelMessages[type])} scrollEnabled={false} />
    </StepPage>
  );
}
