import { getInAppOffersCustomer, getInAppOffersProducts } from "@/state/customer-system/actions";
import { orElse, type WorkflowsOnDemand } from "@/state/feature-workflows";
import * as actions from "./actions";

const endRead = () => actions.boxeverItemsRefreshed({ boxeverItems: [] });

export default {
  key: "offersSagas",
  answers: [
    actions.setupInAppOffers,
    orElse(actions.fetchRecommendationsHubScreenData, endRead),
    orElse(actions.checkRecommendationsHubScreenData, endRead),
    getInAppOffersCustomer,
    getInAppOffersProducts,
  ],
  async load() {
    const { customerSystemOffersSagas, offersSagas } = await import("./workflows");
    return [...offersSagas, ...customerSystemOffersSagas];
  },
} satisfies WorkflowsOnDemand;
