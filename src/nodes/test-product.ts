import type { ProductItem } from "./types";

/** A product that is online, with what else a test needs of it. */
export const testProduct = (
  type: string,
  props: ProductItem["props"] = {},
  state: ProductItem["state"] = {},
  rest: Partial<ProductItem> = {},
): ProductItem => ({
  id: "it",
  type,
  sortOrder: 1,
  props: { online: true, ...props },
  state: { name: "Own name", ...state },
  ...rest,
});
