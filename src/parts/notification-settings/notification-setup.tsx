import { useState } from "react";
import { View } from "react-native";
import * as CellMultiChoice from "@/components/base-cell/multi-choice";
import type { IconType } from "@/icons/glyphs";
import {
  type NotificationOptions,
  type NotificationType,
  notificationTypes,
} from "@/state/notification-settings/options";
import type { MessageDescriptor } from "@/texts/messages";
import { NoPhoneNumberActionSheet, SelectOptionActionSheet } from "./channel-sheets";
import { notificationSetupMessages as messages, otherWayMessages } from "./messages";
import { askForPush, PushNotice, usePushObstacle } from "./push-obstacle";

const types = Object.values(notificationTypes);
const { PUSH, EMAIL, SMS, PHONE_CALL } = notificationTypes;

const icons: Record<NotificationType, IconType> = {
  push: "PUSH",
  email: "OPEN_LETTER",
  sms: "PHONE",
  phoneCall: "CALL",
};

interface NotificationSetupProps {
  /** What shows. */
  notifications: Partial<NotificationOptions>;
  /** Gets what the user has switched, and shows it at once. */
  handleOptionChange: (wanted: Partial<NotificationOptions>) => void;
  hasPhoneCall?: boolean;
  phoneNumber: string;
  emailAddress: string;
  isLoading?: boolean;
  /** One of these must stay on. */
  countingTypes?: readonly NotificationType[];
  /** Says why. */
  notificationMessage?: MessageDescriptor;
}

const withFallbacks = ({ push = true, email = true, sms = false, phoneCall = false }) => ({
  push,
  email,
  sms,
  phoneCall,
});

/** Lets the user choose how alerts arrive. It saves nothing itself. */
export function NotificationSetup(props: NotificationSetupProps) {
  const { notifications, phoneNumber, countingTypes = types } = props;
  const options = withFallbacks(notifications);
  const [isNumberMissing, setIsNumberMissing] = useState(false);
  const [isNothingLeft, setIsNothingLeft] = useState(false);
  const isSilent = usePushObstacle() !== undefined;

  const toggle = (type: NotificationType) => {
    const next = { ...options, [type]: !options[type] };
    // Notifications that show only on other phones can't be the last way left, but nobody is kept from adding one.
    const counts = (other: NotificationType) => next[other] && (next[type] || other !== PUSH || !isSilent);
    const needsNumber = type === SMS || type === PHONE_CALL;
    if (needsNumber && next[type] && !phoneNumber) {
      setIsNumberMissing(true);
    } else if (countingTypes.some(counts)) {
      props.handleOptionChange({ [type]: next[type] });
      if (type === PUSH && next.push) askForPush();
    } else {
      setIsNothingLeft(true);
    }
  };

  const isPushLeft = isSilent && options.push && countingTypes.some((type) => type !== PUSH && options[type]);
  const addresses: Record<NotificationType, string | MessageDescriptor> = {
    push: isSilent ? messages.pushElsewhere : messages.pushDescription,
    email: props.emailAddress,
    sms: phoneNumber || messages.noNumber,
    phoneCall: phoneNumber || messages.noNumber,
  };
  return (
    <View>
      <PushNotice otherWay={otherWayMessages.emailOrText} />
      {[PUSH, EMAIL, SMS, ...(props.hasPhoneCall ? [PHONE_CALL] : [])].map((type) => (
        <CellMultiChoice.IconTitleSub
          key={type}
          icon={icons[type]}
          title={messages[type]}
          subtitle={addresses[type]}
          isChecked={options[type]}
          isDisabled={props.isLoading}
          onPress={() => toggle(type)}
          qaName={`notification-setup.${type}`}
        />
      ))}
      <SelectOptionActionSheet
        isVisible={isNothingLeft}
        onClose={() => setIsNothingLeft(false)}
        notificationMessage={isPushLeft ? messages.silentPushAlone : props.notificationMessage}
      />
      <NoPhoneNumberActionSheet isVisible={isNumberMissing} onClose={() => setIsNumberMissing(false)} />
    </View>
  );
}
