import { StyleSheet, View } from "react-native";
import { Icon } from "@/icons/icon";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { inviteMessages as messages } from "./messages";

interface SupportedListProps {
  items: readonly { what: MessageDescriptor; isSupported: boolean }[];
}

/** Marks with a tick or a cross what somebody may do and what not. */
export const SupportedList = ({ items }: SupportedListProps) => (
  <View role="list" style={styles.list}>
    {items.map(({ what, isSupported }) => (
      <View
        key={what.id}
        role="listitem"
        aria-label={formatMessage(isSupported ? messages.can : messages.cannot, {
          what: formatMessage(what),
        })}
        style={styles.item}
      >
        <Icon
          type={isSupported ? "TICK_SIMPLE" : "CLOSE"}
          colour={isSupported ? theme.colors.emerald : theme.colors.cranberry}
        />
        <TextRegular3 aria-hidden style={styles.text}>
          {what}
        </TextRegular3>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: size.ss5 },
  item: { flexDirection: "row", alignItems: "center", gap: size.ss5 },
  text: { flex: 1 },
});
