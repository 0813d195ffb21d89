import type { CameraInstallStage } from "@/state/install-camera/stages";

/** What every page of a camera's set-up gets. */
export interface StageProps {
  updateStage: (stage: CameraInstallStage) => void;
  /** Of the camera, once it has told. */
  hardwareIdentifier?: string;
  isOutdoor: boolean;
  setIsOutdoor: (isOutdoor: boolean) => void;
  /** When the support can be reached. */
  supportHours: string;
  /** Leaves the set-up, after a question where that is wanted, and goes on to the dashboard. */
  cancelInstallation: (isToConfirm?: boolean, isToDashboard?: boolean) => void;
  /** The step at which the set-up was opened. */
  startingInstallStage?: CameraInstallStage;
  /** The screen that the set-up is on. */
  componentId: string;
}
