import { useWanted } from "@/state/use-wanted";
import { placeOfName } from "./selectors";

/** What a home is called, by its id and the name that the store holds. */
export const useHomeName = (homeId: string, name: string) => useWanted(placeOfName(homeId), name);
