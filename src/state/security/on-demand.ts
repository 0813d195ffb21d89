import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

export default {
  key: "membershipSagas",
  answers: [
    orElse(actions.addDeviceToSecurity, (error, { payload: { id } }) =>
      actions.deviceSecuritySaveFinished({ id, type: "ADD", error }),
    ),
    orElse(actions.removeDeviceFromSecurity, (error, { payload: { id } }) =>
      actions.deviceSecuritySaveFinished({ id, type: "REMOVE", error }),
    ),
    actions.setLocation,
    actions.setDeviceLocation,
    actions.setSecurityPlacement,
    actions.fetchAlarm,
  ],
  load: async () => {
    const [{ membershipSagas }, { reportSagas }] = await Promise.all([
      import("./membership-workflows"),
      import("./report-workflows"),
    ]);
    return [...membershipSagas, ...reportSagas];
  },
} satisfies WorkflowsOnDemand;
