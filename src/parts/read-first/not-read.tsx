import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "./messages";

interface NotReadProps {
  text?: MessageDescriptor;
  /** Something else has told the user already. */
  isTold?: boolean;
  onRetry: () => void;
}

/** Stands for a choice that couldn't be read. */
export const NotRead = ({ text = messages.notRead, isTold = false, onRetry }: NotReadProps) => (
  <View role={isTold ? undefined : "alert"} style={styles.notice}>
    <TextRegular3Center>{text}</TextRegular3Center>
    <Button message={messages.tryAgain} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({ notice: { alignItems: "center", gap: size.ss6, padding: size.ss8 } });
