import { useEffect, useRef } from "react";
import { useDispatch } from "react-redux";
import { requestAlert } from "@/state/alerts/actions";
import type { ActionForm } from "@/state/automations/form-types";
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
  const known = useRef(names);
  useEffect(() => {
    for (const [id, name] of Object.entries(known.current)) {
      if (id in names || !ids.includes(id)) continue;
      dispatch(requestAlert({ text: { ...editorMessages.deviceGone, values: { name } } }));
    }
    known.current = names;
  });
}
