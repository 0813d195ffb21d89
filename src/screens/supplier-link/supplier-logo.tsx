/*
 * Draws the supplier's mark with its name beside it, and a padded version for the top of step
 * pages. The logo is announced as one image by its label, so the written name is hidden from
 * screen readers; the padded version is hidden altogether, being mere decoration there.
 */
import { StyleSheet, View } from "react-native";
import { Canvas } from "@/icons/canvas";
import { TextBold4 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { supplierName } from "./messages";

const { merigold, slate, white } = theme.colors;

export const SupplierLogo = () => (
  <View role="img" aria-label={supplierName} style={styles.logo}>
    <Canvas size={40}>
      <circle cx={12} cy={12} r={11} fill={slate} />
      <path
        d="M13.4 4.6 7.2 13.2h4.1l-.9 6.2 6.4-8.9h-4.2z"
        fill={merigold}
        stroke={white}
        strokeWidth={0.4}
      />
    </Canvas>
    <TextBold4 aria-hidden>{supplierName}</TextBold4>
  </View>
);

/** At the top of a page. */
export const SupplierPicture = () => (
  <View aria-hidden style={styles.picture}>
    <SupplierLogo />
  </View>
);

const styles = StyleSheet.create({
  logo: { flexDirection: "row", alignItems: "center", gap: size.ss4 },
  // So that it isn't drawn larger than it is known.
  picture: { padding: size.ss8 },
});
