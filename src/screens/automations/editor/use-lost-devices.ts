import { useEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { requestAlert } from "@/state/alerts/actions";
import type { ActionForm } from "@/state/automations/form-types";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { editorMessages } from "./messages";

const getNames = (state: RootState, ids: readonly string[]): Record<string, string> =>
  Object.fromEntries(
    ids.flatMap((id) => {
      const product = getProductItemById(state, { id });
      return product ? [[id, product.state.name ?? ""]] : [];
    }),
  );

/** Says so when a device leaves the home while an automation with it is being edited. */
export function useLostDevices({ when, while: conditions, then }: ActionForm): void {
  const dispatch = useDispatch();
  const ids = [...when, ...conditions, ...then].flatMap(({ id }) => id || []);
  const names = useStored(getNames, ids);
  const homeId = useStored(getCurrentHomeId);
  const known = useRef({ homeId, names });
  useEffect(() => {
    const before = known.current;
    known.current = { homeId, names };
    // The editor still moves away when another home shows already.
    if (before.homeId !== homeId) return;
    for (const [id, name] of Object.entries(before.names)) {
      if (id in names || !ids.includes(id)) continue;
      dispatch(requestAlert({ text: { ...editorMessages.deviceGone, values: { name } } }));
    }
  });
}
