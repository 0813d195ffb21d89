import { StyleSheet, type TextStyle } from "react-native";

const made = new Map<string, TextStyle>();

/** The style that sets one property. It is made once for each value, so that drawing a row again makes none. */
export function styleFor<K extends string & keyof TextStyle>(
  property: K,
  value: TextStyle[K] & (string | number),
) {
  const name = `${property}: ${value}`;
  let style = made.get(name);
  if (!style) {
    style = StyleSheet.create({ one: { [property]: value } as TextStyle }).one;
    made.set(name, style);
  }
  return style as Pick<TextStyle, K>;
}
