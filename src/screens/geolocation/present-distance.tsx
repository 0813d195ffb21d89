import { useEffect, useState } from "react";
import { Selection } from "@/components/cell/selection-rows";
import { appState } from "@/phone/app-state";
import { Geolocation } from "@/phone/geofences";
import { metresBetween, metresToDistance } from "@/state/geolocation/distances";
import type { HomeLocation } from "@/state/geolocation/reducer";
import { useStored } from "@/state/use-stored";
import { getUserCountry } from "@/state/user/selectors";
import { formatDistance } from "./distance-picker";
import { rulesMessages as messages } from "./messages";

/** Between two looks at where the phone is. */
const PAUSE = 15_000;

/** How many metres the phone is from home; nothing while it can't tell. */
function usePresentDistance({ latitude, longitude }: HomeLocation): number | undefined {
  const [metres, setMetres] = useState<number>();
  useEffect(() => {
    let isOpen = true;
    async function look() {
      const position = await Geolocation.getCurrentPosition().catch(() => undefined);
      if (isOpen) setMetres(position && metresBetween(position.coords, { latitude, longitude }));
    }
    void look();
    const lookInFront = () => void (appState.get() === "active" && look());
    const unsubscribe = appState.subscribe(lookInFront);
    const timer = setInterval(lookInFront, PAUSE);
    return () => {
      isOpen = false;
      unsubscribe();
      clearInterval(timer);
    };
  }, [latitude, longitude]);
  return metres;
}

/** Lets the user see whether the app has the right place for the home. */
export function PresentDistance({ home }: { home: HomeLocation }) {
  const metres = usePresentDistance(home);
  const country = useStored(getUserCountry);
  if (metres === undefined) return null;
  return (
    <Selection
      label={messages.present}
      value={formatDistance(metresToDistance(metres, country))}
      hasKeyline={false}
    />
  );
}
