import { StyleSheet } from "react-native";

const { create } = StyleSheet;

/** Making a style takes time, and most of them belong to pages that nobody has opened yet: each is made when it is first used. */
StyleSheet.create = ((styles: Record<string, object>) => {
  const made = {};
  for (const [name, style] of Object.entries(styles)) {
    Object.defineProperty(made, name, {
      configurable: true,
      enumerable: true,
      get() {
        create({ [name]: style });
        Object.defineProperty(made, name, { value: style, enumerable: true });
        return style;
      },
    });
  }
  return made;
}) as typeof create;
