import { encode } from "@/nodes/encode";
import type { TrvState } from "@/nodes/heating/trv-encoders";
import { type Change, change } from "@/state/nodes/change";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { setTrvMountingMode } from "./actions";

/** Changes a radiator valve, by the id of its device. */
export const updateTrv = (id: string, state: TrvState): Change =>
  change((nodes) => encode(id, "trv", state, nodes));

export function useUpdateTrv(id: string) {
  const { run, ...flags } = useOperation<boolean>(Boolean);
  return { updateTrv: (state: TrvState) => run(updateTrv(id, state)), ...flags };
}

/** Lets a valve control its radiator. It may take minutes until the valve itself says so. */
const leaveMountingMode =
  (id: string): Change =>
  async (dispatch) => {
    const isDone = await dispatch(updateTrv(id, { mountingModeActive: false }));
    if (isDone) dispatch(setTrvMountingMode({ id, mountingModeActive: false }));
    return isDone;
  };

export function useLeaveMountingMode(id: string) {
  const { run, isLoading } = useOperation<boolean>(Boolean);
  return { leaveMountingMode: () => run(leaveMountingMode(id)), isLoading };
}
