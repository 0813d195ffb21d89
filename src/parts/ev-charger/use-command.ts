import type { UnknownAction } from "@reduxjs/toolkit";
import { useState } from "react";
import { useDispatch } from "react-redux";

type Resolve = (error?: Error) => void;

/** Gives the charger one command at a time, and tells whether it is at it. */
export function useCommand() {
  const dispatch = useDispatch();
  const [isBusy, setIsBusy] = useState(false);
  const command = (request: (resolve: Resolve) => UnknownAction, onEnd?: Resolve) => {
    if (isBusy) return;
    setIsBusy(true);
    const end: Resolve = (error) => {
      setIsBusy(false);
      onEnd?.(error);
    };
    dispatch(request(end));
  };
  return { isBusy, command };
}
