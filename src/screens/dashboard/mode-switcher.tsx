import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { useTouchDown } from "@/components/selection/use-touch-down";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { triggerHapticFeedback } from "@/phone/haptics";
import { opens } from "@/phone/launch-press";
import { isIos } from "@/phone/profile";
import { size, theme } from "@/theme/theme";
import { headerMessages } from "./header-messages";

const Half = ({ type, isActive }: { type: IconType; isActive: boolean }) => (
  <View style={[styles.half, isActive && styles.active]}>
    <Icon type={type} size="SNORMAL" colour={isActive ? theme.colors.white : theme.colors.midnight} />
  </View>
);

interface ModeSwitcherProps {
  displayingListView: boolean;
  onPress: () => void;
}

/** Changes between grid and list as soon as it is touched. */
export function ModeSwitcher({ displayingListView, onPress }: ModeSwitcherProps) {
  const touch = useTouchDown(() => {
    if (isIos()) triggerHapticFeedback("impactLight");
    onPress();
  });
  return (
    <Touchable
      a11y={{
        label: displayingListView ? headerMessages.dashboardView : headerMessages.listView,
        role: "button",
        // It changes under the finger.
        forceUpdate: false,
      }}
      qa={[displayingListView ? "mordell-view" : "list-view"]}
      {...opens("list")}
      {...touch}
      style={styles.pill}
    >
      <Half type="DASHBOARD" isActive={!displayingListView} />
      <Half type="LIST_DEVICE_MENU" isActive={displayingListView} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    width: 55,
    height: 30,
    flexDirection: "row",
    padding: 2,
    borderWidth: 1,
    borderRadius: size.br2,
    borderColor: theme.colors.graphite,
    backgroundColor: theme.colors.white,
  },
  half: { width: 25, height: 25, alignItems: "center", justifyContent: "center", borderRadius: 13 },
  active: { backgroundColor: theme.colors.midnight },
});
