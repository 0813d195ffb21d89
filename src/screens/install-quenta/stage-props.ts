import type { Send } from "@/state/journeys/chart";

/** What every page of an audio hub's set-up gets. */
export interface StageProps {
  /** Tells the journey what the user wants. It knows which page follows. */
  send: Send;
  /** When the support can be reached. */
  supportHours: string;
}
