import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "./messages";

interface NotReadProps {
  /** What is missing. */
  text: MessageDescriptor;
  onTryAgain: () => void;
}

/** Stands in the place of what couldn't be read. */
export const NotRead = ({ text, onTryAgain }: NotReadProps) => (
  <View style={styles.notice}>
    <TextRegular3Center>{text}</TextRegular3Center>
    <Button message={messages.tryAgain} onPress={onTryAgain} />
  </View>
);

const styles = StyleSheet.create({ notice: { gap: size.ss6, padding: size.ss8 } });
