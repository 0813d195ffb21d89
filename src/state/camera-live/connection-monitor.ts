import type { PeerConnection } from "@/phone/peer-connection";
import { updateStreamStats } from "@/state/webrtc-diagnostics/actions";
import { diagnosticsAction } from "@/state/webrtc-diagnostics/report";
import { ErrorStates } from "./vocabulary";

const SECOND = 1000;
const LONGEST_STANDSTILL = 10;

/** Looks after a connection each second, and ends the session once its picture stands still. */
export class PeerConnectionMonitor {
  private readonly timer = setInterval(() => void this.look(), SECOND);
  private frames = 0;
  /** In seconds. */
  private standstill = 0;

  constructor(
    private readonly connection: PeerConnection,
    private readonly close: (error: string) => void,
  ) {}

  stop(): void {
    clearInterval(this.timer);
  }

  private async look(): Promise<void> {
    const stats = await this.connection.readStatistics().catch(() => undefined);
    if (!stats) return;
    diagnosticsAction(updateStreamStats({ stats }));
    const { framesDecoded = 0 } = stats;
    // One that hasn't begun yet is awaited elsewhere.
    this.standstill = framesDecoded > 0 && framesDecoded === this.frames ? this.standstill + 1 : 0;
    this.frames = framesDecoded;
    if (this.standstill >= LONGEST_STANDSTILL) this.close(ErrorStates.STREAM_FROZEN);
  }
}
