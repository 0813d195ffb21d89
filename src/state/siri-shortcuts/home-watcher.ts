import { call } from "typed-redux-saga";
import { hasSiriShortcutCapability } from "@/phone/has-siri-shortcuts";
import { injectAsyncSagas } from "@/state/feature-workflows";
import workflows from "./on-demand";

/** A phrase can come at any time, so phones that know phrases have the workflows from the start. */
function* watchVoiceAssistant() {
  if (!hasSiriShortcutCapability()) return;
  injectAsyncSagas({ [workflows.key]: yield* call(workflows.load) });
}

export const siriShortcutsHomeSagas = [watchVoiceAssistant];
