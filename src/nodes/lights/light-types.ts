import {
  colourLight,
  colourTunableLight,
  dimmableLight,
  type Feature,
  nodeClassType,
  onOffDevice,
  temperatureTunableLight,
} from "../features";
import { sortOrders, typeNames } from "../profile";
import { morningsAndEvenings } from "../scheduler";
import { isSupported } from "../support";
import type { Node } from "../types";
import type { BulbState, LightWeek } from "./light-state";

/** In kelvin: the tones of white that lights have. */
export const DEFAULT_MIN_COLOUR_TEMPERATURE = 2700;
export const DEFAULT_MAX_COLOUR_TEMPERATURE = 6500;

export const COLOUR_TUNEABLE_LIGHT_NODE_TYPE = nodeClassType("colour.tunable.light");
export const COLOUR_LIGHT_NODE_TYPE = nodeClassType("colour.light");
export const TUNEABLE_LIGHT_NODE_TYPE = nodeClassType("tunable.light");
export const WARM_WHITE_LIGHT_NODE_TYPE = nodeClassType("light");

interface LightConfig {
  nodeType: string;
  /** Groups and lights of other makers are told by what they support. */
  features: Feature[];
  typeName: string;
  sortOrder: number;
  /** What the light follows until the user has made a week for it. */
  defaultSchedule: LightWeek;
}

const fullWarmWhite = { brightness: 100, colourTemperature: DEFAULT_MIN_COLOUR_TEMPERATURE };
const weekWith = (light: BulbState): LightWeek =>
  morningsAndEvenings<BulbState>({ status: "ON", ...light }, { status: "OFF" });

/** The richest type comes first, for it also supports what the others do. */
export const TYPE_CONFIGS: readonly [...LightConfig[], LightConfig] = [
  {
    nodeType: COLOUR_TUNEABLE_LIGHT_NODE_TYPE,
    features: [onOffDevice, dimmableLight, colourLight, colourTunableLight, temperatureTunableLight],
    typeName: typeNames.COLOR_TUNEABLE_LIGHT,
    sortOrder: sortOrders.COLOUR_TUNEABLE_LIGHT,
    defaultSchedule: weekWith({ colourMode: "WHITE", ...fullWarmWhite }),
  },
  {
    nodeType: COLOUR_LIGHT_NODE_TYPE,
    features: [onOffDevice, dimmableLight, colourLight],
    typeName: typeNames.COLOR_LIGHT,
    sortOrder: sortOrders.COLOUR_LIGHT,
    defaultSchedule: weekWith({ hue: 40, saturation: 10, value: 100 }),
  },
  {
    nodeType: TUNEABLE_LIGHT_NODE_TYPE,
    features: [onOffDevice, dimmableLight, temperatureTunableLight],
    typeName: typeNames.TUNEABLE_LIGHT,
    sortOrder: sortOrders.TUNEABLE_LIGHT,
    defaultSchedule: weekWith(fullWarmWhite),
  },
  {
    nodeType: WARM_WHITE_LIGHT_NODE_TYPE,
    features: [onOffDevice, dimmableLight],
    typeName: typeNames.WARM_WHITE_LIGHT,
    sortOrder: sortOrders.WARM_WHITE_LIGHT,
    defaultSchedule: weekWith({ brightness: 100 }),
  },
];

export const NODE_TYPES = TYPE_CONFIGS.map(({ nodeType }) => nodeType);
export const TYPE_NAMES = TYPE_CONFIGS.map(({ typeName }) => typeName);

/** The type of a light or of a group of lights; nothing for other nodes. */
export const getLightConfig = ({ nodeType, featureAttributes }: Node): LightConfig | undefined =>
  TYPE_CONFIGS.find(
    (config) =>
      config.nodeType === nodeType ||
      config.features.every((feature) => isSupported(feature, featureAttributes)),
  );

/** The type of what is known to be a light. */
export const nodeConfig = (node: Node): LightConfig =>
  getLightConfig(node) ?? (TYPE_CONFIGS.at(-1) as LightConfig);
