import type { ReactElement } from "react";

export interface GlyphProps {
  /** A glyph that is drawn without it takes the colour of what is around it. */
  colour?: string;
  /** Of the parts that stand out in glyphs with two colours. */
  secondaryColour?: string;
  /** Of lines, in units of the grid. */
  strokeWidth?: number;
}

interface Look {
  /** Holds whatever colour is asked for. */
  colour?: string;
  /** Holds when no colour is asked for. */
  fallback?: string;
  isSecondary?: boolean;
  /** Of lines, in pixels on the screen, whatever width is asked for. */
  fixedWidth?: number;
  opacity?: number;
}

/** One path: either a line or a solid area without an outline. */
type Shape = Look & ({ line: string; solid?: undefined } | { solid: string; line?: undefined });

/** What a glyph shows, on a grid of 24 by 24 units. A mere text is a line. */
export type Artwork = string | Shape | Shape[];

function drawShape(shape: Shape, props: GlyphProps): ReactElement {
  const { line, solid, fallback, isSecondary, fixedWidth, opacity } = shape;
  const colour = shape.colour || (isSecondary && props.secondaryColour) || props.colour || fallback;
  if (solid) return <path key={solid} d={solid} fill={colour} fillRule="evenodd" opacity={opacity} />;
  return (
    <path
      key={line}
      d={line}
      fill="none"
      stroke={colour}
      strokeWidth={fixedWidth ?? props.strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
      vectorEffect={fixedWidth ? "non-scaling-stroke" : undefined}
      opacity={opacity}
    />
  );
}

/** The plain shapes of a glyph, for any drawing to hold. */
export function drawGlyph(artwork: Artwork, props: GlyphProps): ReactElement {
  if (typeof artwork === "string") return drawShape({ line: artwork }, props);
  if (!Array.isArray(artwork)) return drawShape(artwork, props);
  return <g>{artwork.map((shape) => drawShape(shape, props))}</g>;
}
