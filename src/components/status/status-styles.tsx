import { StyleSheet, View, type ViewProps } from "react-native";
import { type TextProps, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";

/** The boxes and texts of simple status pages. */
const box =
  (own: ViewProps["style"]) =>
  ({ style, ...props }: ViewProps) => <View {...props} style={[own, style]} />;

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

export const Container = box(styles.container);
export const CenteredBox = box(styles.centred);
export const TextBody = box(styles.body);
export const ButtonBox = box(styles.button);
export const CtaBox = box(styles.cta);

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

export const ContentBox = ({
  isStretched = false,
  style,
  ...props
}: ViewProps & { isStretched?: boolean }) => (
  <View {...props} style={[styles.content, isStretched && styles.stretched, style]} />
);

export const Subtitle = ({ style, ...props }: TextProps) => (
  <TextRegular3Center {...props} style={[styles.subtitle, style]} />
);
export const SecondaryText = ({ style, ...props }: TextProps) => (
  <Subtitle {...props} style={[styles.secondary, style]} />
);
