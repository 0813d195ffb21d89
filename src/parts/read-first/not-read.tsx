import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { getIsOnline } from "@/state/network/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { messages } from "./messages";

interface NotReadProps {
  /** Says what couldn't be read. Why, and what to do, follows by itself. */
  text?: MessageDescriptor;
  /** Something else has told the user already. */
  isTold?: boolean;
  onRetry: () => void;
}

/** Stands for what couldn't be read. */
export function NotRead({ text = messages.notRead, isTold = false, onRetry }: NotReadProps) {
  const isOnline = useSelector(getIsOnline);
  return (
    <View role={isTold ? undefined : "alert"} style={styles.notice}>
      <View>
        <TextRegular3Center>{text}</TextRegular3Center>
        <TextRegular3Center>{isOnline ? messages.later : messages.offline}</TextRegular3Center>
      </View>
      <Button message={messages.tryAgain} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { alignItems: "center", gap: size.ss6, padding: size.ss8 } });
