import { StyleSheet, View } from "react-native";
import { Emblem } from "@/parts/works-with/emblems";
import { styledText } from "@/theme/styled";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";

const styles = StyleSheet.create({
  note: { marginVertical: size.ss5 },
  // A plain emblem needs less room than a drawing.
  hero: { padding: size.ss9 },
});

export const Note = styledText(TextRegular3Center, styles.note);

export const hero = (
  <View style={styles.hero}>
    <Emblem name="homeKit" size={128} />
  </View>
);
