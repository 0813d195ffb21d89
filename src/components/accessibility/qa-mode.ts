import { useRef } from "react";
import { steadyNow } from "@/phone/clock";
import { showDialog } from "@/phone/dialogs";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  on: { id: "qa-mode.on", defaultMessage: "Test mode is on. Screen readers stay silent." },
  off: { id: "qa-mode.off", defaultMessage: "Test mode is off" },
});

const TAPS = 5;
const QUICK_MS = 2000;

let isOn = false;

/** Whether views carry test ids in place of spoken texts. */
export const isQAMode = () => isOn;

export function setQAMode(value: boolean): void {
  isOn = value;
}

/** Marks a view with one test id made of its parts, from the general to the specific. */
export const getQAProps = (...parts: string[]) => (isOn ? { testID: parts.join("/") } : {});

/** The press handler that switches QA mode after five quick taps. */
export function useSwitchQAafter() {
  const taps = useRef<number[]>([]);
  return () => {
    const now = steadyNow();
    taps.current = [...taps.current.filter((tap) => now - tap < QUICK_MS), now];
    if (taps.current.length < TAPS) return;
    taps.current = [];
    setQAMode(!isOn);
    void showDialog({ title: formatMessage(isOn ? messages.on : messages.off) });
  };
}
