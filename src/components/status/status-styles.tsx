/*
 * Provides ready-made boxes and texts for laying out a status page. Most are a fixed style bound
 * to a base component; the circle and the content box also take props that alter their look. In
 * those two the caller's style comes last and wins over the defaults.
 */
import { StyleSheet, View, type ViewProps } from "react-native";
import { styledBox, styledText } from "@/theme/styled";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";

// The boxes and texts of simple status pages.

const styles = StyleSheet.create({
  container: { flexGrow: 1, alignSelf: "stretch", alignItems: "center", marginBottom: size.ss6 },
  circle: {
    width: 220,
    height: 220,
    borderWidth: 2,
    borderRadius: 110,
    alignItems: "center",
    justifyContent: "center",
  },
  content: { flexGrow: 4, alignSelf: "stretch", alignItems: "center", marginHorizontal: size.ss9 },
  stretched: { marginHorizontal: size.ss0 },
  subtitle: { maxWidth: 300, marginBottom: size.ss4 },
  secondary: { fontSize: size.fs2, marginVertical: size.ss5 },
  centred: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  body: { margin: size.ss7 },
  button: { width: 220, alignItems: "center", marginBottom: size.ss8 },
  cta: { width: "90%", alignItems: "flex-end", marginBottom: size.ss8 },
});

export const Container = styledBox(styles.container);
export const CenteredBox = styledBox(styles.centred);
export const TextBody = styledBox(styles.body);
export const ButtonBox = styledBox(styles.button);
export const CtaBox = styledBox(styles.cta);

/**
 * The border is 2 wide even when its colour is transparent, so setting a stroke later doesn't
 * shift what stands inside.
 */
interface IconCircleProps extends ViewProps {
  fill?: string;
  stroke?: string;
}
export const IconCircle = ({
  fill = "transparent",
  stroke = "transparent",
  style,
  ...props
}: IconCircleProps) => (
  <View {...props} style={[styles.circle, { backgroundColor: fill, borderColor: stroke }, style]} />
);

/**
 * Grows with a factor of 4. Beside a CenteredBox, which has 1, it takes four fifths of the spare
 * height. isStretched replaces the side margins, so its style must follow that of the content.
 */
export const ContentBox = ({
  isStretched = false,
  style,
  ...props
}: ViewProps & { isStretched?: boolean }) => (
  <View {...props} style={[styles.content, isStretched && styles.stretched, style]} />
);

export const Subtitle = styledText(TextRegular3Center, styles.subtitle);
/**
 * Built on Subtitle and not on the plain text, so changes to Subtitle affect it as well.
 */
export const SecondaryText = styledText(Subtitle, styles.secondary);
