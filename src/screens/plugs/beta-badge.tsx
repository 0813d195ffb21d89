import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { Badge, BadgeText } from "@/components/badge/badge";
import { Icon } from "@/icons/icon";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

/** Marks what is still being tried out, and lets people say what they think of it. */
export const BetaBadge = ({ onPress }: { onPress: () => void }) => (
  <Touchable a11y={{ label: messages.giveFeedback, role: "button" }} hitSlop={size.ss4} onPress={onPress}>
    <Badge color="sapphire">
      <View style={styles.content}>
        <Icon type="TEXT" size="SMALL" colour={theme.colors.white} />
        <BadgeText>{messages.beta}</BadgeText>
      </View>
    </Badge>
  </Touchable>
);

const styles = StyleSheet.create({
  content: { width: 75, flexDirection: "row", alignItems: "center", justifyContent: "center" },
});
