import { type SVGProps, useContext } from "react";
import { TextSizeOffset } from "@/theme/text";

interface ChartTextProps extends SVGProps<SVGTextElement> {
  /** As the theme writes it. */
  fontSize: string;
}

/** Grows with the text size that the user has chosen. */
export function ChartText({ fontSize, ...text }: ChartTextProps) {
  const offset = useContext(TextSizeOffset);
  return <text {...text} fontSize={Number.parseInt(fontSize, 10) + offset} />;
}
