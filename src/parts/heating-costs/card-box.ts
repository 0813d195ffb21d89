import { StyleSheet } from "react-native";
import { styledBox } from "@/theme/styled";
import { size } from "@/theme/theme";

const styles = StyleSheet.create({ box: { paddingVertical: size.ss5, paddingHorizontal: size.ss8 } });

/** Keeps a card of the cost tracker off its neighbours. */
export const CardBox = styledBox(styles.box);
