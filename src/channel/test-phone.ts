import { createNextState } from "@reduxjs/toolkit";
import { vi } from "vitest";
import { connectSession } from "@/api/session-access";
import { nodeClassType, physicalDevice, temperatureSensor } from "@/nodes/features";
import { selectFeatureAttribute } from "@/nodes/readers";
import type { FeatureUpdate, Node } from "@/nodes/types";
import type { ChannelConfig, ChannelStatus } from "./config";
import { Connection } from "./connection";
import { TIMES } from "./constants";
import { applyChanges } from "./node-changes";

const { featureType, featureName, TEMPERATURE } = temperatureSensor;
const readTemperature = selectFeatureAttribute<number>(featureType, TEMPERATURE);
const readPresence = selectFeatureAttribute(physicalDevice.featureType, physicalDevice.PRESENCE);

export const warmer: FeatureUpdate = { featureName, attribute: TEMPERATURE, value: 21 };

/** Waits until the check passes. On a busy machine, that can take a while. */
export const until = <T>(check: () => T) => vi.waitFor(check, 10_000);

/** The home behind the hub. */
interface HomeGraph {
  all(): Node[];
  add(node: Node): void;
  report(id: string, values: (FeatureUpdate & { featureType: string })[]): void;
}

export const reportTemperature = (graph: HomeGraph, id: string, value: number) =>
  graph.report(id, [{ featureType, featureName, attribute: TEMPERATURE, value }]);

/** The nodes of a home with one hub and one sensor. Without a host they are as the hub itself knows them. */
const nodesAt = (host?: string) =>
  ["hub", "sensor"].map(
    (id): Node => ({
      id,
      nodeType: nodeClassType(id),
      brokers: { REMOTE: { host, inboundTopic: `hub/hub/${id}/in`, outboundTopic: `hub/hub/${id}/out` } },
      featureAttributes: [],
    }),
  );

export function fillGraph(graph: HomeGraph): void {
  for (const node of nodesAt()) graph.add(node);
  for (const { id } of graph.all()) reportTemperature(graph, id, 0);
  graph.report("sensor", [{ ...physicalDevice, attribute: physicalDevice.PRESENCE, value: "PRESENT" }]);
}

/** Lets the service give this token to every phone that asks for permission. */
export function grantPermission(token = "permission"): void {
  vi.stubGlobal(
    "fetch",
    vi.fn(async () => new Response(token)),
  );
  connectSession({
    getTokens: () => ({}),
    getConfig: () => "",
    isSupport: () => false,
    isDemo: () => false,
  } as never);
}

/** A phone in that home: its channel, and what the app holds of what that tells. */
export class TestPhone {
  nodes: Node[];
  status?: ChannelStatus;
  readonly config: ChannelConfig;
  readonly connection: Connection;

  constructor(host: string, times = TIMES) {
    this.nodes = nodesAt(host);
    this.connection = new Connection(times);
    this.config = {
      hubNode: this.nodes[0] as Node,
      isLocal: true,
      homeId: "home",
      getNodes: () => this.nodes,
      getLastChange: () =>
        Math.max(
          0,
          ...this.nodes.flatMap((node) =>
            node.featureAttributes.map(({ timestamp }) => Number(timestamp ?? 0)),
          ),
        ),
      updateCachedData: (changes) => {
        this.nodes = createNextState(this.nodes, (draft) => applyChanges(draft, changes));
      },
      removeProducts: vi.fn(),
      nodesChanged: vi.fn(),
      isHubAway: vi.fn(async () => false),
      refreshNodes: vi.fn(),
      alertFailedRequest: vi.fn(),
      reportStatus: (next) => {
        this.status = next;
      },
    };
  }

  start = () => this.connection.init(this.config);
  sensor = () => this.nodes[1] as Node;
  temperature = (place = 1) => readTemperature(this.nodes[place]?.featureAttributes);
  presences = () => this.nodes.map(({ featureAttributes }) => readPresence(featureAttributes));
  changeSensor(change: (node: Node) => Node): void {
    this.nodes = this.nodes.with(1, change(this.sensor()));
  }
  warm = () => this.connection.updateNode(this.sensor(), [warmer]);
}
