import { useDispatch } from "react-redux";
import { requestErrorAlert } from "@/state/alerts/actions";
import { type CreationRequest, pollNodeExists } from "@/state/nodes/actions";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { useOperation } from "@/state/nodes/use-commit-updates";
import { generic } from "@/texts/feedback";
import { createProductGroup, type SavedGroup, updateProductGroup } from "./operations";

/** A light or valve as a group's editor shows it. */
export interface GroupItem {
  id: string;
  /** Whether it is to be a member. */
  include?: boolean;
}

const followCreation: CreationRequest["nextAction"] = (outcome) =>
  outcome instanceof Error ? requestErrorAlert(generic.UNEXPECTED_ERROR) : refreshNodes66();

/** Saves a group for a screen. Without an id, a new one is made. */
export function useCreateOrUpdateGroup(id?: string) {
  const dispatch = useDispatch();
  const { run, isLoading, isSuccess } = useOperation<SavedGroup>(([data]) => data !== null);

  // The nodes themselves tell valves from lights.
  const createGroup: (items: readonly GroupItem[], name: string, isTrv?: boolean) => Promise<SavedGroup> =
    async (items, name) => {
      const consumers = items.filter(({ include }) => include).map((item) => item.id);
      const group = { name, consumers };
      const saved = await run(id ? updateProductGroup({ ...group, id }) : createProductGroup(group));
      const reference = saved[0]?.poll;
      if (reference) dispatch(pollNodeExists({ id: reference, nextAction: followCreation }));
      return saved;
    };

  return { createGroup, isLoading, isSuccess };
}
