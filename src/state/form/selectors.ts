/*
 * Reads a form's field as text; a missing form, a missing field and null all give an empty string,
 * while 0 gives "0".
 */
import type { RootState } from "@/state/root-reducer";

export const getTextField = (state: RootState, { form, field }: { form: string; field: string }) =>
  String(state.form[form]?.[field] ?? "");
