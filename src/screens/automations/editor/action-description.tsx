import { memo, type ReactNode } from "react";
import { describeEvent } from "@/state/automations/descriptions";

type ActionDescriptionProps = Parameters<typeof describeEvent>[0] & {
  render: (line: string, index: number) => ReactNode;
};

/** Draws an event in words, line by line. */
export const ActionDescription = memo(({ render, ...described }: ActionDescriptionProps) =>
  describeEvent(described).map(render),
);
