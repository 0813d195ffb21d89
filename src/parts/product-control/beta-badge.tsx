import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { Badge, BadgeText } from "@/components/badge/badge";
import { Icon } from "@/icons/icon";
import { openLink } from "@/phone/open-link";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

/** Marks what is still being tried out, and lets people say what they think of it, where there is a page for that. */
export function BetaBadge() {
  const feedbackUrl = String(useStored(getConfig, "betaFeedbackUrl") ?? "");
  if (feedbackUrl === "") return null;
  return (
    <Touchable
      a11y={{ label: messages.giveFeedback, role: "button" }}
      hitSlop={size.ss4}
      onPress={() => openLink(feedbackUrl)}
    >
      <Badge color="sapphire">
        <View style={styles.content}>
          <Icon type="TEXT" size="SMALL" colour={theme.colors.white} />
          <BadgeText>{messages.beta}</BadgeText>
        </View>
      </Badge>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: {
    minWidth: 75,
    gap: size.ss1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
  },
});
