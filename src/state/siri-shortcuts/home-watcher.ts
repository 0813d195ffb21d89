import { call, fork } from "typed-redux-saga";
import { hasSiriShortcutCapability } from "@/phone/has-siri-shortcuts";
import { keepRunning } from "@/state/workflow-runner";

/** A phrase can come at any time, so phones that know phrases have their workflows from the start. */
function* watchVoiceAssistant() {
  if (!hasSiriShortcutCapability()) return;
  const { siriShortcutsSagas } = yield* call(() => import("./workflows"));
  for (const watcher of siriShortcutsSagas) yield* fork(keepRunning, watcher);
}

export const siriShortcutsHomeSagas = [watchVoiceAssistant];
