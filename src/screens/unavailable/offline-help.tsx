import type { ReactNode } from "react";
import { StillHome } from "@/parts/device-settings/still-home";
import { ProductOffline } from "@/parts/support/device-offline";
import { hasOfflineHelp } from "@/parts/support/offline-steps";
import { getIsProductOnline, getTypeForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";

interface WithOfflineHelpProps {
  /** Of the product. */
  id: string;
  children: ReactNode;
}

const getNeedsHelp = (state: RootState, id: string) =>
  hasOfflineHelp(getTypeForProduct(state, { id })) && !getIsProductOnline(state, { id });

const Page = ({ id, children }: WithOfflineHelpProps) =>
  useStored(getNeedsHelp, id) ? <ProductOffline id={id} /> : children;

/** Helps with a product that can't be reached, in place of its page. The help stays while the product is removed. */
export const WithOfflineHelp = (props: WithOfflineHelpProps) => (
  <StillHome>
    <Page {...props} />
  </StillHome>
);
