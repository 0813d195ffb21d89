import { useStore } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getProductItemById, getProductLink } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

/** Opens the product's own screen, for the kinds of product that have one. */
export function useProductNavigation(id: string) {
  const store = useStore<RootState>();
  const navigate = () => {
    const state = store.getState();
    const link = getProductLink(state, { id });
    const props = { id, product: getProductItemById(state, { id }) };
    if (link) void corvelNavigate.push(link, props);
  };
  return { navigate };
}
