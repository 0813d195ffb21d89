import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";
import { UNKNOWN_ERROR } from "./errors";

const failSignIn = () => actions.fetchAccessTokenError({ isLocked: false, tokenError: UNKNOWN_ERROR });

export default {
  key: "qvoSagas",
  answers: [
    orElse(actions.qvoHeatingLogin, failSignIn),
    orElse(actions.qvoSmartMeterLogin, failSignIn),
    orElse(actions.fetchAccessToken, failSignIn),
    orElse(actions.qvoSmartMeterLinkAccount, () => actions.qvoSmartMeterLinkAccountError({})),
    orElse(actions.fetchTokenInfo, () => actions.fetchTokenInfoError()),
  ],
  load: async () => (await import("./workflows")).qvoSagas,
} satisfies WorkflowsOnDemand;
