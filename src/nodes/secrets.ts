import { homekitIntegration, philipsHueBridge } from "./features";
import type { Node } from "./types";

/** Whoever knows one of these can pair with a device of the home, or switch its lights. */
const SECRETS = [
  [homekitIntegration.featureType, homekitIntegration.SETUP_CODE],
  [homekitIntegration.featureType, homekitIntegration.SETUP_PAYLOAD],
  [philipsHueBridge.featureType, philipsHueBridge.USERNAME],
];

/** The node as it may be kept on the phone. */
export const withoutSecrets = (node: Node): Node => ({
  ...node,
  featureAttributes: node.featureAttributes.filter(
    ({ featureType, attribute }) =>
      !SECRETS.some(([type, name]) => type === featureType && name === attribute),
  ),
});
