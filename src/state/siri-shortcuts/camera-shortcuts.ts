import { appInfo } from "@/phone/app-info";
import type { UserActivity } from "@/phone/siri-shortcuts";

interface Named {
  id: string;
  name: string;
}

/** What the phone is told of a camera: enough to find it again, and nothing of its settings. */
export function cameraToNSUAshortcut({ id, name }: Named, slot: number): UserActivity {
  const title = `Check ${name}`;
  return {
    activityType: `${appInfo.bundleId}.activity${slot}`,
    title,
    userInfo: { id, name },
    keywords: ["camera", name],
    persistentIdentifier: id,
    suggestedInvocationPhrase: title,
    isEligibleForSearch: true,
    isEligibleForPrediction: true,
    needsSave: false,
  };
}

/** The number of a camera's activity; null for an activity of another kind. */
export function getActivityIdx(activityType: string): number | null {
  const [, ...rests] = activityType.split("activity");
  const digits = /^\d+/.exec(rests.at(-1) ?? "")?.[0];
  return digits === undefined ? null : Number.parseInt(digits, 10);
}
