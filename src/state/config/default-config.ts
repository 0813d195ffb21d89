import type { ConfigTree } from "./merge-config";

/** The values that hold until the environment, the country or the platform say otherwise. */
export const defaultConfig: ConfigTree = {
  alerts: { expiry: 6000 },
  currencySymbol: "£",
  temperatureUnit: "C",
  features: { globalConfig: false },
  products: {
    heating: { defaultBoostDuration: 60, defaultBoostTarget: 22, defaultTemp: 20 },
  },
};
