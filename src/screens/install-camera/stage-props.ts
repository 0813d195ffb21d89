import type { CameraInstallStage } from "@/state/install-camera/stages";
import type { Send } from "@/state/journeys/chart";

/** What every page of a camera's set-up gets. */
export interface StageProps {
  /** Tells the journey what the user wants. It knows which page follows. */
  send: Send;
  /** Goes straight to a page. */
  updateStage: (stage: CameraInstallStage) => void;
  /** Of the camera, once it has told. */
  hardwareIdentifier?: string;
  isOutdoor: boolean;
  setIsOutdoor: (isOutdoor: boolean) => void;
  /** When the support can be reached. */
  supportHours: string;
  /** The screen that the set-up is on. */
  componentId: string;
}
