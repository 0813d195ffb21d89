import type { ReactNode } from "react";
import { StyleSheet, Text } from "react-native";
import { canOpenLink, parseAddress } from "@/phone/open-link";
import { getEnv } from "@/state/config/environments";
import { theme } from "@/theme/theme";
import { pressByEnter } from "./press-by-enter";

/** An anchor, as texts of the service carry them. */
const ANCHOR = /<a[^h]+href=["']([^"']+)["']>([^<]+)<\/a>/g;

/** All anchors of a text, in their order. */
export const findURLs = (text: string) => [...text.matchAll(ANCHOR)];

/**
 * The address that a link means. One without a scheme is a page of the web account, and can't lead anywhere else.
 * Nothing for one that may not open.
 */
export function correctURL(address: string): string | undefined {
  if (/^[a-z][a-z0-9+.-]*:/i.test(address)) return canOpenLink(address) ? address : undefined;
  const site = String(getEnv()?.webAccount ?? "");
  const url = parseAddress(address, site);
  return url?.origin === parseAddress(site)?.origin ? url?.href : undefined;
}

/** The text in pieces in which each anchor can be pressed. A text without any comes back as it is. */
export function formatLinks(
  text: string,
  onPress: (address: string) => void,
  color: string = theme.colors.white,
): ReactNode {
  const anchors = findURLs(text);
  if (anchors.length === 0) return text;
  const pieces: ReactNode[] = [];
  let position = 0;
  const addPlain = (end?: number) => {
    const plain = text.slice(position, end);
    if (plain) pieces.push(<Text key={position}>{plain}</Text>);
  };
  for (const { 0: anchor, 1: address = "", 2: label, index } of anchors) {
    addPlain(index);
    const url = correctURL(address);
    const open = url ? () => onPress(url) : undefined;
    pieces.push(
      <Text
        key={index}
        accessibilityRole={url ? "link" : undefined}
        style={url ? [styles.linkText, { color }] : undefined}
        onPress={open}
        {...pressByEnter(open)}
      >
        {label}
      </Text>,
    );
    position = index + anchor.length;
  }
  addPlain();
  return pieces;
}

export const styles = StyleSheet.create({
  linkText: { backgroundColor: "transparent", textDecorationLine: "underline" },
});
