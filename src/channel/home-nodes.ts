import debounce from "lodash/debounce";
import throttle from "lodash/throttle";
import { isOfHub } from "@/nodes/lookups";
import type { Node } from "@/nodes/types";
import type { ChannelConfig } from "./config";
import type { Times } from "./constants";
import type { ReportedChange } from "./node-changes";
import { markOffline, unmarkOffline } from "./offline-mark";

/** Brings what the channel learns into the node store of the home that it runs for. */
export class HomeNodes {
  private waiting: ReportedChange[] = [];
  /** Stores a change at once, and those that follow soon after together at its end. */
  private readonly store;
  private readonly tellOfChanges;

  constructor(
    private readonly getConfig: () => ChannelConfig | undefined,
    times: Times,
  ) {
    this.store = throttle(() => {
      const changes = this.waiting;
      this.waiting = [];
      this.getConfig()?.updateCachedData(changes);
    }, times.BURST);
    this.tellOfChanges = debounce(() => this.getConfig()?.nodesChanged(), times.CHANGES_PAUSE, {
      maxWait: times.LONGEST_CHANGES_WAIT,
    });
  }

  updateState(changes: readonly ReportedChange[]): void {
    if (changes.length === 0) return;
    this.waiting.push(...changes);
    this.store();
    this.tellOfChanges();
  }

  markOffline(): void {
    this.changeNodesOfHub(markOffline);
  }

  markOnline(): void {
    this.changeNodesOfHub(unmarkOffline);
  }

  /** Stores what still waits, before its home is left. */
  flush(): void {
    this.store.flush();
  }

  /** Workflows hear of the last changes once HTTP has told how the home stands. */
  leaveChangesUntold(): void {
    this.tellOfChanges.cancel();
  }

  private changeNodesOfHub(change: (node: Node) => Node): void {
    const { hubNode, getNodes } = this.getConfig() ?? {};
    const nodes = getNodes?.().filter((node) => isOfHub(hubNode?.id, node)) ?? [];
    this.updateState(nodes.map(({ id }) => ({ id, change: (held) => held && change(held) })));
  }
}
