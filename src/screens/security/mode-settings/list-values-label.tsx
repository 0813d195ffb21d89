import { Fragment, type ReactNode } from "react";
import { TextBold2 } from "@/theme/text";

export const Bold = TextBold2;

interface ListValues {
  values: readonly string[];
  /** Stands before the first value. */
  prefix: string;
  /** The word before the last value. */
  andString: string;
}

/** A sentence that lists some values, which are bold. Nothing at all without any. */
export const listValuesLabel = ({ values, prefix, andString }: ListValues): ReactNode[] =>
  values.map((value, place) => {
    const isLast = place === values.length - 1;
    const before = place === 0 ? `${prefix} ` : isLast ? ` ${andString} ` : ", ";
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: two devices may have the same name
      <Fragment key={place}>
        {before}
        <Bold>{value}</Bold>
      </Fragment>
    );
  });
