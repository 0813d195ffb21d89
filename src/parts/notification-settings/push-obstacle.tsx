import { useState, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { WarningBox } from "@/components/warning-box/warning-box";
import { permissionService } from "@/phone/permissions";
import { type PushObstacle, pushClient, pushObstacle } from "@/phone/push-client";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { obstacleMessages as messages, notificationSetupMessages } from "./messages";

interface Remedy {
  label: MessageDescriptor;
  apply: () => Promise<void>;
}

async function openSettings(): Promise<void> {
  await permissionService().openSettings();
  await pushClient.checkAgain();
}

/** What the app itself can do about it. */
const remedies: { [Obstacle in PushObstacle]?: Remedy } = {
  unasked: { label: messages.allow, apply: pushClient.requestPermissions },
  refused: { label: messages.openSettings, apply: openSettings },
  service: { label: notificationSetupMessages.tryAgain, apply: () => pushClient.checkAgain() },
};

/** Why this phone shows no notifications; nothing where it does. */
export const usePushObstacle = () => useSyncExternalStore(pushObstacle.subscribe, pushObstacle.get);

/** Whoever switches notifications on wants to see them here as well, so a phone that lets an app ask is asked at once. */
export function askForPush(): void {
  if (pushObstacle.get() === "unasked") void pushClient.requestPermissions();
}

interface PushNoticeProps {
  /** What the page offers where this phone can't show any. */
  otherWay?: MessageDescriptor;
}

/** Tells on a page about notifications that none would show here, and helps as far as an app can. */
export function PushNotice({ otherWay }: PushNoticeProps) {
  const obstacle = usePushObstacle();
  const [isTrying, setIsTrying] = useState(false);
  if (!obstacle) return null;
  const remedy = remedies[obstacle];
  const texts = [messages[obstacle], ...(otherWay && !remedy ? [otherWay] : [])];
  const mend = (apply: Remedy["apply"]) => {
    setIsTrying(true);
    void apply().finally(() => setIsTrying(false));
  };
  return (
    <View style={styles.notice}>
      <WarningBox isMedium noTitle showIcon text={texts.map((text) => formatMessage(text)).join(" ")} />
      {remedy && (
        <Button.Secondary message={remedy.label} isLoading={isTrying} onPress={() => mend(remedy.apply)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ notice: { gap: size.ss5, margin: size.ss8, marginBottom: size.ss4 } });
