import { encode } from "@/nodes/encode";
import type { encodeMotionSensor } from "@/nodes/sensors/motion-sensor";
import { change } from "@/state/nodes/change";
import { useOperation } from "@/state/nodes/use-commit-updates";

type MotionSensorState = Parameters<typeof encodeMotionSensor>[0]["state"];

/** Changes a motion sensor for a screen. It shows as wanted at once, and as it was when the home refuses. */
export function useUpdateMotionSensor(id: string) {
  const { run, isLoading, isSuccess } = useOperation<boolean>(Boolean);
  const updateMotionSensor = (wanted: MotionSensorState) =>
    run(
      change((nodes) => {
        // The last known home may show before its nodes have been read.
        if (nodes.length === 0) throw new Error("Node not found");
        return encode(id, "motionsensor", wanted, nodes);
      }),
    );
  return { updateMotionSensor, isLoading, isSuccess };
}
