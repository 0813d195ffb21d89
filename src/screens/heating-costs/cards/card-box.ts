import { StyleSheet } from "react-native";
import { styledBox } from "@/theme/styled";
import { size } from "@/theme/theme";

const styles = StyleSheet.create({
  box: { paddingVertical: size.ss5, paddingHorizontal: size.ss8 },
  /** The card's own distance to the next one would add up with the box's. */
  aroundCell: { marginBottom: -size.ss8 },
});

/** Keeps a card of the cost tracker off its neighbours. */
export const CardBox = styledBox(styles.box);
/** The same for one of the kit's card cells. */
export const CardCellBox = styledBox([styles.box, styles.aroundCell]);
