import { useSelector } from "react-redux";
import type { RootState } from "@/state/root-reducer";

/** What a heating reader tells of the zone, as the store has it now. */
export function useZone<T>(reader: (state: RootState, productId: string) => T, productId: string): T {
  return useSelector((state: RootState) => reader(state, productId));
}
