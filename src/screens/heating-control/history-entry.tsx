import { View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { IconWrapperTouchable, StyledIcon } from "@/components/screen/header-button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { IconDiscoveryDot } from "@/parts/navigation-menu/icon-discovery-dot";
import { getHeatingMultizoneHistoryEnabled } from "@/state/feature-flags/selectors";
import { messages } from "@/state/heating-control/messages";
import {
  getHasAccessToHeatingHistoryBasic,
  getShowHeatingHistoryDiscoveryIcon,
} from "@/state/heating-history/selectors";
import { hasMultipleZones } from "@/state/products/zone-selectors";

/** Leads from a zone's page to its history, or to that of all zones. */
export function HistoryEntry({ productId }: { productId: string }) {
  const isOpen = useSelector(getHasAccessToHeatingHistoryBasic);
  const isNew = useSelector(getShowHeatingHistoryDiscoveryIcon);
  const hasSeveralZones = useSelector(hasMultipleZones);
  const isMultiZone = useSelector(getHeatingMultizoneHistoryEnabled) && hasSeveralZones;
  if (!isOpen) return null;
  const screen = isMultiZone ? screenIds.heatingHistoryMultizone : screenIds.heatingHistory;
  return (
    <IconWrapperTouchable
      a11y={{
        label: messages.heatingHistoryGraphsVoiceOver,
        hint: a11yMessages.a11yDoubleTapAccess,
        role: "button",
      }}
      qa={["heatingHistory"]}
      onPress={() => void corvelNavigate.push(screen, { productId })}
    >
      <View>
        <StyledIcon type="GRAPHS" />
        {isNew && <IconDiscoveryDot />}
      </View>
    </IconWrapperTouchable>
  );
}
