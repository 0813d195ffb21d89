import { randomUUID } from "node:crypto";
import { getParentNodeId, isOfHub } from "@/nodes/lookups";
import type { Node } from "@/nodes/types";
import { attributesOf, NAME, PARENT, toReport } from "../attributes";
import { addDevice, type Device, topicsOf } from "../device";
import { expectForm, HUB_FORM } from "../node-service";
import { devicesInBox } from "../outside/hubs";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { isAway } from "./absence";

const MINUTE = 60_000;
const USUAL_MINUTES = 20;

interface Migration {
  id: string;
  /** The id of the old hub. */
  source: string;
  /** The code of the new one. */
  destination: string;
  status: "IN_PROGRESS" | "FINISHED" | "FAILED";
}

/** The moves of homes from one hub to another. */
export class Migrations {
  /** In the order in which they began. */
  private records: (Migration & { homeId: string; end: number })[] = [];

  constructor(private readonly home: SimulatedHome) {}

  reset(): void {
    this.records = [];
  }

  /** Ends what has taken its time. */
  live(): void {
    for (const record of this.records) {
      if (record.status === "IN_PROGRESS" && this.home.now() >= record.end) this.end(record);
    }
  }

  private end(record: (typeof this.records)[number]): void {
    const { homeId, source, destination } = record;
    const hub = this.home.hubs.findNew(destination);
    const old = this.home.graph.get(source);
    const isDone = hub !== undefined && old !== undefined && hub.migration?.status !== "FAILED";
    record.status = isDone ? "FINISHED" : "FAILED";
    if (isDone) {
      const hubId = `${homeId}-${destination.toLowerCase()}`;
      this.move(old, devicesInBox(hub, hubId));
      this.home.hubs.settle(hub, homeId, hubId);
    }
    const users = this.home.accounts.filter(({ homes }) => homes[homeId]);
    this.home.push.sendTo(users, {
      type: isDone ? "HUB_MIGRATION_SUCCESS" : "HUB_MIGRATION_FAILURE",
      homeId,
      message: isDone ? "Your new hub is ready" : "Your devices couldn't be moved to your new hub",
    });
  }

  /** Everything but the old hub itself belongs to the new one from now on. */
  private move(old: Node, [device, ...others]: Device[]): void {
    const { graph } = this.home;
    const { homeId = "" } = old;
    const hubId = device?.id ?? "";
    if (device) addDevice(graph, { ...device, name: String(attributesOf(old)[NAME]) }, homeId, hubId);
    // The others do what those at the old hub do already.
    for (const part of others.filter(({ productType }) => productType?.startsWith("QUENTA"))) {
      addDevice(graph, part, homeId, hubId);
    }
    for (const node of graph.all(homeId)) {
      if (node === old || node.id === hubId || !isOfHub(old.id, node)) continue;
      node.brokers = { REMOTE: topicsOf(hubId, node.id) };
      if (getParentNodeId(node) !== old.id) continue;
      node.parentNodeId = hubId;
      graph.report(node.id, toReport({ [PARENT]: hubId }));
    }
    graph.remove(old.id);
  }

  private start(homeIds: string[], source: string, destination: string): Migration {
    const old = this.home.graph.get(source);
    const { homeId = "" } = old ?? {};
    if (!old || !homeIds.includes(homeId)) throw new Refusal(404, "SOURCE_NOT_FOUND");
    const hub = this.home.hubs.findNew(destination);
    if (!hub) throw new Refusal(404, "DESTINATION_NOT_FOUND");
    if (isAway(old)) throw new Refusal(409, "SOURCE_HUB_OFFLINE");
    if (hub.isOffline) throw new Refusal(409, "DESTINATION_HUB_OFFLINE");
    const isMoving = this.records.some((other) => other.homeId === homeId && other.status === "IN_PROGRESS");
    if (isMoving) throw new Refusal(409, "CONFLICT");
    const end = this.home.now() + (hub.migration?.minutes ?? USUAL_MINUTES) * MINUTE;
    const record = { id: randomUUID(), source, destination, status: "IN_PROGRESS" as const, homeId, end };
    this.records.push(record);
    return record;
  }

  readonly session: SessionRoutes = {
    "GET /mordell/ostrel/migrations": ({ homes }, request) => {
      expectForm(request, HUB_FORM);
      this.live();
      return { migrations: this.records.filter(({ homeId }) => homes[homeId]).map(toAnswer) };
    },
    "POST /mordell/ostrel/migrations": ({ homes }, request) => {
      expectForm(request, HUB_FORM);
      const { migrations = [] } = (request.body ?? {}) as { migrations?: Partial<Migration>[] };
      const homeIds = Object.keys(homes).filter((id) => homes[id] !== "GUEST");
      const started = migrations.map(({ source = "", destination = "" }) =>
        this.start(homeIds, source, destination),
      );
      return { migrations: started.map(toAnswer) };
    },
  };
}

const toAnswer = ({ id, source, destination, status }: Migration): Migration => ({
  id,
  source,
  destination,
  status,
});
