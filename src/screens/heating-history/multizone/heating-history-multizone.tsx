import { useState } from "react";
import { TopTabBar } from "@/components/tabs/top-tab-bar";
import { getHeatingZones } from "@/state/products/zone-selectors";
import { useStored } from "@/state/use-stored";
import { HistoryFrame } from "../history-frame";
import { useView } from "../use-view";
import { CombinedHistory, SingleHistory } from "./containers";
import { multizoneMessages as messages } from "./messages";

/** What the heating zones of a home have done, together or one by one. */
export function HeatingHistoryMultizone() {
  const zones = useStored((state) =>
    getHeatingZones(state).map(({ id, state: { name, failureStatus } }) => ({
      id,
      name: name ?? "",
      failureStatus: failureStatus as string | undefined,
    })),
  );
  const [tab, setTab] = useState(0);
  const { view, showCost, controls } = useView();
  const shown = zones[tab - 1];
  const page = { view, showCost, controls, zones };
  const tabs = [messages.allZones, ...zones.map(({ name }) => name)].map((title) => ({ title }));
  return (
    <HistoryFrame
      title={messages.title}
      tabs={<TopTabBar tabItems={tabs} selectedIndex={shown ? tab : 0} onChangeTab={setTab} />}
    >
      {(screenWidth) =>
        shown ? (
          <SingleHistory key={shown.id} {...page} screenWidth={screenWidth} currentZoneId={shown.id} />
        ) : (
          <CombinedHistory {...page} screenWidth={screenWidth} />
        )
      }
    </HistoryFrame>
  );
}
