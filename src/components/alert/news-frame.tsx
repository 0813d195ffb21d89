import { type ReactNode, useCallback, useState } from "react";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { HEADER_HEIGHT } from "@/components/screen/header-height";
import { Toaster } from "@/components/toast/toaster";
import { Alert } from "./alert";
import { type News, OwnPlaces } from "./own-place";

/** Tells what a page has no place of its own for, so that nothing is missed there. */
export function NewsFrame({ children }: { children: ReactNode }) {
  const statusBarHeight = useStatusBarHeight();
  const [places, setPlaces] = useState<readonly News[]>([]);
  const note = useCallback((news: News) => {
    setPlaces((all) => [...all, news]);
    return () => setPlaces((all) => all.toSpliced(all.indexOf(news), 1));
  }, []);
  return (
    <>
      {!places.includes("alerts") && <Alert includedAlerts={[]} />}
      {!places.includes("toasts") && <Toaster top={statusBarHeight + HEADER_HEIGHT} />}
      <OwnPlaces value={note}>{children}</OwnPlaces>
    </>
  );
}
