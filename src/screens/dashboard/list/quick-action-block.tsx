import { memo } from "react";
import { StyleSheet } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { useClosable } from "@/components/permissions/closable";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { Icon, iconSizePx } from "@/icons/icon";
import { triggerHapticFeedback } from "@/phone/haptics";
import { isIos } from "@/phone/profile";
import { attemptTriggerQuickAction } from "@/state/automations/actions";
import { triggerStates } from "@/state/automations/reducer";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { TextMedium2Center, TextMedium3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { quickActionMessages } from "../messages";
import { useQuickAction } from "../use-quick-action";

const { TRIGGERED, SUCCESS, ERROR } = triggerStates;

interface QuickActionBlockProps {
  id: string;
  /** Its place in the panel. */
  index: number;
  containerWidth: number;
}

/** A tile that runs its quick action and says how that went. */
export const QuickActionBlock = memo(function QuickActionBlock(props: QuickActionBlockProps) {
  const { id: actionId, index, containerWidth } = props;
  const dispatch = useDispatch();
  const { name, displayState } = useQuickAction(actionId);
  const isBusy = displayState === TRIGGERED;
  const isActive = isBusy || displayState === SUCCESS;
  const run = () => {
    if (isIos()) triggerHapticFeedback("impactLight");
    dispatch(attemptTriggerQuickAction({ actionId, isWidgetRequest: false }));
  };
  const { onPress, hint, style } = useClosable(useSelector(getMissingRight), {
    onPress: run,
    hint: a11yMessages.a11yDoubleTapActivate,
  });
  return (
    <Touchable
      a11y={{
        label: [name, displayState === ERROR && quickActionMessages.errorMessage],
        hint,
        role: "button",
        accessibilityState: { busy: isBusy },
      }}
      qa={["quick-action", name]}
      disabled={isBusy}
      onPress={onPress}
      style={[
        styles.tile,
        { width: (containerWidth - 2 * size.ss8) / 2 - size.ss4 / 2 },
        index % 2 === 0 && styles.left,
        index > 1 && styles.lower,
        isActive && styles.active,
        style,
      ]}
    >
      {isBusy && <IndeterminateCircularIndicator size={iconSizePx.SMALL} color={theme.colors.white} />}
      {displayState === SUCCESS && <Icon type="TICK_SIMPLE" size="SMALL" colour={theme.colors.white} />}
      <TextMedium3Center
        numberOfLines={isActive || displayState === ERROR ? 1 : 2}
        style={[styles.name, isActive && styles.activeName]}
      >
        {name}
      </TextMedium3Center>
      {displayState === ERROR && (
        <TextMedium2Center style={styles.error}>{quickActionMessages.errorMessage}</TextMedium2Center>
      )}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  tile: {
    // Higher only for large texts.
    minHeight: 56,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size.ss5,
    backgroundColor: theme.colors.chalk,
  },
  left: { marginRight: size.ss4 },
  lower: { marginTop: size.ss5 },
  active: { backgroundColor: theme.colors.slate },
  name: { width: "80%", marginTop: 4, color: theme.colors.slate },
  activeName: { color: theme.colors.white },
  error: { color: theme.colors.cranberry },
});
