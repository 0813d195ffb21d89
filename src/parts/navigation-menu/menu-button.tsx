import type { ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { Badge, BadgeText } from "@/components/badge/badge";
import { styleFor } from "@/components/base-cell/style-for";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import type { IconType } from "@/icons/glyphs";
import { Icon, iconSizePx } from "@/icons/icon";
import { IconDiscoveryDot } from "@/parts/navigation-menu/icon-discovery-dot";
import type { RootState } from "@/state/root-reducer";
import { formatMessage } from "@/texts/format-message";
import { TextMedium3, TextRegular2, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

interface MenuButtonProps {
  messageId: string;
  icon?: IconType;
  rightIcon?: IconType;
  subtitleId?: string;
  getSubtitle?: (state: RootState) => string | undefined;
  /** Of the text and the icons. */
  color?: string;
  isPrimary?: boolean;
  isDisabled?: boolean;
  onPress?: () => void;
  /** Stands in place of the row, and handles its press by itself. */
  renderButton?: ComponentType;
  isNew?: boolean;
  getShowDiscoveryDot?: (state: RootState) => boolean;
  getPermissionKey?: (state: RootState) => string;
  /** It leads to a further page of the menu. */
  hasSubItems?: boolean;
  /** Its frame has the spacing at the sides. */
  noPadding?: boolean;
}

const never = () => false;
const noKey = () => "";
const noText = () => undefined;

/** A row of the side menu and of the pages behind it. */
export function MenuButton(props: MenuButtonProps) {
  const { messageId, icon, rightIcon, subtitleId, isDisabled = false, isNew = false, hasSubItems } = props;
  const { renderButton: OwnButton, getShowDiscoveryDot = never, getPermissionKey = noKey } = props;
  const { getSubtitle = noText } = props;
  const hasDot = useSelector(getShowDiscoveryDot);
  const permission = useSelector(getPermissionKey);
  const ownSubtitle = useSelector(getSubtitle);
  if (OwnButton) return <OwnButton />;

  const colour = isDisabled ? theme.colors.graphite : (props.color ?? theme.colors.slate);
  const Label = props.isPrimary ? TextMedium3 : TextRegular3;
  const label = formatMessage({ id: messageId });
  const subtitle = subtitleId ? formatMessage({ id: subtitleId }) : ownSubtitle;
  return (
    <View style={styles.frame}>
      <PermissionsAwareFeature permission={permission}>
        <Touchable
          a11y={{
            label: [label, subtitle, (isNew || hasDot) && messages.isNew],
            hint: rightIcon === "EXTERNAL_LINK" ? messages.opensOutside : a11yMessages.a11yDoubleTapOpen,
            role: "button",
            accessibilityState: { disabled: isDisabled },
          }}
          qa={["menu", messageId]}
          disabled={isDisabled}
          onPress={props.onPress}
          style={({ pressed }) => [styles.row, !props.noPadding && styles.padded, pressed && styles.pressed]}
        >
          {icon && (
            <View style={[styles.icon, isDisabled && styles.closed]}>
              <Icon type={icon} colour={props.color} />
              {hasDot && <IconDiscoveryDot />}
            </View>
          )}
          <View style={styles.texts}>
            <Label style={styleFor("color", colour)}>{label}</Label>
            {subtitle && <TextRegular2 style={styles.subtitle}>{subtitle}</TextRegular2>}
          </View>
          {isNew && (
            <Badge color="sapphire">
              <BadgeText>{messages.isNew}</BadgeText>
            </Badge>
          )}
          {rightIcon && <Icon type={rightIcon} colour={colour} />}
          {hasSubItems && !rightIcon && <Icon type="FORWARD" colour={colour} />}
        </Touchable>
      </PermissionsAwareFeature>
    </View>
  );
}

const styles = StyleSheet.create({
  /** As large as the row, so that the cover of a row without permission covers all of it. */
  frame: { flexGrow: 1 },
  row: {
    flexGrow: 1,
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss6,
    paddingVertical: size.ss4,
  },
  padded: { paddingHorizontal: size.ss6 },
  pressed: { backgroundColor: theme.colors.lightGrey },
  /** As wide as the icon alone, so that a badge doesn't move the texts. */
  icon: { width: iconSizePx.NORMAL },
  /** As grey as the text, also where an icon has a colour of its own. */
  closed: { opacity: 0.55 },
  texts: { flex: 1, minWidth: 0 },
  subtitle: { color: theme.colors.evening },
});
