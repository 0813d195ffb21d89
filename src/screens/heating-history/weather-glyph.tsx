import { StyleSheet, View } from "react-native";
import { Icon } from "@/icons/icon";
import { size } from "@/theme/theme";

/** Heads the column of the weather. */
export const WeatherToggle = () => (
  <View style={styles.row}>
    <View style={styles.box}>
      <Icon type="WEATHER" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { width: "100%", alignItems: "flex-end", marginBottom: size.ss4 },
  box: { width: 56, height: 36, borderRadius: 36, alignItems: "center", justifyContent: "center" },
});
