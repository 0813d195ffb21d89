import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { LoadingActivity } from "@/components/status/loading-activity";
import { appState } from "@/phone/app-state";
import { isNetworkOnline } from "@/phone/network";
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

/** Reads again what a page shows when the user comes back to it, and when the network does. */
export function useReadAgain(read: () => unknown) {
  const readNow = useEffectEvent(read);
  useEffect(() => {
    const ends = [
      appState.subscribe((state) => void (state === "active" && readNow())),
      isNetworkOnline.subscribe((isOnline) => void (isOnline && readNow())),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, []);
}

interface ReadFirstProps {
  /** Resolves to whether it has worked. */
  read: () => Promise<boolean>;
  children: ReactNode;
}

/** Shows a choice once it was read. Otherwise the first press would write a default over what the user has chosen. */
export function ReadFirst({ read, children }: ReadFirstProps) {
  const [attempt, setAttempt] = useState(1);
  const [failed, setFailed] = useState(0);
  const [isRead, setIsRead] = useState(false);
  const start = useEffectEvent(async () => {
    if (await read()) setIsRead(true);
    else setFailed(attempt);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt reads anew
  useEffect(() => void start(), [attempt]);
  useReadAgain(start);

  if (isRead) return children;
  if (failed < attempt) return <LoadingActivity isOverlay={false} />;
  return <NotRead onRetry={() => setAttempt(attempt + 1)} />;
}

const styles = StyleSheet.create({ notice: { alignItems: "center", gap: size.ss6, padding: size.ss8 } });
