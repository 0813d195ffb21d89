/*
 * Draws the row of tab titles and passes the index of a touched one to `onChangeTab`. It keeps no
 * selection of its own: `selectedIndex` comes from the owner and decides which tab is underlined,
 * announced as active and left without a hint. A bar with a `qaName` also makes its tabs known to
 * guided tours.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { GuideElement } from "@/components/guide/guide-element";
import { useTouchDown } from "@/components/selection/use-touch-down";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { Text } from "@/theme/text";
import { size, theme } from "@/theme/theme";

export type TabTitle = MessageDescriptor | string;

/**
 * Closing a tour's hint on a tab changes nothing here, so `onClose` gets a function that does
 * nothing.
 */
const stayHere = () => {};

interface TabTitleProps {
  title: TabTitle;
  index: number;
  total: number;
  isSelected: boolean;
  qaName: string;
  onChangeTab: (index: number) => void;
}

function TabButton({ title, index, total, isSelected, qaName, onChangeTab }: TabTitleProps) {
  // The handlers are spread onto the `Touchable` below in place of an `onPress`, which is how a
  // tab acts on touch and doesn't wait for the finger to lift.
  const touchDown = useTouchDown(() => onChangeTab(index));
  // The parts are read one after the other. Index 1 of 3 gives "Schedule tab. 2 of 3", with
  // "active" added when selected; otherwise the last part is `false`. The count starts at 1,
  // unlike the index.
  const label = [
    { ...a11yMessages.a11yNamedTab, values: { title } },
    { ...a11yMessages.a11yCount, values: { count: index + 1, total } },
    isSelected && a11yMessages.a11yActive,
  ];
  const tab = (
    <Touchable
      a11y={{
        label,
        hint: isSelected ? undefined : a11yMessages.a11yDoubleTapOpen,
        role: "tab",
        accessibilityState: { selected: isSelected },
      }}
      qa={[`${qaName}.tab-bar.${index}`]}
      {...touchDown}
      style={[styles.tab, isSelected && styles.selected]}
    >
      <Text size={2} center numberOfLines={1} style={[styles.title, isSelected && styles.selectedTitle]}>
        {title}
      </Text>
    </Touchable>
  );
  // Tours name a tab by its bar.
  return qaName ? (
    <GuideElement id={`${qaName}.tab-bar-guide.${index}`} onClose={stayHere}>
      {tab}
    </GuideElement>
  ) : (
    tab
  );
}

interface TopTabBarProps {
  selectedIndex: number;
  tabItems: readonly { title: TabTitle }[];
  onChangeTab: (index: number) => void;
  qaName?: string;
}

/** A row of tabs over the whole width. They act as the finger touches them. */
export const TopTabBar = memo(function TopTabBar(props: TopTabBarProps) {
  // The default makes `qaName` a string for `TabButton`, where an empty one leaves out the
  // `GuideElement`.
  const { selectedIndex, tabItems, onChangeTab, qaName = "" } = props;
  return (
    <View role="tablist" style={styles.bar}>
      {tabItems.map(({ title }, index) => (
        <TabButton
          // biome-ignore lint/suspicious/noArrayIndexKey: two tabs may have the same title
          key={index}
          title={title}
          index={index}
          total={tabItems.length}
          isSelected={index === selectedIndex}
          qaName={qaName}
          onChangeTab={onChangeTab}
        />
      ))}
    </View>
  );
});

/**
 * The selected tab's line is 2 thick and the others' 1, so the mark doesn't rest on colour alone.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", flexWrap: "wrap", width: "100%", backgroundColor: theme.colors.white },
  /** Tabs are equally wide, and go to another line before their titles are cut. */
  tab: {
    flex: 1,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
    ...css({ minWidth: "fit-content" }),
  },
  selected: { borderBottomWidth: 2, borderBottomColor: theme.colors.slate },
  title: { paddingVertical: size.ss6, paddingHorizontal: size.ss4, color: theme.colors.evening },
  selectedTitle: { color: theme.colors.slate },
});
