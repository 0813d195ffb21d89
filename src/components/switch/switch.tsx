/*
 * Draws a radio group whose highlight moves first and whose choice counts later. A press starts a
 * slide, the end of the slide sets `displayed`, and an effect on `displayed` then tells the owner
 * if this differs from `selectedIndex`. A change of `selectedIndex` takes the same path in the
 * other direction, but ends with both equal and so isn't told. The owner therefore has the last
 * word, by passing the new index or by calling `revert`.
 */
import { cloneElement, type ReactElement, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { isIntlDescriptor, TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { useLabelSize } from "./use-label-size";
import { SLIDE_MS, useSlide } from "./use-slide";

type SwitchTab = string | MessageDescriptor | ReactElement<{ colour?: string }>;

interface SwitchProps {
  /** Texts or icons. */
  tabs: readonly SwitchTab[];
  /** What a screen reader says of each tab, where its text is short or an icon. */
  a11yLabels?: readonly SpokenText[];
  selectedIndex?: number;
  /** Told of what the user has chosen. The owner takes it over as `selectedIndex`, or calls `revert`. */
  onTabChange?: (index: number, revert: () => void) => void;
  /** Leaves it as wide as its tabs need. */
  isSmall?: boolean;
  isDisabled?: boolean;
}

const { white, slate } = theme.colors;

/** An icon has none. */
const getLabel = (tab: SwitchTab) =>
  typeof tab === "string" ? tab : isIntlDescriptor(tab) ? formatMessage(tab) : "";

interface TabContentProps {
  tab: SwitchTab;
  colour: string;
  isSmall: boolean;
  isDisabled: boolean;
  labelSize: object;
}

function TabContent({ tab, colour, isSmall, isDisabled, labelSize }: TabContentProps) {
  // What is neither a string nor a message descriptor is an icon element. It gets its colour
  // through `cloneElement`, as a text style would not reach it.
  if (typeof tab !== "string" && !isIntlDescriptor(tab)) {
    return <View style={[styles.icon, isDisabled && styles.disabled]}>{cloneElement(tab, { colour })}</View>;
  }
  return (
    <TextMedium2Center
      numberOfLines={1}
      style={[
        labelSize,
        styles.text,
        isSmall && styles.smallText,
        isDisabled && styles.disabled,
        { color: colour },
      ]}
    >
      {tab}
    </TextMedium2Center>
  );
}

/** A compact row of tabs with a highlight that slides to the chosen one. */
export function Switch(props: SwitchProps) {
  const { tabs, a11yLabels, selectedIndex = 0, onTabChange, isSmall = false, isDisabled = false } = props;
  // `displayed` is the tab last reached, and decides the checked state and the colours. `target`
  // is already the new place while the highlight is still on its way.
  const [displayed, setDisplayed] = useState(selectedIndex);
  const { target, slideTo } = useSlide(selectedIndex);

  // A slide that was cut off leaves `displayed` as it was, so tabs passed over by quick presses
  // are never told.
  const moveTo = (index: number) => slideTo(index, (isFinished) => isFinished && setDisplayed(index));
  // As an effect event it reads the `selectedIndex` of the latest render, so an owner that calls
  // `revert` late still gets the highlight back to its present choice.
  const revert = useEffectEvent(() => moveTo(selectedIndex));
  // Runs after the first render too, where both are equal and nothing is told. The same check
  // keeps quiet after a revert: from 0 to 1 the owner hears 1, and back at 0 it hears nothing.
  const report = useEffectEvent(() => {
    if (displayed !== selectedIndex) onTabChange?.(displayed, () => revert());
  });
  // Once an owner has taken over a choice, the highlight is already there and no second slide
  // starts.
  const follow = useEffectEvent(() => {
    if (displayed !== selectedIndex) moveTo(selectedIndex);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what has just been reached is news
  useEffect(() => report(), [displayed]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the owner's choice is followed when it changes
  useEffect(() => follow(), [selectedIndex]);

  // The padding has to match the one in the styles, `ss5` for `smallText` and `ss2` for `text`, or
  // the font size is worked out for the wrong room.
  const labelSize = useLabelSize(tabs.map(getLabel), isSmall ? size.ss5 : size.ss2);
  // A percentage in `translateX` refers to the highlight's own width, which is that of one tab.
  // With four tabs and target 2 it is 25% wide and moves by 200%, to the start of the third.
  const place = { width: `${100 / tabs.length}%`, transform: [{ translateX: `${target * 100}%` }] } as const;
  return (
    <View style={[styles.track, isSmall && styles.small]}>
      <View role="radiogroup" style={styles.tabs}>
        <View style={[styles.highlight, place]} />
        {tabs.map((tab, index) => {
          // Serves as the React key as well, so plain texts within one switch have to differ.
          // Other tabs are known by their place.
          const name = `switch-tab-${typeof tab === "string" ? tab : index}`;
          const isSelected = index === displayed;
          return (
            <Touchable
              key={name}
              a11y={{
                label: a11yLabels?.[index],
                role: "radio",
                accessibilityState: { checked: isSelected, disabled: isDisabled },
              }}
              qa={[name]}
              disabled={isDisabled}
              onPress={() => moveTo(index)}
              style={styles.tab}
            >
              <TabContent
                tab={tab}
                isSmall={isSmall}
                colour={isSelected ? white : slate}
                isDisabled={isDisabled}
                labelSize={labelSize}
              />
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Also the line height of the texts, which centres them in the track.
 */
const HEIGHT = 32;

const styles = StyleSheet.create({
  track: {
    width: "100%",
    height: HEIGHT,
    paddingHorizontal: 2,
    borderRadius: size.br1,
    backgroundColor: theme.colors.chalk,
  },
  small: { width: "auto", alignSelf: "flex-start" },
  // Equally wide, also where the widest tab decides.
  tabs: { ...css({ display: "grid" }), gridAutoFlow: "column", gridAutoColumns: "1fr", height: HEIGHT },
  highlight: {
    position: "absolute",
    left: 0,
    height: HEIGHT,
    borderRadius: size.br1,
    backgroundColor: theme.colors.sapphire,
    transitionProperty: "transform",
    transitionDuration: `${SLIDE_MS}ms`,
    transitionTimingFunction: "ease-in-out",
  },
  tab: { minWidth: 0, alignItems: "stretch", justifyContent: "center" },
  text: { lineHeight: HEIGHT, paddingHorizontal: size.ss2 },
  // Nothing else keeps the words apart.
  smallText: { paddingHorizontal: size.ss5 },
  icon: { height: HEIGHT, alignItems: "center", justifyContent: "center", paddingHorizontal: size.ss4 },
  disabled: { opacity: 0.3 },
});
