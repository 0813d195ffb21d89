import { type ReactNode, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { isServerAwaited } from "@/phone/installed-app";
import { isNetworkOnline } from "@/phone/network";
import { messages } from "@/texts/general";
import { TextMedium3, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";

/** Stands for something whose code is on its way, and says so if that waits for a network. Until then it shows its content. */
export function AwaitedCode({ children }: { children?: ReactNode }) {
  const isAwaited = useSyncExternalStore(isServerAwaited.subscribe, isServerAwaited.get);
  const isOnline = useSyncExternalStore(isNetworkOnline.subscribe, isNetworkOnline.get);
  return (
    <View role="status" style={styles.wait}>
      {isAwaited ? (
        <>
          <TextMedium3>{isOnline ? messages.serverAway : messages.networkOffline}</TextMedium3>
          <TextRegular3Center>{messages.opensLater}</TextRegular3Center>
        </>
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  wait: { alignItems: "center", gap: size.ss6, paddingHorizontal: size.ss8 },
});
