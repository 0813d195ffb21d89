import type { AutoBoost } from "./heating/auto-boost";
import type { HolidayMode } from "./heating/holiday";
import type { HomeKitState } from "./hub/homekit";
import type { WeeklySchedule } from "./weekly";

/** One attribute of one feature of a node, as the home reported it. */
export interface FeatureAttribute {
  featureType: string;
  featureName?: string;
  attribute: string;
  value: unknown;
  /** When the value changed; text over HTTP, milliseconds over the channel. */
  timestamp?: string | number;
  /** Nobody keeps it current any more: whatever is read replaces it, however new its time is. */
  isReplaceable?: boolean;
  /** When the last report arrived, also one that changed nothing. */
  reportReceivedTime?: string | number;
  status?: string;
  sourceType?: string;
  sequenceId?: number | string;
  transactionId?: string;
  /** When the channel or a read without times brought it, by the phone's clock. */
  arrivedAt?: number;
  /** Set on a value that the app has asked for and the home hasn't reported yet. */
  request?: AttributeRequest;
}

interface AttributeRequest {
  id: string;
  /** When it was made, or accepted. */
  at: number;
  /** The home has accepted it. */
  isTaken?: boolean;
  /** What the home reported last; it holds again when the request fails. */
  reported?: FeatureAttribute;
}

export interface BrokerTopics {
  host?: string;
  inboundTopic: string;
  outboundTopic: string;
}

/** A thing of the home: a device, a product, a hub or something that the platform made up. */
export interface Node {
  id: string;
  homeId?: string;
  nodeType: string;
  createdOn?: number;
  lastSeen?: string | number;
  parentNodeId?: string;
  protocol?: string;
  /** The topics through which the hub takes requests for the node. Only nodes of a hub have them. */
  brokers?: { REMOTE: BrokerTopics };
  /** At most one entry for each feature type and attribute, the newest first. */
  featureAttributes: FeatureAttribute[];
}

/** A wanted value of one attribute. */
export interface FeatureUpdate {
  featureType?: string;
  featureName: string;
  attribute: string;
  value: unknown;
}

/** A wanted value as part of a schedule, or of what holds again after a boost. */
export interface DeviceAction {
  featureType: string;
  attribute: string;
  value: unknown;
  actionType?: string;
}

export const protocolTypes = { SYNTHETIC: "SYNTHETIC", ZIGBEE: "ZIGBEE" } as const;

/** The wanted values by feature and attribute, as the platform takes them over HTTP. */
export type NodeFeatures = Record<string, Record<string, { targetValue: unknown }>>;

/** A node in the form in which the platform creates it. */
export interface NewNode {
  nodeType: string;
  parentNodeId?: string;
  name?: string;
  features?: NodeFeatures;
  links?: Record<string, unknown>;
}

export const updateTypes = {
  NODE_UPDATE: "NODE_UPDATE",
  NODE_CREATE: "NODE_CREATE",
  NODE_DELETE: "NODE_DELETE",
  CAMERA_UPDATE: "CAMERA_UPDATE",
} as const;

/** What a node is to become. */
export interface NodeChange {
  id: string;
  updates: FeatureUpdate[];
  name?: string;
  extra?: Record<string, unknown>;
}

/** One step of a change; a list of them is committed in order. */
export type NodeUpdate =
  | { type: "NODE_UPDATE"; payload: NodeChange }
  | { type: "NODE_CREATE"; payload: NewNode }
  | { type: "NODE_DELETE"; payload: string | string[] }
  | { type: "CAMERA_UPDATE"; payload: { id: string; updates: Record<string, unknown> } };

interface Item {
  id: string;
  type: string;
  sortOrder: number;
  created?: number;
  lastSeen?: number;
  parent?: string;
  error?: string;
  /** Its node couldn't be read, so that nothing else than `error` says anything of it. */
  isUnreadable?: boolean;
  /** Another maker's. */
  partnerDevice?: boolean;
  props: ItemProps;
  state: ItemState;
  /** The user has changed it, and the home hasn't told yet what it holds now. */
  isUpdating?: boolean;
}

/** What describes an item, as far as the app reads it. Each profile tells some of it. */
export interface ItemProps {
  autoBoost?: Partial<AutoBoost>;
  battery?: number;
  bottomTemperature?: number;
  calibration?: { start?: string | number; end?: string | number; failureReason?: string };
  capabilities?: string[];
  category?: string;
  circumstance?: string;
  connection?: string;
  consumers?: string[];
  daylight?: unknown;
  eui64?: string;
  failure?: { failureStatus?: string; failureTimestamp?: number };
  failureTimestamp?: number;
  hardwareIdentifier?: string;
  hardwareVersion?: string;
  hasEfficiencySettings?: boolean;
  historyAvailableUntil?: string | number;
  holidayMode?: Partial<HolidayMode>;
  homeKit?: HomeKitState;
  ipAddress?: string;
  isHue?: boolean;
  isSecurityLite?: boolean;
  leaking?: string;
  macAddress?: string;
  manufacturer?: string;
  manufacturerDeviceId?: string;
  maxEvents?: number;
  milesAdded?: number;
  model?: string;
  modelVariant?: string;
  motion?: { status?: boolean; start?: number; end?: number };
  nativeIdentifier?: string;
  online?: boolean;
  pmz?: string;
  power?: string;
  powerSupplyType?: string;
  previous?: ItemState;
  readyByTime?: string | number;
  scheduleOverride?: boolean;
  sensors?: Record<string, { active?: boolean; start?: number }>;
  signal?: number;
  status?: string;
  statusChanged?: number;
  temperature?: number;
  topTemperature?: number;
  totalEnergy?: number;
  trvs?: string[];
  tui?: string;
  upgrade?: { available: boolean; upgrading: boolean; status?: string };
  uptime?: number;
  version?: string;
  working?: boolean;
  zone?: string;
}

/** As the camera service calls them. What each may hold is up to the service. */
interface CameraSettings {
  activityZones?: unknown;
  activityZonesEnabled?: unknown;
  audioDetection?: unknown;
  audioSensitivity?: unknown;
  cameraAudio?: unknown;
  invertImage?: unknown;
  ledDot?: unknown;
  ledRing?: unknown;
  motionDetection?: unknown;
  motionSensitivity?: unknown;
  nightVision?: unknown;
  notificationSchedule?: unknown;
  notificationScheduleEnabled?: unknown;
  resolution?: unknown;
  scheduleEnabled?: unknown;
  soundAlert?: unknown;
  timeZone?: unknown;
}

/** What can be changed about an item, or changes by itself. Each profile tells some of it, too. */
export interface ItemState extends CameraSettings {
  boost?: number;
  boostEnd?: number;
  brightness?: number;
  calibrationStatus?: string;
  charge?: number;
  childLock?: boolean;
  colourMode?: string;
  connectedDevices?: number;
  control?: string;
  discovery?: unknown;
  failureStatus?: string;
  frostProtection?: number;
  lowLeakSuppressionDuration?: number;
  minDuration?: number;
  mode?: string;
  mountingModeActive?: boolean;
  mute?: boolean;
  name?: string;
  saturation?: number;
  schedule?: WeeklySchedule<unknown>;
  securityPlacement?: string;
  securityZone?: string;
  sensors?: Record<string, boolean>;
  status?: string | number;
  strobeEnabled?: boolean;
  tamperDetectionEnabled?: boolean;
  tamperDetectionState?: string;
  target?: number;
  targetCharge?: number;
  targetChargeSource?: string;
  viewingAngle?: string;
  zone?: string;
  zoneName?: string;
}

/** A unit that the user controls: a heating zone, hot water, a plug, a light. */
export interface ProductItem extends Item {
  /** Stands for several products. */
  isGroup?: boolean;
  /** The ids of the groups that it belongs to. */
  inGroups?: string[];
}

/** The physical thing: a thermostat, a receiver, a hub, a sensor. */
export type DeviceItem = Item;
