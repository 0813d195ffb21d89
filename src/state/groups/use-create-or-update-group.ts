import { useDispatch } from "react-redux";
import { useOperation } from "@/state/nodes/use-commit-updates";
import * as operations from "./operations";

/** A light or valve as a group's editor shows it. */
export interface GroupItem {
  id: string;
  /** Whether it is to be a member. */
  include?: boolean;
}

/** Saves a group for a screen. Without an id, a new one is made. */
export function useCreateOrUpdateGroup(id?: string) {
  const dispatch = useDispatch();
  const { run, isLoading, isSuccess } = useOperation<operations.SavedGroup>(([data]) => data !== null);

  // The nodes themselves tell valves from lights.
  const createGroup = async (
    items: readonly GroupItem[],
    name: string,
    _isTrv?: boolean,
  ): Promise<operations.SavedGroup> => {
    const consumers = items.filter(({ include }) => include).map((item) => item.id);
    const group = { name, consumers };
    const saved = await run(id ? operations.updateGroup({ ...group, id }) : operations.createGroup(group));
    const followUp = operations.waitForGroup(saved);
    if (followUp) dispatch(followUp);
    return saved;
  };

  return { createGroup, isLoading, isSuccess };
}
