import type { ReactNode } from "react";
import { type AccessibilityRole, StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Button } from "@/components/button/button";
import { CardWrapper } from "@/components/cell/card-cell";
import { Cell } from "@/components/cell/cell";
import type { IconType } from "@/icons/glyphs";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";

interface InfoActionCardProps {
  title: MessageDescriptor;
  body: MessageDescriptor;
  /** A picture. */
  badgeLeft?: ReactNode;
  a11yLabel?: SpokenText;
  a11yHint?: MessageDescriptor;
  backgroundColor?: string;
  /** The button is there only with both its text and what it does. */
  actionText?: MessageDescriptor;
  onActionPress?: () => void;
  onCardPress?: () => void;
  iconRight?: IconType;
  /** Follows the button. */
  additionalContent?: ReactNode;
}

/** What holds controls leaves them in reach. */
const GROUP = "group" as AccessibilityRole;

/** A card that tells of something, and what can be done about it. */
export function InfoActionCard(props: InfoActionCardProps) {
  const { title, body, badgeLeft, actionText, onActionPress, onCardPress, iconRight, additionalContent } =
    props;
  const { a11yLabel = title, a11yHint = a11yMessages.a11yDoubleTapAccess } = props;
  const hasAction = Boolean(actionText && onActionPress);
  const holdsControls = hasAction || Boolean(additionalContent);
  return (
    <CardWrapper
      onPress={onCardPress}
      isDisabled={!onCardPress}
      backgroundColor={props.backgroundColor}
      a11y={{ label: a11yLabel, hint: a11yHint, role: onCardPress && !holdsControls ? "button" : GROUP }}
      qaName="info-action-card"
    >
      <View style={styles.row}>
        {badgeLeft && <View style={styles.badge}>{badgeLeft}</View>}
        <View style={styles.info}>
          <View style={styles.title}>
            <TextMedium4 style={styles.titleText}>{title}</TextMedium4>
            <View style={styles.icon}>{iconRight && <Cell.Icon type={iconRight} height="auto" />}</View>
          </View>
          <TextRegular2 style={styles.body}>{body}</TextRegular2>
          {holdsControls && (
            <View style={styles.actions}>
              {hasAction && (
                <Button.Sapphire message={actionText} onPress={onActionPress} isXSmall hasNoMargin />
              )}
              {additionalContent}
            </View>
          )}
        </View>
      </View>
    </CardWrapper>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", paddingVertical: size.ss7, paddingHorizontal: size.ss6 },
  badge: { alignItems: "center", marginTop: size.ss3 - size.ss5, marginRight: size.ss5 },
  info: { flex: 1, minWidth: 0, justifyContent: "center" },
  title: { flexDirection: "row", alignItems: "center" },
  titleText: { flex: 1 },
  icon: { height: 42, justifyContent: "center", paddingRight: size.ss4 },
  body: {
    textShadowColor: "rgba(0, 0, 0, 0.1)",
    textShadowRadius: 2,
    textShadowOffset: { width: 0, height: 0 },
  },
  actions: { flexDirection: "row", alignItems: "center", justifyContent: "center", marginTop: size.ss5 },
});
