/** The app's visual constants. Screens name a token; they hold no colour, font size or spacing of their own. */
export const theme = {
  colors: {
    white: "#FFFFFF",
    slate: "#33495B",
    midnight: "#1F2F3D",
    evening: "#5E7183",
    graphite: "#8896A3",
    stone: "#D5DCE2",
    lightGrey: "#E8ECEF",
    chalk: "#F4F6F8",
    black: "#000000",
    sapphire: "#3D61E8",
    turquoise: "#2C9C8F",
    violet: "#7A5FC0",
    emerald: "#3DE8AB",
    green: "#2E9E6B",
    frost: "#4585B7",
    lime: "#6B942C",
    butter: "#C57F12",
    orange: "#E2661B",
    /** The same for small texts, which need more contrast. */
    darkOrange: "#C4510E",
    amber: "#F2A71B",
    merigold: "#F0B429",
    cranberry: "#E12948",
    cranberryTint: "#F3A9B6",
    transparentWhite: "rgba(255, 255, 255, 0.5)",
    semiTransparentWhite: "rgba(255, 255, 255, 0.8)",
    ultraTransparentWhite: "rgba(255, 255, 255, 0.2)",
  },
  fontSizes: {
    fs1: "12px",
    fs2: "14px",
    fs3: "16px",
    fs4: "18px",
    fs5: "22px",
    fs6: "28px",
    fs7: "40px",
    fs8: "56px",
  },
  spacerSizes: {
    ss0: "0px",
    ss1: "2px",
    ss2: "4px",
    ss3: "6px",
    ss4: "8px",
    ss5: "12px",
    ss6: "16px",
    ss7: "20px",
    ss8: "24px",
    ss9: "32px",
    ss10: "48px",
    ss11: "56px",
    ss12: "64px",
  },
  lineHeights: { lh2: "20px", lh3: "24px", lh4: "28px", lh6: "36px" },
  borderRadius: { br1: "8px", br2: "16px", br3: "24px" },
  breakPoints: { bp1: "600px", bp2: "768px", bp3: "1024px", bp4: "1280px" },
} as const;

function toNumbers<T extends Record<string, string>>(tokens: T): { readonly [K in keyof T]: number } {
  const numbers = Object.entries(tokens).map(([name, value]) => [name, Number.parseInt(value, 10)]);
  return Object.fromEntries(numbers);
}

/** Every size token as the number of layout pixels that styles take. */
export const size = toNumbers({
  ...theme.fontSizes,
  ...theme.spacerSizes,
  ...theme.lineHeights,
  ...theme.borderRadius,
  ...theme.breakPoints,
});

export type Theme = typeof theme;
type Tokens = { [G in keyof Theme]: Theme[G] }[keyof Theme];
type TokenName = Tokens extends infer Group ? (Group extends unknown ? keyof Group : never) : never;
type Selector = (source: Theme | { theme: Theme }) => string;

/** One function for each token, which reads it from the theme or from props that carry the theme. */
export const selectors = Object.fromEntries(
  Object.entries(theme).flatMap(([group, tokens]) =>
    Object.keys(tokens).map((name): [string, Selector] => [
      name,
      (source) => {
        const given = "theme" in source ? source.theme : source;
        return (given[group as keyof Theme] as Record<string, string>)[name] ?? "";
      },
    ]),
  ),
) as Record<TokenName, Selector>;

/** A size token as a number. */
export const selectAsNumber = (selector: Selector) => (source: Theme | { theme: Theme }) =>
  Number.parseInt(selector(source), 10);
