import { StyleSheet, View } from "react-native";
import { Spacer } from "@/components/screen/spacer";
import { TextWithLink } from "@/components/text/formatted-text";
import { Icon } from "@/icons/icon";
import { openLink } from "@/phone/open-link";
import { CAD_METER_TYPES, type MeterType } from "@/state/energy-display/constants";
import { formatMessage } from "@/texts/format-message";
import { TextBold2, TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { movedMessages as messages, pageMessages } from "./messages";

interface MovedOutProps {
  /** As the user reads it. */
  historyAvailableUntil: string;
  /** Of the page about moving home. */
  url: string;
  type: MeterType;
}

/** Says for how long the history of a home stays that the household has left. */
export function MovedOut({ historyAvailableUntil, url, type }: MovedOutProps) {
  const name = type === CAD_METER_TYPES.GAS ? pageMessages.gas : pageMessages.electricity;
  return (
    <View style={styles.block}>
      <View style={styles.ring}>
        <Icon type="AWAY" colour={theme.colors.graphite} />
      </View>
      <Spacer size={4} />
      <TextMedium4 role="heading">{messages.outTitle}</TextMedium4>
      <Spacer size={6} />
      <View style={styles.box}>
        <TextWithLink
          message={messages.outBody}
          values={{ type: formatMessage(name).toLowerCase(), date: historyAvailableUntil }}
          baseText={TextRegular2}
          activeText={TextBold2}
          onPress={() => openLink(url)}
        />
      </View>
    </View>
  );
}

const CIRCLE = 48;

const styles = StyleSheet.create({
  block: { alignItems: "center", paddingVertical: size.ss5 },
  ring: {
    width: CIRCLE,
    height: CIRCLE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderColor: theme.colors.graphite,
    borderRadius: CIRCLE / 2,
  },
  box: { padding: size.ss6, borderRadius: size.br2, backgroundColor: "rgba(224, 41, 71, 0.08)" },
});
