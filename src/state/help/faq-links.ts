import { createSelector } from "@reduxjs/toolkit";
import { screenIds } from "@/navigation/screen-ids";
import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";

/** Where the answers of a category stand. */
export interface FaqLink {
  order: number;
  url: string;
}
export type FaqLinks = Readonly<Record<string, FaqLink>>;

/** The address of the country's own site, or one for each category. */
const readLinks = (state: RootState) => getConfig(state, "tellaroFaqLinks");
const isTable = (links: unknown): links is FaqLinks => typeof links === "object" && links !== null;

const NO_LINKS: FaqLinks = {};
export function getFAQScreenLinks(state: RootState): FaqLinks {
  const links = readLinks(state);
  return isTable(links) ? links : NO_LINKS;
}

export interface FaqMenuItem {
  isExternal: boolean;
  /** The address of a web page, or the id of a screen. */
  path: string;
}

export const getFaqMenuWithExternalLink = createSelector(
  [readLinks],
  (links): FaqMenuItem => ({ isExternal: true, path: typeof links === "string" ? links : "" }),
);
const inApp: FaqMenuItem = { isExternal: false, path: screenIds.faq };

/** Where the country's questions and answers are: on a site of its own or in the app. */
export function getFaqMenuItem(state: RootState): FaqMenuItem | null {
  const links = readLinks(state);
  if (typeof links === "string") return getFaqMenuWithExternalLink(state);
  return isTable(links) ? inApp : null;
}
