import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import { useAppSettings } from "@/state/app-settings/use-app-settings";
import { defineMessages } from "@/texts/messages";
import { TextRegular1Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  title: { id: "pull-to-refresh.title", defaultMessage: "Pull down to update" },
});

/** After so long on the screen the hint counts as seen. */
const SEEN_AFTER_MS = 5_000;

/** Tells once that a page can be pulled down. The account remembers it under the key. */
export function PTRTooltip({ cookieKey }: { cookieKey: string }) {
  const { setKey, getKey, appSettingsLoaded } = useAppSettings(cookieKey);
  const markAsSeen = useEffectEvent(() => setKey(true));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each key has its own time
  useEffect(() => {
    const timer = setTimeout(markAsSeen, SEEN_AFTER_MS);
    return () => clearTimeout(timer);
  }, [cookieKey]);
  if (!appSettingsLoaded || getKey()) return null;
  return (
    <View style={styles.hint}>
      <TextRegular1Center>{messages.title}</TextRegular1Center>
    </View>
  );
}

const styles = StyleSheet.create({
  hint: {
    alignSelf: "center",
    marginTop: size.ss5,
    marginHorizontal: size.ss6,
    paddingVertical: size.ss3,
    paddingHorizontal: size.ss4,
    borderRadius: size.br3,
    backgroundColor: theme.colors.stone,
  },
});
