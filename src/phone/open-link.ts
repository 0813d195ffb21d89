const ALLOWED_SCHEMES = new Set(["https:", "tel:", "mailto:"]);
let isHttpAllowed = false;

/** Plain http is for builds that talk to a service on the local network. */
export function allowHttpLinks(isAllowed: boolean): void {
  isHttpAllowed = isAllowed;
}

/** Nothing for what is no address. Browsers that lack `URL.parse` are still in use. */
export function parseAddress(address: string, base?: string): URL | undefined {
  try {
    return new URL(address, base);
  } catch {
    return undefined;
  }
}

export function canOpenLink(link: string): boolean {
  const scheme = parseAddress(link)?.protocol;
  return scheme !== undefined && (ALLOWED_SCHEMES.has(scheme) || (isHttpAllowed && scheme === "http:"));
}

/** Opens a web page, a call or a mail outside the app. Answers false for an address that must not open. */
export function openLink(link: string): boolean {
  if (!canOpenLink(link)) return false;
  if (/^https?:/i.test(link.trim())) window.open(link, "_blank", "noopener,noreferrer");
  else window.location.assign(link);
  return true;
}
