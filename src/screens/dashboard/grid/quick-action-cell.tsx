import { useSelector } from "react-redux";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { Icon, iconSizePx } from "@/icons/icon";
import { triggerStates } from "@/state/automations/reducer";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { theme } from "@/theme/theme";
import { quickActionMessages } from "../messages";
import { useQuickAction } from "../use-quick-action";
import { Container, IconWrapper, OfflineText, StyledText } from "./round-cell";

const { TRIGGERED, SUCCESS, ERROR } = triggerStates;

interface QuickActionCellProps {
  customisationId: string;
  radius: number;
}

/** A quick action: it runs on a tap and says how that went. */
export function QuickActionCell({ customisationId, radius }: QuickActionCellProps) {
  const { name, displayState } = useQuickAction(customisationId);
  const isClosed = useSelector(getMissingRight) !== undefined;
  return (
    <Container radius={radius} isClosed={isClosed}>
      <IconWrapper>
        {displayState === TRIGGERED ? (
          <IndeterminateCircularIndicator size={iconSizePx.LARGE} color={theme.colors.slate} />
        ) : (
          <Icon type={displayState === SUCCESS ? "TICK_SIMPLE" : "ACTIONS"} size="LARGE" />
        )}
      </IconWrapper>
      <StyledText radius={radius} numberOfLines={1}>
        {name}
      </StyledText>
      {displayState === ERROR && <OfflineText>{quickActionMessages.errorMessage}</OfflineText>}
    </Container>
  );
}
