/*
 * Shows how far a long wait has come, as a block beside the avatar that enters with an animation.
 * ProgressBar takes its figure from a prop or from the Redux store and hands it to a thin bar.
 * Title, label and bar stand one below the other in a container that grows into the width the
 * avatar leaves.
 */
import { StyleSheet, View, type ViewProps } from "react-native";
import { useSelector } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { DeterminedLinearSmall } from "@/components/progress/determined-linear-small";
import type { ChatText } from "@/state/troubleshooting/chat-items";
import { troubleshootingMessages } from "@/state/troubleshooting/messages";
import { getAsyncProcessPercentage } from "@/state/troubleshooting/selectors";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Avatar, BalloonText } from "./chat-styles";
import { AnimatedQuestion } from "./entrance";

/**
 * The aria-label has to be a plain string, hence formatMessage; the visible label is given the
 * descriptor itself.
 */
export const LinearProgressBar = ({ progress }: { progress: number }) => (
  <DeterminedLinearSmall
    progress={progress}
    width={null}
    height={4}
    aria-label={formatMessage(troubleshootingMessages.troubleshootingProgressBarLabel)}
  />
);
/**
 * The style follows the spread, so one passed in by a caller is replaced.
 */
export const ProgressBarContainer = (props: ViewProps) => <View {...props} style={styles.container} />;
export const ProgressBarLabel = TextRegular3;
export const ProgressBarText = ({ children }: { children: ChatText }) => (
  <View style={styles.title}>
    <BalloonText {...getA11yQAProps("troubleshooting-progress-text")}>{children}</BalloonText>
  </View>
);

interface ProgressBarProps {
  /**
   * Without it the balloon above the label is left out.
   */
  title?: ChatText;
  /** From 0 to 1. Without it, what all journeys have in common counts. */
  percentage?: number;
  animationDelay?: number;
}

/** How much of a long wait is over. */
export function ProgressBar({ title, percentage, animationDelay }: ProgressBarProps) {
  // Read even when a percentage is given, because a hook must run on each drawing.
  const shared = useSelector(getAsyncProcessPercentage);
  return (
    <AnimatedQuestion animationDelay={animationDelay}>
      <Avatar />
      <ProgressBarContainer>
        {title && <ProgressBarText>{title}</ProgressBarText>}
        <ProgressBarLabel>{troubleshootingMessages.troubleshootingProgressBarLabel}</ProgressBarLabel>
        <LinearProgressBar progress={percentage || shared} />
      </ProgressBarContainer>
    </AnimatedQuestion>
  );
}

const styles = StyleSheet.create({
  container: { flexGrow: 1, flexShrink: 1, gap: size.ss4, marginLeft: size.ss4 },
  title: {
    alignSelf: "flex-start",
    padding: size.ss5,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: theme.colors.chalk,
  },
});
