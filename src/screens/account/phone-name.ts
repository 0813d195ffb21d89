const SYSTEMS = [
  [/iPhone/, "iPhone"],
  [/iPad/, "iPad"],
  [/Android/, "Android"],
  [/Windows/, "Windows"],
  [/Macintosh/, "Mac"],
  [/CrOS/, "ChromeOS"],
  [/Linux/, "Linux"],
] as const;

/** Many browsers call themselves by the names of others, too, so that the rarer ones come first. */
const BROWSERS = [
  [/Edg(e|A|iOS)?\//, "Edge"],
  [/OPR\/|OPT\//, "Opera"],
  [/SamsungBrowser\//, "Samsung Internet"],
  [/Firefox\/|FxiOS\//, "Firefox"],
  [/Chrome\/|CriOS\//, "Chrome"],
  [/Safari\//, "Safari"],
] as const;

/**
 * A browser gives a phone its whole user agent for a name. Of that, people know the system and the browser; any other
 * name stays as it is.
 */
export function shortenPhoneName(name: string): string {
  const find = (names: typeof SYSTEMS | typeof BROWSERS) =>
    names.find(([pattern]) => pattern.test(name))?.[1];
  const known = name.startsWith("Mozilla/") ? [find(SYSTEMS), find(BROWSERS)].filter(Boolean) : [];
  return known.join(", ") || name;
}
