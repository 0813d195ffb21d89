import { ScrollView, StyleSheet, Text, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Closable } from "@/components/permissions/closable";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { pressByEnter } from "@/components/text/press-by-enter";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { NotificationSetupHigh, NotificationSetupLow } from "@/parts/leak-sensor/notification-setup";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextMedium4, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { durationSettingMessages as messages } from "./messages";

interface ExplanationProps {
  title: MessageDescriptor;
  description: MessageDescriptor;
  notify: MessageDescriptor;
  /** Explains more. */
  modal: PlainScreen;
}

function Explanation({ title, description, notify, modal }: ExplanationProps) {
  const open = () => void corvelNavigate.showModal(modal);
  return (
    <View style={styles.texts}>
      <TextMedium4 role="heading">{title}</TextMedium4>
      <TextRegular3>
        <Text>{`${formatMessage(description)} `}</Text>
        <Text accessibilityRole="link" onPress={open} {...pressByEnter(open)} style={styles.link}>
          {formatMessage(messages.link)}
        </Text>
      </TextRegular3>
      <TextMedium3>{notify}</TextMedium3>
    </View>
  );
}

/** For how long water may run or drip before there is an alert. */
export const HighLowWaterUsageSetting = ({ id }: { id: string }) => {
  const missingRight = useStored(getMissingRight);
  return (
    <ResponsiveContainer before={<Alert />}>
      <ScrollView contentContainerStyle={styles.page}>
        <Explanation
          title={messages.highTitle}
          description={messages.highDescription}
          notify={messages.highNotify}
          modal={screenIds.installLeakSensorNotificationsHighModal}
        />
        <Closable reason={missingRight} name={messages.highTitle}>
          <NotificationSetupHigh deviceId={id} canSaveOnChange />
        </Closable>
        <Explanation
          title={messages.lowTitle}
          description={messages.lowDescription}
          notify={messages.lowNotify}
          modal={screenIds.installLeakSensorNotificationsLowModal}
        />
        <Closable reason={missingRight} name={messages.lowTitle}>
          <NotificationSetupLow deviceId={id} canSaveOnChange />
        </Closable>
      </ScrollView>
    </ResponsiveContainer>
  );
};

const styles = StyleSheet.create({
  page: { paddingBottom: size.ss9 },
  texts: { gap: size.ss5, paddingHorizontal: size.ss8, paddingTop: size.ss8, paddingBottom: size.ss4 },
  link: { color: theme.colors.sapphire },
});
