import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { LoadingActivity } from "@/components/status/loading-activity";
import { useFresh } from "@/state/use-fresh";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { notificationSetupMessages as messages } from "./messages";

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

interface ReadFirstProps {
  /** Resolves to whether it has worked. */
  read: () => Promise<boolean>;
  children: ReactNode;
}

/** Shows a choice once it was read. Otherwise the first press would write a default over what the user has chosen. */
export function ReadFirst({ read, children }: ReadFirstProps) {
  const [isRead, setIsRead] = useState(false);
  // It stays while the page tries again by itself, so that nobody hears of it anew each time.
  const [failure, setFailure] = useState<object>();
  const start = async () => {
    if (await read()) setIsRead(true);
    else setFailure({});
  };
  useFresh(start, { failure });
  const tryAgain = () => {
    setFailure(undefined);
    void start();
  };

  if (isRead) return children;
  return failure ? <NotRead onRetry={tryAgain} /> : <LoadingActivity isOverlay={false} />;
}

const styles = StyleSheet.create({ notice: { alignItems: "center", gap: size.ss6, padding: size.ss8 } });
