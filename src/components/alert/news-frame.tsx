import { type ReactNode, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Toaster } from "@/components/toast/toaster";
import { Alert } from "./alert";
import { type News, OwnPlaces, ToastPlace } from "./own-place";

/** Tells what a page has no place of its own for, so that nothing is missed there. */
export function NewsFrame({ children }: { children: ReactNode }) {
  const [toastPlace, setToastPlace] = useState<View | null>(null);
  const [places, setPlaces] = useState<readonly News[]>([]);
  const note = useCallback((news: News) => {
    setPlaces((all) => [...all, news]);
    return () => setPlaces((all) => all.toSpliced(all.indexOf(news), 1));
  }, []);
  return (
    <>
      {!places.includes("alerts") && <Alert includedAlerts={[]} />}
      <View ref={setToastPlace} style={styles.toasts} />
      <ToastPlace value={toastPlace as HTMLElement | null}>
        {!places.includes("toasts") && <Toaster />}
        <OwnPlaces value={note}>{children}</OwnPlaces>
      </ToastPlace>
    </>
  );
}

const styles = StyleSheet.create({ toasts: { zIndex: 9 } });
