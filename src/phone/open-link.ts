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

/**
 * Opens a web page whose address is still to come. Browsers let a page open only with the user's press, not some seconds
 * after it.
 */
export function openPageEarly(): { show(link: string): void } {
  const page = window.open("", "_blank");
  if (page) page.opener = null;
  return {
    show(link) {
      if (!page) openLink(link);
      else if (canOpenLink(link)) page.location.replace(link);
      else page.close();
    },
  };
}

/** Opens a web page, a call or a mail outside the app. Answers false for an address that must not open. */
export function openLink(link: string): boolean {
  if (!canOpenLink(link)) return false;
  if (/^https?:/i.test(link.trim())) window.open(link, "_blank", "noopener,noreferrer");
  else window.location.assign(link);
  return true;
}
