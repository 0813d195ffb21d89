import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Toggle } from "@/components/selection/toggle";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { trackAction } from "@/state/analytics/actions";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { BETA_LABS_TRACKING_SCREEN_ID, events } from "./tracking";

interface BeatLabsItemProps {
  itemKey: string;
  icon: IconType;
  title: MessageDescriptor;
  description: MessageDescriptor;
  enabled: boolean;
  onToggle: (itemKey: string, newValue: boolean) => void;
}

/** A feature that the user can try out. */
export function BeatLabsItem({ itemKey, icon, title, description, enabled, onToggle }: BeatLabsItemProps) {
  const dispatch = useDispatch();
  const toggle = (newValue: boolean) => {
    onToggle(itemKey, newValue);
    const values = { eventAttributes: { [itemKey]: newValue } };
    dispatch(trackAction(BETA_LABS_TRACKING_SCREEN_ID, events.TOGGLE_FEATURE, values));
  };
  return (
    <View style={styles.item}>
      <View style={styles.line}>
        <Icon type={icon} />
        <TextMedium3 style={styles.title}>{title}</TextMedium3>
        <Toggle active={enabled} onPress={toggle} a11yMessage={title} qaName={itemKey} />
      </View>
      <TextRegular2>{description}</TextRegular2>
    </View>
  );
}

const styles = StyleSheet.create({
  item: {
    gap: size.ss4,
    paddingVertical: size.ss6,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
  },
  line: { flexDirection: "row", alignItems: "center", gap: size.ss5 },
  title: { flex: 1, minWidth: 0 },
});
