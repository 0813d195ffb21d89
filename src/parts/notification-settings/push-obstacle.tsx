import { useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { WarningBox } from "@/components/warning-box/warning-box";
import { showDialog } from "@/phone/dialogs";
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

/** What stands under a choice that would show nothing here. */
export const shortWordsFor = (obstacle: PushObstacle) =>
  remedies[obstacle] ? notificationSetupMessages.pushMissing : notificationSetupMessages.pushImpossible;

/** Helps as far as an app can, and else says why nothing shows. Answers whether notifications show from then on. */
export async function mendPush(obstacle: PushObstacle): Promise<boolean> {
  const remedy = remedies[obstacle];
  await remedy?.apply();
  const left = pushObstacle.get();
  if (left && (!remedy || left === "service")) await showDialog({ message: formatMessage(messages[left]) });
  return left === undefined;
}

/** Tells on a page about notifications that none would show here. */
export function PushNotice() {
  const obstacle = usePushObstacle();
  if (!obstacle) return null;
  const remedy = remedies[obstacle];
  return (
    <View style={styles.notice}>
      <WarningBox isMedium noTitle showIcon text={messages[obstacle]} />
      {remedy && <Button.Secondary message={remedy.label} onPress={() => void remedy.apply()} />}
    </View>
  );
}

const styles = StyleSheet.create({ notice: { gap: size.ss5, margin: size.ss8, marginBottom: size.ss4 } });
