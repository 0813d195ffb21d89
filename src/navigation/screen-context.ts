import { createContext, useContext, useEffect } from "react";
import { type BackHandler, stackHost } from "./stack-host";

interface ScreenContextValue {
  id: string;
  key: number;
  /** False while another screen or a modal covers this one. */
  isVisible: boolean;
}

export const ScreenContext = createContext<ScreenContextValue>({ id: "", key: 0, isVisible: true });

export const useIsScreenVisible = () => useContext(ScreenContext).isVisible;

/** While its screen shows, the phone's back button asks the handler first. */
export function useBackHandler(handler: BackHandler): void {
  const { key } = useContext(ScreenContext);
  useEffect(() => stackHost.addBackHandler(key, handler), [key, handler]);
}

/** Runs the callback each time that the code of the screen with that id has come and is drawn. */
export function useOnScreenLoadedCallback(screenId: string, callback: () => void): void {
  useEffect(
    () =>
      stackHost.onScreenEvent(({ type, id }) => {
        if (type === "loaded" && id === screenId) callback();
      }),
    [callback, screenId],
  );
}
