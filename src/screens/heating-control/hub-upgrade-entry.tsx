import { View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { IconWrapperTouchable, StyledIcon } from "@/components/screen/header-button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { IconDiscoveryDot } from "@/parts/navigation-menu/icon-discovery-dot";
import { hubUpgradeMessages } from "@/parts/offers/messages";
import { getIsUnseen } from "@/state/app-menu/selectors";
import { TAVIK1_OFFER_SEEN } from "@/state/app-settings/keys";
import { getIsHubTavik1 } from "@/state/devices/selectors";
import { useStored } from "@/state/use-stored";

/** Leads to the offer of a new hub, in homes with a hub of the first generation. */
export function HubUpgradeEntry() {
  const isOffered = useSelector(getIsHubTavik1);
  const isNew = useStored(getIsUnseen, TAVIK1_OFFER_SEEN);
  if (!isOffered) return null;
  return (
    <IconWrapperTouchable
      a11y={{ label: hubUpgradeMessages.title, hint: a11yMessages.a11yDoubleTapOpen, role: "button" }}
      qa={["hubUpgrade"]}
      onPress={() => void corvelNavigate.push(screenIds.heatingTavik1UpgradeOffer)}
    >
      <View>
        <StyledIcon type="HUB_TAVIK2" />
        {isNew && <IconDiscoveryDot />}
      </View>
    </IconWrapperTouchable>
  );
}
