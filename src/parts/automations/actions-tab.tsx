import { lazy, Suspense } from "react";
import { AwaitedCode } from "@/components/progress/awaited-code";
import { OwnScroll } from "@/parts/product-control/own-scroll";
import type { RefreshLocks } from "@/parts/product-control/pull-to-refresh";
import { loadCode } from "@/phone/installed-app";
import type { ProductActionsProps } from "./product-action-tab";

/** The page of a product doesn't wait for it. */
const ProductActions = lazy(async () => ({
  default: (await loadCode(() => import("./product-action-tab"))).ProductActions,
}));

/** What a product does by itself, as a tab of its page. */
export const ActionsTab = ({ productId, kind, ...locks }: ProductActionsProps & Partial<RefreshLocks>) => (
  <OwnScroll {...locks} qaName="tab.actions">
    <Suspense fallback={<AwaitedCode />}>
      <ProductActions productId={productId} kind={kind} />
    </Suspense>
  </OwnScroll>
);
