import { call } from "typed-redux-saga";
import { addSupportCase } from "@/api/home-service";
import { createEvent, log } from "@/log/log";
import { addSalesForceCase } from "@/state/customer-system/actions";
import { watchEvery } from "@/state/workflow-runner";

/** The user is calling already. Without the case, the agent only has to ask more. */
export function* addCaseSaga({ payload }: ReturnType<typeof addSalesForceCase>) {
  const [, error] = yield* call(addSupportCase, payload);
  if (error) log.event(createEvent(error, { location: "addCaseSaga" }));
}

export const supportSagas = [watchEvery(addSalesForceCase, addCaseSaga)];
