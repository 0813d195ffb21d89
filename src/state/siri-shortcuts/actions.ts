import { createAction } from "@reduxjs/toolkit";
import type { CameraSlots } from "./reducer";

const PREFIX = "corvel/siri-shortcuts";

/** How the phone's page for a phrase was left: "added", "deleted", "cancelled" or another word of the phone. */
interface Edit {
  status: string;
  id: string;
}

// Phrases for quick actions.

/** The phone has been told of a quick action that was run in the app. */
export const siriShortcutCIdonate = createAction(`${PREFIX}/CI_DONATE`);
/** The phrase of a quick action was said. */
export const siriShortcutCILaunched = createAction<{ id: string }>(`${PREFIX}/CI_LAUNCHED`);
export const quickActionsWithVoiceShortcutRefreshed = createAction<{
  quickActionsIdsWithVoiceShortcut: string[];
}>(`${PREFIX}/CI_QUICK_ACTIONS_WITH_VOICE_SHORTCUT_REFRESHED`);
export const onEditQuickActionShortcutCallback = createAction<Edit>(
  `${PREFIX}/CI_ON_EDIT_QUICKACTION_SHORTCUT_CALLBACK`,
);
/** The phone's phrases for quick actions have changed. */
export const quickActionWithVoiceShortcutUpdated = createAction(
  `${PREFIX}/CI_QUICK_ACTION_WITH_VOICE_SHORTCUT_UPDATED`,
);

// Phrases for cameras.

export const siriShortcutNSUALaunched = createAction<{
  userInfo?: { id?: unknown };
  activityType: string;
  saidAt: number;
}>(`${PREFIX}/NSUA_LAUNCHED`);
export const camerasWithVoiceShortcutRefreshed = createAction<{ camerasIdsWithVoiceShortcut: CameraSlots }>(
  `${PREFIX}/NSUA_CAMERAS_WITH_VOICE_SHORTCUT_REFRESHED`,
);
export const onEditCameraShortcutCallback = createAction<Edit & { idx: number }>(
  `${PREFIX}/NSUA_ON_EDIT_CAMERA_SHORTCUT_CALLBACK`,
);
/** The phone's phrases for cameras have changed. */
export const cameraWithVoiceShortcutUpdated = createAction(
  `${PREFIX}/NSUA_CAMERA_WITH_VOICE_SHORTCUT_UPDATED`,
);

/** A spoken phrase has asked for the live picture of a camera, given by the id of its product. */
export const goLiveWhenAvailable = createAction<{ id: string }>(`${PREFIX}/GO_LIVE_WHEN_AVAILABLE`);
export const goLiveWhenAvailableCompleted = createAction(`${PREFIX}/GO_LIVE_WHEN_AVAILABLE_COMPLETED`);
