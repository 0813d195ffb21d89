import { updateTypes } from "@/nodes/types";
import { useCommitUpdates } from "@/state/nodes/use-commit-updates";

interface SettingsChange {
  /** The camera's serial number. */
  id: string;
  /** In the words of the camera service, weeks included. */
  updates: Record<string, unknown>;
}

/** Changes a camera by what its service calls its settings. Screens that know the product take the other form. */
export function useUpdateCamera() {
  const { commitUpdates, ...status } = useCommitUpdates();
  const updateCamera = (payload: SettingsChange) =>
    commitUpdates([{ type: updateTypes.CAMERA_UPDATE, payload }]);
  return { updateCamera, ...status };
}
