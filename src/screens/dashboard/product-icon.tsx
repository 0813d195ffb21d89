import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { theme } from "@/theme/theme";
import { AlertExclamation } from "./alert-exclamation";

interface ProductIconLook {
  online?: boolean;
  /** Heating on, a sensor open, a light on. */
  isActive?: boolean;
  /** As in lists, and not on the coloured face of a cell. */
  alwaysOnWhiteBackground?: boolean;
}

interface ProductSVGIconProps extends ProductIconLook {
  type: IconType;
  isLarge?: boolean;
}

interface ProductIconProps extends ProductSVGIconProps {
  showAlert?: boolean;
  /** Also shows the badge, unless it is 0. */
  showAlertCount?: number;
  /** In a round cell of the grid. */
  isMordell?: boolean;
}

export function getProductIconColour(look: ProductIconLook): string {
  const { online = false, isActive = false, alwaysOnWhiteBackground = false } = look;
  const { orange, slate, stone, white } = theme.colors;
  if (!alwaysOnWhiteBackground) return online ? white : slate;
  if (!online) return stone;
  return isActive ? orange : slate;
}

const ProductSVGIcon = ({ type, isLarge = false, ...look }: ProductSVGIconProps) => (
  <Icon type={type} size={isLarge ? "LARGE" : "NORMAL"} colour={getProductIconColour(look)} />
);

/** A product's icon in the colour of its state, with a badge when it needs attention. */
export function ProductIcon(props: ProductIconProps) {
  const { showAlert = false, showAlertCount, isMordell = false, ...icon } = props;
  return (
    <View style={styles.icon}>
      <ProductSVGIcon {...icon} />
      {(showAlert || Boolean(showAlertCount)) && (
        <View style={[styles.alert, isMordell && styles.cellAlert]}>
          <AlertExclamation count={showAlertCount} isSmall={!isMordell} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  icon: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  alert: { position: "absolute", top: 0, left: 14 },
  cellAlert: { left: 18 },
});
