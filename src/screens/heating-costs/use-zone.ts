import { useSelector } from "react-redux";
import { getHeatingZoneIds } from "@/state/products/zone-selectors";

/** The heating product that a page is about. A link names none, and then it is the first one. */
export function useZone(given?: string): string {
  const [first = ""] = useSelector(getHeatingZoneIds);
  return given ?? first;
}
