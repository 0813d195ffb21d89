import { useContext } from "react";
import { Pressable, StyleSheet, Text, type TextStyle, View } from "react-native";
import { phoneProfile } from "@/phone/profile";
import { formatMessage } from "@/texts/format-message";
import { fonts, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { shellMessages as messages } from "./messages";

interface ErrorScreenProps {
  hideBackButton?: boolean;
  isFatal?: boolean;
  /** Without the screen's own frame, the page has to keep clear of the phone's status bar itself. */
  isFramed?: boolean;
  onBackPress: () => void;
}

/** Built of nothing but plain parts: whatever failed may have been the kit itself. */
export function ErrorScreen(props: ErrorScreenProps) {
  const { hideBackButton = false, isFatal = false, isFramed = false, onBackPress } = props;
  const offset = useContext(TextSizeOffset);
  const sized = (step: "fs3" | "fs4"): TextStyle => ({ fontSize: size[step] + offset });
  return (
    <View style={[styles.page, !isFramed && { paddingTop: phoneProfile.get().insets.top }]} role="alert">
      <View style={styles.header}>
        <Text role="heading" aria-level={1} style={[styles.title, sized("fs4")]}>
          {formatMessage(messages.crashTitle)}
        </Text>
      </View>
      <View style={styles.content}>
        <Text style={[styles.text, sized("fs3")]}>{formatMessage(messages.crashed)}</Text>
        {isFatal && <Text style={[styles.text, sized("fs3")]}>{formatMessage(messages.fatal)}</Text>}
        {!hideBackButton && !isFatal && (
          <Pressable role="button" style={styles.button} onPress={onBackPress}>
            <Text style={[styles.label, sized("fs3")]}>{formatMessage(messages.goBack)}</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

const { slate, white } = theme.colors;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: white },
  /** As high as that of other pages. */
  header: { minHeight: 56, justifyContent: "center", paddingHorizontal: size.ss8 },
  title: { fontFamily: fonts.medium, textAlign: "center", color: slate },
  content: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss6,
    paddingHorizontal: size.ss8,
    paddingBottom: 56,
  },
  text: { maxWidth: 480, fontFamily: fonts.regular, textAlign: "center", color: slate },
  button: {
    minHeight: 52,
    justifyContent: "center",
    paddingHorizontal: size.ss9,
    borderRadius: size.br2,
    backgroundColor: slate,
  },
  label: { fontFamily: fonts.medium, color: white },
});
