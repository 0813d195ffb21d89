import { call, put } from "typed-redux-saga";
import { hasLine } from "@/phone/line";
import { isIos } from "@/phone/profile";
import { WidgetChecker } from "@/phone/widgets";
import { redrawInformationWidgets, updateActionWidget, updateSecurityWidget } from "./actions";

/** Has the widgets follow the home from now on. Without one on the phone, nobody needs the code for them. */
export function* startWidgetsSaga() {
  if (isIos() || !hasLine() || !(yield* call(WidgetChecker.hasWidgets))) return;
  yield* put(redrawInformationWidgets());
  yield* put(updateActionWidget());
  yield* put(updateSecurityWidget());
}
