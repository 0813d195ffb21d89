import { useState } from "react";
import { getModeForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { type BulbChange, useUpdateBulb } from "./use-update-bulb";

type Mode = NonNullable<BulbChange["mode"]>;

/**
 * Whether a light or plug follows its week, and how to change that. A choice shows at once and until the home has taken or
 * refused it, for the scheduler that holds the mode may have to be created first.
 */
export function useMode(id: string) {
  const mode = useStored(getModeForProduct, { id });
  const { updateBulb } = useUpdateBulb(id);
  const [choice, setChoice] = useState<{ mode: Mode }>();
  const changeMode = async (wanted: Mode) => {
    const own = { mode: wanted };
    setChoice(own);
    await updateBulb(own);
    setChoice((last) => (last === own ? undefined : last));
  };
  return { mode: choice?.mode ?? mode, changeMode };
}
