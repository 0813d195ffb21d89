import { useRef, useState } from "react";
import { View } from "react-native";
import * as CellMultiChoice from "@/components/base-cell/multi-choice";
import type { IconType } from "@/icons/glyphs";
import { pushObstacle } from "@/phone/push-client";
import {
  type NotificationOptions,
  type NotificationType,
  notificationTypes,
} from "@/state/notification-settings/options";
import type { MessageDescriptor } from "@/texts/messages";
import { NoPhoneNumberActionSheet, SelectOptionActionSheet } from "./channel-sheets";
import { notificationSetupMessages as messages } from "./messages";
import { mendPush, shortWordsFor, usePushObstacle } from "./push-obstacle";

const types = Object.values(notificationTypes);
const { PUSH, EMAIL, SMS, PHONE_CALL } = notificationTypes;

const icons: Record<NotificationType, IconType> = {
  push: "PUSH",
  email: "OPEN_LETTER",
  sms: "PHONE",
  phoneCall: "CALL",
};

interface NotificationSetupProps {
  /** What the caller holds. */
  notifications: Partial<NotificationOptions>;
  /** Gets what the user has switched. */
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
  const [options, setOptions] = useState(() => withFallbacks(notifications));
  const [last, setLast] = useState(notifications);
  const [isNumberMissing, setIsNumberMissing] = useState(false);
  const [isNothingLeft, setIsNothingLeft] = useState(false);
  const obstacle = usePushObstacle();
  const shown = { ...options, push: options.push && !obstacle };

  // Only what the caller has changed is taken over: the rest may be a choice that isn't saved yet.
  if (last !== notifications) {
    const changed = types.filter((type) => notifications[type] !== last[type]);
    setLast(notifications);
    setOptions({
      ...options,
      ...Object.fromEntries(changed.map((type) => [type, notifications[type] ?? options[type]])),
    });
  }

  const toggle = (type: NotificationType) => {
    const next = { ...options, [type]: !options[type] };
    const counts = (counting: NotificationType) =>
      next[counting] && (counting !== PUSH || pushObstacle.get() === undefined);
    const needsNumber = type === SMS || type === PHONE_CALL;
    if (needsNumber && next[type] && !phoneNumber) {
      setIsNumberMissing(true);
    } else if (countingTypes.some(counts)) {
      setOptions(next);
      props.handleOptionChange({ [type]: next[type] });
    } else {
      setIsNothingLeft(true);
    }
  };

  // Another one may be switched while the phone is asked.
  const latestToggle = useRef(toggle);
  latestToggle.current = toggle;
  const press = async (type: NotificationType) => {
    const isOfPhone = type === PUSH && obstacle;
    // The account may have chosen it on another phone.
    if (!isOfPhone || ((await mendPush(obstacle)) && !options.push)) latestToggle.current(type);
  };

  const addresses: Record<NotificationType, string | MessageDescriptor> = {
    push: obstacle ? shortWordsFor(obstacle) : messages.pushDescription,
    email: props.emailAddress,
    sms: phoneNumber || messages.noNumber,
    phoneCall: phoneNumber || messages.noNumber,
  };
  return (
    <View>
      {[PUSH, EMAIL, SMS, ...(props.hasPhoneCall ? [PHONE_CALL] : [])].map((type) => (
        <CellMultiChoice.IconTitleSub
          key={type}
          icon={icons[type]}
          title={messages[type]}
          subtitle={addresses[type]}
          isChecked={shown[type]}
          isDisabled={props.isLoading}
          onPress={() => void press(type)}
          qaName={`notification-setup.${type}`}
        />
      ))}
      <SelectOptionActionSheet
        isVisible={isNothingLeft}
        onClose={() => setIsNothingLeft(false)}
        notificationMessage={props.notificationMessage}
      />
      <NoPhoneNumberActionSheet isVisible={isNumberMissing} onClose={() => setIsNumberMissing(false)} />
    </View>
  );
}
