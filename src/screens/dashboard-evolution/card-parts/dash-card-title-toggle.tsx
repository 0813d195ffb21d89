import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { useLightSwitch } from "@/parts/product-control/use-light-switch";
import { useProductNavigation } from "@/parts/product-navigation/use-product-navigation";
import { getIsOn } from "@/state/bulbs/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import { type Colour, iconColours } from "../colours";
import { CardLink, CardToggle } from "./card-controls";
import { DashCardTitle } from "./dash-card-title";
import { Row } from "./row";

interface DashCardTitleToggleProps {
  id: string;
  name: string;
  icon: IconType;
  activeColor: Colour;
  isOnline: boolean;
  /** Lets the title open the device's own screen. */
  navigateToProduct?: boolean;
}

/** A device's name and its switch. */
export function DashCardTitleToggle(props: DashCardTitleToggleProps) {
  const { id, name, icon, activeColor, isOnline, navigateToProduct = false } = props;
  const { navigate } = useProductNavigation(id);
  const { toggle, isLoading, notice } = useLightSwitch(id);
  const closedReason = useStored(getClosedReason, id);
  const isOn = useStored(getIsOn, id);
  const colours = iconColours({ isOn, isOnline }, activeColor);
  const title = <DashCardTitle label={name} icon={icon} {...colours} isLoading={isLoading} />;
  return (
    <Row style={styles.row}>
      {navigateToProduct ? (
        <CardLink id={id} label={name} onPress={navigate}>
          {title}
        </CardLink>
      ) : (
        <View style={styles.title}>{title}</View>
      )}
      <CardToggle closedReason={closedReason} name={name} isOn={isOn} isOnline={isOnline} onToggle={toggle} />
      {notice}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 32 },
  title: { flex: 1, minWidth: 0 },
});
