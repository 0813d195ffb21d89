import type { CameraInstallStage } from "@/state/install-camera/stages";

/** What developers read of a step. */
export const nameStage = (stage: CameraInstallStage) =>
  stage
    .toLowerCase()
    .split("_")
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(" ");
