import type { ReactNode } from "react";
import { doesProductExist, getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { ProductOffline } from "./device-offline";

const getIsGone = (state: RootState, props: { id: string }) =>
  getProductsIsLoaded(state) && !doesProductExist(state, props);

/** Shows a page about a product until somebody else removes that, and then says so. */
export const WhileInHome = ({ id, children }: { id: string; children: ReactNode }) =>
  useStored(getIsGone, { id }) ? <ProductOffline id={id} /> : children;
