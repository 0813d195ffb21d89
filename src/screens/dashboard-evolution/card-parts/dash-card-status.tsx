import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { RecordingDot } from "@/parts/event-log/signals";
import { messages } from "@/state/dashboard/messages";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import type { Colour } from "../colours";
import { DashCardTitle, type DashCardTitleProps } from "./dash-card-title";
import { Row } from "./row";

type Content = string | MessageDescriptor;

const StatusLine = ({ mark, text }: { mark: ReactNode; text: Content }) => (
  <View style={styles.status}>
    {mark}
    <TextMedium3 style={styles.text}>{text}</TextMedium3>
  </View>
);

interface DashCardStatusProps {
  icon?: IconType;
  iconColor?: Colour;
  text: Content;
  isLoading?: boolean;
}

export function DashCardStatus({ icon, iconColor = "slate", text, isLoading = false }: DashCardStatusProps) {
  const spinner = isLoading && <IndeterminateCircularIndicator color={theme.colors.slate} size={size.ss7} />;
  const mark = icon && <Icon type={icon} size="SNORMAL" colour={theme.colors[iconColor]} />;
  return <StatusLine mark={spinner || mark} text={text} />;
}

export const DashCardStatusOffline = () => (
  <DashCardStatus icon="LINK_BROKEN" iconColor="cranberry" text={messages.offline} />
);

export const DashCardStatusRecording = ({ text }: { text: Content }) => (
  <StatusLine mark={<RecordingDot color={theme.colors.cranberry} />} text={text} />
);

interface DashCardTitleStatusProps extends DashCardTitleProps {
  isOnline: boolean;
  statusIcon?: IconType;
  statusIconColor?: Colour;
  statusMessage?: Content;
}

/** The title with what the device does at the end of the line. */
export function DashCardTitleStatus(props: DashCardTitleStatusProps) {
  const { isOnline, statusIcon, statusIconColor, statusMessage, ...title } = props;
  return (
    <Row style={styles.row}>
      <DashCardTitle {...title} />
      {!isOnline && <DashCardStatusOffline />}
      {isOnline && statusMessage && (
        <DashCardStatus icon={statusIcon} iconColor={statusIconColor} text={statusMessage} />
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  // A status without room beside the title stands under it.
  row: { flexWrap: "wrap", rowGap: size.ss2 },
  status: { flexShrink: 1, marginLeft: "auto", flexDirection: "row", alignItems: "center", gap: size.ss3 },
  text: { flexShrink: 1, textAlign: "right" },
});
