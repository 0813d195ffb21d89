import { hub } from "../classes";
import { type Profile, sortOrders } from "../profile";
import { physicalDeviceReaders } from "../readers";

export const hubProfile: Profile = {
  typeName: () => hub.TYPE_NAME,
  sortOrder: () => sortOrders.HUBS,
  // A hub's model is that of its hardware, where it tells one.
  decode: ({ featureAttributes }) => ({
    props: { model: physicalDeviceReaders.hardwareVersion(featureAttributes) },
  }),
};
