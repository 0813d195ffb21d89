import type { CameraSettings } from "@/nodes/camera/camera-encoder";
import { encode } from "@/nodes/encode";
import { findById } from "@/nodes/lookups";
import { type Change, change } from "@/state/nodes/change";
import { useOperation } from "@/state/nodes/use-commit-updates";

export const changeCamera = (id: string, wanted: CameraSettings): Change =>
  change((nodes) => {
    if (!findById(id, nodes)) throw new Error("Node not found");
    return encode(id, "corvelcamera", wanted, nodes);
  });

/** Changes a camera, given the id of its product. It shows as wanted at once, and as it was when its service refuses. */
export function useUpdateCamera(id: string) {
  const { run, isLoading, isSuccess } = useOperation<boolean>(Boolean);
  return { updateCamera: (wanted: CameraSettings) => run(changeCamera(id, wanted)), isLoading, isSuccess };
}
