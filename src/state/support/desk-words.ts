import { typeNames } from "@/nodes/profile";

// What the support desk calls the user's devices.

/** Where in a journey a chat was started. */
export const pointOfUserJourneys = {
  BEFORE_APPOINTMENT_INSTALL: "Before Install Appointment",
  DURING_APPOINTMENT_INSTALL: "During installation",
  AFTER_APPOINTMENT_INSTALL: "After the Install appointment",
  DURING_ADDITIONAL_INSTALL: "During the installation of additional products",
  DURING_UPGRADE_INSTALL: "During the installation of upgraded products",
  EV_TARIFF_ENTRY_PUT_HOME_FAILED: "After entering ev tariff",
} as const;

/** The subject of a chat about the user's address. */
export const ADDRESS_CHANGE = "AddressChange";

type Words = Readonly<Record<string, string>>;

const named = (word: string, ...keys: readonly string[]) => keys.map((key) => [key, word] as const);
/** Names that every object has by itself are no keys. */
const find = (words: Words, key = "") => (Object.hasOwn(words, key) ? (words[key] ?? "") : "");

const products: Words = Object.fromEntries([
  ...named("Heating", typeNames.HEATING, typeNames.THERMOSTAT, typeNames.THERMOSTAT_UI),
  ...named("Heating", typeNames.BOILER_MODULE, typeNames.TRV_CONTROL, typeNames.TRV),
  ...named("Camera", typeNames.CORVEL_CAMERA),
  ...named("Hub", typeNames.HUB, typeNames.QUENTA),
  ...named("Sensors", typeNames.LEAK_SENSOR, typeNames.CONTACT_SENSOR, typeNames.MOTION_SENSOR),
  ...named("Lights", typeNames.BULB, typeNames.COLOR_LIGHT, typeNames.COLOR_TUNEABLE_LIGHT),
  ...named("Lights", typeNames.TUNEABLE_LIGHT, typeNames.WARM_WHITE_LIGHT),
  ...named("Plugs", typeNames.ACTIVE_PLUG, typeNames.SMART_PLUG),
  ...named("Heat Sage", typeNames.HEAT_SAGE),
]);

/** The kind of each model, and its version where the desk tells several apart. */
const models: readonly [equipment: string, version: string, ...models: string[]][] = [
  ["Thermostat", "TNB", "QPX1"],
  ["Thermostat", "JWX1", "QPX2"],
  ["Thermostat", "JWX2", "QPX3", "QPX3b", "QPX6", "QPX6b"],
  ["Thermostat", "JWX2(Wired)", "QPX5"],
  ["Thermostat", "", "QPX3c", "QPX3d"],
  ["Receiver", "Single channel", "ZDW1", "ZDW1c"],
  ["Receiver", "Dual channel", "ZDW2", "ZDW2c"],
  ["Receiver", "", "ZDW1d", "ZDW2d"],
  ["Hub", "Tavik 1", "TAVIK1"],
  ["Hub", "Tavik 2", "TAVIK2"],
  ["Hub", "Hub Orbit", "QUENTA"],
  ["Camera", "Corvel View (Outdoor Camera)", "KTX001"],
  ["Camera", "Corvel View (Indoor Camera)", "KTR001"],
  ["TRV", "TRV", "YVA001", "YVA002"],
  ["Dimmable", "Bayonet (B22) / Screw (E27)", "YLD01"],
  ["Dimmable", "GU10 (E27)", "YLG01", "YLG02"],
  ["Dimmable", "Candle (E14)", "YLC01"],
  ["Dimmable", "", "YLD02"],
  ["Tuneable", "", "YLT01"],
  ["Tuneable", "GU10 (E27)", "YLT02"],
  ["Colour", "", "YLR01", "YLR02"],
  ["Plugs", "Plug V1", "VKN2b"],
  ["Plugs", "Plug V2", "WMQ1b"],
  ["Contact sensor", "Sensor V1", "YRC003"],
  ["Motion sensor", "Sensor V2", "MVX003"],
  ["Motion sensor", "Sensor PF", "PFMVX001"],
  ["Heat Sage", "Heat Sage", "RB01", "RB02"],
  ["Heat Sage", "Heat Sage Lite", "RB03"],
  ["Leak", "Leak", "QLK001"],
];
const equipment: Words = Object.fromEntries(models.flatMap(([word, , ...keys]) => named(word, ...keys)));
const versions: Words = Object.fromEntries(models.flatMap(([, word, ...keys]) => named(word, ...keys)));

/** All answer empty text for what the desk has no word for. */
export const getChatProduct = (type?: string) => find(products, type);
export const getChatEquipment = (model?: string) => find(equipment, model);
export const getChatProductVersion = (model?: string) => find(versions, model);

const inFile: Words = Object.fromEntries([
  ...named("TNB", "QPX1"),
  ...named("JWX1", "QPX2"),
  ...named("JWX2", "QPX3", "QPX3b", "QPX3c", "QPX3d", "QPX6", "QPX6b"),
  ...named("JWX2(Wired)", "QPX5"),
  ...named("Single channel", "ZDW1", "ZDW1c", "ZDW1d"),
  ...named("Dual channel", "ZDW2", "ZDW2c", "ZDW2d"),
  ...named("Tavik 1", "TAVIK1"),
  ...named("Tavik 2", "TAVIK2"),
  ...named("Hub Orbit", "QUENTA"),
]);

/** What the customer's file calls a thermostat, a receiver or a hub. */
export const getSalesForceDeviceModel = (model?: string) => find(inFile, model);
