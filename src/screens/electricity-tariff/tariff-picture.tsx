/*
 * Shows one of two drawings, picked by its key in `pictures`, inside a full-width frame. The frame
 * takes its height from the ratio, so 356 wide gives 200 high, and clips the absolutely placed
 * picture to its rounded corners.
 */
import { StyleSheet, View } from "react-native";
import { PictureView } from "@/components/cached-image/picture-view";
import { size } from "@/theme/theme";
import schedule from "./img-multitariff-schedule.svg";
import prices from "./img-tariff-prices.svg";

const pictures = { schedule, prices };

/** As wide as its page. */
export const TariffPicture = ({ name }: { name: keyof typeof pictures }) => (
  <View aria-hidden style={styles.frame}>
    <PictureView source={pictures[name]} resizeMode="cover" style={styles.picture} />
  </View>
);

const styles = StyleSheet.create({
  frame: { width: "100%", aspectRatio: 1.78, borderRadius: size.br2, overflow: "hidden" },
  picture: { position: "absolute", inset: 0, width: "auto", height: "auto" },
});
