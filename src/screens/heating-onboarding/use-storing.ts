import type { UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useRef, useState } from "react";
import { useDispatch } from "react-redux";
import { isTold } from "@/api/request";
import { requestErrorAlert } from "@/state/alerts/actions";
import { failureText } from "@/state/alerts/tell-failure";
import { generic } from "@/texts/feedback";

interface Awaited {
  resolve: () => void;
  reject: (error: Error) => void;
}

/** Stores something and goes on once that has worked, unless the user has left the page meanwhile. */
export function useStoring() {
  const dispatch = useDispatch();
  const [isStoring, setIsStoring] = useState(false);
  const isOpen = useRef(false);
  const isBusy = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  async function store(write: (callbacks: Awaited) => UnknownAction, onStored: () => void): Promise<void> {
    // A double tap stores it once.
    if (isBusy.current) return;
    isBusy.current = true;
    setIsStoring(true);
    const error = await new Promise<Error | undefined>((end) => {
      dispatch(write({ resolve: () => end(undefined), reject: end }));
    });
    isBusy.current = false;
    setIsStoring(false);
    if (error) {
      if (!isTold(error)) dispatch(requestErrorAlert(failureText(error, generic.UNEXPECTED_ERROR)));
    } else if (isOpen.current) onStored();
  }
  return { isStoring, store };
}
