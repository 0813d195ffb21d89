import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useState } from "react";
import { useDispatch } from "react-redux";
import type { NodeUpdate } from "@/nodes/types";
import type { RootState } from "@/state/root-reducer";
import { commit } from "./commit";

/** The commit as screens use it. */
export function useCommitUpdates() {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const [running, setRunning] = useState(0);
  const commitUpdates = async (items: readonly NodeUpdate[]) => {
    setRunning((count) => count + 1);
    try {
      return await dispatch(commit(items));
    } finally {
      setRunning((count) => count - 1);
    }
  };
  return { commitUpdates, isLoading: running > 0 };
}
