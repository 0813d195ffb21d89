import { StyleSheet, Text } from "react-native";
import { pressByEnter } from "@/components/text/press-by-enter";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { canOpenLink, openLink } from "@/phone/open-link";
import type { AlertText } from "@/state/alerts/actions";
import { formatMessage } from "@/texts/format-message";
import type { MessageValues } from "@/texts/messages";

/** A text may hold one link. */
const LINK = /<a[^>]*>(.*?)<\/a>/s;

/** What a press on the link does: it opens a screen of the app or an address outside. */
function findAction({ isInternalLink, linkHref, passProps, href }: AlertText): (() => void) | undefined {
  if (isInternalLink && linkHref && passProps) return () => void corvelNavigate.push(linkHref, passProps);
  return href && canOpenLink(href) ? () => void openLink(href) : undefined;
}

export function AlertBody({ text, values }: { text: AlertText; values?: MessageValues }) {
  const words = formatMessage(text, values);
  const link = LINK.exec(words);
  if (!link) return words;
  const open = findAction(text);
  return (
    <>
      {words.slice(0, link.index)}
      <Text role={open && "link"} onPress={open} {...pressByEnter(open)} style={open && styles.link}>
        {link[1]}
      </Text>
      {words.slice(link.index + link[0].length)}
    </>
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: "underline" } });
