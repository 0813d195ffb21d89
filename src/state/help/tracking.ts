/** What the help pages report. */
export const trackingEvents = {
  tapFAQs: "tapFAQs",
  tapServiceStatus: "tapServiceStatus",
  tapShop: "tapShop",
  accessories: "tapAccessories",
  cameras: "tapCameras",
  evCharging: "tapEVCharging",
  heating: "tapHeating",
  keepward: "tapKeepward",
  hubs: "tapHubs",
  leak: "tapLeak",
  lights: "tapLights",
  plugs: "tapPlugs",
  sensors: "tapSensors",
  general: "tapGeneral",
} as const;

const screenNames: Readonly<Partial<Record<string, string>>> = {
  menu: "help.Menu",
  faq: "help.FAQs.List",
  service: "help.serviceStatus",
};

/** The name under which reports know a help page. */
export const getTrackingScreenName = (key: string) => screenNames[key] ?? key;
