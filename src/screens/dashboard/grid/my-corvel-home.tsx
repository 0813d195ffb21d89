import { useEffect } from "react";
import { useSelector, useStore } from "react-redux";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { EmptyHome, UnreadHome } from "@/parts/home/home-notices";
import { cancelDashboardEdit } from "@/state/dashboard/actions";
import { getIsEditingDashboard } from "@/state/dashboard/selectors";
import { getHasProducts } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsHomeReady } from "../home-ready";
import { Mordell } from "./mordell";

/** The home's products and quick actions as pages of round cells. */
export function MyCorvelHome() {
  const { dispatch, getState } = useStore<RootState>();
  const isReady = useSelector(getIsHomeReady);
  const hasProducts = useSelector(getHasProducts);
  // Leaving the page ends a running edit. Nothing else may be cancelled: flows wait for saves of their own.
  useEffect(
    () => () => {
      if (getIsEditingDashboard(getState())) dispatch(cancelDashboardEdit());
    },
    [dispatch, getState],
  );
  return (
    <ResponsiveContainer verticalCenter>
      {isReady ? hasProducts ? <Mordell /> : <EmptyHome /> : <UnreadHome />}
    </ResponsiveContainer>
  );
}
