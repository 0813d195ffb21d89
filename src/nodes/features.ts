/** The text in front of every schema path. Nodes and features are named by such addresses, compared as a whole. */
const SCHEMA_BASE = "https://schema.corvel.example";

export const schemaType = (path: string) => `${SCHEMA_BASE}/schema/json/${path}`;

export const nodeClassType = (kind: string) => schemaType(`node.class.${kind}.json#`);

type FeatureDescriptor<A> = A & { featureName: string; featureType: string };

const typesByName = new Map<string, string>();

/** Declares a feature: its name, the word in its schema path and the attributes that the app uses. */
function feature<const A extends Record<string, string>>(
  featureName: string,
  pathWord: string,
  attributes: A,
): FeatureDescriptor<A> {
  const featureType = schemaType(`feature/node.feature.${pathWord}.v1.json#`);
  typesByName.set(featureName, featureType);
  return { ...attributes, featureName, featureType };
}

export const deviceManagement = feature("device_management_v1", "device_management", {
  DEVICE_NAME: "deviceName",
  PRODUCT_TYPE: "productType",
  PARENT_NODE_ID: "parentNodeId",
  SUPPORTED_FEATURES: "supportedFeatures",
  INITIALISED_STATUS: "initialisedStatus",
});

export const lifecycleState = feature("lifecycle_state_v1", "lifecycle_state", {
  LIFE_CYCLE_STATE: "lifeCycleState",
});

export const relationship = feature("relationship_v1", "relationship", { RELATIONSHIPS: "relationships" });

export const linksFeature = feature("links_v1", "links", { LINKS: "links", REVERSE_LINKS: "reverseLinks" });

/** The type of a feature that is known by its name, as in what the platform takes over HTTP. */
export const featureTypeOf = (featureName: string) => typesByName.get(featureName);
