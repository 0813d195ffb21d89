import { useOperation } from "@/state/nodes/use-commit-updates";
import { type ScheduleChanges, saveSchedule } from "./save";

/** The save as screens make it. It resolves to whether the home has taken the change. */
export function useSaveSchedule(productId: string) {
  const { run, isLoading, isSuccess } = useOperation<boolean>(Boolean);
  return {
    saveSchedule: (changes: ScheduleChanges) => run(saveSchedule(productId, changes)),
    isLoading,
    isSuccess,
  };
}
