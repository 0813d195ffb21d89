import { useSyncExternalStore } from "react";
import { HistoryHeader, type HistoryHeaderProps } from "@/parts/history/history-header";
import { windowSize } from "@/phone/window";
import { formatPastDay } from "@/texts/dates";

/** What covers the top of a phone lies at its side once it is turned. The other side keeps the same distance. */
export const getScreenWidth = (windowWidth: number, topMargin = 0) => windowWidth - 2 * topMargin;

interface HeaderProps extends Omit<HistoryHeaderProps, "width"> {
  landscape?: boolean;
  /** What covers the top of the phone. */
  topMargin?: number;
}

/** The day on view, and the ways to others. */
export function Header({ landscape = false, topMargin, ...props }: HeaderProps) {
  const { width } = useSyncExternalStore(windowSize.subscribe, windowSize.get);
  return (
    <HistoryHeader
      {...props}
      format={formatPastDay}
      width={landscape ? getScreenWidth(width, topMargin) : undefined}
    />
  );
}
