import { StyleSheet } from "react-native";
import { Emblem } from "@/parts/works-with/emblems";
import { styledBox, styledText } from "@/theme/styled";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: size.ss6, paddingHorizontal: size.ss8, paddingBottom: size.ss8 },
  content: { flexGrow: 1, gap: size.ss5 },
  note: { marginVertical: size.ss5 },
});

/** A column as high as the page. */
export const Container = styledBox(styles.page);
/** What stands above the buttons. */
export const Content = styledBox(styles.content);
export const Note = styledText(TextRegular3Center, styles.note);

export const hero = <Emblem name="homeKit" size={140} />;
