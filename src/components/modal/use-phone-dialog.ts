import { useEffect, useRef } from "react";
import { type PhoneDialog, showDialog } from "@/phone/dialogs";

/** Asks in the phone's own dialog. A question goes with the page that has asked it. */
export function usePhoneDialog(): (dialog: PhoneDialog) => Promise<number> {
  const page = useRef<AbortController>(undefined);
  useEffect(() => {
    const shown = new AbortController();
    page.current = shown;
    return () => shown.abort();
  }, []);
  return (dialog) => showDialog({ ...dialog, signal: page.current?.signal });
}
