import type { ComponentProps } from "react";
import { LinearProgress } from "./linear-progress";

type DeterminedLinearSmallProps = Pick<
  ComponentProps<typeof LinearProgress>,
  "progress" | "width" | "animated" | "height" | "style" | "aria-label"
>;

/** A thin bar that shows how much is done. */
export const DeterminedLinearSmall = (props: DeterminedLinearSmallProps) => (
  <LinearProgress height={4} {...props} />
);
