import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch } from "react-redux";
import { deleteCell } from "@/state/dashboard/actions";
import { WAIT_DELETE_ANIMATION_DURATION } from "./constants";

export interface DeletedCell {
  position: string;
  id: string;
}

/** Takes one cell off at a time, once it has shrunk away. An edit that ends before that leaves the cell where it is. */
export function useCellDeletion(isEditModeOn: boolean) {
  const dispatch = useDispatch();
  const [deleted, setDeleted] = useState<DeletedCell>();
  if (deleted && !isEditModeOn) setDeleted(undefined);

  const finish = () => {
    if (!deleted) return;
    dispatch(deleteCell(deleted));
    setDeleted(undefined);
  };
  const end = useEffectEvent(finish);
  useEffect(() => {
    if (!deleted) return;
    const timer = setTimeout(() => end(), WAIT_DELETE_ANIMATION_DURATION);
    return () => clearTimeout(timer);
  }, [deleted]);

  const [start] = useState(() => (cell: DeletedCell) => setDeleted((current) => current ?? cell));
  return { deleted, start, finish };
}
