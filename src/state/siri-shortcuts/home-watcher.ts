import { call } from "typed-redux-saga";
import { hasSiriShortcutCapability } from "@/phone/has-siri-shortcuts";
import { injectAsyncSagas } from "@/state/feature-workflows";

/** From then on the workflows hear what is dispatched. */
export async function startSiriShortcuts(): Promise<void> {
  const { siriShortcutsSagas } = await import("./workflows");
  injectAsyncSagas({ siriShortcutsSagas });
}

/** A phrase can come at any time, so phones that know phrases have the workflows from the start. */
function* watchVoiceAssistant() {
  if (hasSiriShortcutCapability()) yield* call(startSiriShortcuts);
}

export default [watchVoiceAssistant];
