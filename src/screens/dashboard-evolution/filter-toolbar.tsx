import { type GestureResponderEvent, ScrollView, StyleSheet } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { opens } from "@/phone/launch-press";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface Filter {
  title: MessageDescriptor;
  icon?: IconType;
}

interface FilterToolbarProps<Key extends string> {
  filters: Readonly<Record<Key, Filter>>;
  filter: Key;
  setFilter: (key: Key) => void;
}

/** Shows the chips on both sides of a pressed one. A mouse can't get to them otherwise. */
const bringToMiddle = ({ currentTarget }: GestureResponderEvent) =>
  (currentTarget as unknown as HTMLElement).scrollIntoView({
    behavior: "smooth",
    block: "nearest",
    inline: "center",
  });

/** Chips that narrow the cards to one kind of device. */
export function FilterToolbar<Key extends string>({ filters, filter, setFilter }: FilterToolbarProps<Key>) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.toolbar}
      contentContainerStyle={styles.chips}
    >
      {(Object.keys(filters) as Key[]).map((key) => {
        const { title, icon } = filters[key];
        const isActive = key === filter;
        return (
          <Touchable
            key={key}
            a11y={{ label: title, role: "button", accessibilityState: { selected: isActive } }}
            qa={["dashboard", "filter", key]}
            {...opens(key)}
            onPress={(event) => {
              bringToMiddle(event);
              setFilter(key);
            }}
            style={[styles.chip, isActive && styles.active]}
          >
            {icon && (
              <Icon type={icon} size="SMALL" colour={isActive ? theme.colors.white : theme.colors.slate} />
            )}
            <TextMedium2 style={isActive && styles.activeTitle}>{title}</TextMedium2>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  toolbar: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: size.ss4, paddingHorizontal: 8, paddingVertical: size.ss5 },
  chip: {
    height: 36,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss3,
    paddingHorizontal: size.ss5,
    borderRadius: 18,
    backgroundColor: theme.colors.white,
  },
  active: { backgroundColor: theme.colors.sapphire },
  activeTitle: { color: theme.colors.white },
});
