import isEqual from "lodash/isEqual";
import { useSelector } from "react-redux";
import type { RootState } from "@/state/root-reducer";

/** What a reader tells of a device. The card is drawn again only when that has changed. */
export const useDevice = <T>(reader: (state: RootState, id: string) => T, id: string): T =>
  useSelector((state: RootState) => reader(state, id), isEqual);
