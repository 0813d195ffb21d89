import { useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { Screen } from "@/components/screen/screen";
import { getIsProductOnline, getNameForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { HeatingOffline } from "./heating-offline";
import { HeatingTab } from "./heating-tab";

/** The page of one heating zone. */
export function HeatingControl({ id }: { id: string }) {
  const name = useSelector((state: RootState) => getNameForProduct(state, { id }));
  const isOnline = useSelector((state: RootState) => getIsProductOnline(state, { id }));
  return (
    <Screen title={name} contentAlignment="stretch" a11yFocusOnTitle>
      <Alert includedAlerts={[]} />
      {isOnline ? <HeatingTab productId={id} /> : <HeatingOffline />}
    </Screen>
  );
}
