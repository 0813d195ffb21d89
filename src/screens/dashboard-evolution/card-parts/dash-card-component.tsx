import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { parseA11yText, type SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { useProductNavigation } from "@/parts/product-navigation/use-product-navigation";
import { opens } from "@/phone/launch-press";
import { trackAction } from "@/state/analytics/actions";
import { size, theme } from "@/theme/theme";

interface DashTouchableCardContainerProps {
  /** Of the product. */
  id: string;
  accessibilityLabel: SpokenText;
  /** The parts of the test id. */
  qa?: readonly string[];
  disableOnPress?: boolean;
  onPress: () => void;
  children?: ReactNode;
}

/**
 * The button lies under what the card shows, not around it: a screen reader finds no controls within a button. What
 * can be pressed on the card takes its own touches.
 */
export function DashTouchableCardContainer(props: DashTouchableCardContainerProps) {
  const { id, accessibilityLabel, qa, disableOnPress = false, onPress, children } = props;
  return (
    <View role="group" aria-label={parseA11yText(accessibilityLabel)} style={styles.card}>
      {!disableOnPress && (
        <Touchable
          a11y={{ label: accessibilityLabel, hint: a11yMessages.a11yDoubleTapOpen, role: "button" }}
          qa={qa}
          {...opens(id)}
          onPress={onPress}
          style={({ pressed }) => [styles.surface, pressed && styles.held]}
        />
      )}
      <View style={styles.content}>{children}</View>
    </View>
  );
}

interface DashCardComponentProps extends Omit<DashTouchableCardContainerProps, "onPress"> {
  trackingScreenId?: string;
  trackingEventId?: string;
}

/** The frame of every card. A tap opens the device's own screen. */
export function DashCardComponent(props: DashCardComponentProps) {
  const { trackingScreenId, trackingEventId, ...container } = props;
  const dispatch = useDispatch();
  const { navigate } = useProductNavigation(props.id);
  const open = () => {
    if (trackingScreenId && trackingEventId) dispatch(trackAction(trackingScreenId, trackingEventId));
    navigate();
  };
  return <DashTouchableCardContainer {...container} onPress={open} />;
}

const styles = StyleSheet.create({
  card: {
    marginTop: size.ss5,
    marginHorizontal: size.ss5,
    borderRadius: size.br2,
    overflow: "hidden",
    backgroundColor: theme.colors.white,
  },
  surface: { position: "absolute", inset: 0, borderRadius: size.br2 },
  held: { backgroundColor: theme.colors.lightGrey },
  content: { padding: size.ss6, pointerEvents: "none" },
});
