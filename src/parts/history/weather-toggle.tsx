import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { Icon } from "@/icons/icon";
import { size, theme } from "@/theme/theme";

/** Tells by its glyph that a chart shows the weather, too. */
export const WeatherToggle = memo(({ marginBottom = size.ss9 }: { icon?: string; marginBottom?: number }) => (
  <View style={[styles.row, { marginBottom }]}>
    <View style={styles.corner}>
      <Icon type="WEATHER" size="NORMAL" colour={theme.colors.slate} />
    </View>
  </View>
));

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "center" },
  corner: { position: "absolute", top: 0, right: 15 },
});
