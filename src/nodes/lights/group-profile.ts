import { type Profile, sortOrders } from "../profile";
import { online } from "./group-members";
import { getConsumers, productGroup } from "./groups";
import { getLightConfig } from "./light-types";
import { describeLight, lightProduct } from "./lights";

/** A group of lights, which shows as one light of their kind. It can be reached through any of them. */
export const productGroupProduct: Profile = {
  typeName: (node) => getLightConfig(node)?.typeName ?? productGroup.TYPE_NAME,
  sortOrder: () => sortOrders.PRODUCT_GROUPS,
  capabilities: () => [
    "EDIT_GROUP",
    "DELETE_GROUP",
    "SCHEDULE",
    "MIMIC_MODE",
    "SECURITY_DASHBOARD",
    "SECURITY_ZONE",
    "SECURITY_ACTION",
  ],
  decode(node, nodes) {
    const { props, state } = describeLight(node, nodes);
    return {
      isGroup: true,
      props: {
        ...props,
        online: online(node, nodes),
        consumers: getConsumers(node, nodes).map(({ id }) => id),
      },
      state,
    };
  },
  // The members are bound to the group.
  relevantNodes: lightProduct.relevantNodes,
};
