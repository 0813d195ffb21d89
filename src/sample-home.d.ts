declare module "virtual:sample-home" {
  const sample: {
    home: {
      id: string;
      name: string;
      location: { country: string; latitude: number; longitude: number; timeZone: string };
    };
    firstName: string;
    lastName: string;
    nodes: {
      id: string;
      nodeType: string;
      featureAttributes: {
        featureType: string;
        featureName: string;
        attribute: string;
        value?: unknown;
        timestamp?: number;
      }[];
    }[];
    /** The automations, with what each does to the devices. */
    actions: (import("@/api/actions-service").Action & {
      effects: { id: string; updates: { featureName: string; attribute: string; value: unknown }[] }[];
    })[];
    templates: import("@/api/actions-service").ActionTemplate[];
  };
  export default sample;
}
