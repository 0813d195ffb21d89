/*
 * Shows a row of segments and slides a highlight to the touched, chosen or owner-given one. Two
 * indexes are kept apart: the target, where the highlight is heading, and the displayed one, which
 * is marked as selected. A touch moves only the target; a tap or a change by the owner also
 * updates the displayed index, but not until the slide has ended. A cancelled touch can therefore
 * return to the displayed index. Widths come as shares of the row, used for both segments and
 * highlight so that they stay in line.
 */
import { useContext, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { useFittedLabels, useLabelSize } from "@/components/switch/use-label-size";
import { SLIDE_MS, useSlide } from "@/components/switch/use-slide";
import { triggerHapticFeedback } from "@/phone/haptics";
import { isIos } from "@/phone/profile";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2Center, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { useTap } from "./use-tap";

/** How far the highlight stands off the sides of its segment. */
export const paddingInt = 4;
/**
 * Limits the row's width unless isFullWidth is set.
 */
export const maxWidth = 330;
/**
 * Shared by segments and highlight. The track is 42 high with a border of 1, which leaves 40
 * inside: 3 above, 34 for the highlight and 3 below.
 */
export const buttonHeightInt = 34;
/** On a wide page, the row stands beside something else. */
const TRACK_WIDTH = "100cqw";

interface SegmentProps {
  name: MessageDescriptor;
  index: number;
  total: number;
  /**
   * True for the displayed segment, not for the one the highlight is still heading to, so text
   * colour and spoken label change on arrival.
   */
  isActive: boolean;
  isLight: boolean;
  isDisabled: boolean;
  labelSize: object;
  /** Of the width of the row. */
  share: number;
  tap: Parameters<typeof useTap>[0];
}

/**
 * The spoken label joins name, place and state, such as "Off. 2 of 2, selected". The index counts
 * from 0, hence the 1 added to it. The hint on how to select is dropped once the segment is
 * selected.
 */
function Segment(props: SegmentProps) {
  const { name, index, total, isActive, isLight, isDisabled, labelSize, share, tap } = props;
  const text = formatMessage(name);
  const count = formatMessage(a11yMessages.a11yCount, { count: index + 1, total });
  const label = `${text}. ${count}`;
  return (
    <Touchable
      a11y={{
        label: isActive ? `${label}, ${formatMessage(a11yMessages.a11ySelected)}` : label,
        hint: isActive ? undefined : a11yMessages.a11yDoubleTapSelect,
        role: "button",
        accessibilityState: { disabled: isDisabled },
      }}
      qa={[isActive ? `${text}-selected` : text]}
      hitSlop={paddingInt}
      disabled={isDisabled}
      {...useTap(tap)}
      style={[styles.segment, { flexGrow: share }]}
    >
      <TextMedium2Center
        numberOfLines={1}
        style={[
          labelSize,
          isActive && (isLight ? styles.activeLight : styles.active),
          isDisabled && styles.disabledText,
        ]}
      >
        {text}
      </TextMedium2Center>
    </Touchable>
  );
}

interface SwitchSelectorProps {
  /**
   * The id of each name serves as its key, so the ids must differ within a row.
   */
  modeData: readonly { name: MessageDescriptor }[];
  /** Followed whenever it changes. An index beyond the segments marks none. */
  activeIndex?: number;
  /** Called once the highlight has reached the pressed segment. */
  onPress?: (index: number) => void;
  /**
   * Swaps the colours: a white highlight with dark text on a stone track, in place of a slate one
   * with white text on white.
   */
  isLight?: boolean;
  isFullWidth?: boolean;
  isDisabled?: boolean;
}

/**
 * A row of modes with a highlight that slides to the chosen one. It slides as the finger touches, and back again when
 * that was the beginning of a swipe: a home must not go cold by it.
 */
export function SwitchSelector(props: SwitchSelectorProps) {
  const { modeData, activeIndex, onPress, isLight = false, isFullWidth = false, isDisabled = false } = props;
  // The last index that a slide has settled on. It starts as the owner's and is where a cancelled
  // touch returns to.
  const [displayed, setDisplayed] = useState(activeIndex);
  const { target, slideTo } = useSlide(activeIndex ?? 0);

  // Without an index from the owner the highlight stays where it is. As an effect event it isn't a
  // dependency, so a mere rerender doesn't pull the highlight back from under a finger.
  const follow = useEffectEvent(() => {
    if (activeIndex !== undefined) slideTo(activeIndex, () => setDisplayed(activeIndex));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the owner's choice is followed when it changes
  useEffect(() => follow(), [activeIndex]);

  // Shows where the touch would lead and settles nothing: the empty callback leaves the displayed
  // index and the owner alone.
  const point = (index: number) => {
    if (isIos()) triggerHapticFeedback("impactLight");
    slideTo(index, () => {});
  };
  // The owner hears of the choice in the slide's callback, together with the change of the
  // displayed index, and not at the press itself.
  const choose = (index: number) => {
    slideTo(index, () => {
      setDisplayed(index);
      onPress?.(index);
    });
  };
  const total = modeData.length;
  const labels = modeData.map(({ name }) => formatMessage(name));
  const evenSize = useLabelSize(labels, 2 * paddingInt, TRACK_WIDTH);
  // Both sizes are worked out on every render, though one is used, because hooks must not be
  // called conditionally.
  const fitted = useFittedLabels(labels, TRACK_WIDTH);
  // Even parts look calmer, but leave no room for large texts.
  const isFitted = useContext(TextSizeOffset) > 0;
  const labelSize = isFitted ? fitted.labelSize : evenSize;
  const shares = isFitted ? fitted.shares : labels.map(() => 1 / total);
  // The shares of the segments before the target. Without the lower limit of 0, a target of -1
  // would make slice count from the end.
  const start = shares.slice(0, Math.max(target, 0)).reduce((sum, share) => sum + share, 0);
  // The fallback keeps the division below from yielding NaN for a target beyond the segments,
  // where no highlight is drawn.
  const share = shares[target] ?? 1;
  // A translation in percent counts in the highlight's own width, so the start is divided by the
  // share. With shares 0.5, 0.3 and 0.2 and target 2, the start is 0.8, the width 20% and the
  // shift 400%, which is 80% of the row.
  const place = {
    width: `${100 * share}%`,
    transform: [{ translateX: `${Math.round((100 * start) / share)}%` }],
  } as const;
  return (
    <View style={styles.wrapper}>
      <View
        {...getA11yQAProps("container")}
        style={[styles.track, isLight && styles.lightTrack, isFullWidth && styles.fullWidth]}
      >
        {target >= 0 && target < total && (
          <View style={[styles.place, place]}>
            <View
              style={[styles.highlight, isLight && styles.lightHighlight, isDisabled && styles.disabled]}
            />
          </View>
        )}
        {modeData.map(({ name }, index) => (
          <Segment
            key={name.id}
            name={name}
            index={index}
            total={total}
            isActive={index === displayed}
            isLight={isLight}
            isDisabled={isDisabled}
            labelSize={labelSize}
            share={shares[index] ?? 0}
            tap={{
              onTouch: () => point(index),
              onTap: () => choose(index),
              // Slides back to the settled segment, or to the first if there is none, without
              // calling the owner.
              onCancel: () => slideTo(displayed ?? 0, () => {}),
            }}
          />
        ))}
      </View>
    </View>
  );
}

const { white, slate, midnight, stone } = theme.colors;

/**
 * The track is a size container, which makes 100cqw its own inner width. Segments have a zero
 * basis and no minimum width, so their shares alone set their widths, not the length of their
 * texts; otherwise the highlight would miss them.
 */
const styles = StyleSheet.create({
  wrapper: { width: "100%", minWidth: 72, alignItems: "center" },
  track: {
    containerType: "inline-size",
    flexDirection: "row",
    alignItems: "center",
    width: "100%",
    maxWidth,
    height: 42,
    borderWidth: 1,
    borderColor: stone,
    borderRadius: size.ss5,
    backgroundColor: white,
  },
  lightTrack: { backgroundColor: stone },
  fullWidth: { maxWidth: "100%" },
  place: {
    position: "absolute",
    top: 3,
    left: 0,
    paddingHorizontal: paddingInt,
    transitionProperty: "transform, width",
    transitionDuration: `${SLIDE_MS}ms`,
    transitionTimingFunction: "ease-in-out",
  },
  highlight: { height: buttonHeightInt, borderRadius: 9, backgroundColor: slate },
  lightHighlight: { backgroundColor: white },
  disabled: { opacity: 0.6 },
  segment: { flexBasis: 0, minWidth: 0, height: buttonHeightInt, justifyContent: "center" },
  active: { color: white },
  activeLight: { color: midnight },
  disabledText: { opacity: 0.8 },
});
