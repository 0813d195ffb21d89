import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useState } from "react";
import { useDispatch } from "react-redux";
import type { NodeUpdate } from "@/nodes/types";
import type { AlertText } from "@/state/alerts/actions";
import type { RootState } from "@/state/root-reducer";
import { commit, type Operation } from "./commit";
import { deleteNodes as deleteThem, renameNodes } from "./node-operations";

/** Runs operations for a screen, and tells how the last one has ended. */
export function useOperation<Result>(isDone: (result: Result) => boolean) {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const [running, setRunning] = useState(0);
  const [isSuccess, setIsSuccess] = useState<boolean>();
  const run = async (operation: Operation<Result>) => {
    setRunning((count) => count + 1);
    try {
      const result = await dispatch(operation);
      setIsSuccess(isDone(result));
      return result;
    } finally {
      setRunning((count) => count - 1);
    }
  };
  return { run, isLoading: running > 0, isSuccess: isSuccess === true, isError: isSuccess === false };
}

const areTaken = (results: readonly { error?: unknown }[]) => results.every(({ error }) => !error);

/** The commit as screens use it: one item after another. */
export function useCommitUpdates() {
  const { run, ...status } = useOperation(areTaken);
  const commitUpdates = (items: readonly NodeUpdate[], shouldInvalidateCache = true) =>
    run(commit(items, { shouldInvalidateCache }));
  return { commitUpdates, ...status };
}

export function useDeleteNodes(ids: readonly string[], failure?: AlertText) {
  const { run, isLoading } = useOperation<boolean>(Boolean);
  return { deleteNodes: () => run(deleteThem(ids, failure)), isLoading };
}

export function useRenameNodes() {
  const { run, isLoading, isSuccess } = useOperation(areTaken);
  return { renameNode: (id: string, name: string) => run(renameNodes([id], name)), isLoading, isSuccess };
}

/** For nodes that show as one: all get the name, and the answer tells whether they have it. */
export function useSharedName(ids: readonly string[], failure?: AlertText) {
  const { run, isLoading } = useOperation(areTaken);
  const rename = async (name: string) => areTaken(await run(renameNodes(ids, name, failure)));
  return { rename, isLoading };
}
