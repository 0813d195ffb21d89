import type { ComponentProps } from "react";
import { ProgressBar } from "./progress-bar";

type DeterminedLinearSmallProps = Pick<
  ComponentProps<typeof ProgressBar>,
  "progress" | "width" | "animated" | "height" | "style" | "aria-label"
>;

/** A thin bar that shows how much is done. */
export const DeterminedLinearSmall = (props: DeterminedLinearSmallProps) => (
  <ProgressBar height={4} {...props} />
);
