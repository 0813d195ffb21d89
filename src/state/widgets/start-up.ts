import { call, put } from "typed-redux-saga";
import { hasLine } from "@/phone/line";
import { isIos } from "@/phone/profile";
import { WidgetChecker } from "@/phone/widgets";
import { injectAsyncSagas } from "@/state/feature-workflows";
import { redrawInformationWidgets, updateActionWidget, updateSecurityWidget } from "./actions";

/** From then on the workflows hear what is dispatched, and tell the widgets what comes of it. */
export async function startWidgetWorkflows(): Promise<void> {
  const { androidWidgetSagas } = await import("./workflows");
  injectAsyncSagas({ androidWidgetSagas });
}

/** Has the widgets follow the home from now on. Without one on the phone, nobody needs the code for them. */
export function* startWidgetsSaga() {
  if (isIos() || !hasLine() || !(yield* call(WidgetChecker.hasWidgets))) return;
  yield* call(startWidgetWorkflows);
  yield* put(redrawInformationWidgets());
  yield* put(updateActionWidget());
  yield* put(updateSecurityWidget());
}
